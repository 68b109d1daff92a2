import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TooltipBaseComponent } from '@marlo/core/components/common/tooltip.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** The numbered bubble of the first-run tour. Title and copy are text keys, or plain text. */
@Component({
  selector: 'marlo-tooltip',
  imports: [TranslationRootModule],
  template: `
    <div
      #tooltip
      class="component"
      role="status"
      [class]="isPositionedExactly() ? '' : positionClass()"
      [style]="tooltipStyles()"
    >
      <div class="component__arrow" [style]="arrowStyles()"></div>
      @if (stepDisplay()) {
        <span class="component__step">{{ stepDisplay() }}</span>
      }
      <strong>{{ titleDisplay() | transloco }}</strong>
      <p>{{ copyDisplay() | transloco }}</p>
    </div>
  `,
  styleUrl: './marlo-tooltip.component.scss',
  host: { '[class.beside-host]': '!isPositionedExactly()', '[attr.title]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TooltipComponent extends TooltipBaseComponent {}
