/*
 * Describes loads of report data for one or more report types, either for an optional single
 * period or for a range. Both requests share one success and one error. The success always states
 * its period as a range, so a handler reads start and end whichever request came before.
 */
import { Action } from '@ngrx/store';
import { ReportData } from '../../classes/reports/report-data';
import { PeriodValue } from '../../classes/reports/months';
import { ReportType } from '../../constants/reports/report-type';
import type { ReportSortOption } from '../../services/reports/reports-client';

export const LOAD_REPORT_DATA = '[REPORTS] LOAD_REPORT_DATA';
export const LOAD_REPORT_DATA_BY_RANGE = '[REPORTS] LOAD_REPORT_DATA_BY_RANGE';
export const LOAD_REPORT_DATA_SUCCESS = '[REPORTS] LOAD_REPORT_DATA_SUCCESS';
export const LOAD_REPORT_DATA_ERROR = '[REPORTS] LOAD_REPORT_DATA_ERROR';

export class LoadReportData implements Action {
  readonly type = LOAD_REPORT_DATA;
  constructor(
    readonly reportTypes: readonly ReportType[],
    readonly period_month?: PeriodValue,
    readonly period_year?: PeriodValue,
    readonly page_size?: number,
    readonly sortOptions?: readonly ReportSortOption[],
  ) {}
}

export class LoadReportDataByRange implements Action {
  readonly type = LOAD_REPORT_DATA_BY_RANGE;
  /**
   * The four period values are required and share one type, so a swapped month and year would
   * compile; start comes before end, month before year.
   */
  constructor(
    readonly reportTypes: readonly ReportType[],
    readonly start_period_month: PeriodValue,
    readonly start_period_year: PeriodValue,
    readonly end_period_month: PeriodValue,
    readonly end_period_year: PeriodValue,
    readonly page_size?: number,
  ) {}
}

export class LoadReportDataSuccess implements Action {
  readonly type = LOAD_REPORT_DATA_SUCCESS;
  /**
   * When requestedTypes is left out it is an empty list, not the types found in reportData, so the
   * sender has to pass it for a handler to know what was asked for.
   */
  constructor(
    readonly reportData: ReportData[],
    readonly start_period_month: PeriodValue,
    readonly start_period_year: PeriodValue,
    readonly end_period_month: PeriodValue,
    readonly end_period_year: PeriodValue,
    /** All that the load named: a type without a definition brings no record, and is done all the same. */
    readonly requestedTypes: readonly ReportType[] = [],
  ) {}
}

export class LoadReportDataError implements Action {
  readonly type = LOAD_REPORT_DATA_ERROR;
  /**
   * The types come first and the error second, so a handler can end the wait for just these
   * reports.
   */
  constructor(
    readonly reportTypes: readonly ReportType[],
    readonly error: unknown,
  ) {}
}
