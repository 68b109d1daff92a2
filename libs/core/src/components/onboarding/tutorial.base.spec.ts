import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { of } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { Tutorial, TutorialEntry } from '../../classes/onboarding/tutorial';
import { TutorialName } from '../../constants/onboarding/tutorials';
import { IS_DEMO } from '../../store/demo-mode';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { OnboardingFacade } from '../../store/facades/onboarding.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { TutorialsFacade } from '../../store/facades/tutorials.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { RestartService } from '../../store/restart.service';
import { SlicesService } from '../../store/slices/slices.service';
import { TutorialBaseComponent } from './tutorial.base';

class Page extends TutorialBaseComponent {}

const FLOW = Object.values(TutorialName);
const DONE = { date_complete: '2026-01-01' };

async function open(entries: Partial<TutorialEntry>[], names: string[] = FLOW, isDemo = true) {
  const happened: unknown[] = [];
  const tutorialsFacade = {
    walkthroughTutorials$: () => of(names.map(name => new Tutorial({ id: name, name }))),
    tutorialEntries$: of(entries),
    loadLatestTutorialEntriesOrAll: () => Promise.resolve(),
    loadLatestTutorialsOrAll: () => Promise.resolve(),
    startTutorial: (id: string) => {
      happened.push(id);
      return Promise.resolve({ ok: true, value: new TutorialEntry({ id: 1, tutorial_id: id }) });
    },
    updateTutorial: (entry: TutorialEntry) => happened.push([!!entry.date_complete, !!entry.date_skipped]),
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: IS_DEMO, useValue: isDemo },
      { provide: TutorialsFacade, useValue: tutorialsFacade },
      { provide: UserFacade, useValue: { marloUser$: of(new MarloUser({ pk: 1 })), marloUserMLM$: of(null) } },
      { provide: ContactsFacade, useValue: { allContacts$: of([]) } },
      { provide: TasksFacade, useValue: {} },
      { provide: OnboardingFacade, useValue: { saveOnboardingStep: (step: string) => happened.push(step) } },
      { provide: RestartService, useValue: { restartAt: (path: string) => happened.push(path) } },
      { provide: SlicesService, useValue: { loadLate: () => undefined } },
      { provide: Store, useValue: { dispatch: () => undefined, selectSignal: () => () => ({}) } },
    ],
  });
  const page = TestBed.runInInjectionContext(() => new Page());
  await new Promise(resolve => setTimeout(resolve));
  return { page, happened };
}

describe('the first-run tutorial', () => {
  it.each([
    ['begins at the beginning', [], FLOW, [FLOW[0]]],
    [
      'goes by the newest run of each',
      [
        { tutorial_id: FLOW[0], created: '2026-01-01' },
        { tutorial_id: FLOW[0], created: '2026-01-02', ...DONE },
        { tutorial_id: FLOW[1], created: '2026-01-01', ...DONE },
        { tutorial_id: FLOW[1], created: '2026-01-02' },
      ],
      FLOW,
      [FLOW[1]],
    ],
    ['passes over one that was skipped', [{ tutorial_id: FLOW[0], date_skipped: '2026-01-01' }], FLOW, [FLOW[1]]],
    ['leaves when all are done', FLOW.map(tutorial_id => ({ tutorial_id, ...DONE })), FLOW, ['first-run', '/app']],
    ['leaves at one that is missing', [], FLOW.slice(1), ['first-run', '/app']],
    ['waits while there are none', [], [], []],
  ])('%s', async (_, entries, names, expected) => {
    expect((await open(entries, names)).happened).toEqual(expected);
  });

  it('shows nothing of the user’s own data, but starts anew', async () => {
    expect((await open([], FLOW, false)).happened).toEqual(['/tutorial']);
  });

  it('keeps the completion of a tutorial that is skipped at its end', async () => {
    const { page, happened } = await open([]);
    page.goToNextStep();
    page.skipTutorial();
    expect(happened).toEqual([FLOW[0], [true, false], [true, true], FLOW[1]]);
  });
});
