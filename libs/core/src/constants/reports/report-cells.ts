import { translate } from '@jsverse/transloco';
import { CellFunction, ReportColumn, valueAt } from '../../classes/reports/report-column';
import {
  formatContactName,
  formatReportCurrency,
  formatReportDate,
  formatReportNumber,
  translateOrderStatus,
  translateOrderType,
  translatePlace,
} from '../../classes/reports/report-formats';
import { CellRenderer } from './cell-renderer';

// The ways in which a column gets its value. Paths lead into the row, as "contact.country".

export type Cell = Omit<Partial<ReportColumn>, 'field'>;

const formatted = (valueFormatter: CellFunction): Cell => ({ valueFormatter });

/** The value as it came. */
export const valueOf = (path: string): Cell => ({ valueGetter: ['data', ...path.split('.')].join('?.') });

export const dateOf = (path: string): Cell => ({
  valueGetter: ({ data }) => formatReportDate(valueAt(data, path) || ''),
});

/** A figure as it came. */
export const FIGURE: Cell = { isFigure: true };

export const numberOf = (path: string): Cell => ({
  ...FIGURE,
  ...formatted(({ data }) => formatReportNumber(valueAt(data, path))),
});

export const placeOf = (path: string): Cell => formatted(({ data }) => translatePlace(valueAt(data, path)));

/** `prefix` is what stands before "first_name" and "last_name": "contact." or "partner_data.sponsor_". */
export const nameOf = (prefix = ''): Cell =>
  formatted(({ data }) => formatContactName(valueAt(data, `${prefix}first_name`), valueAt(data, `${prefix}last_name`)));

export const yesOrNo = (isYes: boolean): string => translate(isYes ? 'yes' : 'no');

export const yesNoOf = (path: string): Cell => formatted(({ data }) => yesOrNo(valueAt(data, path) === true));

/** One of a few codes, each with its translation key; a dash for any other. */
export const choiceOf = (path: string, keys: Record<string, string>): Cell =>
  formatted(({ data }) => {
    const code = String(valueAt(data, path));
    return Object.hasOwn(keys, code) ? translate(keys[code]) : '-';
  });

export const AMOUNT: Cell = {
  ...FIGURE,
  ...formatted(({ data }) => formatReportCurrency(data?.['total'], data?.['total_currency'])),
};

export const ORDER_TYPE = formatted(({ data }) => translateOrderType(data?.['order_type']));

export const ORDER_STATUS = formatted(({ data }) => translateOrderStatus(data?.['status']));

export const AUTOSHIP_ORDER_STATUS = formatted(({ data }) =>
  translateOrderStatus(data?.['status'], !!data?.['is_autoship']),
);

/** The renderer draws all there is. */
export const EMPTY = formatted(() => '');

/** The pinned first column: whom the row is about. */
export const person = (prefix = ''): Cell => ({
  ...nameOf(prefix),
  headerName: 'name',
  cellRenderer: CellRenderer.Name,
  pinned: true,
});

export const SPONSOR: Cell = {
  headerName: 'placement_sponsor',
  cellRenderer: CellRenderer.Name,
  cellRendererParams: { nameType: 'sponsor_name' },
};

export const ENROLLER: Cell = {
  headerName: 'enroller_name',
  cellRenderer: CellRenderer.Name,
  cellRendererParams: { nameType: 'enroller_name' },
};

export const PHONE: Cell = { cellRenderer: CellRenderer.Phone };

export const EMAIL: Cell = { cellRenderer: CellRenderer.Email };

/** A month that the row gives as yyyymm. */
export const MONTH: Cell = { cellRenderer: CellRenderer.Period };
