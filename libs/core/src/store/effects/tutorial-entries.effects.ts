/*
 * Turns tutorial actions into calls on TutorialService and the answers back into success or error
 * actions. The load side gives loadEffects two service calls and two selectors, and publishes the
 * streams that come back as fields. The write side describes starting a tutorial, completing a
 * step and updating an entry to writeEffect, which supplies each call with the action and the
 * user.
 */
import { Injectable, inject } from '@angular/core';
import { TutorialService } from '../../services/onboarding/tutorial.service';
import * as actions from '../actions/tutorial-entries.actions';
import { loadEffects } from '../loads/load-effects';
import { tutorialEntryLoads } from '../reducers/tutorial-entries.reducer';
import { getTutorialEntriesLastLoaded, getTutorialEntriesLoaded } from '../selectors/tutorial-entries.selectors';
import { writeEffect } from '../changes/write-effects';

/** Keeps account of how far the user has come in each tutorial. */
@Injectable()
export class TutorialEntriesEffects {
  private readonly tutorialService = inject(TutorialService);

  /**
   * Has to stand above the three fields that follow: initialisers run from top to bottom, and
   * those read this.loads during construction.
   */
  private readonly loads = loadEffects(tutorialEntryLoads, {
    all: user => this.tutorialService.loadAllTutorialEntries(user),
    latest: (user, since) => this.tutorialService.loadTutorialEntriesSinceDate(user, since),
    getLoaded: getTutorialEntriesLoaded,
    getLastLoaded: getTutorialEntriesLastLoaded,
  });
  readonly loadAllTutorialEntries$ = this.loads.all$;
  readonly loadLatestTutorialEntries$ = this.loads.latest$;
  readonly loadLatestTutorialEntriesOrAll$ = this.loads.latestOrAll$;

  readonly startTutorial$ = writeEffect(actions.StartTutorial, {
    call: ({ tutorialID }, user) => this.tutorialService.startTutorial(user, tutorialID),
    success: entry => new actions.StartTutorialSuccess(entry),
    error: error => new actions.StartTutorialError(error),
    // The key is the same for whatever tutorialID, so starts of different tutorials count as
    // writes to one record.
    recordId: () => 'tutorial started last',
  });

  readonly completeTutorialStep$ = writeEffect(actions.CompleteTutorialStep, {
    call: ({ tutorialEntryID, tutorialStepID }, user) =>
      this.tutorialService.completeTutorialStep(user, tutorialEntryID, tutorialStepID),
    // The service's answer is dropped, so this action carries neither entry nor step.
    success: () => new actions.CompleteTutorialStepSuccess(),
    error: error => new actions.CompleteTutorialStepError(error),
  });

  readonly updateTutorialEntry$ = writeEffect(actions.UpdateTutorialEntry, {
    call: ({ tutorialEntry }, user) => this.tutorialService.updateTutorial(user, tutorialEntry),
    success: entry => new actions.UpdateTutorialEntrySuccess(entry),
    error: error => new actions.UpdateTutorialEntryError(error),
  });
}
