import { keepFilter } from './keep-last';

it('a kept filter follows changed, moved, removed and new items, and asks about no others', () => {
  const isEven = vi.fn((item: number) => item % 2 === 0);
  const filter = keepFilter(isEven);
  expect(filter([1, 2, 3, 4])).toEqual([2, 4]);
  isEven.mockClear();
  expect(filter([1, 2, 6, 4, 5])).toEqual([2, 6, 4]);
  expect(isEven.mock.calls).toEqual([[6], [5]]);
  expect(filter([2, 5])).toEqual([2]);
});
