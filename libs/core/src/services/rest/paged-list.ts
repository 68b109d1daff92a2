import { Observable, OperatorFunction, from, map, mergeMap, of, reduce, switchMap } from 'rxjs';
import { Values, recordsFrom } from '../../classes/record';

export interface Page<T> {
  /** How many records the whole list has. */
  count: number;
  results: T[];
}

/** A list that keeps changing is taken as it comes after so many tries. */
const PAGED_TRIES = 3;

/**
 * Every record of a paged list, in page order. Without `pageSize` the first page tells how long pages are; the others
 * follow, at most `atOnce` at a time. When the list changes meanwhile, a record may slip between two pages: then it is
 * read anew.
 */
export function loadEveryPage<T>(
  getPage: (pageNum?: number) => Observable<Page<T>>,
  atOnce: number,
  pageSize?: number,
  tries = PAGED_TRIES,
): Observable<T[]> {
  return getPage().pipe(
    switchMap(({ count, results }) => {
      const pages = results.length && results.length < count ? Math.ceil(count / (pageSize ?? results.length)) : 1;
      const pageNumbers = Array.from({ length: Math.max(pages - 1, 0) }, (_, index) => index + 2);
      return inOrder(pageNumbers, getPage, atOnce).pipe(
        switchMap(rest =>
          tries > 1 && rest.some(page => page.count !== count)
            ? loadEveryPage(getPage, atOnce, pageSize, tries - 1)
            : of(results.concat(...rest.map(page => page.results))),
        ),
      );
    }),
  );
}

/** Builds the records of each page as it arrives: thousands at once would hold up the screen. */
export function pageOf<T>(record: new (values: Values<T>) => T): OperatorFunction<Page<Values<T>>, Page<T>> {
  return map(({ count, results }) => ({ count, results: recordsFrom(record, results) }));
}

/** Runs one request per item, at most `atOnce` at a time, and yields all results in the items' order. */
export function inOrder<A, R>(
  items: readonly A[],
  request: (item: A) => Observable<R>,
  atOnce = Infinity,
): Observable<R[]> {
  return from(items).pipe(
    mergeMap((item, index) => request(item).pipe(map(result => ({ index, result }))), atOnce),
    reduce((results, { index, result }) => {
      results[index] = result;
      return results;
    }, [] as R[]),
  );
}
