type PointInTime = Date | { valueOf(): number };

/** A moment from the start on and before the end; the start itself when both are equal. */
export function dateRandom(start: PointInTime, end: PointInTime): Date {
  const [from, to] = [start.valueOf(), end.valueOf()];
  if (from > to) {
    throw new Error('End date is before start date!');
  }
  return new Date(from + Math.floor(Math.random() * (to - from)));
}

/** Different whole numbers from `min` to `max`; none when there aren't that many. */
export function getDistinctRandomishNumbersInRange(count: number, min: number, max: number): number[] {
  const numbers = new Set<number>();
  if (count <= max - min + 1) {
    while (numbers.size < count) {
      numbers.add(min + Math.floor(Math.random() * (max - min + 1)));
    }
  }
  return [...numbers];
}
