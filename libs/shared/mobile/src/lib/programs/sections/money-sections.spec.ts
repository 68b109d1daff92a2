import { APRIL, JUNE, MAY, givenRun, load, milestone, setUpPrograms, show, showSection } from '../testing/program-run';
import { ProgramBonusSponsorProgressComponent } from './program-bonus-sponsor-progress/program-bonus-sponsor-progress.component';
import { ProgramBonusesComponent } from './program-bonuses/program-bonuses.component';
import { ProgramPsqvProgressComponent } from './program-psqv-progress/program-psqv-progress.component';
import { RisingStarProgramOverviewComponent } from './rising-star-program-overview/rising-star-program-overview.component';
import { SponsorBonusOverviewComponent } from './sponsor-bonus-overview/sponsor-bonus-overview.component';

const pie = (total: string, personal: string, sponsor: string) =>
  `${total} | Total bonus earned | Personal: ${personal} | Sponsor: ${sponsor}`;

describe('the sections that show money', () => {
  beforeEach(() => void setUpPrograms());

  describe('PSQV and its bonuses', () => {
    const record = (period: number, progress_source: string, progress_collected: unknown, extra_data = {}) => ({
      period,
      progress_source,
      progress_collected,
      extra_data,
    });
    const next = (psqv_to_next_benchmark: number) => ({ report_columns: { psqv_to_next_benchmark } });

    // prettier-ignore
    it.each([
      [0,     [pie('$237.50', '$175.00', '$62.50')], []],
      [APRIL, [pie('$150.00', '$125.00', '$25.00')], ['1,200 | PSQV']],
      [MAY,   [pie('$87.50', '$50.00', '$37.50')],   ['880.5 | PSQV so far', '120 | PSQV to next bonus']],
      [JUNE,  [],                                    ['0 | PSQV so far', '0 | PSQV to next bonus']],
    ])('of period %i', (period, bonuses, figures) => {
      givenRun('fast_start');
      load.points(
        record(APRIL, 'a', 1200, { personal_bonus: 125, matching_bonus: 25, ...next(800) }),
        record(MAY, 'a', '800.5', { personal_bonus: '50', matching_bonus: '12.5', ...next(200) }),
        record(MAY, 'b', 80, { matching_bonus: 25, ...next(120) }),
      );
      const view = showSection(ProgramPsqvProgressComponent, period);
      expect([view.read('.summary'), view.read('.tile')]).toEqual([bonuses, figures]);
    });

    // prettier-ignore
    it.each([
      [[],                                ['0 | PSQV so far']],
      [[record(MAY, 'a', 2500, next(0))], ['2,500 | PSQV so far', '0 | PSQV to next bonus']],
    ])('tell of this month what the next bonus takes once that is known: %j', (records, figures) => {
      givenRun('fast_start');
      load.points(...records);
      expect(showSection(ProgramPsqvProgressComponent, MAY).read('.tile')).toEqual(figures);
    });

    it.each([
      [{}, [0, 1]],
      [{ matching_bonus: 40 }, [40, 0]],
    ])('always has a pie to draw: %j', (bonuses, slices) => {
      givenRun('fast_start');
      load.points(record(MAY, 'a', 1, bonuses));
      const { instance } = showSection(ProgramPsqvProgressComponent);
      expect(instance.data().map(({ value }) => value)).toEqual(slices);
    });
  });

  describe('the bonus tiers of a month', () => {
    const tiers = [100, 200, 300].map((total, index) => milestone(`tier_${index + 1}`, total));

    // prettier-ignore
    it.each([
      [MAY,   250,  ['Tier 1 | $50.00 (grey)', 'Tier 2 | $125.00 | Bonus earned (tick)', 'Tier 3 | $250.00 | 50 PSQV to go ()']],
      [MAY,   300,  ['Tier 1 | $50.00 (grey)', 'Tier 2 | $125.00 (grey)', 'Tier 3 | $250.00 | Bonus earned (tick)']],
      [APRIL, 100,  ['Tier 1 | $50.00 | Bonus earned (tick)', 'Tier 2 | $125.00 | 100 PSQV to go (grey)', 'Tier 3 | $250.00 | 200 PSQV to go (grey)']],
      [MAY,   0,    ['Tier 1 | $50.00 | 100 PSQV to go (lock)', 'Tier 2 | $125.00 | 200 PSQV to go (lock)', 'Tier 3 | $250.00 | 300 PSQV to go (lock)']],
      [MAY,   null, ['Tier 1 | $50.00 | 100 PSQV to go (grey lock)', 'Tier 2 | $125.00 | 200 PSQV to go (grey lock)', 'Tier 3 | $250.00 | 300 PSQV to go (grey lock)']],
      [0,     250,  []],
    ])('in %i with %s PSQV', (period, psqv, expected) => {
      givenRun('fast_start');
      load.milestones(...tiers);
      load.rewards(...tiers.map(({ id }) => ({ milestone_id: id, name: `fast_start_${id}`, is_default: true })));
      const month = (period: number, done: number) => tiers.map(tier => ({ milestone: tier, period, total_progress_completed: done }));
      load.milestoneProgress(...month(202403, 999), ...(psqv === null ? [] : month(period, psqv)));

      const view = showSection(ProgramBonusesComponent, period);
      const marks = view.all('.tile').map(tile =>
        Object.entries({ grey: '.ring--faded', tick: '.icon-tick', lock: '.icon-lock' })
          .flatMap(([mark, selector]) => (tile.querySelector(selector) ? mark : []))
          .join(' '),
      );
      expect(view.read('.tile').map((text, index) => `${text} (${marks[index]})`)).toEqual(expected);
    });
  });

  // prettier-ignore
  it.each([
    [150,       0,    [pie('$150.00', '$100.00', '$20.00')]],
    [150,       JUNE, []],
    [undefined, MAY,  [pie('$0.00', '$100.00', '$20.00')]],
    ['0',       0,    ['No bonus yet | Your bonuses will show here as you earn them.']],
  ])("shows the entry's own total of %j in period %i", (total, period, expected) => {
    const extra_data = {
      total_program_to_date_bonus: total,
      total_program_to_date_personal_bonus: 100,
      total_program_to_date_upline_sponsor_bonus: '20',
    };
    givenRun('rising_star', { extra_data });
    expect(showSection(ProgramBonusSponsorProgressComponent, period).read('.summary, .tile')).toEqual(expected);
  });

  // prettier-ignore
  it.each([
    ['fast_start',  [[APRIL, 90]],                       '$0.00'],
    ['fast_start',  [[APRIL, 90], [MAY, 40], [MAY, 25]], '$40.00'],
    ['fast_start',  [[MAY, undefined]],                  ''],
    ['rising_star', [[MAY, 40]],                         '$250.00'],
  ])('pays the sponsor in %s, with the records %j, "%s"', (name, records, expected) => {
    const programEntry = givenRun(name, { extra_data: { total_program_to_date_bonus: 250 } });
    load.points(...records.map(([period, matching_bonus], progress_source) => ({ period, progress_source, extra_data: { matching_bonus } })));
    expect(show(SponsorBonusOverviewComponent, { programEntry }).read('.figure')).toEqual([expected]);
  });

  describe("Rising Star's tiles", () => {
    const HOLD = { tier_1_hold_eligible: true, show_tier_1_hold_tile: true };

    // prettier-ignore
    it.each([
      [1, 'achieved',    { tier_1_advancement_achieved: true, tier_1_advancement_achieved_period: 202401 }, 'Reach LI EC | $100.00 bonus | Achieved January'],
      [1, 'achieved',    { tier_1_advancement_achieved: 'true' },        'Reach LI EC | $100.00 bonus'],
      [2, 'in_progress', HOLD,                                           'Hold LI EC | $100.00 bonus | 16 days left'],
      [2, 'in_progress', { tier_1_hold_eligible: true },                 'Hold LI EC | $100.00 bonus'],
      [2, 'achieved',    { ...HOLD, tier_1_hold_achieved: true },        'Hold LI EC | $100.00 bonus | Achieved'],
      [2, 'missed',      { tier_1_hold_missed: true },                   'Hold LI EC | $100.00 bonus | Bonus missed'],
      [2, 'missed',      {},                                             'Hold LI EC | $100.00 bonus'],
      [2, 'not_eligible', {},                                            'Hold LI EC | $100.00 bonus'],
      [2, 'not_eligible', { show_tier_1_hold_tile: false },              'Reach LII EC | $150.00 bonus'],
      [3, 'achieved',    { tier_2_advancement_achieved: true },          'Reach LII EC | $150.00 bonus | Achieved'],
      [3, 'in_progress', { tier_2_advancement_achieved: true },          'Reach LII EC | $150.00 bonus'],
      [4, 'in_progress', { tier_2_hold_eligible: true },                 'Hold LII EC | $150.00 bonus | 16 days left'],
      [4, 'achieved',    { tier_2_hold_achieved: true, tier_2_hold_achieved_period: APRIL }, 'Hold LII EC | $150.00 bonus | Achieved April'],
      [4, 'missed',      { tier_2_hold_missed: true },                   'Hold LII EC | $150.00 bonus | Bonus missed'],
    ])('number %i, last reported as %s with %j', (place, status, extra_data, expected) => {
      const programEntry = givenRun('rising_star', { extra_data });
      const bonus = milestone(`bonus_${place}`);
      load.milestoneProgress({ milestone: bonus, status: 'achieved' }, { milestone: bonus, status });
      expect(show(RisingStarProgramOverviewComponent, { programEntry }).read('.tile')[place - 1]).toBe(expected);
    });

    it('change to the currency of the market when the countries come late', () => {
      const programEntry = givenRun('rising_star', {}, { country_code: 'JP' });
      const view = show(RisingStarProgramOverviewComponent, { programEntry });
      view.act(load.countries);
      expect(view.read('.amount')).toEqual(['¥11,100 bonus', '¥11,100 bonus', '¥17,000 bonus', '¥17,000 bonus']);
    });
  });
});
