/*
 * Holds the partner's business metrics and the current KPI snapshots, each replaced whole by its
 * own success action.
 */
import { KPISnapshot } from '../../classes/reports/kpi-snapshot';
import { PartnerBusinessMetrics } from '../../classes/reports/partner-business-metrics';
import * as actions from '../actions/partner-business.actions';
import { createSliceReducer, on } from '../slice-reducer';

export interface PartnerBusinessState {
  /**
   * Null may mean "not asked yet" or "failed"; `metricsAnswered` tells them apart. An error after
   * an earlier success keeps the old figures.
   */
  metrics: PartnerBusinessMetrics | null;
  /**
   * Has no flag like `metricsAnswered`: null says only that no snapshots have come in.
   */
  kpiCurrent: KPISnapshot[] | null;
  /** Until then nobody knows whether there are figures. Not stored. */
  metricsAnswered?: boolean;
}

export const initialPartnerBusinessState: PartnerBusinessState = { metrics: null, kpiCurrent: null };

export const partnerBusinessReducer = createSliceReducer(
  initialPartnerBusinessState,
  on(actions.LoadPartnerBusinessMetricsSuccess, (state: PartnerBusinessState, { metrics }) => ({
    ...state,
    metrics,
    metricsAnswered: true,
  })),
  on(actions.LoadPartnerBusinessMetricsError, (state: PartnerBusinessState) => ({ ...state, metricsAnswered: true })),
  on(actions.LoadKPICurrentMetricsSuccess, (state: PartnerBusinessState, { kpiSnapshots }) => ({
    ...state,
    kpiCurrent: kpiSnapshots,
  })),
);
