import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { filter, firstValueFrom, map, takeUntil, takeWhile, toArray } from 'rxjs';
import { Abandoned, Outcome } from '../../utils/outcome';
import { ActionClass, typeOf } from '../actions/action';
import { answerOf } from './answers';
import { noteSender } from './own-notices';
import { sessionEnd$ } from '../loads/load-effects';

/** Lets a facade hand back the outcome of its own request, for all requests that `writeEffect` serves. */
@Injectable({ providedIn: 'root' })
export class Writes {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);

  /** Ends, once the store has taken the answer, with a field of the request's success, or else the success itself. */
  send<S extends Action>(request: Action, success: ActionClass<S>): Promise<Outcome<S>>;
  send<S extends Action, K extends keyof S>(request: Action, success: ActionClass<S>, field: K): Promise<Outcome<S[K]>>;
  send<S extends Action>(request: Action, success: ActionClass<S>, field?: keyof S): Promise<Outcome<unknown>> {
    const outcome = firstValueFrom(
      this.actions$.pipe(
        filter(action => answerOf(action)?.request === request),
        takeWhile(action => !answerOf(action)?.isLast, true),
        takeUntil(sessionEnd$(this.actions$)),
        toArray(),
        map((answers): Outcome<unknown> => {
          const failure = answerOf(answers[0])?.failure;
          const successType = typeOf(success);
          const found = answers.find((action): action is S => action.type === successType);
          return found && !failure
            ? { ok: true, value: field ? found[field] : found }
            : { ok: false, error: failure ? failure.error : errorAmong(answers) };
        }),
      ),
    );
    noteSender(request);
    this.store.dispatch(request);
    return outcome;
  }
}

/** A call that ended well may still have been answered with an error action, or with none. */
function errorAmong(answers: readonly Action[]): unknown {
  return answers.find(action => 'error' in action)?.error ?? new Abandoned();
}
