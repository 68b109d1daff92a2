import { DateValue, timeOf } from './calendar-day';

/** A copy of the list, the earliest first; items without a readable date come last. */
export function earliestFirst<T>(items: readonly T[], dateOf: (item: T) => DateValue): T[] {
  return inOrderOf(items, item => timeOf(dateOf(item)));
}

/** A copy of the list, the latest first; items without a readable date come last. */
export function latestFirst<T>(items: readonly T[], dateOf: (item: T) => DateValue): T[] {
  return inOrderOf(items, item => -timeOf(dateOf(item)));
}

/** The item with the latest date; of several, the last one. */
export function latestOf<T>(items: readonly T[], dateOf: (item: T) => DateValue): T | undefined {
  let latest: T | undefined;
  let latestTime = -Infinity;
  for (const item of items) {
    const time = timeOf(dateOf(item) ?? null);
    if (time >= latestTime) {
      latest = item;
      latestTime = time;
    }
  }
  return latest;
}

/** Each item is asked for its place only once. */
function inOrderOf<T>(items: readonly T[], placeOf: (item: T) => number): T[] {
  return items
    .map(item => ({ item, place: placeOf(item) }))
    .sort((a, b) => (Number.isNaN(a.place) ? 1 : Number.isNaN(b.place) ? -1 : a.place - b.place))
    .map(({ item }) => item);
}
