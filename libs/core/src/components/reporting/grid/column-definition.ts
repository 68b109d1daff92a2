import type { ColDef } from 'ag-grid-community';
import { ReportSort } from '../../../classes/reports/report';
import { ReportColumn, ReportRow, evaluateValueGetter } from '../../../classes/reports/report-column';
import { withDecimalSign } from '../../../utils/numbers';

/**
 * A report's column as the grid takes it. Paths become functions, since the grid would compile them as code,
 * and a row that is still loading shows nothing.
 */
export function columnDefinition(column: ReportColumn, defaultSort?: ReportSort): ColDef<ReportRow> {
  const { field, headerName, valueGetter, valueFormatter, cellRenderer, cellRendererParams, sortable, pinned } = column;
  return {
    field,
    headerName,
    cellRenderer,
    cellRendererParams,
    comparator: column.comparator,
    sortable: !!sortable,
    // left open, the grid keeps what it has pinned by itself
    pinned: pinned || undefined,
    valueGetter: ({ data }) => data && (valueGetter ? evaluateValueGetter(data, valueGetter) : data[field]),
    valueFormatter: valueFormatter && (({ data }) => withDecimalSign(data && valueFormatter({ data }))),
    // the header tells how the rows come, and its first tap turns them round
    ...(sortable && field === defaultSort?.colId && { initialSort: defaultSort.sort, sortingOrder: ['asc', 'desc'] }),
  };
}
