import { ReportData } from '../../classes/reports/report-data';
import { WidgetData } from '../../classes/reports/widget-data';
import { ReportsEffect } from '../effects/reports.effects';
import { WidgetsEffect } from '../effects/widgets.effects';
import { reportsAdapter, reportsReducer } from '../reducers/reports.reducer';
import { widgetsAdapter, widgetsReducer } from '../reducers/widgets.reducer';
import { Slice, storedRecords } from './slice';

/** Screens ask for these when they need them. */
export const reportsSlices: readonly Slice[] = [
  {
    key: 'reports',
    reducer: reportsReducer,
    stored: storedRecords(ReportData, reportsAdapter, 'reportsLastLoaded'),
    effects: [ReportsEffect],
  },
  {
    key: 'widgets',
    reducer: widgetsReducer,
    stored: storedRecords(WidgetData, widgetsAdapter, 'widgetsLastLoaded'),
    effects: [WidgetsEffect],
  },
];
