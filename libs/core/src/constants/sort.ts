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

function time(value: unknown): number {
  return typeof value === 'number' ? value : timeOf((value ?? null) as DateValue);
}

function textOf(record: object, value: unknown): string {
  return String((typeof value === 'function' ? value.call(record) : value) ?? '');
}
