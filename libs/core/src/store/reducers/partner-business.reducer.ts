import { KPISnapshot } from '../../classes/reports/kpi-snapshot';
import { PartnerBusinessMetrics } from '../../classes/reports/partner-business-metrics';
import * as actions from '../actions/partner-business.actions';
import { createSliceReducer, on } from '../slice-reducer';

export interface PartnerBusinessState {
  metrics: PartnerBusinessMetrics | null;
  kpiCurrent: KPISnapshot[] | null;
  /** During the first load alone: until its end nobody knows whether there are figures. Not stored. */
  awaitsMetrics?: boolean;
}

export const initialPartnerBusinessState: PartnerBusinessState = { metrics: null, kpiCurrent: null };

export const partnerBusinessReducer = createSliceReducer(
  initialPartnerBusinessState,
  on(actions.LoadPartnerBusinessMetrics, (state: PartnerBusinessState) => ({
    ...state,
    awaitsMetrics: state.awaitsMetrics ?? true,
  })),
  on(actions.LoadPartnerBusinessMetricsSuccess, (state: PartnerBusinessState, { metrics }) => ({
    ...state,
    metrics,
    awaitsMetrics: false,
  })),
  on(actions.LoadPartnerBusinessMetricsError, (state: PartnerBusinessState) => ({ ...state, awaitsMetrics: false })),
  on(actions.LoadKPICurrentMetricsSuccess, (state: PartnerBusinessState, { kpiSnapshots }) => ({
    ...state,
    kpiCurrent: kpiSnapshots,
  })),
);
