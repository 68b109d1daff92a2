import { CellRenderer, CellRendererParams } from '../../constants/reports/cell-renderer';

/** A row as the back end sent it. */
export type ReportRow = Record<string, unknown>;

export interface CellParams {
  /** None while the row is loading. */
  data?: ReportRow;
}

export type CellFunction = (params: CellParams) => unknown;

/** A column that a report can show. */
export interface ReportColumn {
  /** Also the key by which the back end sorts; "__" leads into a related record. */
  field: string;
  /** The end of the header's key, where that is not the field. */
  headerName?: string;
  /** A function, or a path such as "data?.contact?.level". */
  valueGetter?: string | CellFunction;
  valueFormatter?: CellFunction;
  cellRenderer?: CellRenderer;
  cellRendererParams?: CellRendererParams;
  /** Stays at the left edge and cannot be hidden. */
  pinned?: boolean;
  sortable?: boolean;
  /** Grouped and to the right in the grid. */
  isFigure?: boolean;
  comparator?: (a: unknown, b: unknown) => number;
  /** The column and its filter are offered only while this flag of the server is on. */
  featureFlag?: string;
}

/** The translation key of a column's header, or of a filter's name. */
export function headerKey({ field, headerName }: Pick<ReportColumn, 'field' | 'headerName'>): string {
  return `report.columns.${headerName ?? field}`;
}

/** Follows a path of keys joined by dots; question marks mean nothing, and a missing step gives no value. */
export function valueAt(start: unknown, path: string): unknown {
  return path
    .replaceAll('?', '')
    .split('.')
    .reduce((value, key) => (value as ReportRow | null | undefined)?.[key], start);
}

/** What a cell holds without its renderer: the getter's value, else the formatter's, else the row's own. */
export function cellValue({ field, valueGetter, valueFormatter }: ReportColumn, data: ReportRow | undefined): unknown {
  const source = valueGetter ?? valueFormatter;
  return source ? evaluateValueGetter(data, source) : data?.[field];
}

export function evaluateValueGetter(data: ReportRow | undefined, getter: string | CellFunction): unknown {
  return typeof getter === 'string' ? valueAt({ data }, getter) : getter({ data });
}
