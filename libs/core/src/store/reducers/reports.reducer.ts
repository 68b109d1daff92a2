/*
 * Caches report data and notes which report types are loading and when each cache entry last
 * arrived. A request marks its types as loading, a success stores the records and stamps their
 * cache keys, and both success and error take the marks away. The two tables have different keys:
 * the marks go by report type alone, the times by type and months.
 */
import { EntityState, createEntityAdapter } from '@ngrx/entity';
import { ReportData } from '../../classes/reports/report-data';
import { monthsOf } from '../../classes/reports/months';
import * as actions from '../actions/reports.actions';
import { Table, buildCacheKey, toMap, withEntries } from '../loads/period-cache';
import { createSliceReducer, on } from '../slice-reducer';

export interface ReportsState extends EntityState<ReportData> {
  /** By report type. */
  reportsLoading: Table<boolean>;
  /** By cache key: when a success last carried it, in milliseconds. */
  reportsLastLoaded: Table<number>;
}

/**
 * Without a selectId NgRx files each report under its id, so setMany replaces a stored report that
 * has the same id.
 */
export const reportsAdapter = createEntityAdapter<ReportData>();

export const initialReportsState: ReportsState = reportsAdapter.getInitialState({
  reportsLoading: {},
  reportsLastLoaded: {},
});

export const buildReportCacheKey = buildCacheKey;

export const getReportsLoading = (state: ReportsState) => toMap(state.reportsLoading);
export const getReportsLastLoaded = (state: ReportsState) => toMap(state.reportsLastLoaded);

export const reportsReducer = createSliceReducer(
  initialReportsState,
  on([actions.LoadReportData, actions.LoadReportDataByRange], (state: ReportsState, { reportTypes }) => ({
    ...state,
    reportsLoading: withEntries(state.reportsLoading, reportTypes, true),
  })),
  on(actions.LoadReportDataSuccess, (state: ReportsState, action) => {
    const types = action.reportData.map(({ reportType }) => reportType);
    // The months come from the action, so the keys of one answer differ by type alone. Marks are
    // cleared for answered and requested types alike: if A and B were asked for and just A came
    // back, both stop loading, but B gets no time.
    const keys = types.map(type => buildReportCacheKey(type, ...monthsOf(action)));
    return reportsAdapter.setMany(action.reportData, {
      ...state,
      reportsLoading: withEntries(state.reportsLoading, [...types, ...action.requestedTypes], false),
      reportsLastLoaded: withEntries(state.reportsLastLoaded, keys, Date.now()),
    });
  }),
  on(actions.LoadReportDataError, (state: ReportsState, { reportTypes }) => ({
    ...state,
    reportsLoading: withEntries(state.reportsLoading, reportTypes, false),
  })),
);
