import { TestBed } from '@angular/core/testing';
import { Program } from '@marlo/core/classes/programs/program';
import { ProgramEntry } from '@marlo/core/classes/programs/program-entry';
import { TodayService } from '@marlo/core/services/common/today.service';
import { LoadProgramGoalsError, LoadProgramProgressError } from '@marlo/core/store/actions/program-progress.actions';
import * as actions from '@marlo/core/store/actions/programs.actions';
import { ProgramsFacade } from '@marlo/core/store/facades/programs.facade';
import { appLocale } from '@marlo/core/utils/app-locale';
import { EditProgramGoalsModalComponent } from './edit-program-goals-modal/edit-program-goals-modal.component';
import { ProgramDetailsComponent } from './program-details/program-details.component';
import { ProgramListComponent } from './program-list/program-list.component';
import { ProgramOverviewComponent } from './program-overview/program-overview.component';
import { ProgramProgressComponent } from './program-progress/program-progress.component';
import { ProgramRewardsModalComponent } from './program-rewards-modal/program-rewards-modal.component';
import { APRIL, JUNE, MAY, dispatch, givenRun, load, milestone, setUpPrograms, show } from './testing/program-run';

describe('incentive programmes', () => {
  let opened: ReturnType<typeof setUpPrograms>;
  beforeEach(() => void (opened = setUpPrograms()));

  describe('the list', () => {
    function listWayfarer(current_end_date = '2024-10-31') {
      const dates = { current_start_date: '2024-05-01', current_end_date };
      const program = new Program({ id: 8, name: 'wayfarer', country_code: 'US', ...dates });
      load.countries();
      dispatch(new actions.LoadLatestProgramsSuccess([program]));
      return { ...show(ProgramListComponent), entry: new ProgramEntry({ id: 9, program, is_eligible: true }) };
    }

    it('puts the runs under way before what is still to start, and keeps its tab when the store changes', () => {
      givenRun('fast_start');
      const view = listWayfarer();
      expect(view.read('.header, .name')).toEqual([
        'Start: Mar 1, 2024',
        'Fast Start',
        'Start: May 1, 2024',
        'Wayfarer',
      ]);
      view.tap('Completed');
      view.act(() => givenRun('fast_start', { is_eligible: false, user_program_end_date: '2024-04-30' }));
      expect(view.read('.header, .name')).toEqual(['Completed Apr 30, 2024', 'Fast Start']);
    });

    it('opens a programme once it has started: after a failure, and whatever else the store does meanwhile', () => {
      const view = listWayfarer();
      view.tap('Start programme');
      view.act(() => dispatch(new actions.StartProgramError('refused')));
      view.tap('Start programme');
      view.act(() => givenRun('fast_start'));
      expect(view.all('marlo-loader-spinner')).toHaveLength(1);

      view.act(() => dispatch(new actions.StartProgramSuccess(view.entry)));
      expect(opened.open).toHaveBeenCalledOnce();
      expect(opened.open.mock.lastCall![1].programEntry).toMatchObject({ id: 9, config: { id: 'wayfarer' } });
      expect(view.read('.name').sort()).toEqual(['Fast Start', 'Wayfarer']);
    });

    it('lists a programme that is over, says so, and starts it only until the end of its last day', () => {
      const start = vi.spyOn(TestBed.inject(ProgramsFacade), 'startProgram');
      listWayfarer('2024-05-14').tap('Start programme');
      expect(start).not.toHaveBeenCalled();
      const view = listWayfarer('2024-05-14');
      expect(view.read('.header, .ended')).toEqual(['Start: May 1, 2024', 'Ended May 14, 2024']);
      listWayfarer('2024-05-15').tap('Start programme');
      expect(start).toHaveBeenCalledOnce();
    });

    it('lists what is completed without the countries, and says of the others that they are not in', () => {
      givenRun('fast_start', { is_eligible: false, user_program_end_date: '2024-04-30' });
      const view = show(ProgramListComponent);
      expect([view.all('program-item').length, view.all('empty-state, loader').length]).toEqual([0, 1]);
      view.tap('Completed');
      expect(view.read('.name')).toEqual(['Fast Start']);
    });
  });

  // prettier-ignore
  it.each([
    ['fast_start',  {},                                ['sponsor-bonus-overview']],
    ['fast_start',  { personal_bonus_eligible: true }, ['program-progress']],
    ['rising_star', { show_sponsor_bonus_view: true }, ['sponsor-bonus-overview']],
    ['rising_star', {},                                ['rising-star-program-overview', 'program-progress']],
    ['drive',       { show_sponsor_bonus_view: true }, ['program-progress']],
    ['moonshot',    {},                                ['empty-state']],
  ])('shows of %s with %j: %j', (name, extra_data, expected) => {
    const programEntry = givenRun(name, { extra_data });
    const view = show(ProgramOverviewComponent, { programEntry, programConfig: programEntry.config });
    expect(view.all('.screen > :not(marlo-tabs, p)').map(({ localName }) => localName)).toEqual(expected);
  });

  it('shows no figure before it has been in once, and warns only of a failure', () => {
    const programEntry = givenRun('wayfarer');
    const view = show(ProgramOverviewComponent, { programEntry, programConfig: programEntry.config });
    const state = () => [
      view.all('.waiting').map(({ localName }) => localName),
      view.all('marlo-loader-spinner').length,
      view.all('.not-loaded').length,
    ];
    view.act(() => [load.milestones(), load.milestoneProgress(), load.goals(), load.rewards()]);
    expect(state()).toEqual([['program-progress-barchart', 'program-points-breakdown'], 1, 0]);
    view.act(() => dispatch(new LoadProgramProgressError('refused', 1)));
    expect(state()).toEqual([['program-progress-barchart', 'program-points-breakdown'], 1, 1]);
    view.tap('Try again');
    view.act(load.points);
    expect(state()).toEqual([[], 0, 0]);
  });

  describe('a run that stays open', () => {
    function open(name: string, values: object = {}) {
      const today = TestBed.inject(TodayService);
      const load = vi.spyOn(TestBed.inject(ProgramsFacade), 'loadRun');
      const programEntry = givenRun(name, values);
      const view = show(ProgramOverviewComponent, { programEntry, programConfig: programEntry.config });
      return {
        ...view,
        load,
        wait(now: Date) {
          vi.setSystemTime(now);
          view.act(() => today.check());
        },
      };
    }

    it("turns this month into a past one at its end, keeps the choice, and asks for the next one's figures", () => {
      const view = open('fast_start', { extra_data: { personal_bonus_eligible: true } });
      view.act(() => load.points({ period: MAY, progress_source: 'psqv', progress_collected: 100 }));
      const [select] = view.all<HTMLSelectElement>('select');
      select.value = String(MAY);
      view.act(() => select.dispatchEvent(new Event('change')));
      const state = () => [view.texts('option').at(-1), view.read('program-psqv-progress .tile')[0], select.value];

      view.wait(new Date(2024, 4, 31, 23, 59));
      expect(state()).toEqual(['May 2024 - Last day', '100 | PSQV so far', '202405']);
      expect(view.load).toHaveBeenCalledOnce();
      view.wait(new Date(2024, 5, 1));
      expect(state()).toEqual(['May 2024 - Complete', '100 | PSQV', '202405']);
      expect(view.load).toHaveBeenCalledTimes(2);
    });

    it("shows a sponsor the new month's bonus", () => {
      const view = open('fast_start');
      const bonusOf = (period: number) => ({
        period,
        progress_source: 'psqv',
        extra_data: { matching_bonus: period - 202400 },
      });
      view.act(() => load.points(bonusOf(MAY), bonusOf(JUNE)));
      const state = () => view.read('.figure, .heading');
      expect(state()).toEqual(['$5.00', 'May 2024']);
      view.wait(new Date(2024, 5, 1));
      expect(state()).toEqual(['$6.00', 'June 2024']);
    });
  });

  describe('the progress screen', () => {
    function showProgress(name: string, values = {}) {
      const programEntry = givenRun(name, values);
      return show(ProgramProgressComponent, { programEntry, programConfig: programEntry.config });
    }

    it("tells each month's status", () => {
      expect(showProgress('wayfarer').texts('option').slice(2, 5)).toEqual([
        'April 2024 - Complete',
        'May 2024 - 16 days left',
        'June 2024 - Starts June 1',
      ]);
    });

    // prettier-ignore
    it.each([
      [0,      'August 31, 2024', false],
      [APRIL,  'April 30, 2024',  false],
      [MAY,    'May 31, 2024',    false],
      [JUNE,   'June 30, 2024',   true],
      [202407, 'July 31, 2024',   true],
    ])('in period %i reaches until %s; reminds of a goal: %s', (period, end, reminds) => {
      load.goals({ period: MAY, set_goal: '40' }, { period: JUNE, set_goal: '0' });
      const view = showProgress('wayfarer');
      const [select] = view.all<HTMLSelectElement>('select');
      select.value = String(period);
      view.act(() => select.dispatchEvent(new Event('change')));
      expect([view.read('.range'), view.all('.reminder').length > 0]).toEqual([[`March 1, 2024 - ${end}`], reminds]);
    });

    it('reminds of a goal once the goals are in, and until there is one', () => {
      const view = showProgress('wayfarer');
      const [select] = view.all<HTMLSelectElement>('select');
      select.value = String(MAY);
      view.act(() => select.dispatchEvent(new Event('change')));
      const reminders = () => view.all('.reminder').length;
      expect(reminders()).toBe(0);
      view.act(() => load.goals({ period: MAY, set_goal: 0 }));
      expect(reminders()).toBe(1);
      view.act(() => load.goals({ period: MAY, set_goal: 40 }));
      expect(reminders()).toBe(0);
    });

    it.each([
      ['rising_star', {}, 'March 1, 2024 - May 31, 2024'],
      ['wayfarer', { user_program_end_date: null }, 'March 1, 2024'],
      ['wayfarer', { user_program_start_date: null, user_program_end_date: null }, ''],
    ])('of %s with %j spans "%s"', (name, values, expected) => {
      expect(showProgress(name, values).read('.range')).toEqual([expected]);
    });

    it('spans as much in another language', () => {
      appLocale.set('de-DE');
      onTestFinished(() => appLocale.set('en-US'));
      expect(showProgress('rising_star').read('.range')).toEqual(['1. März 2024 - 31. Mai 2024']);
    });
  });

  it("finds the links of the user's market by the country's name", () => {
    load.user({ locale: 'es-ES' });
    const view = show(ProgramDetailsComponent, { program: givenRun('rising_star').program });
    view.tap('Rising Star bonus resources');
    expect(opened.openLink).toHaveBeenCalledWith(expect.stringContaining('/us/es/'));
  });

  it.each([
    ['rising_star', 'from March 1, 2024 on.'],
    ['vqx_circle', 'From January 1, 2024 to December 31, 2024.'],
  ])('tells when %s runs: %s', (name, days) => {
    const programEntry = givenRun(name);
    const { element } = show(ProgramDetailsComponent, { program: programEntry.program, programEntry });
    expect(element.textContent).toContain(days);
  });

  describe('the goals', () => {
    const goals = (...amounts: unknown[]) =>
      load.goals(...amounts.map((set_goal, month) => ({ period: APRIL + month, set_goal })));

    function edit(values = {}) {
      const save = vi.spyOn(TestBed.inject(ProgramsFacade), 'saveProgramGoals');
      const view = show(EditProgramGoalsModalComponent, { programEntry: givenRun('wayfarer', values) });
      return {
        ...view,
        type(row: number, value: string) {
          const field = view.all<HTMLInputElement>('input')[row];
          field.value = value;
          view.act(() => field.dispatchEvent(new Event('input')));
        },
        save() {
          view.tap('Save');
          return save.mock.calls.map(([, saved]) => saved.map(({ period, set_goal }) => [period, set_goal]));
        },
      };
    }

    it('show and can be saved only once the back end has told what it holds now', async () => {
      goals('10', 20);
      const view = edit();
      expect([view.all('input'), view.save()]).toEqual([[], []]);
      view.act(() => dispatch(new LoadProgramGoalsError('refused', 1)));
      view.tap('Try again');
      view.act(load.goals);
      await view.fixture.whenStable();
      expect([view.all('input').length, view.all(':disabled').length]).toEqual([6, 2]);
    });

    it('keep what is typed through a late answer, refuse only what is below 0, and go out whole', () => {
      const view = edit();
      view.act(() => goals('10', 20, 30, 40));
      view.type(2, '-5');
      expect(view.save()).toEqual([]);
      view.type(2, '20000');
      view.type(3, '');
      view.act(() => goals('10', 21, 31, 41));
      view.type(4, '7');
      view.type(4, '41');
      expect(view.read('.total')).toEqual(['20,051']);
      expect(view.save()).toEqual([
        [
          [202403, 0],
          [APRIL, 10],
          [MAY, 20000],
          [JUNE, null],
          [202407, 41],
          [202408, 0],
        ],
      ]);
    });

    it('of months that are over can only be read', async () => {
      const view = edit({ user_program_start_date: '2023-11-01', user_program_end_date: '2024-04-30' });
      view.act(load.goals);
      await view.fixture.whenStable();
      expect(view.all('input:disabled')).toHaveLength(6);
    });
  });

  describe('the choice of a reward', () => {
    const first = milestone('milestone_1', 500);
    const progress = (values: object) => load.milestoneProgress({ milestone: first, status: 'in_progress', ...values });

    function choose() {
      givenRun('wayfarer');
      load.rewards(
        { milestone_id: first.id, name: 'camera', is_default: true },
        { milestone_id: first.id, name: 'watch' },
      );
      const select = vi.spyOn(TestBed.inject(ProgramsFacade), 'selectProgramReward');
      const view = show(ProgramRewardsModalComponent, { milestone: first, userProgramEntryID: 1 });
      return { ...view, sent: () => select.mock.calls.map(([, reward]) => reward) };
    }

    it('sends the default once, and never after a tap', () => {
      const view = choose();
      view.act(() => progress({}));
      view.act(() => progress({ total_progress_completed: 5 }));
      view.all('.tile')[1].click();
      view.act(() => progress({ total_progress_completed: 6 }));
      expect(view.sent()).toEqual([1, 2]);
    });

    it('sends no default before it has asked, because another device may have chosen', () => {
      progress({});
      const view = choose();
      expect(view.sent()).toEqual([]);
      view.act(() => progress({ reward_selection_id: 2 }));
      expect([view.sent(), view.read('.chosen')]).toEqual([[], ['Watch | Selected']]);
    });

    it('shows a gift in place of a picture that can not be fetched', () => {
      const view = choose();
      const [picture] = view.all<HTMLImageElement>('.picture');
      view.act(() => picture.dispatchEvent(new Event('error')));
      expect(picture.getAttribute('src')).toBe('/assets/img/programs/rewards.svg');
    });

    const achieved = (milestone_achieved_date: string) => ({ status: 'achieved', milestone_achieved_date });

    // prettier-ignore
    it.each([
      [{},                            'Select reward',   ['Camera | Selected', 'Watch | Select'], [1, 2], 0],
      [achieved('2024-05-02'),        'Select reward',   ['Camera | Selected', 'Watch | Select'], [1, 2], 0],
      [achieved('2024-04-20'),        'Select reward',   ['Camera', 'Watch'],                     [],     0],
      [{ status: 'order_processed' }, 'Track reward',    ['Camera | Track reward', 'Watch'],      [],     1],
      [{ status: 'order_sent' },      'Reward achieved', ['Camera | Reward achieved', 'Watch'],   [],     0],
    ])('at %j', (values, title, cards, sent, tracked) => {
      progress({ reward_selection_id: 1, tracking_url: 'https://parcels.example/1', ...values });
      const view = choose();
      view.all('.tile').forEach(card => card.click());
      expect([view.read('[role=heading]'), view.read('.tile'), view.sent()]).toEqual([[title], cards, sent]);
      expect(opened.openLink).toHaveBeenCalledTimes(tracked);
    });
  });
});
