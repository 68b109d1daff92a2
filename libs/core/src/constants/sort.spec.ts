/*
 * Checks the orders that Sort produces for texts, numbers and dates, mostly with values that are
 * missing or unreadable.
 */
import { Sort } from './sort';

function sorted<T extends object>(list: T[], name: string, order: string, type?: string): T[] {
  // The copy keeps the test's list unchanged, as sort works in place. The Sort is new each time
  // because a descending one stays descending.
  return list.slice().sort(new Sort().startSort(name, order, type));
}

describe('Sort', () => {
  it('compares texts as people do, also those that a method answers', () => {
    const items = ['Item 10', 'item 2', 'Élan', 'Item 1', 'eland'].map(text => ({ text, label: () => text }));
    const ascending = ['Élan', 'eland', 'Item 1', 'item 2', 'Item 10'];
    expect(sorted(items, 'text', 'asc').map(({ text }) => text)).toEqual(ascending);
    expect(sorted(items, 'label', 'desc').map(({ text }) => text)).toEqual(ascending.toReversed());
  });

  it('counts a missing number as 0', () => {
    // The text "12" is read as a number, while the missing n and the null both count as 0 and keep
    // their order between -1 and 5.
    const list = [{ n: 5 }, {}, { n: -1 }, { n: '12' }, { n: null }];
    expect(sorted(list, 'n', 'asc', 'number')).toEqual([{ n: -1 }, {}, { n: null }, { n: 5 }, { n: '12' }]);
  });

  it('keeps dates in order around those that are missing or cannot be read', () => {
    const list = ['2024-05-01', 'soon', '2023-01-01T10:00:00Z', null, '2024-04-30'].map(day => ({ day }));
    expect(sorted(list, 'day', 'desc', 'date').map(({ day }) => day)).toEqual([
      '2024-05-01',
      '2024-04-30',
      '2023-01-01T10:00:00Z',
      'soon',
      null,
    ]);
  });
});
