/*
 * Checks that goals loaded for a programme entry survive a restart and then give way to what the
 * back end returns. A first store loads and stores the goals of two entries. A second store,
 * started from that copy, must show them before any answer has come, and must drop those that the
 * next answer leaves out, for the entry it was asked about only. The slices come late, so
 * slicesCome has to run after each start, before goals are asked for.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { restartStore, startStore } from '../../../../../src/testing/restart';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { TOKEN_OWNER_KEY } from '../../constants/authentication';
import { ProgramsFacade } from '../facades/programs.facade';
import { StorageSyncActions, saveState } from '../storage/storage-sync';
import { programsSlices } from './programs.slices';
import { SlicesService } from './slices.service';

const importLate = async () => programsSlices;
const slicesCome = () => firstValueFrom(TestBed.inject(SlicesService).loadLate());
/**
 * The id joins entry and period: goal(202101) becomes '1-202101' and goal(202101, 2) becomes
 * '2-202101', so one period in two entries makes two records.
 */
const goal = (period: number, user_program_entry_id = 1) => ({ period, user_program_entry_id, set_goal: 5 });

const goalsOf = (entryID: number) => `https://api.test/api/v1/1/program-goals?user_program_entry_id=${entryID}`;

/**
 * Fails unless exactly one request for this entry is open, and takes it off the open list.
 */
function loadGoals(entryID: number) {
  TestBed.inject(ProgramsFacade).loadLatestProgramGoalsOrAll(entryID);
  return TestBed.inject(HttpTestingController).expectOne(goalsOf(entryID));
}

async function goalIds(entryID: number): Promise<string[]> {
  return (await firstValueFrom(TestBed.inject(ProgramsFacade).getProgramGoals$(entryID))).map(({ id }) => id);
}

it('after a restart, an entry shows its stored goals until the back end has said which are left', async () => {
  localStorage.setItem(TOKEN_OWNER_KEY, '1');
  await saveState({ user: { marloUser: { pk: 1 } } });
  const before = await startStore(importLate);
  await slicesCome();
  loadGoals(1).flush({ results: [goal(202101), goal(202102)] });
  loadGoals(2).flush({ results: [goal(202101, 2)] });

  const store = await restartStore(before, importLate);
  store.dispatch({ type: StorageSyncActions.PAUSE_SAVE });
  await slicesCome();
  // This request stays unanswered, so the goals seen next can only come from the stored copy.
  loadGoals(1);
  expect(await goalIds(1)).toEqual(['1-202101', '1-202102']);

  void TestBed.inject(ProgramsFacade).saveProgramGoals(1, [new ProgramGoal(goal(202103))]);
  // Once the save is answered, a second request for entry 1 must be open, as loadGoals has already
  // taken the first one off the list.
  TestBed.inject(HttpTestingController)
    .expectOne({ method: 'POST' })
    .flush([goal(202103)]);
  // the load has waited for the save
  TestBed.inject(HttpTestingController)
    .expectOne(goalsOf(1))
    .flush({ results: [goal(202102), goal(202103)] });
  // Entry 1 loses 202101, which the answer lacks, and gains 202103; entry 2 was not asked for and
  // keeps its goal.
  expect([await goalIds(1), await goalIds(2)]).toEqual([['1-202102', '1-202103'], ['2-202101']]);
});
