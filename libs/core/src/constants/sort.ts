import type { ListSort } from '../classes/list-sort';
import { DateValue, timeOf } from '../utils/calendar-day';

type Comparison<T> = (a: T, b: T) => number;

/** Makes the comparison by which a list is sorted; each sort takes a new object. */
export class Sort {
  /** 1 for ascending, -1 for descending. */
  private direction = 1;
  private readonly collator = new Intl.Collator(undefined, { numeric: true, sensitivity: 'base' });

  /** Compares two records by one of their fields, or by what a method of that name answers. */
  startSort<T extends object>(name: string, order: string, type = ''): Comparison<T> {
    if (order === 'desc') {
      this.direction = -1;
    }
    const read = (record: T): unknown => record[name as keyof T];
    switch (type) {
      case 'date':
        // an unreadable one counts as 0: as an equal of all others it would leave the list unsorted
        return (a, b) => this.sortData(time(read(a)), time(read(b)));
      case 'number':
        return (a, b) => this.sortData(Number(read(a)), Number(read(b)));
      default:
        return (a, b) => this.direction * this.collator.compare(textOf(a, read(a)), textOf(b, read(b)));
    }
  }

  /** Nothing, and what is no number, counts as 0. */
  sortData(a: number | Date | null | undefined, b: number | Date | null | undefined): number {
    const first = a || 0;
    const second = b || 0;
    if (first < second) {
      return -this.direction;
    }
    return first > second ? this.direction : 0;
  }
}

/** A sorted copy, in which equals keep their order. Comparing texts by language is slow, so it is done sparingly. */
export function sortedBy<T>(records: readonly T[], { name, order, type }: Omit<ListSort, 'label'>): T[] {
  const compare = new Sort().startSort<{ value: unknown }>('value', order, type);
  const valueOf = (record: T) => record[name as keyof T];
  // each value once, and nearly in order by the quick plain sort
  const values = [...new Set(records.map(valueOf))].sort();
  const sorted = (order === 'desc' ? values.reverse() : values).map(value => ({ value })).sort(compare);

  const groups: T[][] = [];
  const groupOf = new Map<unknown, T[]>();
  sorted.forEach((entry, index) => {
    if (!index || compare(sorted[index - 1], entry)) {
      groups.push([]);
    }
    groupOf.set(entry.value, groups[groups.length - 1]);
  });
  records.forEach(record => groupOf.get(valueOf(record))!.push(record));
  return groups.flat();
}

function time(value: unknown): number {
  return typeof value === 'number' ? value : timeOf((value ?? null) as DateValue);
}

function textOf(record: object, value: unknown): string {
  return String((typeof value === 'function' ? value.call(record) : value) ?? '');
}
