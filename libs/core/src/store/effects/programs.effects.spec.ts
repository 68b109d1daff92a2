/*
 * Checks the programme effects through the facade, with the whole store and a fake HTTP back end.
 * A test calls the facade, answers the requests that this causes and reads the result back from
 * the facade's observables. The main concerns are what a second load asks for, how records are
 * told apart and merged, and what happens when writes and loads overlap. The clock is fixed, since
 * the time of a load becomes part of the next request.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { provideWholeStore } from '../../../../../src/testing/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { WAYFARER } from '../../constants/programs/program-configs';
import { ofAction } from '../actions/action';
import { SendMarloNotification } from '../actions/marlo.actions';
import { GetUserSuccess, LogoutSuccess } from '../actions/user.actions';
import { ProgramsFacade } from '../facades/programs.facade';
import { ProgramsEffect } from './programs.effects';

const API = 'https://api.test/api/v1/7';
const REFUSED = { status: 400, statusText: 'Bad Request' };

describe('programmes in the store', () => {
  let facade: ProgramsFacade;
  let http: HttpTestingController;
  // `expectOne` fails unless exactly one request is open for the path, so each answer also checks
  // that nothing was asked twice.
  const answer = (path: string, results: object[]) => http.expectOne(`${API}/${path}`).flush({ results });
  // The programme's ID is ten times the entry's: `entry(1)` belongs to programme 10, which is why
  // it answers `startProgram(10)`.
  const entry = (id: number, name = 'wayfarer') => ({ id, program: { id: id * 10, name } });

  beforeEach(() => {
    // The 900 ms are deliberate: the requests below expect 1700000000, so the seconds are cut off,
    // where rounding would give 1700000001.
    vi.useFakeTimers({ now: 1_700_000_000_900 });
    TestBed.configureTestingModule({ providers: [provideWholeStore([ProgramsEffect])] });
    loadEnglishTexts();
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 7 })));
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(ProgramsFacade);
  });

  afterEach(() => {
    // A request that a test has neither expected nor matched makes it fail here.
    http.verify();
    vi.useRealTimers();
  });

  it('asks for an entry’s changes in seconds, since the moment at which it last asked', async () => {
    facade.loadLatestProgramProgressOrAll(1);
    facade.loadLatestProgramProgressOrAll(2);
    // Five seconds pass between question and answer. The next load must still name the time of the
    // question, or changes made in between would be missed.
    vi.advanceTimersByTime(5000);
    const points = { id: 99, program_id: 3, period: 202101, progress_source: 'crp', user_program_entry_id: 8 };
    // The answers come in reverse order, so each has to find its entry by key and not by its turn.
    answer('total-progress?user_program_entry_id=2', []);
    answer('total-progress?user_program_entry_id=1', [points]);
    const [record] = await firstValueFrom(facade.getProgramProgress$(1));
    // The ID is put together from programme, period and source; the 99 that was sent is not used.
    expect([record.id, record.extra_data]).toEqual(['3-202101-crp', {}]);

    facade.loadLatestProgramProgressOrAll(1);
    facade.loadLatestProgramProgressOrAll(2);
    // An answer without `results` counts as no changes, and the record held before stays as it
    // was.
    http.expectOne(`${API}/total-progress?user_program_entry_id=1&since_date_timestamp=1700000000`).flush({});
    // Entry 2 got an empty list the first time, so it is asked for in full again, without a
    // timestamp.
    answer('total-progress?user_program_entry_id=2', []);
    expect(await firstValueFrom(facade.getProgramProgress$(1))).toEqual([record]);
  });

  it('keeps the points of two runs apart that share a month', async () => {
    // Both runs get the same programme, period and source, and so would share the record ID
    // `3-202101-crp` if they were not stored by entry. The 0 of run 2 would then overwrite the 700
    // of run 1.
    const points = { program_id: 3, period: 202101, progress_source: 'crp' };
    for (const [id, progress_collected] of [
      [1, 700],
      [2, 0],
    ]) {
      facade.loadLatestProgramProgressOrAll(id);
      answer(`total-progress?user_program_entry_id=${id}`, [{ ...points, progress_collected }]);
    }
    expect(await firstValueFrom(facade.getProgramProgress$(1))).toMatchObject([{ progress_collected: 700 }]);
  });

  it('replaces held rewards whole and in their place, and keeps those that a load does not name', async () => {
    facade.loadLatestProgramRewardsOrAll(3);
    // Two rewards share ID 2 within one answer. The first of them stays, as the final list shows.
    answer('program-rewards?program_id=3', [
      { id: 1, name: 'first', image_url: 'a.svg' },
      { id: 2, name: 'kept' },
      { id: 2, name: 'twin of a new one' },
    ]);
    facade.loadLatestProgramRewardsOrAll(3);
    // Here ID 1 is already held, and the later of the two changes wins. The old `image_url` is
    // gone afterwards, since a reward is replaced and not merged.
    answer('program-rewards?program_id=3&since_date_timestamp=1700000000', [
      { id: 1, name: 'changed' },
      { id: 1, name: 'changed again' },
    ]);
    expect(await firstValueFrom(facade.getAllProgramRewards$(3))).toEqual([
      { id: 1, name: 'changed again', program_id: 3 },
      { id: 2, name: 'kept', program_id: 3 },
    ]);
  });

  it('saves goals without an id, and loads them anew when a save comes between', async () => {
    const url = `${API}/program-goals?user_program_entry_id=1`;
    const goal = { user_program_entry_id: 1, period: 202104, set_goal: 50, progress_type: 'miles' };
    facade.loadLatestProgramGoalsOrAll(1);
    const saved = facade.saveProgramGoals(1, [new ProgramGoal(goal)]);
    // The load and the save use the same address, so one match returns both, in the order in which
    // they were made.
    const [early, save] = http.match(url);
    // The early load is cancelled because its answer might still lack the goal being saved. The
    // goal itself goes out without an `id`.
    expect([early.cancelled, JSON.parse(save.request.serializeBody() as string)]).toEqual([true, [goal]]);
    save.flush([{ ...goal, id: 812 }]);
    // After the save a full load follows by itself. Its answer has the later month first, yet the
    // goals come out in order of period.
    http.expectOne(url).flush({ results: [goal, { ...goal, period: 202103, set_goal: 10 }] });

    expect((await saved).ok).toBe(true);
    const goals = await firstValueFrom(facade.getProgramGoals$(1));
    // The IDs consist of entry and period, so the 812 from the save's answer does not show up.
    expect(goals.map(({ id, set_goal }) => `${id}: ${set_goal}`)).toEqual(['1-202103: 10', '1-202104: 50']);
  });

  it('knows of each entry what has become of its load, also where there are no goals', async () => {
    const statuses = () => Promise.all([1, 2].map(id => firstValueFrom(facade.getProgramGoalsStatus$(id))));
    facade.loadLatestProgramGoalsOrAll(1);
    facade.loadLatestProgramGoalsOrAll(2);
    answer('program-goals?user_program_entry_id=1', []);
    // Entry 1 has an empty list and still counts as loaded; entry 2 is still waiting.
    expect(await statuses()).toEqual(['loaded', 'loading']);
    http.expectOne(`${API}/program-goals?user_program_entry_id=2`).flush({}, REFUSED);
    expect(await statuses()).toEqual(['loaded', 'failed']);
  });

  it('sends the choices of a reward in their order, and keeps the last that was accepted', async () => {
    facade.loadLatestMilestoneProgressOrAll(1);
    answer('milestone-progress?user_program_entry_id=1', [{ id: 4, user_program_entry_id: 1, status: 'achieved' }]);
    void facade.selectProgramReward(4, 21);
    const second = facade.selectProgramReward(4, 22);
    // Only the first choice may be out at this point. Had the second not waited, `expectOne` would
    // find two requests and fail.
    const first = http.expectOne(`${API}/milestone-progress/4`);
    expect(first.request.body).toEqual({ reward_selection_id: 21 });
    // The answer names no reward, so the effect falls back on the 21 from the action.
    first.flush({ id: 4, user_milestone_id: 4 });
    http.expectOne(`${API}/milestone-progress/4`).flush({}, REFUSED);

    expect((await second).ok).toBe(false);
    const [progress] = await firstValueFrom(facade.getProgramMilestoneProgress$(1));
    // The refused 22 leaves the accepted 21 in place, and the `status` from the load is untouched.
    expect(progress).toMatchObject({ status: 'achieved', reward_selection_id: 21 });
  });

  it('reports only the second of two quick starts, and loses neither entry', async () => {
    const created: unknown[] = [];
    facade.lastCreatedProgramEntryID$.subscribe(id => created.push(id));
    void facade.startProgram(10);
    void facade.startProgram(20);
    const [first, second] = http.match(`${API}/start-program`);
    expect(second.request.body).toEqual({ program_id: 20 });
    first.flush(entry(1));
    second.flush(entry(2, 'drive'));

    // The list starts with the value at subscription. ID 1 never appears, as its start had been
    // overtaken when the answer came.
    expect(created).toEqual([undefined, 2]);
    expect((await firstValueFrom(facade.getProgramEntryById$(1)))?.config).toBe(WAYFARER);
    // An entry looked up by ID comes with its programme's config, while the list shows both
    // without one.
    expect((await firstValueFrom(facade.allProgramEntries$)).map(({ config }) => config)).toEqual([
      undefined,
      undefined,
    ]);
  });

  it('starts a programme once, also when it is tapped again before the answer', async () => {
    // Both calls share a single request, and its one answer settles both promises.
    const starts = [facade.startProgram(10), facade.startProgram(10)];
    http.expectOne(`${API}/start-program`).flush(entry(1));
    expect((await Promise.all(starts)).map(({ ok }) => ok)).toEqual([true, true]);
  });

  it('tells of every refusal: of starts, also an overtaken one, of goals and of a reward', () => {
    const notices: unknown[] = [];
    TestBed.inject(Actions)
      .pipe(ofAction(SendMarloNotification))
      .subscribe(notice => notices.push(notice));
    // This start is overtaken by the next, so its notice comes straight from the write, while the
    // other three come by way of their error actions.
    void facade.startProgram(10);
    void facade.startProgram(20);
    void facade.saveProgramGoals(1, [new ProgramGoal({ user_program_entry_id: 1, period: 202104, set_goal: 50 })]);
    void facade.selectProgramReward(4, 21);
    http.match(({ method }) => method !== 'GET').forEach(write => write.flush({}, REFUSED));
    expect(notices).toHaveLength(4);
  });

  it('forgets the outcome of a start at the next one, and everything at a sign-out', async () => {
    // Reads both outcomes at the moment of the call: the last created ID and the last error.
    const outcome = () =>
      Promise.all([firstValueFrom(facade.lastCreatedProgramEntryID$), firstValueFrom(facade.startProgramError$)]);
    void facade.startProgram(10);
    http.expectOne(`${API}/start-program`).flush({}, REFUSED);
    expect(await outcome()).toMatchObject([undefined, { status: 400 }]);
    void facade.startProgram(10);
    http.expectOne(`${API}/start-program`).flush(entry(1));
    expect(await outcome()).toEqual([1, undefined]);
    // The new start is still open, yet the 1 from the previous one is already forgotten.
    void facade.startProgram(20);
    expect(await outcome()).toEqual([undefined, undefined]);

    TestBed.inject(Store).dispatch(new LogoutSuccess());
    // The sign-out cancels the open start, so a late answer can't bring an entry into the emptied
    // store.
    expect(http.expectOne(`${API}/start-program`).cancelled).toBe(true);
    expect(await firstValueFrom(facade.allProgramEntries$)).toEqual([]);
  });
});
