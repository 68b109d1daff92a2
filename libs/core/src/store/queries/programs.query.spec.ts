/*
 * Checks ProgramsQuery against the whole store: requirements, reward details, reward tiles and the
 * joins of milestones, progress and rewards. Each case first calls given, which fills the store
 * through success actions and sets the shared query, and then reads the first value of a stream.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { provideWholeStore } from '../../../../../src/testing/store';
import { Program } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../classes/programs/program-milestone';
import { ProgramReward } from '../../classes/programs/program-reward';
import { recordsFrom } from '../../classes/record';
import { withConfig } from '../../services/programs/program-rules';
import { periodOf } from '../../utils/month-period';
import * as actions from '../actions/program-progress.actions';
import { LoadLatestProgramEntriesSuccess } from '../actions/programs.actions';
import { ProgramsQuery } from './programs.query';

/**
 * Taken from the clock, so that the records fall in the current month whenever the tests run.
 */
const THIS_MONTH = periodOf(new Date());
const LAST_MONTH = periodOf(new Date(), -1);

/**
 * The id joins name and type, as in 'month_1 ec_legs', and must stay in step with the milestone_id
 * values in REWARDS.
 */
const milestone = (name: string, progress_type = 'ec_legs') =>
  new ProgramMilestone({
    id: `${name} ${progress_type}`,
    program_id: 3,
    name,
    progress_type,
    total_progress_to_complete: 8,
  });

/**
 * Rewards 1 and 3 share the name pin, and only the first of them is expected in the distinct
 * lists. Reward 1 has an empty image_url to bring out the default picture; reward 4 belongs to
 * programme 9 and must not show up.
 */
const REWARDS = recordsFrom(ProgramReward, [
  { id: 1, program_id: 3, milestone_id: 'month_1 ec_legs', name: 'pin', image_url: '' },
  { id: 2, program_id: 3, milestone_id: 'month_1 ec_legs', name: 'ring', image_url: 'ring.svg' },
  { id: 3, program_id: 3, milestone_id: 'month_2 ec_legs', name: 'pin', image_url: 'pin.svg' },
  { id: 4, program_id: 9, milestone_id: 'of another programme', name: 'car' },
]);

describe('the questions about a programme', () => {
  let query: ProgramsQuery;

  // Sets up entry 1 of programme 3. The values are spread last, so a case can assign a record to
  // another entry. The returned entry carries its config, which the query reads from the entry it
  // is passed.
  function given(name: string, progress: object[], milestones: ProgramMilestone[] = []): ProgramEntry {
    TestBed.configureTestingModule({ providers: [provideWholeStore([])] });
    const store = TestBed.inject(Store);
    const entry = new ProgramEntry({ id: 1, program: new Program({ id: 3, name }) });
    const records = progress.map(
      (values, id) => new ProgramMilestoneProgress({ id, user_program_entry_id: 1, ...values }),
    );
    store.dispatch(new LoadLatestProgramEntriesSuccess([entry]));
    // Milestones, progress and rewards are dispatched even when a list is empty: the query stays
    // silent about a key that has not been loaded, and firstValueFrom would go on waiting.
    store.dispatch(new actions.LoadProgramMilestonesSuccess(milestones, 3, 1));
    store.dispatch(new actions.LoadProgramMilestoneProgressSuccess(records, 1, 1));
    store.dispatch(new actions.LoadProgramRewardsSuccess(REWARDS, 3, 1));
    query = TestBed.inject(ProgramsQuery);
    return withConfig(entry);
  }

  // For drive, ec_legs shows this month's 5; for vqx_circle it shows 8, which needs last month's
  // record. The type without progress appears as 0/8 for vqx_circle and is left out for drive.
  it.each([
    ['drive', ['ec_legs 5/8', 'lv_ec_legs 1/8']],
    ['vqx_circle', ['ec_legs 8/8', 'l1_l2_qv 0/8', 'lv_ec_legs 1/8']],
  ])('lists the requirements of %s as %j', async (name, expected) => {
    const milestones = ['lv_ec_legs', 'ec_legs', 'l1_l2_qv'].map(type => milestone('month_1', type));
    // The last record has no milestone and must not disturb the lines.
    const progress = [
      { milestone: milestones[1], period: LAST_MONTH, total_progress_completed: 8 },
      { milestone: milestones[0], period: THIS_MONTH, total_progress_completed: 1 },
      { milestone: milestones[1], period: THIS_MONTH, total_progress_completed: 5 },
      { period: THIS_MONTH },
    ];
    const entry = given(name, progress, milestones);
    const lines = await firstValueFrom(query.getProgramRequirements(entry));
    expect(lines.map(line => `${line.name.split('.')[3]} ${line.done}/${line.total}`)).toEqual(expected);
  });

  // Without records the count is 0 of 1, so nothing passes for achieved. Statuses count in any
  // letter case, as 'ACHIEVED' shows. In the last row one achieved year gives 1 of 1 and outweighs
  // two months of three.
  it.each<[monthly: string[], yearly: string[], done: number, total: number, isAchieved: boolean]>([
    [[], [], 0, 1, false],
    [['achieved', 'achieved', 'in_progress'], ['in_progress'], 2, 3, false],
    [['achieved', 'ACHIEVED', 'achieved'], ['in_progress'], 3, 3, true],
    [['achieved', 'achieved', 'not_started'], ['Achieved', 'in_progress'], 1, 1, true],
  ])('counts the months %j and the years %j as %d of %d', async (monthly, yearly, done, total, isAchieved) => {
    // No milestones are passed: these counts come from the progress records, each of which carries
    // its own milestone.
    const entry = given('vqx_circle', [
      ...monthly.map(status => ({ milestone: milestone('month_1'), period: THIS_MONTH, status })),
      ...yearly.map(status => ({ milestone: milestone('year_1'), status })),
    ]);
    const status = isAchieved ? 'achieved' : 'not_achieved';
    expect(await firstValueFrom(query.getProgramRewardsWithDetails(1))).toMatchObject([
      { id: 1, details: { name: 'programs.reward.vq.pin', done, total, status } },
      { id: 2, details: { title: 'programs.vqx_circle.reward_title', done, total, status } },
    ]);
    expect(await firstValueFrom(query.getProgramVQxRewards(entry))).toMatchObject([
      { isAchieved, imgSrc: `/assets/img/programs/${isAchieved ? 'rewards-achieved' : 'rewards'}.svg` },
      { isAchieved, imgSrc: 'ring.svg' },
    ]);
  });

  it('joins milestones, progress and rewards, and leaves out another entry’s progress', async () => {
    const milestones = [milestone('month_1'), milestone('month_2')];
    // The second record belongs to entry 2, which leaves month_2 with no progress. The third
    // belongs to entry 1 but has no milestone, so it is kept and gets no rewards.
    const progress = [{ milestone: milestones[0] }, { milestone: milestones[1], user_program_entry_id: 2 }, {}];
    const entry = given('drive', progress, milestones);
    const withProgress = await firstValueFrom(query.getMilestonesWithProgress(entry));
    expect(withProgress.map(({ milestoneProgress }) => milestoneProgress.length)).toEqual([1, 0]);
    const withRewards = await firstValueFrom(query.getProgramMilestonesProgressWithRewards(1));
    expect(withRewards.map(({ rewards }) => rewards.map(({ id }) => id))).toEqual([[1, 2], []]);
  });
});
