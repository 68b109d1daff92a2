/*
 * Shows one reward with its picture inside a ring of done against total, and its name and status
 * beneath. All of that but the picture is read from the reward's details; the programme entry only
 * affects the size of the name. The status serves twice, as the text key to translate and as the
 * value compared with "achieved" for the highlight. Line breaks within a name are kept by the
 * pre-line style.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { ProgramRewardsItemBaseComponent } from '@marlo/core/components/programs/sections/program-rewards.base';
import { DRIVE } from '@marlo/core/constants/programs/program-configs';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { RewardNamePipe } from '@marlo/core/pipes/reward-name.pipe';
import { ProgressCircleComponent } from '../../../common/progress-circle/progress-circle.component';

/** A reward, in a ring of the milestones that it takes. */
@Component({
  selector: 'program-rewards-item',
  imports: [ProgressCircleComponent, RewardNamePipe, TranslationRootModule],
  template: `
    @let details = programReward().details;
    <div class="tile">
      <p class="quiet">{{ details.title | transloco }}</p>
      <progress-circle
        width="56px"
        height="56px"
        isThinBorder
        [img]="rewardImage()"
        [done]="details.done"
        [total]="details.total"
      />
      <p class="tile__title" [class.small]="isDrive()">{{ details.name | rewardName }}</p>
      <p class="state" [class.state--achieved]="details.status === 'achieved'">{{ details.status | transloco }}</p>
    </div>
  `,
  styles: `
    @use 'program-tiles';

    .tile__title {
      white-space: pre-line;
    }

    .small {
      font-size: var(--font-size-sm);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramRewardsItemComponent extends ProgramRewardsItemBaseComponent {
  /**
   * Without an entry this is false, and the name keeps its normal size.
   */
  protected readonly isDrive = computed(() => this.programEntry()?.program.name === DRIVE.id);
}
