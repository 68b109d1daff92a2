import type { HttpParams } from '@angular/common/http';
import { FilterOperatorTypes, FilterTypes } from '../../constants/reports/filter-types';
import type { ConfigType } from 'dayjs';
import { dayText, dayjs } from '../../utils/dates';
import { Values, assignValues } from '../record';

/** A typed figure is text, so that 0 counts. */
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
      this.filter &&= dateOf(this.filter);
      this.filterTo &&= dateOf(this.filterTo);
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

  /** Whether it leaves out any rows. */
  hasValue(): boolean {
    return !!this.filter || (this.operator === FilterOperatorTypes.Range && !!this.filterTo);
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

  /** Links are read in other time zones, and a picked day stays that day. */
  toJSON(): Values<DataFilterModel> {
    return { ...this, filter: plainValue(this.filter), filterTo: plainValue(this.filterTo) };
  }

  private append(params: HttpParams, name: string, value: FilterValue | undefined): HttpParams {
    return value ? params.set(name, String(plainValue(value))) : params;
  }
}

function dateOf(value: FilterValue): Date | null {
  const date = dayjs(value as ConfigType);
  return date.isValid() ? date.toDate() : null;
}

function plainValue(value: FilterValue | undefined): FilterValue | undefined {
  return value instanceof Date ? dayText(value) : value;
}
