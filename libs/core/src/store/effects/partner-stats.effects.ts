/*
 * Fetches the partner statistics for the user's `partner_mlm` and turns the outcome into a success
 * or an error action, with `newestOnly` set because a later request replaces the interest in an
 * earlier one.
 */
import { Injectable, inject } from '@angular/core';
import { StatsService } from '../../services/business/stats.service';
import * as actions from '../actions/partner-stats.actions';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class PartnerStatsEffect {
  private readonly statsService = inject(StatsService);

  readonly loadPartnerStats$ = writeEffect(actions.LoadPartnerStats, {
    call: (_action, user) => this.statsService.loadPartnerStats(user.partner_mlm),
    success: stats => new actions.LoadPartnerStatsSuccess(stats),
    error: error => new actions.LoadPartnerStatsError(error),
    newestOnly: true,
  });
}
