import { APRIL, JUNE, MAY, givenRun, load, milestone, setUpPrograms, show, showSection } from '../testing/program-run';
import { ProgramAchievementsComponent } from './program-achievements/program-achievements.component';
import { ProgramMilestonesComponent } from './program-milestones/program-milestones.component';
import { ProgramOptionsRequirementsComponent } from './program-options-requirements/program-options-requirements.component';
import { ProgramPointsBreakdownComponent } from './program-points-breakdown/program-points-breakdown.component';
import { ProgramProgressBarchartComponent } from './program-progress-barchart/program-progress-barchart.component';
import { ProgramRequirementsComponent } from './program-requirements/program-requirements.component';
import { ProgramRewardsComponent } from './program-rewards/program-rewards.component';
import { ProgramTitlesComponent } from './program-titles/program-titles.component';

describe('the sections that show progress', () => {
  let opened: ReturnType<typeof setUpPrograms>;
  beforeEach(() => void (opened = setUpPrograms()));

  it('charts every month of a run across the new year, without bars of 0', () => {
    givenRun('wayfarer', { user_program_start_date: '2023-11-01' });
    load.goals({ period: 202312, set_goal: 50 });
    load.points({ period: 202312, progress_source: 'crp', progress_collected: '20' });
    const groups = showSection(ProgramProgressBarchartComponent).instance.data();
    expect(groups.map(({ name, series }) => `${name} ${series.map(({ value }) => value)}`.trim())).toEqual([
      'Nov',
      'Dec 50,20,20',
      'Jan 20',
      'Feb 20',
      'Mar 20',
      'Apr 20',
    ]);
  });

  it('gives each kind of bar its place and colour, also where the first months lack a goal', () => {
    givenRun('wayfarer');
    load.goals({ period: MAY, set_goal: 50 });
    load.points({ period: APRIL, progress_source: 'crp', progress_collected: 20 });
    expect(showSection(ProgramProgressBarchartComponent).texts('.legend li')).toEqual([
      'Miles goal',
      'Miles in the month',
      'Miles so far',
    ]);
  });

  // prettier-ignore
  it.each([
    [0,    ['1,263.5 | Miles in total', '3 Miles | Unknown', '1,234.5 Miles | New consultants', '6 Miles | CRP orders', '20 Miles | Building skills']],
    [JUNE, ['12 | Miles in the month', '0 Miles | Unknown', '0 Miles | New consultants', '1 Mile | CRP orders', '11 Miles | Building skills']],
  ])('breaks down the miles of period %i', (period, expected) => {
    givenRun('wayfarer');
    const records = [[JUNE, 'build_skill_manual', 11], [MAY, 'crp', 5], [JUNE, 'crp', '1'], [MAY, 'new_consultants', '1234.5'], [MAY, 'build_skill', 9], [MAY, 'raffle', 3]];
    load.points(...records.map(([period, progress_source, progress_collected]) => ({ period, progress_source, progress_collected })));
    expect(showSection(ProgramPointsBreakdownComponent, period).read('.tile')).toEqual(expected);
  });

  describe("a milestone's tile", () => {
    const PARCEL = 'https://parcels.example/1';
    const achievedOn = (milestone_achieved_date: string) => ({
      status: 'achieved',
      total_progress_completed: 1600,
      milestone_achieved_date,
    });
    const underWay = { status: 'in_progress', total_progress_completed: 1499 };

    // prettier-ignore
    it.each([
      ['under way',                  underWay,                 '2024-08-31', 'United States', '1 mile to go | Select reward',     'open'],
      ['on the last day of the run', underWay,                 '2024-05-15', 'United States', '1 mile to go | Select reward',     'open'],
      ['after the run',              underWay,                 '2024-05-14', 'United States', '1 mile to go | Not achieved',      ''],
      ['in a run without an end',    underWay,                 null,         'United States', '1 mile to go | Not achieved',      ''],
      ['without a record',           null,                     '2024-08-31', 'United States', '1,500 miles to go | Not achieved', ''],
      ['achieved this month',        achievedOn('2024-05-03'), '2024-08-31', 'United States', 'Select reward',                    'open'],
      ['achieved this month, Japan', achievedOn('2024-05-03'), '2024-08-31', 'Japan',         'Reward achieved',                  ''],
      ['achieved last month',        achievedOn('2024-04-03'), '2024-08-31', 'United States', 'Reward achieved',                  ''],
      ['sent', { ...achievedOn('2024-04-03'), status: 'order_sent', tracking_url: PARCEL }, '2024-08-31', 'Japan', 'Track reward', 'openLink'],
    ])('%s', (_, progress, user_program_end_date, country, expected, tapped) => {
      givenRun('wayfarer', { user_program_end_date });
      const first = milestone('milestone_1', 1500);
      load.user({ country });
      load.milestones(first);
      load.milestoneProgress(...(progress ? [{ milestone: first, ...progress }] : []));

      const view = showSection(ProgramMilestonesComponent);
      view.all('.tile')[0].click();
      expect(view.read('.tile')).toEqual([`Milestone 1 | 1,500 miles | ${expected}`]);
      expect(Object.entries(opened).flatMap(([name, call]) => (call.mock.calls.length ? name : [])).join()).toBe(tapped);
    });
  });

  it('counts a month as achieved when all its records are, and orders the months by their first record', () => {
    givenRun('drive');
    load.milestones(...['month_3', 'month_1', 'month_2'].map(name => milestone(name)));
    const record = (name: string, period: number, status: string, milestone_achieved_date?: string) => ({
      milestone: milestone(name),
      period,
      status,
      milestone_achieved_date,
    });
    load.milestoneProgress(
      record('month_1', MAY, 'achieved', '2024-05-02'),
      record('month_1', MAY, 'in_progress'),
      record('Month_2', APRIL, 'achieved', '2024-04-01'),
      record('month_2', APRIL, 'achieved', '2024-05-02'),
    );
    expect(showSection(ProgramAchievementsComponent).read('.tile')).toEqual([
      'Month 2 | Drive | Achieved April 2024',
      'Month 1 | Drive | Not achieved',
      'Month 3 | Drive | Not achieved',
    ]);
  });

  // prettier-ignore
  it.each([
    ['2024-12-31', 'in_progress', [10, 0, 700, 0], false],
    ['2024-04-30', 'Achieved',    [15, 0, 0, 0],   true],
  ])('adds up both options of a run until %s whose year is %s', (user_program_end_date, status, monthly, isSettled) => {
    const programEntry = givenRun('vqx_circle', { user_program_end_date });
    const record = (name: string, type: string, period: number | null, done: number | string, status = 'achieved') =>
      ({ milestone: milestone(name, 0, type), period, total_progress_completed: done, status });
    load.milestoneProgress(
      record('month_1', 'ec_legs', APRIL, 15),
      record('month_2', 'ec_legs', MAY, 4),
      record('month_3', 'ec_legs', MAY, '6'),
      record('month_2', 'l1_l2_qv', MAY, 700),
      record('year_1', 'l1_l2_qv', APRIL, 1000, 'in_progress'),
      record('year_1', 'l1_l2_qv', null, 500, status),
    );
    const view = show(ProgramOptionsRequirementsComponent, { programEntry });
    expect(view.read('.monthly progress-circle')).toEqual(monthly.map(String));
    expect(view.read('.yearly progress-circle')).toEqual(['1,500']);
    expect(view.all('.settled').length > 0).toBe(isSettled);
  });

  it.each([
    [[], 'Not achieved'],
    [['achieved', 'in_progress'], 'Not achieved'],
    [['achieved', 'achieved'], 'Achieved'],
  ])('gives the reward for the months %j as "%s"', (statuses, expected) => {
    givenRun('drive');
    load.rewards({ name: 'car_allowance' }, { name: 'car_allowance' }, { name: 'newer_than_the_texts' });
    load.milestoneProgress(...statuses.map(status => ({ milestone: milestone('month_1'), period: MAY, status })));
    expect(showSection(ProgramRewardsComponent).read('.tile')).toEqual([
      `Your reward | Car allowance | ${expected}`,
      `Your reward | Newer than the texts | ${expected}`,
    ]);
  });

  it('names what the programme asks for, also where that is newer than the texts', () => {
    givenRun('drive');
    const record = (name: string, type: string) => ({ milestone: milestone(name, 5, type), period: MAY });
    load.milestones();
    load.milestoneProgress(record('legs', 'ec_legs'), record('newer', 'newer_than_the_texts'));
    expect(showSection(ProgramRequirementsComponent).read('.tile')).toEqual([
      '0 | EC legs | Legs with an EC or higher | Target: 5',
      '0 | Newer than the texts | Target: 5',
    ]);
  });

  it('lists the titles by rank, and follows the highest', () => {
    givenRun('title_advancement');
    load.milestoneProgress(
      { milestone: milestone('vqx') },
      { milestone: milestone('level_2_ec'), milestone_achieved_date: '2024-03-01' },
      { milestone: milestone('premier_ec') },
      { milestone: milestone('newer_than_the_texts') },
    );
    load.rewards({ milestone_id: 'level_2_ec', name: 'title_pin' }, { milestone_id: 'level_2_ec', name: 'Silk scarf' });
    const view = showSection(ProgramTitlesComponent);
    view.act(() => load.user({ partner_extra: { highest_achieved_title: 'Premier EC' } }));
    expect(view.read('program-title-item')).toEqual([
      'LII | Level II EC | Mar 2024 | Reward: Title pin + Silk scarf',
      'PREMIER | Premier EC | - Highest title | Not achieved | Reward:',
      'VQx | Not achieved | Reward:',
      'Newer than the texts | Not achieved | Reward:',
    ]);
  });
});
