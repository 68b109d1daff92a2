import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MarloCountry } from '@marlo/core/classes/marlo-country';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Program } from '@marlo/core/classes/programs/program';
import { ProgramEntry } from '@marlo/core/classes/programs/program-entry';
import { ProgramGoal } from '@marlo/core/classes/programs/program-goal';
import { ProgramMilestone, ProgramMilestoneProgress } from '@marlo/core/classes/programs/program-milestone';
import { ProgramProgress } from '@marlo/core/classes/programs/program-progress';
import { ProgramReward } from '@marlo/core/classes/programs/program-reward';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { withConfig } from '@marlo/core/services/programs/program-rules';
import { LoadAllMarloCountriesSuccess } from '@marlo/core/store/actions/countries.actions';
import * as actions from '@marlo/core/store/actions/program-progress.actions';
import { LoadLatestProgramEntriesSuccess, LoadLatestProgramsSuccess } from '@marlo/core/store/actions/programs.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { Action, Store } from '@ngrx/store';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';

export const [APRIL, MAY, JUNE] = [202404, 202405, 202406];

const ENTRY = 1;
const PROGRAM = 3;

export const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);

/** For a `beforeEach`: it is the 15th of May 2024, and the store has no effects. Yields what the screens open. */
export function setUpPrograms() {
  const opened = { open: vi.fn(), openLink: vi.fn() };
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 4, 15, 12) });
  onTestFinished(() => void vi.useRealTimers());
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([]),
      { provide: MarloModalService, useValue: opened },
      { provide: OpenLinksService, useValue: opened },
    ],
  });
  load.user();
  return opened;
}

/** A run from March to August. */
export function givenRun(name: string, values: object = {}, programValues: object = {}): ProgramEntry {
  const program = new Program({ id: PROGRAM, name, country_code: 'US', ...programValues });
  const entry = new ProgramEntry({
    id: ENTRY,
    program,
    is_eligible: true,
    user_program_start_date: '2024-03-01',
    user_program_end_date: '2024-08-31',
    ...values,
  });
  dispatch(new LoadLatestProgramsSuccess([program]));
  dispatch(new LoadLatestProgramEntriesSuccess([entry]));
  return withConfig(entry);
}

export const milestone = (name: string, total = 0, progress_type = 'miles') =>
  new ProgramMilestone({ id: name, program_id: PROGRAM, name, progress_type, total_progress_to_complete: total });

const ofRun = <T>(record: new (values: object) => T, list: object[]) =>
  list.map(
    (values, index) => new record({ id: index + 1, user_program_entry_id: ENTRY, program_id: PROGRAM, ...values }),
  );

/** The back end's answers about that run. */
export const load = {
  user: (values: object = {}) =>
    dispatch(new GetUserSuccess(new MarloUser({ pk: 1, country: 'United States', ...values }))),
  countries() {
    const currencies = Object.entries({ 'United States': 'USD', Japan: 'JPY' });
    const countries = currencies.map(([name, currency_code], id) => new MarloCountry({ id, name, currency_code }));
    dispatch(new LoadAllMarloCountriesSuccess(countries));
  },
  milestones: (...list: ProgramMilestone[]) => dispatch(new actions.LoadProgramMilestonesSuccess(list, PROGRAM, 1)),
  milestoneProgress: (...list: object[]) =>
    dispatch(new actions.LoadProgramMilestoneProgressSuccess(ofRun(ProgramMilestoneProgress, list), ENTRY, 1)),
  points: (...list: object[]) =>
    dispatch(new actions.LoadProgramProgressSuccess(ofRun(ProgramProgress, list), ENTRY, 1)),
  goals: (...list: object[]) => dispatch(new actions.LoadProgramGoalsSuccess(ofRun(ProgramGoal, list), ENTRY, 1)),
  rewards: (...list: object[]) =>
    dispatch(new actions.LoadProgramRewardsSuccess(ofRun(ProgramReward, list), PROGRAM, 1)),
};

/** As `render`, with `read`: the lines of each element, joined by " | ". */
export function show<C>(component: Type<C>, inputs: Record<string, unknown> = {}) {
  const view = render(component, inputs);
  const linesOf = (node: Node): string[] =>
    node.nodeType === Node.TEXT_NODE ? [node.textContent!.trim()] : [...node.childNodes].flatMap(linesOf);
  const read = (selector: string) => view.all(selector).map(found => linesOf(found).filter(Boolean).join(' | '));
  return { ...view, read };
}

export const showSection = <C>(component: Type<C>, period = 0) => show(component, { programEntryID: ENTRY, period });
