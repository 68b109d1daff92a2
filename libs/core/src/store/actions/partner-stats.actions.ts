/*
 * Describes one load of partner statistics: a request without payload, then either a success with
 * the list of PartnerStats or an error whose value is unknown and must be narrowed before use.
 */
import { Action } from '@ngrx/store';
import { PartnerStats } from '../../classes/orders/partner-product';

export const LOAD_PARTNER_STATS = '[STATS] LOAD_PARTNER_STATS';
export const LOAD_PARTNER_STATS_SUCCESS = '[STATS] LOAD_PARTNER_STATS_SUCCESS';
export const LOAD_PARTNER_STATS_ERROR = '[STATS] LOAD_PARTNER_STATS_ERROR';

export class LoadPartnerStats implements Action {
  readonly type = LOAD_PARTNER_STATS;
}

export class LoadPartnerStatsSuccess implements Action {
  readonly type = LOAD_PARTNER_STATS_SUCCESS;
  constructor(readonly stats: PartnerStats[]) {}
}

export class LoadPartnerStatsError implements Action {
  readonly type = LOAD_PARTNER_STATS_ERROR;
  constructor(readonly error: unknown) {}
}
