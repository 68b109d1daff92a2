/*
 * Reads the reports slice through the entity adapter's own selectors and the reducer's getters.
 * Loading is kept by report type in a map, not as one flag for the slice.
 */
import { createSelector } from '@ngrx/store';
import { ReportType } from '../../constants/reports/report-type';
import * as fromReports from '../reducers/reports.reducer';
import { sliceState } from '../slice-state';

export const getReportsState = sliceState<fromReports.ReportsState>('reports', fromReports.initialReportsState);

export const {
  selectIds: selectReportIds,
  selectEntities: selectEntitiesReports,
  selectAll: selectAllReports,
  selectTotal: selectTotalReports,
} = fromReports.reportsAdapter.getSelectors(getReportsState);

export const getReportsLoading = createSelector(getReportsState, fromReports.getReportsLoading);
export const getReportsLastLoaded = createSelector(getReportsState, fromReports.getReportsLastLoaded);

/**
 * A type with no entry in the map gives undefined, which the strict comparison turns into false.
 */
export const getIsReportLoading = (reportType: ReportType) =>
  createSelector(getReportsLoading, loading => loading.get(reportType) === true);
