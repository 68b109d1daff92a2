export enum GraphPeriod {
  Last3Months = 'last-3-months',
  Last6Months = 'last-6-months',
  LastYear = 'last-year',
  YearToDate = 'year-to-date',
}

/** The fields of a month's record. */
export enum DataType {
  PSQV = 'total_psqv',
  SV = 'total_sv',
  L1L2 = 'total_l1_l2_volume',
  L1L6 = 'total_l1_l6_volume',
}

export enum GraphXAxis {
  /** Labels as "2024/09". */
  Month = 'month',
  /** Labels as "Sep". */
  YearMonth = 'year/month',
}
