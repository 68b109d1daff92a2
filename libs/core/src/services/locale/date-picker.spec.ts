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

  it.each([
    ['Europe/Helsinki', '2021-12-29T22:00:00.000Z'],
    ['America/New_York', '2021-12-30T05:00:00.000Z'],
  ])('gives local midnight of 30 December in %s', (zone, midnight) => {
    const adapter = TestBed.inject(DateNativeAdapter);
    const picked = inTimeZone(zone, () => adapter.toModel({ year: 2021, month: 12, day: 30 }));
    expect(picked?.toISOString()).toBe(midnight);
  });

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
