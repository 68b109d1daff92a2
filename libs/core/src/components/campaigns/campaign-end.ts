import { Signal, computed, inject } from '@angular/core';
import { Campaign } from '../../classes/tasks/campaign';
import { isCampaignExpired, isCampaignExpiring } from '../../services/campaigns/campaign-rules';
import { TodayService } from '../../services/common/today.service';
import { dayjs } from '../../utils/dates';

export interface CampaignEnd {
  /** Whole days from now until the end, never below 0. */
  daysLeft: Signal<number>;
  isExpired: Signal<boolean>;
  /** It ends today, or has ended. */
  isExpiring: Signal<boolean>;
}

/** How near a campaign's end is; follows the calendar. Call it where `inject` works. */
export function campaignEnd(campaign: () => Campaign | undefined): CampaignEnd {
  const today = inject(TodayService).today;
  const daily = <T>(rule: (campaign: Campaign) => T, otherwise: T) =>
    computed(() => {
      today();
      const current = campaign();
      return current ? rule(current) : otherwise;
    });

  return {
    daysLeft: daily(({ date_expired }) => Math.max(dayjs(date_expired).diff(dayjs(), 'days') || 0, 0), 0),
    isExpired: daily(isCampaignExpired, false),
    isExpiring: daily(isCampaignExpiring, false),
  };
}
