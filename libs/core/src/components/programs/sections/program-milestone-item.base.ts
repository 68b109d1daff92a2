import { Directive, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ProgramEntry } from '../../../classes/programs/program-entry';
import { ProgramMilestoneStatus } from '../../../constants/programs/program-enums';
import { isLockedRewardStatus } from '../../../services/programs/milestone-rules';
import { UserFacade } from '../../../store/facades/user.facade';
import { dayjs, hasEnded } from '../../../utils/dates';
import { MilestoneTileBase } from './milestone-tile.base';

const DEFAULT_REWARD_IMAGE = '/assets/img/third_party/mlms/vq-fill-black.svg';

const { Achieved, InProgress, NotStarted } = ProgramMilestoneStatus;

/** One milestone of a run, with the reward chosen for it. */
@Directive()
export abstract class ProgramMilestoneItemBaseComponent extends MilestoneTileBase {
  private readonly user = toSignal(inject(UserFacade).marloUser$);

  readonly programEntry = input.required<ProgramEntry>();
  readonly period = input(0);

  readonly reward = computed(() =>
    this.rewards()?.find(({ id }) => id === this.milestoneProgress()?.reward_selection_id),
  );
  readonly rewardImage = computed(() => (this.reward() ? this.reward()?.image_url : DEFAULT_REWARD_IMAGE));
  readonly isRewardSelectable = computed(() => this.getIsRewardSelectable());

  /** A text key. */
  readonly label = computed(() => {
    const { status, tracking_url } = this.milestoneProgress() ?? {};
    if (this.isRewardSelectable()) {
      return 'select_reward';
    }
    if (tracking_url) {
      return 'track_reward';
    }
    const isEarned = this.isMilestoneAchieved() || status === Achieved || isLockedRewardStatus(status);
    return isEarned ? 'reward_achieved' : 'not_achieved';
  });

  /** While the run lasts: ahead of the milestone, and in some markets for a while after it. */
  getIsRewardSelectable(): boolean {
    const end = this.programEntry().user_program_end_date;
    const progress = this.milestoneProgress();
    if (!dayjs(end ?? null).isValid() || hasEnded(end)) {
      return false;
    }
    return progress?.status === Achieved
      ? this.programsService.canChooseMilestoneReward(progress, this.user()?.getUserIsoCountryCode())
      : progress?.status === NotStarted || progress?.status === InProgress;
  }
}
