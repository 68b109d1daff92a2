/*
 * Defines the messages for two separate loads, one of partner business metrics and one of current
 * KPI snapshots. Each load has a request without payload, a success that brings the data and an
 * error that brings an unknown value. The classes load nothing themselves; they only carry a type
 * and a payload through the store.
 */
import { Action } from '@ngrx/store';
import { KPISnapshot } from '../../classes/reports/kpi-snapshot';
import { PartnerBusinessMetrics } from '../../classes/reports/partner-business-metrics';

export const LOAD_PARTNER_BUSINESS_METRICS = '[PARTNER-BUSINESS] LOAD_PARTNER_BUSINESS_METRICS';
export const LOAD_PARTNER_BUSINESS_METRICS_SUCCESS = '[PARTNER-BUSINESS] LOAD_PARTNER_BUSINESS_METRICS_SUCCESS';
export const LOAD_PARTNER_BUSINESS_METRICS_ERROR = '[PARTNER-BUSINESS] LOAD_PARTNER_BUSINESS_METRICS_ERROR';
export const LOAD_KPI_CURRENT = '[PARTNER-BUSINESS] LOAD_KPI_CURRENT';
export const LOAD_KPI_CURRENT_SUCCESS = '[PARTNER-BUSINESS] LOAD_KPI_CURRENT_SUCCESS';
export const LOAD_KPI_CURRENT_ERROR = '[PARTNER-BUSINESS] LOAD_KPI_CURRENT_ERROR';

export class LoadPartnerBusinessMetrics implements Action {
  /**
   * The readonly field keeps the constant's literal type, by which a union of actions can be
   * narrowed; a mutable field would widen to string.
   */
  readonly type = LOAD_PARTNER_BUSINESS_METRICS;
}

export class LoadPartnerBusinessMetricsSuccess implements Action {
  readonly type = LOAD_PARTNER_BUSINESS_METRICS_SUCCESS;
  constructor(readonly metrics: PartnerBusinessMetrics) {}
}

export class LoadPartnerBusinessMetricsError implements Action {
  readonly type = LOAD_PARTNER_BUSINESS_METRICS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadKPICurrentMetrics implements Action {
  readonly type = LOAD_KPI_CURRENT;
}

export class LoadKPICurrentMetricsSuccess implements Action {
  readonly type = LOAD_KPI_CURRENT_SUCCESS;
  /**
   * A list, where the metrics' success holds one object.
   */
  constructor(readonly kpiSnapshots: KPISnapshot[]) {}
}

export class LoadKPICurrentMetricsError implements Action {
  readonly type = LOAD_KPI_CURRENT_ERROR;
  constructor(readonly error: unknown) {}
}
