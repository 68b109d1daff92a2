export enum GridModelTypes {
  /** All rows are loaded at once. */
  ClientSide = 'clientSide',
  /** Rows are loaded page by page while the user scrolls. */
  Infinite = 'infinite',
}

export enum GridColumnSizeType {
  AutoSize = 'autoSize',
  SizeToFit = 'sizeToFit',
}

/** The two views of a report. */
export enum GridView {
  Grid = 'grid',
  Graph = 'graph',
}

export const IGNORE_HEADER_WHEN_AUTOSIZING = false;

/** Rows in a page of a report when the request names no page size. */
export const REPORT_PAGESIZE = 100;
