import { translate } from '@jsverse/transloco';
import { OrderStatusNames, OrderStatuses } from '../../constants/orders/order-statuses';
import { OrderTypeNames, OrderTypes } from '../../constants/orders/order-types';
import { dayjs, formatDay } from '../../utils/dates';
import { FilterOption } from './data-filter-model';
import { isYearFirstLocale } from './report-period';

// What reports make of a row's raw values. Nothing here fails: what cannot be read passes through.

const CURRENCY_WITHOUT_DECIMALS = ['JPY'];

/** The statuses and types that the firm's back office gives its orders. */
const VQ_ORDER_STATUSES = Object.values(OrderStatusNames).filter(name => name !== OrderStatusNames.Completed);
const VQ_ORDER_TYPES = Object.values(OrderTypeNames).filter(
  name => name !== OrderTypeNames.Order && name !== OrderTypeNames.Autoship,
);

/** The back office calls a pending autoship "submitted". */
export function createOrderStatusOptions(isAutoship = false): FilterOption[] {
  return OrderStatuses.filter(({ name }) => VQ_ORDER_STATUSES.some(offered => offered === name)).map(
    ({ name, translationKey }) => ({
      name: translationKey,
      value: isAutoship && name === OrderStatusNames.Pending ? OrderStatusNames.Submitted : name,
    }),
  );
}

export function createOrderTypeOptions(isAutoship = false): FilterOption[] {
  return OrderTypes.filter(
    ({ name, autoshipType = false }) => VQ_ORDER_TYPES.some(offered => offered === name) && autoshipType === isAutoship,
  ).map(({ name, translationKey }) => ({ name: translationKey, value: name }));
}

export function formatReportNumber<T>(value: T, decimalPlaces = 0): string | T {
  const number = value === '' ? NaN : Number(String(value));
  return Number.isNaN(number) ? value : number.toFixed(decimalPlaces);
}

export function numberComparator(a: unknown, b: unknown): number {
  return Number(a) - Number(b);
}

/** Without a sign and without grouping. */
export function formatReportCurrency<T>(value: T, currency?: unknown): string | T {
  return formatReportNumber(value, CURRENCY_WITHOUT_DECIMALS.includes(String(currency).toUpperCase()) ? 0 : 2);
}

export function formatReportDate<T>(value: T): string | T {
  if (typeof value !== 'string' || !value) {
    return value;
  }
  const date = dayjs(value);
  return date.isValid()
    ? formatDay(date, isYearFirstLocale() ? 'L' : 'MMM DD, YYYY')
    : translate('report.invalid_date');
}

export function formatContactName(first_name?: unknown, last_name?: unknown): string {
  return [first_name, last_name].filter(Boolean).join(' ');
}

/** A place that has no translation keeps its name. */
export function translatePlace(place?: unknown): string {
  if (!place) {
    return '';
  }
  const key = `places.${place}`;
  const text = translate(key);
  return text === key ? String(place) : text;
}

/** @public For a column whose values are text keys but for case and blanks. */
export function translateLowerCaseString(text?: unknown): string {
  return text ? translate(String(text).replace(/\s/g, '').toLowerCase()) : '';
}

export function translateOrderType<T>(value: T): string | T {
  const type = OrderTypes.find(({ name }) => name === plain(value));
  return type ? translate(type.translationKey) : value;
}

export function translateOrderStatus<T>(value: T, isAutoship = false): string | T {
  const wanted = isAutoship && plain(value) === OrderStatusNames.Submitted ? OrderStatusNames.Pending : plain(value);
  const status = OrderStatuses.find(({ name }) => name === wanted);
  return status ? translate(status.translationKey) : value;
}

function plain(value: unknown): string {
  return String(value).trim().toLowerCase();
}
