import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { ProgramPointsBreakdownBaseComponent } from '@marlo/core/components/programs/sections/program-points-breakdown.base';
import { CoreModule } from '@marlo/core/modules/core.module';

/** Where the points have come from. */
@Component({
  selector: 'program-points-breakdown',
  imports: [CoreModule, TranslocoDecimalPipe],
  template: `
    <h2 class="heading">{{ title() | transloco: { units: programPointsUnitDisplay() | capitalize } }}</h2>
    @if (totalProgress(); as total) {
      <p class="tile">
        <span class="figure figure--large">{{ total.points | translocoDecimal }}</span>
        <span class="quiet">
          {{ total.description | transloco: { units: programPointsUnitDisplay() | transloco | capitalize } }}
        </span>
      </p>
    }
    @if (programPointsBreakdownData().length) {
      <div class="tiles tiles--filled">
        @for (card of programPointsBreakdownData(); track card.source) {
          @let units = unitOf(card.points) | transloco | capitalize;
          <p class="tile">
            <span class="figure">
              {{ 'programs.message.x_units' | transloco: { num: card.points | translocoDecimal, units } }}
            </span>
            <span class="quiet">{{ card.description | transloco }}</span>
          </p>
        }
      </div>
    }
  `,
  styles: `
    @use 'program-tiles';

    :host {
      @include program-tiles.section;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramPointsBreakdownComponent extends ProgramPointsBreakdownBaseComponent {}
