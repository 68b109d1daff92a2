import { Injectable, inject } from '@angular/core';
import { MarloUser } from '../../classes/user/marlo-user';
import { DAILY_MAXES } from '../../constants/daily-maxes';
import { TaskType } from '../../constants/task-types';
import { DailyType } from '../../constants/user-enums';
import { UserFacade } from '../../store/facades/user.facade';
import { FillFunnelQuery } from '../../store/queries/fill-funnel.query';

/** From the lightest day to the fullest. Each is also the translation key of its name. */
export const INTENSITIES: readonly DailyType[] = [DailyType.EasyDoesIt, DailyType.CrankItUp, DailyType.FreightTrain];

export const reachoutsOf = (dailyType: DailyType): number => DAILY_MAXES[dailyType][TaskType.Reachout];

@Injectable({ providedIn: 'root' })
export class DailyIntensity {
  private readonly userFacade = inject(UserFacade);
  private readonly fillFunnelQuery = inject(FillFunnelQuery);

  /** Saves the new intensity, and then brings the day's reach-outs to as many as it asks for. */
  async change(user: MarloUser, dailyType: DailyType): Promise<void> {
    const { ok } = await this.userFacade.updateUser(new MarloUser({ ...user, daily_type: dailyType }));
    if (ok) {
      this.fillFunnelQuery.fillFunnelWithReachouts(reachoutsOf(dailyType));
    }
  }
}
