/*
 * Picks the metrics and the current KPI out of the partner business slice. Both pass through as
 * stored, while the answered mark is turned into a boolean, so an unset one reads as false.
 */
import { createSelector } from '@ngrx/store';
import { PartnerBusinessState, initialPartnerBusinessState } from '../reducers/partner-business.reducer';
import { sliceState } from '../slice-state';

export const getPartnerBusinessState = sliceState<PartnerBusinessState>('partnerBusiness', initialPartnerBusinessState);

export const getPartnerBusinessMetrics = createSelector(getPartnerBusinessState, state => state.metrics);
export const getMetricsAnswered = createSelector(getPartnerBusinessState, state => !!state.metricsAnswered);
export const getKPICurrent = createSelector(getPartnerBusinessState, state => state.kpiCurrent);
