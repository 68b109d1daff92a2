import type { DataFilterModel } from '../../classes/reports/data-filter-model';
import type { Values } from '../../classes/record';
import { REPORT_SETTINGS_KEY } from '../../constants/authentication';

/** How the user left a report. */
export interface ReportSettings {
  gridColumns?: string[];
  activeFilterTab?: string;
  filterModels?: Values<DataFilterModel>[];
}

export function saveReportSettings(reportId: string, { gridColumns, activeFilterTab, filterModels }: ReportSettings) {
  const all = { ...readAll(), [reportId]: { gridColumns, activeFilterTab, filterModels } };
  try {
    localStorage.setItem(REPORT_SETTINGS_KEY, JSON.stringify(all));
  } catch (error) {
    // a full storage must not keep the report from closing
    console.error(error);
  }
}

/** Damaged settings count as none. */
export function loadReportSettings(reportId: string): ReportSettings | undefined {
  const settings = readAll()[reportId];
  const { gridColumns = [], filterModels = [] } = settings ?? {};
  const isSound =
    Array.isArray(gridColumns) && Array.isArray(filterModels) && filterModels.every(filter => filter?.field);
  return (isSound && settings) || undefined;
}

function readAll(): Record<string, ReportSettings | undefined> {
  try {
    return JSON.parse(localStorage.getItem(REPORT_SETTINGS_KEY) ?? '{}') ?? {};
  } catch {
    return {};
  }
}
