/*
 * Lists tutorials for a platform, records how far the user has got in them, and passes named
 * events to a walkthrough. Starting, completing a step and updating go through `Writes` and
 * promise an `Outcome`. The two loads share the private `load`, which sends a request and waits on
 * the action stream for an answer, so a caller can await them.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable, firstValueFrom } from 'rxjs';
import { Tutorial, TutorialEntry } from '../../classes/onboarding/tutorial';
import { Outcome } from '../../utils/outcome';
import * as entryActions from '../actions/tutorial-entries.actions';
import { LoadLatestTutorialsOrAll } from '../actions/tutorials.actions';
import { getTutorialEntryStarted, selectAllTutorialEntries } from '../selectors/tutorial-entries.selectors';
import { getHelpTutorials, getWalkthroughTutorials } from '../selectors/tutorials.selectors';
import { Writes } from '../changes/writes';
import { typeOf } from '../actions/action';
import { tutorialEntryLoads } from '../reducers/tutorial-entries.reducer';
import { tutorialLoads } from '../reducers/tutorials.reducer';

@Injectable({ providedIn: 'root' })
export class TutorialsFacade {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  readonly tutorialEntryStarted$ = this.store.select(getTutorialEntryStarted);
  readonly tutorialEntries$ = this.store.select(selectAllTutorialEntries);

  helpTutorials$(platform: string): Observable<Tutorial[]> {
    return this.store.select(getHelpTutorials(platform));
  }

  walkthroughTutorials$(platform: string): Observable<Tutorial[]> {
    return this.store.select(getWalkthroughTutorials(platform));
  }

  startTutorial(tutorialID: Tutorial['id']): Promise<Outcome<TutorialEntry>> {
    return this.writes.send(
      new entryActions.StartTutorial(tutorialID),
      entryActions.StartTutorialSuccess,
      'tutorialEntry',
    );
  }

  completeStep(tutorialEntryID: TutorialEntry['id'], tutorialStepID: string | number): Promise<Outcome<unknown>> {
    // No field of the success action is named, so the outcome tells whether the step was saved,
    // but its value is `unknown`.
    return this.writes.send(
      new entryActions.CompleteTutorialStep(tutorialEntryID, tutorialStepID),
      entryActions.CompleteTutorialStepSuccess,
    );
  }

  updateTutorial(tutorialEntry: TutorialEntry): Promise<Outcome<TutorialEntry>> {
    return this.writes.send(
      new entryActions.UpdateTutorialEntry(new TutorialEntry(tutorialEntry)),
      entryActions.UpdateTutorialEntrySuccess,
      'tutorialEntry',
    );
  }

  /** Tells a walkthrough that may be under way; see `TutorialEvent`. */
  tutorialEvent(eventName: string): void {
    // A DOM event, not a store action: it reaches the listeners that are on `window` at this
    // moment, and they have run by the time the method returns.
    window.dispatchEvent(new Event(eventName));
  }

  loadLatestTutorialsOrAll(): Promise<unknown> {
    return this.load(new LoadLatestTutorialsOrAll(), tutorialLoads);
  }

  loadLatestTutorialEntriesOrAll(): Promise<unknown> {
    return this.load(new entryActions.LoadLatestTutorialEntriesOrAll(), tutorialEntryLoads);
  }

  /** Ends with the next answer to a load of the family, good or bad. */
  private load(request: Action, family: typeof tutorialLoads | typeof tutorialEntryLoads): Promise<unknown> {
    // A request may be answered by a full load or by one of the latest records, and either can
    // fail, hence four types. The `!` rests on both families having a latest load.
    const answers = [family.allSuccess, family.allError, family.latestSuccess!, family.latestError!].map(typeOf);
    // `firstValueFrom` subscribes at once, and this has to come before the dispatch: the action
    // stream does not replay, so an answer given during the dispatch would be missed and the
    // promise could stay open. The default value makes it resolve, not reject, if the stream
    // completes without an answer.
    const answered = firstValueFrom(this.actions$.pipe(ofType(...answers)), { defaultValue: undefined });
    this.store.dispatch(request);
    // Resolves with an error action as well, so callers cannot take it as a sign of success. An
    // answer to a load of the same family begun elsewhere also ends the wait.
    return answered;
  }
}
