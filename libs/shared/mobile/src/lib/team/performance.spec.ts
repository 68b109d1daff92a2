/*
 * Checks the performance components by rendering them against the whole store. Data gets in
 * through dispatched success actions, so reducers and selectors are tested along with the
 * templates. Before each test a new store is set up and a user is put into it. The volume graph's
 * tests also fix the date and record which months are asked for.
 */
import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Months, monthFields, monthsOf } from '@marlo/core/classes/reports/months';
import { TrendingUserWeek } from '@marlo/core/classes/reports/trending-user-week';
import { WidgetData } from '@marlo/core/classes/reports/widget-data';
import { GraphPeriod, GraphXAxis } from '@marlo/core/components/team/volume-graph-enums';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { WidgetType } from '@marlo/core/constants/reports/widget-type';
import { LoadAllContactsSuccess } from '@marlo/core/store/actions/contacts.actions';
import { LoadAllTrendingUsersSuccess } from '@marlo/core/store/actions/trending-users.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { LoadWidgetData, LoadWidgetDataError, LoadWidgetDataSuccess } from '@marlo/core/store/actions/widgets.actions';
import { getTrendingUsersSelectedMetric } from '@marlo/core/store/selectors/trending-users.selectors';
import { Action, ActionsSubject, Store } from '@ngrx/store';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { MiniPerformanceGraphComponent } from './mini-performance-graph/mini-performance-graph.component';
import { PerformanceGraphComponent } from './performance-graph/performance-graph.component';
import { PerformanceStatComponent } from './performance-stat/performance-stat.component';
import { PerformanceStatsComponent } from './performance-stats/performance-stats.component';
import { VqPerformanceGraphComponent } from './vq-performance-graph/vq-performance-graph.component';

const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
const ann = new Contact({ id: 'ann', first_name: 'Ann', contact_type: ContactType.Downline, user_id: '8' });

/** Ann's weeks, oldest first. */
function giveWeeks(scores: unknown[], counts: (week: number) => object = () => ({})): void {
  const rows = scores.map((ppi, week) => {
    // The position becomes the last digit of the day, 2024-03-10 for the first score, so ten
    // scores are the most that fit. A second call uses the same ids again.
    const day = `2024-03-1${week}`;
    return { id: day, user_id: ann.user_id, week_start: day, week_end: day, ppi, ...counts(week) };
  });
  // The cast lets null, undefined and text through as scores, which some cases need.
  dispatch(new LoadAllTrendingUsersSuccess(rows as TrendingUserWeek[]));
}

beforeEach(() => {
  // The providers must be set before dispatch injects the store, as the test module cannot be
  // configured after that.
  TestBed.configureTestingModule({ providers: [provideWholeStore([])] });
  dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel' })));
});

// A change needs a previous value other than 0. It is rounded down: from 8 to 7 is -12.5 percent
// and reads -13%. With rounded set, both values lose their decimals first, so 62.5 and 40.9 count
// as 62 and 40, and 22 / 40 gives 55%. In the same way 0.4 becomes 0 and leaves no change to show.
it.each([
  [{}, ['0']],
  [{ currentValue: NaN, previousValue: 3 }, ['0']],
  [{ currentValue: 0, previousValue: 12 }, ['0']],
  [{ currentValue: 1234.56789, previousValue: 0 }, ['1,234.568']],
  [{ currentValue: 129, previousValue: 100 }, ['129', '28%']],
  [{ currentValue: 7, previousValue: 8 }, ['7', '-13%']],
  [{ currentValue: 62.5, previousValue: 40.9, rounded: true }, ['62', '55%']],
  [{ currentValue: 5, previousValue: 0.4, rounded: true }, ['5']],
  [{ currentValue: -0.4, rounded: true }, ['0']],
  [{ currentValue: 'Elite EC', previousValue: 4 }, ['Elite EC']],
])('the figure %j reads %j', (inputs, texts) => {
  expect(render(PerformanceStatComponent, inputs).texts('.component__line > *')).toEqual(texts);
});

// Only the newest four scores are drawn, but the scale comes from all that are given: the 50 at
// the start of the first case is the top, so 10 lies at 20.00 and 40 at 80.00. Negative scores
// move the bottom, so -10, 0, 10 lie at 0, 50 and 100. A null counts as 0, while an undefined
// score leaves no line.
it.each([
  [[50, 10, 0, 5, 10, 20, 30, 40], 'M0 20.00 L50 40.00 L100 60.00 L150 80.00'],
  [[null, '5'], 'M0 0.00 L50 100.00'],
  [[-10, 0, 10], 'M0 0.00 L50 50.00 L100 100.00'],
  [[0, 0, 0, 0, 0], undefined],
  [[1, undefined, 3], undefined],
  [[], undefined],
])('the mini graph of %j is %s', (scores, line) => {
  giveWeeks(scores);
  // Without a path the optional chaining gives undefined, which is what the cases without a line
  // expect.
  expect(render(MiniPerformanceGraphComponent, { contact: ann }).all('path')[0]?.getAttribute('d')).toBe(line);
});

