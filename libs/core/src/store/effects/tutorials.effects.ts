/*
 * Loads tutorials through TutorialService, either all of them or those since a date, by giving
 * loadEffects both calls and two selectors and publishing the streams it returns as fields, which
 * have to stay below loads because they read it during construction.
 */
import { Injectable, inject } from '@angular/core';
import { TutorialService } from '../../services/onboarding/tutorial.service';
import { loadEffects } from '../loads/load-effects';
import { tutorialLoads } from '../reducers/tutorials.reducer';
import { getTutorialsLastLoaded, getTutorialsLoaded } from '../selectors/tutorials.selectors';

@Injectable()
export class TutorialsEffects {
  private readonly tutorialService = inject(TutorialService);

  private readonly loads = loadEffects(tutorialLoads, {
    all: user => this.tutorialService.loadAllTutorials(user),
    latest: (user, since) => this.tutorialService.loadTutorialsSinceDate(user, since),
    getLoaded: getTutorialsLoaded,
    getLastLoaded: getTutorialsLastLoaded,
  });
  readonly loadAllTutorials = this.loads.all$;
  readonly loadLatestTutorials = this.loads.latest$;
  readonly loadLatestTutorialsOrAll = this.loads.latestOrAll$;
}
