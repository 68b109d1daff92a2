/** A month from 1 to 12 or a year, as a number or as its text. A load that no month limits has none. */
export type PeriodValue = number | string | undefined;

/** A run of months, as loads are given it. */
export type Months = readonly [
  start_period_month: PeriodValue,
  start_period_year: PeriodValue,
  end_period_month: PeriodValue,
  end_period_year: PeriodValue,
];

/** The same, as records and actions hold it. */
export interface MonthFields {
  start_period_month: PeriodValue;
  start_period_year: PeriodValue;
  end_period_month: PeriodValue;
  end_period_year: PeriodValue;
}

export function monthsOf(fields: MonthFields): Months {
  return [fields.start_period_month, fields.start_period_year, fields.end_period_month, fields.end_period_year];
}

export function monthFields(months: Months): MonthFields {
  const [start_period_month, start_period_year, end_period_month, end_period_year] = months;
  return { start_period_month, start_period_year, end_period_month, end_period_year };
}
