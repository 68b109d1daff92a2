import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramBonusSponsorProgressBaseComponent } from '@marlo/core/components/programs/sections/program-bonus-sponsor-progress.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { ProgramBonusPieComponent } from '../program-bonus-pie/program-bonus-pie.component';

/** The bonus earned so far, or a word that there is none yet. */
@Component({
  selector: 'program-bonus-sponsor-progress',
  imports: [CoreModule, ProgramBonusPieComponent],
  template: `
    @if (noBonusYet()) {
      <div class="tile">
        <img class="emblem faded" alt="" [src]="rewardImage1" />
        <h2 class="tile__title">{{ 'programs.no_bonus_yet' | transloco }}</h2>
        <p class="quiet">{{ 'programs.bonuses_will_appear_here' | transloco }}</p>
      </div>
    } @else {
      @if (period()) {
        <h2 class="heading">{{ 'month_to_date_progress' | transloco }}</h2>
      }
      @if (periodStatus() !== periodStatusTypes.Future) {
        <program-bonus-pie
          [data]="data()"
          [colorScheme]="colorScheme"
          [totalBonus]="totalBonus()"
          [personalBonus]="personalBonus()"
          [sponsorBonus]="sponsorBonus()"
          [currencyCode]="currencyCode()"
        />
      }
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
export class ProgramBonusSponsorProgressComponent extends ProgramBonusSponsorProgressBaseComponent {}
