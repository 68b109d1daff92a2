import { HttpParams } from '@angular/common/http';
import { inTimeZone } from '../../../../../src/testing/time-zone';
import { FilterOperatorTypes, FilterTypes } from '../../constants/reports/filter-types';
import { DataFilterModel } from './data-filter-model';

const { Equals, Range, GreaterThanEqual } = FilterOperatorTypes;

function query(field: string, values?: ConstructorParameters<typeof DataFilterModel>[1]): string {
  return new DataFilterModel(field, values).appendToHttpParams(new HttpParams()).toString();
}

describe('DataFilterModel', () => {
  it.each([
    ['text contains', { filter: 'Ann' }, 'qv__icontains=Ann'],
    ['the named field wins', { field: 'other', filter: 'Ann', operator: Equals }, 'qv=Ann'],
    ['a list contains', { filterType: FilterTypes.List, filter: 'gold' }, 'qv__icontains=gold'],
    ['a period starts', { filterType: FilterTypes.Period, filter: '202403' }, 'qv__gte=202403'],
    [
      'a related record',
      { filterType: FilterTypes.Number, filter: 3, operator: GreaterThanEqual, filterNestedParent: 'contacts' },
      'contacts__qv__gte=3',
    ],
    ['an open range', { filterType: FilterTypes.Number, operator: Range, filterTo: 9 }, 'qv__lte=9'],
    ['yes', { filterType: FilterTypes.Boolean, filter: true }, 'qv=true'],
    ['no', { filterType: FilterTypes.Boolean, filter: false }, ''],
    ['0', { filterType: FilterTypes.Number, filter: 0 }, ''],
    ['an unreadable date', { filterType: FilterTypes.Date, filter: 'soon' }, ''],
    ['nothing', undefined, ''],
  ])('sends %s', (_, values, sent) => {
    expect(query('qv', values)).toBe(sent);
  });

  it.each(['Pacific/Auckland', 'Europe/Berlin', 'UTC', 'America/Los_Angeles'])(
    'sends the day that the user picked in %s',
    zone =>
      inTimeZone(zone, () => {
        const range = { filterType: FilterTypes.Date, operator: Range };
        const sent = 'order_date__gte=2024-03-05&order_date__lte=2024-03-31';
        // the date picker gives local midnight
        const picked = { ...range, filter: new Date(2024, 2, 5), filterTo: new Date(2024, 2, 31) };
        expect(query('order_date', picked)).toBe(sent);
        expect(query('order_date', JSON.parse(JSON.stringify(new DataFilterModel('', picked))))).toBe(sent);
        expect(query('order_date', { ...range, filter: '2024-03-05', filterTo: '2024-03-31' })).toBe(sent);
      }),
  );
});
