import { ReportRow, valueAt } from '../../../classes/reports/report-column';
import { CellRendererParams } from '../../../constants/reports/cell-renderer';

/** What the grid tells a cell, once. */
export interface GridCellParams extends CellRendererParams {
  data?: ReportRow;
  value?: unknown;
  valueFormatted?: string | null;
}

export function shownValue({ value, valueFormatted }: GridCellParams): unknown {
  return valueFormatted || value;
}

/** The first of the paths that leads to something, as text; empty without one. */
export function textAt(start: unknown, ...paths: string[]): string {
  return String(paths.map(path => valueAt(start, path)).find(Boolean) ?? '');
}

/** A row with a `contact`, even one that is null, is about that person and has no identity of its own. */
export function hasNestedContact(row: ReportRow | undefined): boolean {
  return typeof row?.['contact'] === 'object';
}

/** The part of a row that tells who its person is. */
export function personOf(row: ReportRow | undefined): unknown {
  return hasNestedContact(row) ? row?.['contact'] : row;
}
