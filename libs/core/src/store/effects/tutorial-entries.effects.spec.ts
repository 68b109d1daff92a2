import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { TutorialEntry } from '../../classes/onboarding/tutorial';
import { ofAction } from '../actions/action';
import { CompleteTutorialStepSuccess } from '../actions/tutorial-entries.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { TutorialsFacade } from '../facades/tutorials.facade';
import { tutorialEntriesReducer } from '../reducers/tutorial-entries.reducer';
import { tutorialsReducer } from '../reducers/tutorials.reducer';
import { userReducer } from '../reducers/user.reducer';
import { TutorialEntriesEffects } from './tutorial-entries.effects';
import { TutorialsEffects } from './tutorials.effects';

const API = 'https://api.test/api/v1';

describe('the tutorials', () => {
  let facade: TutorialsFacade;
  let http: HttpTestingController;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ tutorials: tutorialsReducer, tutorialEntries: tutorialEntriesReducer, user: userReducer }),
        provideEffects(TutorialsEffects, TutorialEntriesEffects),
      ],
    });
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'unlisted' })));
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(TutorialsFacade);
  });

  it('come under the user’s own firm id, and are told apart by kind and platform', () => {
    let names: string[] = [];
    facade.helpTutorials$('mobile').subscribe(tutorials => (names = tutorials.map(({ name }) => name)));
    facade.loadLatestTutorialsOrAll();
    http.expectOne(`${API}/unlisted/tutorials`).flush([
      { id: 1, name: 'a', tutorial_type: 'help', platform: 'mobile' },
      { id: 2, name: 'b', tutorial_type: 'help', platform: 'web' },
      { id: 3, name: 'c', tutorial_type: 'walkthrough', platform: 'mobile' },
    ]);
    expect(names).toEqual(['a']);
  });

  it('show a begun run among the entries by the time it is named the begun one', () => {
    let entries: TutorialEntry[] = [];
    const started: unknown[] = [];
    facade.tutorialEntries$.subscribe(all => (entries = all));
    facade.tutorialEntryStarted$.subscribe(entry => entry && started.push([entry.id, entries.includes(entry)]));

    facade.startTutorial(1);
    facade.startTutorial(2);
    http.expectOne(`${API}/7/tutorial-entries`).flush({ id: 11, tutorial_id: 1 });
    http.expectOne(`${API}/7/tutorial-entries`).flush({ id: 12, tutorial_id: 2 });
    expect(started).toEqual([
      [11, true],
      [12, true],
    ]);
  });

  it('end a run by its date alone: the steps of an old copy stay at home', async () => {
    const started = facade.startTutorial(1);
    http.expectOne(`${API}/7/tutorial-entries`).flush({ id: 11, tutorial_id: 1, tutorialstepentries: [] });
    const outcome = await started;
    const entry = outcome.ok ? outcome.value : undefined;
    void facade.updateTutorial(new TutorialEntry({ ...entry, date_complete: '2026-05-01' }));
    expect(http.expectOne({ method: 'PATCH' }).request.body).toEqual({ id: 11, date_complete: '2026-05-01' });
  });

  it('record every step, however fast the user is', () => {
    let outcomes = 0;
    TestBed.inject(Actions)
      .pipe(ofAction(CompleteTutorialStepSuccess))
      .subscribe(() => outcomes++);
    [1, 2, 3].forEach(step => facade.completeStep(11, step));
    const requests = http.match(`${API}/7/tutorial-step-entries`);
    expect(requests.map(({ request }) => request.body as object)).toEqual(
      [1, 2, 3].map(tutorial_step_id => ({ tutorial_entry_id: 11, tutorial_step_id })),
    );
    expect(requests.some(({ cancelled }) => cancelled)).toBe(false);
    requests.forEach(request => request.flush(null));
    expect(outcomes).toBe(3);
  });
});
