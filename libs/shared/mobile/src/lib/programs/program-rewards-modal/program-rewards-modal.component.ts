import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ProgramReward } from '@marlo/core/classes/programs/program-reward';
import { ProgramRewardsModalBaseComponent } from '@marlo/core/components/programs/program-rewards-modal.base';
import { ProgramMilestoneStatus } from '@marlo/core/constants/programs/program-enums';
import { CoreModule } from '@marlo/core/modules/core.module';
import { RewardNamePipe } from '@marlo/core/pipes/reward-name.pipe';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { UntilLoadedComponent } from '../../common/until-loaded/until-loaded.component';
import { RewardPictureDirective } from '../reward-picture.directive';

/** The rewards of one milestone, to choose from and to track. */
@Component({
  selector: 'program-rewards-modal',
  imports: [
    CoreModule,
    EmptyStateComponent,
    ModalLayoutComponent,
    RewardNamePipe,
    RewardPictureDirective,
    UntilLoadedComponent,
  ],
  templateUrl: './program-rewards-modal.component.html',
  styleUrl: './program-rewards-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramRewardsModalComponent extends ProgramRewardsModalBaseComponent {
  private readonly openLinksService = inject(OpenLinksService);

  protected readonly isOnItsWay = computed(
    () => this.milestoneProgress()?.status === ProgramMilestoneStatus.OrderProcessed,
  );

  trackReward(): void {
    const url = this.trackingUrl();
    if (url) {
      void this.openLinksService.openLink(url);
    }
  }

  protected tap(reward: ProgramReward): void {
    if (this.isOnItsWay()) {
      this.trackReward();
    } else if (this.canChooseMilestoneReward) {
      this.selectReward(reward);
    }
  }
}
