export enum ReportPeriodType {
  CurrentMonth = 'current-month',
  HistoryMonth = 'history-month',
  /** A run of months that ends with the current one. */
  HistoryMonthRange = 'history-month-range',
}
