import type { HttpParams } from '@angular/common/http';
import { FilterOperatorTypes, FilterTypes } from '../../constants/reports/filter-types';
import { dayText, dayjs } from '../../utils/dates';
import { Values, assignValues } from '../record';

/** A date is its day, as yyyy-mm-dd; a number that isn't clear is NaN, and filters nothing. */
export type FilterValue = string | number | boolean | null;

export const isUnclear = (value: FilterValue | undefined): boolean => Number.isNaN(value);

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

/** Settings and links may hold the values of older versions. */
const READERS: Partial<Record<FilterTypes, (value: FilterValue) => FilterValue>> = {
  [FilterTypes.Date]: pickedDay,
  [FilterTypes.Number]: value => (Number.isNaN(Number(value)) ? null : value),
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
    const read = READERS[this.filterType];
    if (read) {
      this.filter &&= read(this.filter);
      this.filterTo &&= read(this.filterTo);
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

  isUnclear(): boolean {
    return isUnclear(this.filter) || (this.operator === FilterOperatorTypes.Range && isUnclear(this.filterTo));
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
    return value ? params.set(name, String(value)) : params;
  }
}

/** Once it was the midnight at which the day began, perhaps in another time zone than this one. */
function pickedDay(value: FilterValue): string | null {
  const moment = dayjs(String(value));
  if (!moment.isValid()) {
    return null;
  }
  const isMidnightHere = moment.isSame(moment.startOf('day'));
  return dayText(isMidnightHere ? moment : moment.utc().add(12, 'hour'));
}
