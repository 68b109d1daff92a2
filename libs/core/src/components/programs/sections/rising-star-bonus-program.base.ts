import { Directive, computed, inject, input, linkedSignal } from '@angular/core';
import { ProgramEntry } from '../../../classes/programs/program-entry';
import { RISING_STAR } from '../../../constants/programs/program-configs';
import { daysLeftInMonth, firstDayOf } from '../../../services/programs/program-months';
import { ProgramsFacade } from '../../../store/facades/programs.facade';
import { currencyOf } from '../program-currency';
import { formatDay } from '../../../utils/dates';
import { RunFiguresBase } from './run-figures.base';

export const RISING_STAR_IMAGE = '/assets/img/rising-star-diamond.svg';

export enum MilestoneProgressStatus {
  Achieved = 'achieved',
  InProgress = 'in_progress',
  NotStarted = 'not_started',
  NotEligible = 'not_eligible',
  Missed = 'missed',
}

export enum BonusName {
  Bonus1 = 'bonus_1',
  Bonus2 = 'bonus_2',
  Bonus3 = 'bonus_3',
  Bonus4 = 'bonus_4',
}

const { Achieved, InProgress, Missed, NotEligible } = MilestoneProgressStatus;

/** Rising Star's four bonuses: for reaching each of two titles, and for holding it. */
@Directive()
export abstract class RisingStarBonusProgramBaseComponent extends RunFiguresBase {
  private readonly programsFacade = inject(ProgramsFacade);

  readonly programEntry = input.required<ProgramEntry>();

  readonly milestoneProgress = this.followFigures(
    () => this.programEntry().id,
    this.programsFacade.getProgramMilestoneProgress$,
  );
  readonly currencyCode = currencyOf(() => this.programEntry().program);
  readonly rewardImage1 = RISING_STAR_IMAGE;

  private readonly flags = computed(() => this.programEntry().extra_data);
  private readonly tier_1_achievement = this.statusOf(BonusName.Bonus1);
  private readonly tier_1_hold = this.statusOf(BonusName.Bonus2);
  private readonly tier_2_achievement = this.statusOf(BonusName.Bonus3);
  private readonly tier_2_hold = this.statusOf(BonusName.Bonus4);

  /** Once shown as achieved, it stays so. */
  readonly tileOneAchieved = linkedSignal<boolean, boolean>({
    source: () => this.tier_1_achievement() === Achieved && isSet(this.flags().tier_1_advancement_achieved),
    computation: (isAchieved, previous) => isAchieved || !!previous?.value,
  });
  readonly tileOnePeriod = computed(() => this.monthNameFromPeriod(this.flags().tier_1_advancement_achieved_period));
  readonly tileOneBonusValue = this.rewardValue('tile_1');

  readonly tileTwoDisplay = computed(
    () => this.tier_1_hold() !== NotEligible || this.flags().show_tier_1_hold_tile !== false,
  );
  readonly tileTwoAchieved = computed(
    () => this.tier_1_hold() === Achieved && isSet(this.flags().tier_1_hold_achieved),
  );
  readonly tileTwoHold = computed(() => {
    const { tier_1_hold_eligible, show_tier_1_hold_tile } = this.flags();
    return this.tier_1_hold() === InProgress && isSet(tier_1_hold_eligible) && isSet(show_tier_1_hold_tile);
  });
  readonly tileTwoBonusMissed = computed(() => this.tier_1_hold() === Missed && isSet(this.flags().tier_1_hold_missed));
  readonly tileTwoDaysRemaining = computed(() => (this.tileTwoHold() ? this.getDaysRemaining() : 0));
  readonly tileTwoPeriod = computed(() => this.monthNameFromPeriod(this.flags().tier_1_hold_achieved_period));
  readonly tileTwoBonusValue = this.rewardValue('tile_2');

  readonly tileThreeAchieved = computed(
    () => this.tier_2_achievement() === Achieved && isSet(this.flags().tier_2_advancement_achieved),
  );
  readonly tileThreePeriod = computed(() => this.monthNameFromPeriod(this.flags().tier_2_advancement_achieved_period));
  readonly tileThreeBonusValue = this.rewardValue('tile_3');

  readonly tileFourAchieved = computed(
    () => this.tier_2_hold() === Achieved && isSet(this.flags().tier_2_hold_achieved),
  );
  readonly tileFourHold = computed(() => this.tier_2_hold() === InProgress && isSet(this.flags().tier_2_hold_eligible));
  readonly tileFourBonusMissed = computed(
    () => this.tier_2_hold() === Missed && isSet(this.flags().tier_2_hold_missed),
  );
  readonly tileFourDaysRemaining = computed(() => (this.tileFourHold() ? this.getDaysRemaining() : 0));
  readonly tileFourPeriod = computed(() => this.monthNameFromPeriod(this.flags().tier_2_hold_achieved_period));
  readonly tileFourBonusValue = this.rewardValue('tile_4');

  readonly getDaysRemaining = daysLeftInMonth;

  monthNameFromPeriod(period: number | null | undefined): string {
    return period ? formatDay(firstDayOf(period), 'MMMM') : '';
  }

  /** The last record of the milestone tells; a list without one changes nothing. */
  private statusOf(name: BonusName) {
    return linkedSignal<string | undefined, string | undefined>({
      source: () =>
        this.milestoneProgress()
          ?.filter(({ milestone }) => milestone?.name === name)
          .at(-1)?.status,
      computation: (status, previous) => status ?? previous?.value,
    });
  }

  private rewardValue(tile: string) {
    return computed(() => RISING_STAR.rewards?.[tile]?.[this.programEntry().program.country_code ?? ''] ?? 0);
  }
}

/** Money hangs on these flags: a text or a number is no yes. */
function isSet(flag: unknown): boolean {
  return flag === true;
}
