/*
 * Serves report rows over GET and holds the rules by which their fields are found and compared. A
 * request's keys are split into paging, ordering and filters; filtersOf turns the filters into
 * tests on a row, and the rows that pass are sorted and cut into a page. Builders of rows can use
 * inPeriod to apply the period filters early, by the same tests. Filters and sorting share fieldOf
 * and compare, so a change to either affects both.
 */
import type { Account } from './accounts.ts';
import type { BackEnd } from './app.ts';
import { pageOf } from './collection-routes.ts';
import type { Fields } from './collection.ts';

/** Besides `page`, `page_size` and `ordering`, every key is a filter: a field, perhaps with a lookup after it. */
export type ReportQuery = Record<string, string | undefined>;

/**
 * Used when page_size is missing, 0 or not a number.
 */
const PAGE_SIZE = 100;
const MAX_PAGE_SIZE = 1000;
const DAY = /^\d{4}-\d\d-\d\d$/;
/**
 * Puts "item 2" before "item 10" and ignores case and accents.
 */
const collator = new Intl.Collator('en', { numeric: true, sensitivity: 'base' });

/**
 * The keys are the endings that filtersOf recognises, plus its default, exact. Exact and iexact
 * agree because the collator ignores case anyway.
 */
const LOOKUPS: Record<string, (value: unknown, wanted: string) => boolean> = {
  exact: (value, wanted) => compare(value, wanted) === 0,
  iexact: (value, wanted) => compare(value, wanted) === 0,
  icontains: (value, wanted) => String(value).toLowerCase().includes(wanted.toLowerCase()),
  gt: (value, wanted) => compare(value, wanted) > 0,
  gte: (value, wanted) => compare(value, wanted) >= 0,
  lt: (value, wanted) => compare(value, wanted) < 0,
  lte: (value, wanted) => compare(value, wanted) <= 0,
};

/** Serves a report's rows filtered, sorted and paged. A field that no row has is refused. */
export function addReport(
  { app }: BackEnd,
  endpoint: string,
  rowsOf: (account: Account, query: ReportQuery) => readonly Fields[],
): void {
  app.get<{ Querystring: ReportQuery }>(`/api/v1/:user_pk/reports/${endpoint}`, async (request, reply) => {
    const { page, page_size, ordering = '', ...query } = request.query;
    // The builder sees the filters only, as paging and ordering have been taken out.
    const all = rowsOf(request.account, query);
    // One row with the field is enough, and null counts as having it. A report without rows
    // accepts any field, so it answers with an empty page instead of a 400.
    const isKnown = (field: string) => !all.length || all.some(row => fieldOf(row, field) !== undefined);
    // a report without months is asked for a period like all others
    const filters = filtersOf(query).filter(({ field }) => field !== 'period' || isKnown(field));
    // "-level,name" becomes level descending, then name ascending.
    const sorts = ordering
      .split(',')
      .filter(Boolean)
      .map(key => ({ field: key.replace(/^-/, ''), direction: key.startsWith('-') ? -1 : 1 }));
    const unknown = [...filters, ...sorts].find(({ field }) => !isKnown(field));
    if (unknown) {
      return reply.code(400).send({ detail: `This report has no field "${unknown.field}".` });
    }
    const unreadable = filters.find(({ isReadable }) => !isReadable);
    if (unreadable) {
      return reply.code(400).send({ [unreadable.field]: ['Enter a number.'] });
    }

    // Filtering makes a new array, so the sorting below leaves the builder's rows in their order.
    const rows = all.filter(row => filters.every(({ passes }) => passes(row)));
    // Sorting is stable, so the least important key goes first and the first key named has the
    // last word. A missing value counts as empty text and comes first in ascending order.
    for (const { field, direction } of sorts.reverse()) {
      rows.sort((a, b) => direction * compare(fieldOf(a, field) ?? '', fieldOf(b, field) ?? ''));
    }
    const size = Math.min(Number(page_size) || PAGE_SIZE, MAX_PAGE_SIZE);
    const number = Number(page) || 1;
    // The request's address is relative and needs a base; the next link keeps its filters and
    // ordering. With 250 rows and a size of 100, page 2 links to page 3, and page 3 has null.
    const next = new URL(request.url, `${request.protocol}://${request.host}`);
    next.searchParams.set('page', String(number + 1));
    return { ...pageOf(rows, String(number), size), next: number * size < rows.length ? next.href : null };
  });
}

/** The rows of the months that a query asks for. */
export function inPeriod<T extends Fields>(rows: readonly T[], query: ReportQuery): T[] {
  const filters = filtersOf(query).filter(({ field }) => field === 'period');
  return rows.filter(row => filters.every(({ passes }) => passes(row)));
}

function filtersOf(query: ReportQuery) {
  return Object.entries(query).map(([key, wanted = '']) => {
    // "age__gte" splits into "age" and "gte", while "contacts__name" has no known ending and stays
    // whole, compared by exact.
    const [, field, lookup = 'exact'] = /^(.*?)(?:__(iexact|icontains|gte?|lte?))?$/.exec(key)!;
    // Against a plain day, a row's moment is cut to its local day, so that any hour of that day
    // equals it.
    const isDay = DAY.test(wanted);
    const passes = (row: Fields): boolean => {
      // A row where the field is missing or null fails whatever the lookup.
      const value = fieldOf(row, field) ?? null;
      return value !== null && LOOKUPS[lookup](isDay ? dayOf(String(value)) : value, wanted);
    };
    // Only bounds need a number or a day; the other lookups take any text.
    const isBound = /^[gl]t/.test(lookup);
    return { field, passes, isReadable: !isBound || isDay || !Number.isNaN(Number(wanted)) };
  });
}

/** "contacts__" leads to the row's contact; a plain field is looked for there too, and in the back office's data. */
function fieldOf(row: Fields, field: string): unknown {
  const contact = row['contact'] as Fields | undefined;
  const name = field.replace(/^contacts__/, '');
  const programFigures = (row['extra_data'] as Fields | undefined)?.['report_columns'];
  const holders = [
    ...(name === field ? [row, row['partner_data'], programFigures] : []),
    contact,
    contact?.['partner_data'],
  ];
  // The first holder that has the field wins, even with null. The prefix "contacts__" leaves out
  // the row's own holders, for a field that both row and contact have.
  return (holders as (Fields | undefined)[]).find(holder => holder?.[name] !== undefined)?.[name];
}

function compare(a: unknown, b: unknown): number {
  // Number('') is 0, so empty text is sent to the collator instead of passing for a zero. "10" and
  // "9" compare as numbers, dates as text.
  const difference = a === '' || b === '' ? NaN : Number(a) - Number(b);
  return Number.isNaN(difference) ? collator.compare(String(a), String(b)) : difference;
}

/** The local day of a moment, as yyyy-mm-dd. */
export function dayOf(moment: string): string {
  // A bare day would be parsed as midnight UTC, which is still the day before in zones west of it.
  if (DAY.test(moment)) {
    return moment;
  }
  const date = new Date(moment);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(part => String(part).padStart(2, '0')).join('-');
}

/** The month of a moment, as yyyymm. */
export function periodOf(moment: unknown): number {
  // A moment in March 2024 gives 202403, so periods sort and compare as plain numbers.
  return Number(dayOf(String(moment)).slice(0, 7).replace('-', ''));
}
