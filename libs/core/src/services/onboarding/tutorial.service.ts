/*
 * Loads a firm's tutorials and records how a user gets through them, and also hands screens the
 * shared checklist and article functions. Tutorials are addressed by the firm, runs and steps by
 * the user's pk. A run begins with startTutorial, whose entry carries the id that
 * completeTutorialStep needs; updateTutorial then stores changes to that entry. The requests go
 * through the helpers of the base class, while the rules are plain functions passed on as fields.
 * The class adds no state of its own.
 */
import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { Tutorial, TutorialEntry } from '../../classes/onboarding/tutorial';
import * as articles from './help-articles';
import { MarloBaseService } from '../rest/marlo-base.service';
import * as rules from './tutorial-rules';

/** The firm's tutorials, the user's runs through them, and the rules that all screens share about them. */
@Injectable({ providedIn: 'root' })
export class TutorialService extends MarloBaseService {
  /**
   * Templates: `url` gets the values for the names in braces, so a renamed placeholder has to be
   * renamed in the calls below too.
   */
  readonly endPoints = {
    tutorials: '/api/v1/{partner_mlm}/tutorials',
    tutorialsSinceDate: '/api/v1/{partner_mlm}/tutorials?since_date_timestamp={since_date_timestamp}',
    tutorialEntries: '/api/v1/{user_pk}/tutorial-entries',
    tutorialEntriesSinceDate: '/api/v1/{user_pk}/tutorial-entries?since_date_timestamp={since_date_timestamp}',
    tutorialStepEntries: '/api/v1/{user_pk}/tutorial-step-entries',
  };

  /**
   * Takes the whole user but reads just the firm, so users of one firm ask for the same address.
   */
  loadAllTutorials({ partner_mlm }: MarloUser): Observable<Tutorial[]> {
    return this.list(Tutorial, this.url(this.endPoints.tutorials, { partner_mlm }));
  }

  loadTutorialsSinceDate({ partner_mlm }: MarloUser, sinceDate: string): Observable<Tutorial[]> {
    const values = { partner_mlm, since_date_timestamp: sinceDate };
    return this.list(Tutorial, this.url(this.endPoints.tutorialsSinceDate, values));
  }

  loadAllTutorialEntries(user: MarloUser): Observable<TutorialEntry[]> {
    return this.list(TutorialEntry, this.url(this.endPoints.tutorialEntries, { user_pk: user.pk }));
  }

  /**
   * Also serves startTutorial as its `latest`, so a change to what it returns affects the creation
   * of runs.
   */
  loadTutorialEntriesSinceDate(user: MarloUser, sinceDate: string): Observable<TutorialEntry[]> {
    const values = { user_pk: user.pk, since_date_timestamp: sinceDate };
    return this.list(TutorialEntry, this.url(this.endPoints.tutorialEntriesSinceDate, values));
  }

  startTutorial(user: MarloUser, tutorialID: Tutorial['id']): Observable<TutorialEntry> {
    // Only the tutorial's id is sent; the remaining fields of the entry come from the answer.
    return this.create(
      { tutorial_id: tutorialID },
      {
        url: this.url(this.endPoints.tutorialEntries, { user_pk: user.pk }),
        read: values => new TutorialEntry(values),
        // Gives `create` a way to look up the user's entries since a given moment, beside the
        // direct answer that `read` turns into an entry.
        latest: since => this.loadTutorialEntriesSinceDate(user, since),
      },
    );
  }

  /** Ends a run too, by the date that the caller has set. */
  updateTutorial(user: MarloUser, tutorialEntry: TutorialEntry): Observable<TutorialEntry> {
    // The same address as for starting a run. It holds no id of the run, so the back end has to
    // tell the run from the body.
    const url = this.url(this.endPoints.tutorialEntries, { user_pk: user.pk });
    return this.patch<Values<TutorialEntry>>(url, tutorialEntry).pipe(map(values => new TutorialEntry(values)));
  }

  /**
   * `tutorialEntryID` is the id of the run, not of the tutorial, so the run has to exist before a
   * step of it can be completed.
   */
  completeTutorialStep(
    user: MarloUser,
    tutorialEntryID: TutorialEntry['id'],
    tutorialStepID: string | number,
  ): Observable<true> {
    const url = this.url(this.endPoints.tutorialStepEntries, { user_pk: user.pk });
    const step = { tutorial_entry_id: tutorialEntryID, tutorial_step_id: tutorialStepID };
    // The answer is dropped: `true` just signals that the step went through, and failures go to
    // handleError.
    return this.postRepeatable(url, step).pipe(
      map(() => true as const),
      catchError(this.handleError),
    );
  }

  // The help checklist and the order of the walkthroughs
  readonly getTutorial = rules.getTutorial;
  /**
   * Can be passed on as a bare function because the rules never use `this`.
   */
  readonly getCheckedStatus = rules.getCheckedStatus;
  readonly getTutorialIDSAndChecked = rules.getTutorialIDSAndChecked;
  /**
   * Mobile and web share one function, so their checklists differ just by the tutorials and
   * progress they pass in.
   */
  readonly getMobileSetupTutorials = rules.getSetupTutorials;
  readonly getWebSetupTutorials = rules.getSetupTutorials;
  readonly shouldShowTutorial = rules.shouldShowTutorial;
  readonly saveSeenTutorial = rules.saveSeenTutorial;
  readonly getOnboardingTutorialFlow = rules.getOnboardingTutorialFlow;

  // Help articles
  readonly getArticleFromTutorialSteps = articles.getArticleFromTutorialSteps;
  readonly getCompletedTaskArticle = articles.getCompletedTaskArticle;
  readonly getDeleteContactArticle = articles.getDeleteContactArticle;
  readonly getAddProspectManuallyArticle = articles.getAddProspectManuallyArticle;
  readonly getFillYourFunnelArticle = articles.getFillYourFunnelArticle;
}
