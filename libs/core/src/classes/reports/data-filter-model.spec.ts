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
    ['a typed 0', { filterType: FilterTypes.Number, filter: '0' }, 'qv=0'],
    ['whatever was typed', { filterType: FilterTypes.Number, filter: 'many' }, 'qv=many'],
    ['an unreadable date', { filterType: FilterTypes.Date, filter: 'soon' }, ''],
    ['nothing', undefined, ''],
  ])('sends %s', (_, values, sent) => {
    expect(query('qv', values)).toBe(sent);
  });

  const ZONES = ['Pacific/Auckland', 'Asia/Tokyo', 'Europe/Berlin', 'UTC', 'America/New_York', 'Pacific/Honolulu'];
  const range = { filterType: FilterTypes.Date, operator: Range };
  const sent = 'order_date__gte=2024-03-05&order_date__lte=2024-03-31';

  it.each(ZONES.flatMap(zone => ZONES.map(other => [zone, other])))(
    'keeps the days that were picked in %s when it is read in %s',
    (zone, other) => {
      const stored = inTimeZone(zone, () =>
        JSON.stringify(
          new DataFilterModel('', { ...range, filter: new Date(2024, 2, 5), filterTo: new Date(2024, 2, 31) }),
        ),
      );
      expect(inTimeZone(other, () => query('order_date', JSON.parse(stored)))).toBe(sent);
    },
  );

  it.each(ZONES)('makes a date of a date, an ISO text and a time, and sends its day in %s', zone =>
    inTimeZone(zone, () => {
      const evening = new Date(2024, 2, 5, 23, 30);
      for (const filter of [evening, evening.toISOString(), evening.getTime(), '2024-03-05']) {
        const values = { filterType: FilterTypes.Date, filter };
        expect(new DataFilterModel('qv', values).filter).toBeInstanceOf(Date);
        expect(query('qv', values)).toBe('qv=2024-03-05');
      }
    }),
  );
});
