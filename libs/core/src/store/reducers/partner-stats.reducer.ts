/*
 * Holds the partner stats as a plain list, empty until the first success and replaced whole by
 * each later one.
 */
import { PartnerStats } from '../../classes/orders/partner-product';
import { LoadPartnerStatsSuccess } from '../actions/partner-stats.actions';
import { createSliceReducer, on } from '../slice-reducer';

export interface PartnerStatsState {
  stats: PartnerStats[];
}

export const partnerStatsReducer = createSliceReducer<PartnerStatsState>(
  { stats: [] },
  on(LoadPartnerStatsSuccess, (_state: PartnerStatsState, { stats }) => ({ stats })),
);