describe("a member's graph", () => {
  it('says why there is none, and appears with the fifth week', () => {
    // One week short of a graph, so the explanation stands in its place.
    giveWeeks([1, 2, 3, 4]);
    const { element, act, all } = render(PerformanceGraphComponent, { contact: ann });
    expect(element.textContent).toContain('five weeks');
    const colours = () => all('.component__legend i').map(({ style }) => style.color);
    act(() => giveWeeks([1, 2, 3, 4, 5]));
    expect(all('marlo-line-chart:not(.negative)')).toHaveLength(1);
    expect(colours()).toEqual(['var(--success)', 'var(--control-border)']);
    // These scores invite bad divisions: 0 / 0 is NaN and -4 / 0 is -Infinity. Neither may reach
    // the text.
    act(() => giveWeeks([0, null, undefined, -4, 0]));
    expect(all('marlo-line-chart.negative')).toHaveLength(1);
    expect(colours()).toEqual(['var(--error)', 'var(--control-border)']);
    expect(element.textContent).not.toMatch(/NaN|Infinity/);
  });

  it("tells a week's counts for the chosen metric, also from amounts as text", () => {
    vi.spyOn(console, 'debug').mockReturnValue();
    // The member's own customer_order of 1 must not show up once the whole team is chosen; the
    // tooltip has to read 4. The average is 250.00 / 4 = 62.50, though the total comes as text.
    // Counts that are not given leave their lines without a number.
    giveWeeks([1, 2, 3, 4, 5], () => ({
      full_team_ppi: '1.5',
      full_team_customer_order: 4,
      full_team_customer_order_total: '250.00',
      customer_order: 1,
    }));
    const { tap, act, all, texts } = render(PerformanceGraphComponent, { contact: ann });
    tap('Whole team');
    act(() => all('marlo-line-chart')[0].dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowRight' })));
    expect(texts('.component__tooltip:last-child p')).toEqual([
      'This month',
      'PPI: 1.50',
      'New customers:',
      'New Consultants:',
      'New orders: 4',
      'Tasks completed:',
      'Average order: 62.50',
    ]);
  });
});

it.each([
  [[ann], undefined],
  [[], 'ppi'],
])('the statistics choose a metric only once it is known that there is no team', (contacts, metric) => {
  // Turns null into undefined, so that both kinds of empty selection pass the same check.
  const selected = () => TestBed.inject(Store).selectSignal(getTrendingUsersSelectedMetric)() ?? undefined;
  render(PerformanceStatsComponent);
  // Contacts that are not loaded yet look like an empty team, so nothing may be chosen at this
  // point.
  expect(selected()).toBeUndefined();
  dispatch(new LoadAllContactsSuccess(contacts));
  expect(selected()).toBe(metric);
});

describe('the volume graph in March 2025', () => {
  const widgetType = WidgetType.TeamPerformance;
  // First month and year, then last month and year. With the date set to March 2025, both ranges
  // end in September 2024.
  const YEAR_TO_DATE: Months = [1, 2024, 9, 2024];
  const LAST_YEAR: Months = [9, 2023, 9, 2024];
  let requests: Months[];

  function answer(months: Months, keys: number[]): void {
    // The keys are year * 100 + month, and the remainder makes the month its own value: 202408
    // gets '8'.
    const data = Object.fromEntries(keys.map(key => [key, { total_psqv: `${key % 100}` }]));
    dispatch(new LoadWidgetDataSuccess([new WidgetData({ widgetType, ...monthFields(months), data })], ...months));
  }
  const names = (graph: VqPerformanceGraphComponent) => graph.graphData()[0]?.series.map(({ name }) => name);

  beforeEach(() => {
    // Months count from 0, so this is 31 March. September has no 31st, so a plain step of six
    // months back from here would land on 1 October. Only Date is faked, and timers keep running.
    vi.useFakeTimers({ now: new Date(2025, 2, 31), toFake: ['Date'] });
    requests = [];
    // Subscribed before any graph is rendered, or the first request would be missed.
    TestBed.inject(ActionsSubject).subscribe(
      action => action instanceof LoadWidgetData && requests.push(monthsOf(action)),
    );
  });
  // Otherwise the fixed date would stay in force for later tests.
  afterEach(() => vi.useRealTimers());

  it('draws its own months, not those stored earlier', () => {
    // These months end in August and are not the range the graph asks for, so it stays empty until
    // its own answer comes.
    answer([1, 2024, 8, 2024], [202408]);
    const { instance } = render(VqPerformanceGraphComponent);
    expect(names(instance)).toBeUndefined();
    answer(YEAR_TO_DATE, [202408, 202409]);
    expect(names(instance)).toEqual(['Aug', 'Sep']);
  });

  it('cuts a period from the months it holds, and asks for a longer one until it is in', () => {
    const { instance, act, all, tap } = render(VqPerformanceGraphComponent);
    act(() => answer(YEAR_TO_DATE, [202401, 202406, 202407, 202408, 202409]));
    // Three months lie within those already held, so this adds no request.
    instance.toggleGraphPeriod(GraphPeriod.Last3Months, GraphXAxis.Month);
    expect(names(instance)).toEqual(['2024/07', '2024/08', '2024/09']);

    instance.toggleGraphPeriod(GraphPeriod.LastYear, GraphXAxis.Month);
    act(() => dispatch(new LoadWidgetDataError([widgetType], 'down')));
    // A failed request shows one alert and leaves the five months drawn before in place.
    expect([all('[role=alert]').length, names(instance)?.length]).toEqual([1, 5]);
    tap('Try again');
    act(() => answer(LAST_YEAR, [202312, 202401]));
    expect(names(instance)).toEqual(['2023/12', '2024/01']);

    instance.toggleGraphPeriod(GraphPeriod.YearToDate, GraphXAxis.Month);
    // Cut from the longer range now held: December 2023 lies before the start of the year and
    // drops out.
    expect(names(instance)).toEqual(['2024/01']);
    // The second LAST_YEAR is the retry. Going back to the year to date asked for nothing.
    expect(requests).toEqual([YEAR_TO_DATE, LAST_YEAR, LAST_YEAR]);
  });

  it('asks nothing for a member, whose missing figures read 0', () => {
    const { texts } = render(VqPerformanceGraphComponent, { contact: ann });
    // Six figures, each reading 0, joined into one text.
    expect([requests, texts('.component__kpis .component__value').join('')]).toEqual([[], '000000']);
  });
});
