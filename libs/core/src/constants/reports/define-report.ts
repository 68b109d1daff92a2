import { Values } from '../../classes/record';
import { Report } from '../../classes/reports/report';
import { ReportColumn } from '../../classes/reports/report-column';
import { Periods } from '../user-enums';
import { Cell } from './report-cells';

/** A line of a report's table: the field, then all that sets the column apart from a shown, sortable row value. */
export type ColumnLine = readonly [field: string, ...traits: (Cell & { hidden?: boolean })[]];

/** Offered in the column choice, but not shown at first. */
export const HIDDEN = { hidden: true };
export const UNSORTABLE: Cell = { sortable: false };
export const PINNED: Cell = { pinned: true };
export const header = (headerName: string): Cell => ({ headerName });

/** For a report that looks back a year unless the user picks less. */
export const LAST_YEAR: Values<Report> = {
  extraReportPeriods: [Periods.last12Months, Periods.last6Months],
  defaultReportPeriodId: Periods.last12Months,
};

interface ReportTable extends Values<Report> {
  id: Report['id'];
  reportType: Report['reportType'];
  endpoint: Report['endpoint'];
  /** The end of the keys of its name and description, where that is not the id. */
  texts?: string;
  columns: readonly ColumnLine[];
  /** What a view of the report lists, where that is not in the columns' order. */
  gridColumns?: string[];
}

export function defineReport({ columns, texts, ...values }: ReportTable): Report {
  const gridColumns: string[] = [];
  const gridColumnOptions = columns.map(([field, ...traits]): ReportColumn => {
    const { hidden, ...column } = Object.assign({}, ...traits) as Cell & { hidden?: boolean };
    if (!hidden) {
      gridColumns.push(field);
    }
    return { field, sortable: true, ...column };
  });
  return new Report({
    name: `report.name.${texts ?? values.id}`,
    description: `report.description.${texts ?? values.id}`,
    gridColumns,
    gridColumnOptions,
    ...values,
  });
}
