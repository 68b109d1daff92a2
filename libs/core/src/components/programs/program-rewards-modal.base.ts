import { Directive, OnInit, computed, effect, inject, input, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ProgramRecordID } from '../../classes/programs/program';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../classes/programs/program-milestone';
import { ProgramReward } from '../../classes/programs/program-reward';
import { ProgramMilestoneStatus } from '../../constants/programs/program-enums';
import { getRewardNameKey, isLockedRewardStatus } from '../../services/programs/milestone-rules';
import { ProgramsService } from '../../services/programs/programs.service';
import { ProgramsFacade } from '../../store/facades/programs.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { EMPTY } from 'rxjs';
import { follow } from '../../utils/follow';

const ORDER_TITLES: Partial<Record<string, string>> = {
  [ProgramMilestoneStatus.OrderProcessed]: 'track_reward',
  [ProgramMilestoneStatus.OrderSent]: 'reward_achieved',
};

/** The choice of a milestone's reward, and what becomes of it. */
@Directive()
export abstract class ProgramRewardsModalBaseComponent implements OnInit {
  private readonly programsFacade = inject(ProgramsFacade);
  private readonly programsService = inject(ProgramsService);
  private readonly user = toSignal(inject(UserFacade).marloUser$);

  readonly milestone = input.required<ProgramMilestone>();
  readonly userProgramEntryID = input.required<ProgramRecordID>();

  private readonly entry = follow(this.userProgramEntryID, this.programsFacade.getProgramEntryById$);
  private readonly rewards = follow(() => this.milestone().id, this.programsFacade.getProgramRewards$);
  private readonly progress = follow(this.userProgramEntryID, this.programsFacade.getProgramMilestoneProgress$);
  private readonly status = follow(this.userProgramEntryID, this.programsFacade.getMilestoneProgressStatus$);
  protected readonly runStatus = follow(this.entry, entry =>
    entry ? this.programsFacade.getProgramRunStatus$(entry) : EMPTY,
  );
  private hasSentChoice = false;

  readonly programRewards = computed(() => (this.entry() && this.rewards()) ?? []);
  readonly milestoneProgress = computed(
    () => this.entry() && this.progress()?.find(({ milestone }) => milestone?.id === this.milestone().id),
  );
  readonly selectedRewardId = computed(() => this.milestoneProgress()?.reward_selection_id);
  readonly trackingUrl = computed(() => this.milestoneProgress()?.tracking_url);
  readonly isLocked = computed(() => this.isRewardLocked(this.milestoneProgress()));
  readonly isRecentlyOrdered = computed(() =>
    this.programsService.isRewardRecentlyAchieved(this.milestoneProgress()?.milestone_achieved_date),
  );

  /** Text keys. */
  readonly title = computed(() => ORDER_TITLES[this.milestoneProgress()?.status ?? ''] ?? 'select_reward');
  readonly description = computed(() => `program-rewards-modal.subtitle.${this.title()}`);

  readonly getRewardNameKey = getRewardNameKey;

  /** Asked anew each time: the time for it may run out while the modal is open. */
  get canChooseMilestoneReward(): boolean {
    const country = this.user()?.getUserIsoCountryCode();
    return this.programsService.canChooseMilestoneReward(this.milestoneProgress(), country);
  }

  constructor() {
    effect(() => {
      if (this.status() === 'loaded') {
        const [progress, rewards] = [this.milestoneProgress(), this.programRewards()];
        untracked(() => this.setSelectedReward(progress, rewards));
      }
    });
  }

  /** What the phone has kept may lack a choice made elsewhere, which the default would replace. */
  ngOnInit(): void {
    this.programsFacade.loadLatestMilestoneProgressOrAll(this.userProgramEntryID());
  }

  protected loadAgain(): void {
    const entry = this.entry();
    if (entry) {
      this.programsFacade.loadRun(entry);
    }
  }

  isRewardLocked(progress: ProgramMilestoneProgress | undefined): boolean {
    return isLockedRewardStatus(progress?.status);
  }

  /** Whoever has not chosen gets the default: once, and never behind a tap. */
  setSelectedReward(progress: ProgramMilestoneProgress | undefined, rewards: readonly ProgramReward[]): void {
    const defaultReward = rewards.find(({ is_default }) => is_default);
    if (defaultReward && !progress?.reward_selection_id && !this.hasSentChoice) {
      this.selectReward(defaultReward);
    }
  }

  selectReward(reward: ProgramReward): void {
    const progress = this.milestoneProgress();
    if (progress && !this.isLocked()) {
      this.hasSentChoice = true;
      void this.programsFacade.selectProgramReward(progress.id, reward.id);
    }
  }
}
