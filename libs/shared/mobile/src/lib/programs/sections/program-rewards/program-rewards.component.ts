import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramRewardsBaseComponent } from '@marlo/core/components/programs/sections/program-rewards.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgramRewardsItemComponent } from '../program-rewards-item/program-rewards-item.component';

/** A card for each reward of the programme. */
@Component({
  selector: 'program-rewards',
  imports: [ProgramRewardsItemComponent, TranslationRootModule],
  template: `
    <h2 class="heading">{{ 'programs.title.rewards' | transloco }}</h2>
    <div class="tiles tiles--filled">
      @for (reward of programRewards(); track reward.id) {
        <program-rewards-item [programReward]="reward" [programEntry]="programEntry()" />
      }
    </div>
    @if (programEntry()?.config?.hasTermsAndConditions) {
      <p class="quiet">{{ 'see_terms_&_conditions' | transloco }}</p>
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
export class ProgramRewardsComponent extends ProgramRewardsBaseComponent {}
