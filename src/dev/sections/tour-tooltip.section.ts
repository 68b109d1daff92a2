/*
 * Places tooltips in two ways: at five exact points inside frames of their own, and above and
 * below a paragraph. Each entry of points drives both a dot and a tooltip with the same
 * percentages, so a tooltip that misses its point is seen beside the dot. Steps 1 to 5 come from
 * the index, while the other two are set to 11 and 12.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TooltipComponent } from '@marlo/shared/common/marlo-tooltip/marlo-tooltip.component';

@Component({
  selector: 'kit-tour-tooltip',
  imports: [TooltipComponent],
  template: `
    <section id="exact">
      <h2>At a point, or centred without one</h2>
      @for (point of points; track $index) {
        <div class="frame surface">
          <i [style.left.%]="point.x" [style.top.%]="point.y"></i>
          <marlo-tooltip
            isPositionedExactly
            title="Your day"
            copy="Everybody you want to reach today is here."
            unitsX="%"
            unitsY="%"
            [step]="$index + 1"
            [positionX]="point.x"
            [positionY]="point.y"
            [tooltipAlignment]="point.alignment"
          />
        </div>
      }
    </section>
    <section id="beside">
      <h2>Above and below its host</h2>
      <div class="between">
        <marlo-tooltip position="top" title="Above" copy="It points down." [step]="11" />
        <p>What it explains</p>
        <marlo-tooltip position="bottom" title="Below" copy="It points up." [step]="12" />
      </div>
    </section>
  `,
  styles: `
    .frame {
      position: relative;
      height: 10.5rem;

      > i {
        position: absolute;
        padding: 3px;
        border-radius: 50%;
        background: var(--error);
        transform: translate(-50%, -50%);
      }
    }

    .between {
      padding-block: 8.5rem;
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TourTooltipSection {
  /**
   * Percentages of a frame that is 10.5rem high, so y: 10 lies 1.05rem below its top. The dot is
   * moved back by half its own size, which puts its centre on the point: at 0, 0 that is the
   * frame's top left corner.
   */
  protected readonly points = [
    { x: 20, y: 10, alignment: 'auto-v' },
    { x: 80, y: 90, alignment: 'auto-v' },
    { x: 5, y: 30, alignment: 'auto-h' },
    { x: 95, y: 70, alignment: 'auto-h' },
    { x: 0, y: 0, alignment: 'top' },
  ];
}
