import type { HttpParams } from '@angular/common/http';
import { FilterOperatorTypes, FilterTypes } from '../../constants/reports/filter-types';
import { dayjs } from '../../utils/dates';
import { Values, assignValues } from '../record';

export type FilterValue = string | number | boolean | Date | null;

export interface FilterOption {
  /** A translation key. */
  name: string;
  value: string | number | boolean;
}

const DEFAULT_OPERATORS: Partial<Record<FilterTypes, FilterOperatorTypes>> = {
  [FilterTypes.Text]: FilterOperatorTypes.Contains,
  [FilterTypes.List]: FilterOperatorTypes.Contains,
  [FilterTypes.Period]: FilterOperatorTypes.GreaterThanEqual,
};

/** One filter of a report's grid. */
export class DataFilterModel {
  /** The column, and the base of the query's parameter names. */
  field!: string;
  filterType!: FilterTypes;
  operator!: FilterOperatorTypes;
  filter?: FilterValue;
  /** The upper end of a range. */
  filterTo?: FilterValue;
  /** The related record on the back end that has the field. */
  filterNestedParent!: string;
  /** The filter may show as a tab; without one it applies as soon as it has a value. */
  filterTab!: boolean;
  /** The tab is open, so the filter applies. */
  filterTabVisible!: boolean;
  /** The field of another filter that switches this one off while it applies. */
  overriddenBy?: string;
  filterOptions?: readonly FilterOption[];
  /** A period filter that follows the calendar: the period, such as "the current month", that its months stand for. */
  relativePeriodId?: string;

  constructor(field: string, values?: Values<DataFilterModel> | null) {
    this.filterTab = true;
    this.filterTabVisible = false;
    this.filterNestedParent = '';
    assignValues(this, values);
    this.field = field;
    this.filterType ||= FilterTypes.Text;
    if (this.filterType === FilterTypes.Date) {
      // filters that were stored hold their dates as text
      this.filter &&= toDate(this.filter);
      this.filterTo &&= toDate(this.filterTo);
    }
    this.operator ||= DEFAULT_OPERATORS[this.filterType] ?? FilterOperatorTypes.Equals;
  }

  /** From its JSON form. Keys that would cover a method are left out: a link may hold anything. */
  static fromStored(stored: Values<DataFilterModel>): DataFilterModel {
    const fields = Object.entries(stored).filter(([key]) => !(key in DataFilterModel.prototype));
    return new DataFilterModel(String(stored.field), Object.fromEntries(fields));
  }

  isActive(): boolean {
    return this.filterTabVisible || (!this.filterTab && !!this.filter);
  }

  getNestedField(): string {
    return this.filterNestedParent ? `${this.filterNestedParent}__${this.field}` : this.field;
  }

  /** The query with this filter's parameters. A value that is empty, 0 or false filters nothing. */
  appendToHttpParams(params: HttpParams): HttpParams {
    const name = this.getNestedField();
    if (this.operator === FilterOperatorTypes.Range) {
      return this.append(
        this.append(params, name + FilterOperatorTypes.GreaterThanEqual, this.filter),
        name + FilterOperatorTypes.LessThanEqual,
        this.filterTo,
      );
    }
    const isPlain = this.operator === FilterOperatorTypes.Equals || this.filterType === FilterTypes.Boolean;
    return this.append(params, isPlain ? name : name + this.operator, this.filter);
  }

  private append(params: HttpParams, name: string, value: FilterValue | undefined): HttpParams {
    const text = this.filterType === FilterTypes.Date ? localDay(value) : value && String(value);
    return text ? params.set(name, text) : params;
  }
}

/** A date without a time is that day's local midnight. */
function toDate(value: FilterValue): Date {
  return dayjs(value as Date | string).toDate();
}

/** The day as the user's calendar has it; the same moment may be another day in Greenwich. */
function localDay(value: FilterValue | undefined): string {
  const day = dayjs((value || null) as Date | string | null);
  return day.isValid() ? day.format('YYYY-MM-DD') : '';
}
