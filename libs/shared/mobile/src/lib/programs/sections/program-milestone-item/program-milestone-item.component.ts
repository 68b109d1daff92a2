/*
 * Draws one milestone as a single large button, with a ring for progress and a label for the state
 * of its reward. A press takes one of two ways: to the modal for choosing a reward while one can
 * be chosen, otherwise to the tracking link if there is one. The same two conditions enable the
 * button and style its label as a link, so they must stay in step with the click handling.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ProgramMilestoneItemBaseComponent } from '@marlo/core/components/programs/sections/program-milestone-item.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { ProgressCircleComponent } from '../../../common/progress-circle/progress-circle.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { RewardPictureDirective } from '../../reward-picture.directive';

/** A milestone's tile, which leads to the choice of its reward, and later to its parcel. */
@Component({
  selector: 'program-milestone-item',
  imports: [CoreModule, ProgressCircleComponent, RewardPictureDirective],
  template: `
    <button type="button" class="tile tile--narrow" [disabled]="!leadsOn()" (click)="milestoneClick()">
      <span class="tile__title">{{ title() | transloco }}</span>
      <span class="ring">
        <progress-circle
          background="var(--ring)"
          width="60px"
          height="60px"
          [showProgress]="false"
          [done]="done()"
          [total]="target()"
        />
        @if (rewardImage(); as image) {
          <img alt="" [rewardPicture]="image" />
        }
        @if (isMilestoneAchieved()) {
          <i class="ring__badge icon-tick" aria-hidden="true"></i>
        }
      </span>
      <span class="miles">{{ 'programs.message.number_miles' | transloco: { num: target() } }}</span>
      @if (!isMilestoneAchieved()) {
        <span class="state">{{ 'programs.message.number_miles_away' | transloco: { num: missing() } }}</span>
      }
      <span class="state label" [class.label--link]="leadsOn()" [class.state--achieved]="label() === 'reward_achieved'">
        {{ label() | transloco }}
      </span>
    </button>
  `,
  styleUrl: './program-milestone-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramMilestoneItemComponent extends ProgramMilestoneItemBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly openLinksService = inject(OpenLinksService);

  /**
   * An absent progress record, or a missing or empty tracking_url, counts as no link. With no
   * reward to choose either, the button is disabled and takes no clicks.
   */
  protected readonly leadsOn = computed(() => this.isRewardSelectable() || !!this.milestoneProgress()?.tracking_url);

  /**
   * Choosing comes before tracking: if a reward is selectable and a tracking_url exists too, the
   * press opens the modal and not the link.
   */
  milestoneClick(): void {
    if (this.isRewardSelectable()) {
      this.openProgramRewardsModal();
    } else {
      this.trackReward();
    }
  }

  /**
   * Asks getIsRewardSelectable() afresh, since a computed signal keeps its value until a signal it
   * read changes, and the passing of time is no such change. If the answer is now no, the press
   * ends here without turning to the tracking link.
   */
  openProgramRewardsModal(): void {
    // its time may have run out since the tile was drawn
    if (this.getIsRewardSelectable()) {
      // The modal gets the milestone and the entry's id as plain values read at this moment, not
      // as signals.
      void this.modalService.open(
        () =>
          import('../../program-rewards-modal/program-rewards-modal.component').then(
            m => m.ProgramRewardsModalComponent,
          ),
        { milestone: this.milestone(), userProgramEntryID: this.programEntry().id },
      );
    }
  }

  /**
   * Does nothing without a link, so it can be called whatever the state of the milestone.
   */
  trackReward(): void {
    const url = this.milestoneProgress()?.tracking_url;
    if (url) {
      void this.openLinksService.openLink(url);
    }
  }
}
