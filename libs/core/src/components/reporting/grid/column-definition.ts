import type { ColDef } from 'ag-grid-community';
import { ReportSort } from '../../../classes/reports/report';
import { ReportColumn, ReportRow, evaluateValueGetter } from '../../../classes/reports/report-column';
import { formatFigure } from '../../../utils/numbers';

/**
 * A report's column as the grid takes it. Paths become functions, since the grid would compile them as code,
 * and a row that is still loading shows nothing.
 */
export function columnDefinition(
  column: ReportColumn,
  defaultSort?: ReportSort,
  startSort = defaultSort,
): ColDef<ReportRow> {
  const {
    field,
    headerName,
    valueGetter,
    valueFormatter,
    cellRenderer,
    cellRendererParams,
    sortable,
    pinned,
    isFigure,
  } = column;
  return {
    field,
    headerName,
    cellRenderer,
    cellRendererParams,
    type: isFigure ? 'rightAligned' : undefined,
    comparator: column.comparator,
    sortable: !!sortable,
    // left open, the grid keeps what it has pinned by itself
    pinned: pinned || undefined,
    valueGetter: ({ data }) => data && (valueGetter ? evaluateValueGetter(data, valueGetter) : data[field]),
    valueFormatter: ({ data, value }) => {
      const shown = data && valueFormatter ? valueFormatter({ data }) : value;
      return isFigure ? formatFigure(shown) : String(shown ?? '');
    },
    // the header tells how the rows come
    ...(sortable && field === startSort?.colId && { initialSort: startSort.sort }),
    // without a sort they would come as they do now: its first tap turns them round
    ...(sortable && field === defaultSort?.colId && { sortingOrder: ['asc', 'desc'] }),
  };
}
