import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramBonusesBaseComponent } from '@marlo/core/components/programs/sections/program-bonuses.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramBonusItemComponent } from '../program-bonus-item/program-bonus-item.component';

/** A tile for each bonus tier of the month. */
@Component({
  selector: 'program-bonuses',
  imports: [ProgramBonusItemComponent, TranslationRootModule],
  template: `
    @if (milestonesWithProgress().length) {
      <h2 class="heading">{{ 'programs.title.personal-bonuses' | transloco }}</h2>
      <div class="tiles tiles--three">
        @for (pair of milestonesWithProgress(); track pair.milestone.id) {
          <program-bonus-item
            [milestone]="pair.milestone"
            [milestoneProgress]="pair.milestoneProgress"
            [disableReward]="isMilestoneAchieved(pair) && isNextMilestoneAchieved(pair)"
          />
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
export class ProgramBonusesComponent extends ProgramBonusesBaseComponent {}
