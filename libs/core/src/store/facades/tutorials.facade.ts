import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Tutorial, TutorialEntry } from '../../classes/tutorial';
import { Outcome } from '../../utils/outcome';
import * as entryActions from '../actions/tutorial-entries.actions';
import { LoadLatestTutorialsOrAll } from '../actions/tutorials.actions';
import { getTutorialEntryStarted, selectAllTutorialEntries } from '../selectors/tutorial-entries.selectors';
import { getHelpTutorials, getWalkthroughTutorials } from '../selectors/tutorials.selectors';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class TutorialsFacade {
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
    window.dispatchEvent(new Event(eventName));
  }

  loadLatestTutorialsOrAll(): void {
    this.store.dispatch(new LoadLatestTutorialsOrAll());
  }

  loadLatestTutorialEntriesOrAll(): void {
    this.store.dispatch(new entryActions.LoadLatestTutorialEntriesOrAll());
  }
}
