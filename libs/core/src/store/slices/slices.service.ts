import {
  DestroyRef,
  EnvironmentInjector,
  Injectable,
  InjectionToken,
  createEnvironmentInjector,
  inject,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, EffectSources } from '@ngrx/effects';
import { Action, ActionReducer, ReducerManager, Store } from '@ngrx/store';
import {
  Observable,
  ReplaySubject,
  Subject,
  concat,
  concatAll,
  defer,
  delayWhen,
  map,
  queueScheduler,
  retry,
  switchMap,
  timer,
} from 'rxjs';
import { FIRST_RETRY_MS } from '../../services/rest/ask-again';
import { Steps, inTurns, nextTurn } from '../../utils/in-turns';
import { runOutsideZone } from '../../utils/run-outside-zone';
import { keepSlices, reviveWaitingParts, takeRest, withStoredPart } from '../storage/persisted-state';
import { CatchUp, EARLY_ACTIONS_KEY, getEarlyActions, unwrapCatchUp } from './early-actions';
import { Slice } from './slice';

export const FIRST_SLICES = new InjectionToken<readonly Slice[]>('first slices');
export const LATE_SLICES = new InjectionToken<() => Promise<readonly Slice[]>>('late slices');

export function reducersOf(slices: readonly Slice[]): Record<string, ActionReducer<unknown>> {
  return Object.fromEntries(slices.flatMap(({ key, reducer }) => (key && reducer ? [[key, reducer]] : [])));
}

export function effectsOf(slices: readonly Slice[]) {
  return slices.flatMap(({ effects }) => effects ?? []);
}

/**
 * Brings the slices that the first screen does not need. They then go through every action that they have
 * missed, the stored state among them, so nobody has to ask whether they are there.
 */
@Injectable({ providedIn: 'root' })
export class SlicesService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly reducerManager = inject(ReducerManager);
  private readonly injector = inject(EnvironmentInjector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly first = inject(FIRST_SLICES);
  private readonly importLate = inject(LATE_SLICES);

  private readonly late$ = new ReplaySubject<readonly Slice[]>();
  /** What the late effects hear: nothing until their slices are there. */
  private readonly lateActions$ = new Subject<Action>();
  private isAskedFor = false;

  /** Every slice: the first ones at once, the late ones when they have come. */
  readonly slices$: Observable<Slice> = concat(this.first, this.late$.pipe(concatAll()));

  /** For whoever cannot wait until the first screen is drawn, such as a guard. Emits when they are there. */
  loadLate(): Observable<unknown> {
    if (!this.isAskedFor) {
      this.isAskedFor = true;
      defer(this.importLate)
        .pipe(
          retry({ delay: () => timer(FIRST_RETRY_MS) }),
          // what thousands of records change in the views is drawn in a turn of its own
          delayWhen(slices => runOutsideZone(() => inTurns(this.bringRest(slices)))),
          switchMap(slices => inTurns(this.prepare(slices))),
          // they come in a turn of their own
          delayWhen(nextTurn),
          takeUntilDestroyed(this.destroyRef),
        )
        .subscribe(slices => this.add(slices));
    }
    return this.late$;
  }

  /** Brings the first slices what the first screen did without, and builds the late ones' records. */
  private *bringRest(slices: readonly Slice[]): Steps {
    const state = this.store.selectSignal(root => root);
    yield* reviveWaitingParts([...this.first, ...slices], state());
    for (const slice of this.first) {
      // asked for anew each time: by the next turn, somebody else may have signed in
      const action = takeRest(slice, state());
      if (action) {
        this.store.dispatch(action);
        yield;
      }
    }
  }

  /** With the effects at work, the slices can then come at one stroke. */
  private *prepare(slices: readonly Slice[]): Steps<readonly Slice[]> {
    const effects = effectsOf(slices);
    const injector = createEnvironmentInjector(
      [{ provide: Actions, useValue: new Actions(this.lateActions$) }, ...effects],
      this.injector,
    );
    this.destroyRef.onDestroy(() => injector.destroy());
    for (const effect of effects) {
      injector.get(EffectSources).addEffects(injector.get(effect));
      yield;
    }
    return slices;
  }

  private add(slices: readonly Slice[]): void {
    // the store works its actions off on this queue: what the effects answer comes after all that was missed
    queueScheduler.schedule(() => {
      const missed = this.store.selectSignal(getEarlyActions)();
      keepSlices(slices);
      this.reducerManager.removeReducer(EARLY_ACTIONS_KEY);
      this.reducerManager.addReducers(reducersOf(slices.map(catchingUp)));
      missed.forEach(action => this.store.dispatch(new CatchUp(action)));
      this.actions$.pipe(map(unwrapCatchUp)).subscribe(this.lateActions$);
    });
    this.late$.next(slices);
    this.late$.complete();
  }
}

function catchingUp(slice: Slice): Slice {
  const reducer = withStoredPart(slice);
  return { ...slice, reducer: reducer && ((state, action) => reducer(state, unwrapCatchUp(action))) };
}
