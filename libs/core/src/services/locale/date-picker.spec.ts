import { TestBed } from '@angular/core/testing';
import { DateNativeAdapter, DatePickerDateFormatter, DatePickerI18n } from './date-picker';
import { inTimeZone } from '../../../../../src/testing/time-zone';
import { appLocale } from '../../utils/app-locale';

describe('the date picker', () => {
  const day = { year: 2021, month: 3, day: 5 };
  const formatter = TestBed.inject(DatePickerDateFormatter);

  afterEach(() => {
    appLocale.set('en-US');
  });

  it.each(['en', 'de', 'fi', 'ja', 'th-u-ca-gregory', 'vi'])('reads the text that it writes in "%s"', language => {
    appLocale.set(language);
    for (let month = 1; month <= 12; month++) {
      expect(formatter.parse(formatter.format({ ...day, month }))).toEqual({ ...day, month });
    }
  });

  it.each([
    [' Mar 5, 2021 ', day],
    ['march 5 2021', day],
    ['Feb 31, 2021', null],
    ['5.3.2021', null],
    ['  ', null],
    [null, null],
  ])('reads "%s"', (text, expected) => {
    expect(formatter.parse(text)).toEqual(expected);
  });

  it('writes no day that the calendar lacks', () => {
    expect(formatter.format(day)).toBe('Mar 5, 2021');
    expect(formatter.format({ ...day, month: 2, day: 31 })).toBe('');
    expect(formatter.format(null)).toBe('');
  });

  const zones = ['Pacific/Auckland', 'Asia/Tokyo', 'Europe/Berlin', 'America/New_York', 'Pacific/Honolulu'];
  const pairs = zones.flatMap(here => zones.map(there => [here, there]));
  it.each(pairs.filter(([here, there]) => here === there || there !== 'Pacific/Auckland'))(
    'gives a date that is the same day in %s and in %s',
    (here, there) => {
      const adapter = TestBed.inject(DateNativeAdapter);
      const picked = inTimeZone(here, () => adapter.toModel(day)!.toISOString());
      expect(inTimeZone(there, () => adapter.fromModel(new Date(picked)))).toEqual(day);
    },
  );

  it('takes native dates', () => {
    const adapter = TestBed.inject(DateNativeAdapter);
    expect(adapter.fromModel(new Date(2021, 2, 5, 23, 59))).toEqual(day);
    expect(['2021-03-05', null, new Date('soon')].map(value => adapter.fromModel(value))).toEqual([null, null, null]);
    expect(adapter.toModel(null)).toBeNull();
  });

  it('names months and weekdays in the language of the dates', () => {
    const names = TestBed.inject(DatePickerI18n);
    expect([names.getWeekdayLabel(1), names.getWeekdayLabel(7), names.getMonthFullName(12)]).toEqual([
      'Mon',
      'Sun',
      'Dec',
    ]);
    appLocale.set('de');
    expect([names.getWeekdayLabel(1), names.getWeekdayLabel(7), names.getMonthShortName(3)]).toEqual([
      'Mo',
      'So',
      'Mär',
    ]);
    expect(names.getDayAriaLabel(day)).toBe('5-3-2021');
  });
});
