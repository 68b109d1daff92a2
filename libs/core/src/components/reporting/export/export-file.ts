import { ReportColumn, ReportRow, cellValue, valueAt } from '../../../classes/reports/report-column';

export type ExportCell = string | number | boolean;

const CSV_TYPE = 'application/csv;charset=utf-8;';
const WORKBOOK_TYPE = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

/** A list, such as of products, gives its names, one a line. */
export function getColumnValue(row: ReportRow, column: ReportColumn, isQuoted: boolean): ExportCell {
  const value = cellValue(column, row);
  const cell = Array.isArray(value) ? value.map(item => valueAt(item, 'name')).join('\r\n') : plain(value);
  return isQuoted ? escapeStringsForCSV(cell) : cell;
}

export function escapeStringsForCSV(value: ExportCell): string {
  return value === '' ? '' : `"${asPlainText(String(value)).replaceAll('"', '""')}"`;
}

/** The first row is the header. For text, the other rows come quoted. */
export async function createExportFile(table: ExportCell[][], reportId: string, isText: boolean): Promise<File> {
  const content = isText ? textOf(table) : await workbookOf(table);
  const name = `report-${reportId}-${Date.now()}.${isText ? 'csv' : 'xlsx'}`;
  return new File([content], name, { type: isText ? CSV_TYPE : WORKBOOK_TYPE });
}

/** Customers write their own names, and a spreadsheet would run one that looks like a formula. Figures and phones stay. */
function asPlainText(text: string): string {
  return /^\s*[=+\-@]/.test(text) && !/^[+-][\d\s().,-]*$/.test(text) ? `'${text}` : text;
}

function plain(value: unknown): ExportCell {
  if (typeof value === 'number') {
    return Number.isFinite(value) ? value : '';
  }
  return typeof value === 'boolean' ? value : String(value ?? '');
}

function textOf([header, ...rows]: ExportCell[][]): string {
  const names = header.map(name => (/[",\r\n]/.test(String(name)) ? escapeStringsForCSV(String(name)) : name));
  return [names, ...rows].map(cells => cells.join(',')).join('\n');
}

async function workbookOf(table: ExportCell[][]): Promise<Blob> {
  const { default: writeXlsxFile } = await import('write-excel-file/browser');
  return writeXlsxFile(table, { sheet: 'Sheet1' }).toBlob();
}
