import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgramVQxRewardsBaseComponent } from '@marlo/core/components/programs/sections/program-vqx.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { RewardNamePipe } from '@marlo/core/pipes/reward-name.pipe';
import { RewardPictureDirective } from '../../reward-picture.directive';

/** The Circle's rewards, all won together. */
@Component({
  selector: 'program-vqx-rewards',
  imports: [CoreModule, RewardNamePipe, RewardPictureDirective],
  template: `
    <h2 class="heading">{{ 'programs.title.rewards' | transloco }}</h2>
    <div class="tiles tiles--filled">
      @for (reward of rewards(); track reward.name) {
        <div class="tile">
          <p class="quiet">{{ reward.title | transloco }}</p>
          <img class="emblem" alt="" [class.waiting]="!reward.isAchieved" [rewardPicture]="reward.imgSrc" />
          <p class="tile__title">{{ reward.name | rewardName }}</p>
          <p class="state" [class.state--achieved]="reward.isAchieved">
            {{ (reward.isAchieved ? 'achieved' : 'not_achieved') | transloco }}
          </p>
        </div>
      }
    </div>
  `,
  styleUrl: './program-vqx-rewards.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramVqxRewardsComponent extends ProgramVQxRewardsBaseComponent {}
