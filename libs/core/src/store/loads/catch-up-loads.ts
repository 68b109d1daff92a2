import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Action } from '@ngrx/store';
import { EMPTY, Observable, exhaustMap, filter, ignoreElements, map, merge, takeUntil, tap, timer } from 'rxjs';
import { dayStart } from '../../utils/calendar-day';
import { Abandoned } from '../../utils/outcome';
import { ActionClass, ofAction, typeOf } from '../actions/action';
import { answerOf, isRead, nextMoment } from '../changes/answers';
import { LoadFamily, LoadSuccess } from './load-family';

/** By then the stored records are on the screen, and their changes are in. */
export const FULL_LOAD_DELAY_MS = 3_000;
/** Failures seldom come alone. */
export const DOUBT_DELAY_MS = 500;

/**
 * The loads that nobody asks for and that make a slice equal to the back end again. Lists of changes name no deletions,
 * so what the phone kept is loaded in full once a day, behind the first refresh: phones keep an app open for days. And a
 * write that failed may have arrived all the same, in part or at an earlier try: the slice that its tag names is loaded
 * anew, and those that change with it.
 */
export function catchUpLoads<T, Success extends LoadSuccess>(
  family: LoadFamily<T, Success>,
  actions$: Observable<Action>,
  sessionEnd$: Observable<Action>,
  isLoaded: () => boolean,
  changedWith: readonly ActionClass[] = [],
): Observable<Action> {
  const tag = tagOf(typeOf(family.all));
  const otherRequests = new Set(changedWith.map(typeOf));
  /** Since when a full load is due. */
  let dueSince: number | null = 0;
  let isLoadingAll = false;
  let dayOfFullLoad: number | undefined;
  const isDue = () => dueSince !== null || dayOfFullLoad !== dayStart();
  const after = (ms: number) => exhaustMap(() => timer(ms).pipe(takeUntil(sessionEnd$)));

  const watch$ = merge(
    actions$.pipe(
      ofAction(family.all),
      tap(() => (isLoadingAll = true)),
    ),
    merge(
      // whoever asked for all had a reason, such as another firm
      actions$.pipe(
        ofAction(family.allError),
        tap(() => (dueSince ??= nextMoment())),
      ),
      sessionEnd$,
    ).pipe(tap(() => (isLoadingAll = false))),
    actions$.pipe(
      ofAction(family.allSuccess),
      tap(success => {
        isLoadingAll = false;
        dayOfFullLoad = dayStart();
        dueSince = (answerOf(success)?.sentAt ?? Infinity) > (dueSince ?? 0) ? null : dueSince;
      }),
    ),
  ).pipe(ignoreElements());

  const behindRefresh$ = (family.latestOrAll ? actions$.pipe(ofAction(family.latestOrAll)) : EMPTY).pipe(
    filter(() => isLoaded() && isDue()),
    after(FULL_LOAD_DELAY_MS),
    filter(() => isDue() && !isLoadingAll),
    map(() => new family.all()),
  );

  const afterDoubt$ = actions$.pipe(
    filter(action => {
      const { request, failure } = answerOf(action) ?? {};
      if (!request || !failure || isRead(request) || failure.error instanceof Abandoned) {
        return false;
      }
      if (tagOf(action.type) !== tag && !otherRequests.has(request.type)) {
        return false;
      }
      if (/DELETE|MERGE|REMOVE/.test(request.type) || statusOf(failure.error) === HttpStatusCode.NotFound) {
        dueSince = nextMoment();
      }
      return true;
    }),
    after(DOUBT_DELAY_MS),
    map(() => (family.latest && isLoaded() && dueSince === null ? new family.latest() : new family.all())),
  );

  return merge(watch$, behindRefresh$, afterDoubt$);
}

function tagOf(type: string): string {
  return type.split(' ')[0];
}

function statusOf(error: unknown): number | undefined {
  const failure = (error as Error | undefined)?.cause ?? error;
  return failure instanceof HttpErrorResponse ? failure.status : undefined;
}
