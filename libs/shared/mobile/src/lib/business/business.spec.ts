import { TestBed } from '@angular/core/testing';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { PELLUN } from '@marlo/core/constants/firms/integrated-mlms';
import { LoadPartnerBusinessMetricsSuccess } from '@marlo/core/store/actions/partner-business.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { CountryQuery } from '@marlo/core/store/queries/countries.query';
import { dayjs } from '@marlo/core/utils/dates';
import { Store } from '@ngrx/store';
import { of } from 'rxjs';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { MarloModalService } from '../services/marlo-modal.service';
import { MyBusinessEarningsComponent } from './my-business-earnings/my-business-earnings.component';
import { MyBusinessModalComponent } from './my-business-modal/my-business-modal.component';
import { MyBusinessSnapshotComponent } from './my-business-snapshot/my-business-snapshot.component';
import { PellunBusinessModalComponent } from './pellun-business-modal/pellun-business-modal.component';
import { PellunFastTrackComponent } from './pellun-fast-track/pellun-fast-track.component';
import { UpDownFromPastComponent } from './up-down-from-past/up-down-from-past.component';

const arrive = (values: object) =>
  TestBed.inject(Store).dispatch(new LoadPartnerBusinessMetricsSuccess(new PartnerBusinessMetrics(values)));
const inDays = (days: number) => dayjs().add(days, 'days').toISOString();

beforeEach(() => {
  const countries = { getSortedCountries: () => of([{ country_code: 'CA', currency_symbol: 'C$' }]) };
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([]),
      { provide: MarloModalService, useValue: {} },
      { provide: CountryQuery, useValue: countries },
    ],
  });
});

describe('the dashboard of business centres', () => {
  it('offers the main centre and then the newest, and is back at the main one with new figures', () => {
    const centre = (year: number) => ({
      member_guid: year,
      display_name: `Of ${year}`,
      associate_join_date: `${year}-01-01`,
    });
    const metrics = { ...centre(2018), business_centres: [2019, 2021, 2020].map(centre) };
    const { instance, act, texts, all } = render(MyBusinessModalComponent);
    expect(all('empty-state')).toHaveLength(1);
    const user = new MarloUser({ pk: 1, partner_mlm: PELLUN.id });
    act(() => TestBed.inject(Store).dispatch(new GetUserSuccess(user)));
    expect(all('loader')).toHaveLength(1);
    act(() => arrive(metrics));
    expect(texts('option')).toEqual(['Of 2018', 'Of 2021', 'Of 2020', 'Of 2019']);
    act(() => ['2020', 'nobody'].forEach(id => instance.updateBusinessCentre(id)));
    expect(texts('h2')[0]).toBe('Of 2020');
    act(() => arrive(metrics));
    expect([texts('h2')[0], all<HTMLSelectElement>('select')[0].value]).toEqual(['Of 2018', '2018']);
  });

  it.each([
    ['ca', 'C$136.00'],
    ['US', 'US$136.00'],
    [undefined, '$136.00'],
  ])('shows the local earnings of a member in %s as %s, and never for another centre', (memberCountry, local) => {
    const ytdEarningsData = { earningsUsd: 100, earningsLocal: 136, earningsLocalCurrencyCode: 'CAD', memberCountry };
    const { instance, act, set, texts } = render(MyBusinessEarningsComponent, {
      ytdEarningsData,
      lifetimeEarnings: null,
    });
    expect(texts('.figure')).toEqual(['US$0.00', 'US$100.00']);
    act(() => instance.updateCurrency('CAD'));
    expect(texts('.figure')).toEqual(['US$0.00', local]);
    set({ ytdEarningsData: undefined });
    expect(instance.ytdEarnings()).toBe(0);
  });

  it('tells the age of the figures anew when a refresh is asked for, whatever becomes of it', () => {
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 15, 9) });
    onTestFinished(() => void vi.useRealTimers());
    const businessMetrics = new PartnerBusinessMetrics({ last_sync_date: new Date().toISOString() });
    const { tap, texts } = render(MyBusinessSnapshotComponent, { businessMetrics });
    const age = () => texts('.caption').at(-1);
    expect(age()).toBe('Just updated');
    vi.setSystemTime(new Date(2026, 4, 15, 12));
    tap('Refresh');
    expect(age()).toBe('Updated May 15, 2026 9:00 AM');
  });

  it.each([
    [[-1, -30, -30], false],
    [[-1, undefined, -30], true],
    [[-1, -1, 1], true],
    [[undefined, 300, 300], false],
    [[dayjs().format('YYYY-MM-DD'), -1, -1], true],
  ])('with deadlines in %j days, the crystal bonus is on: %s', (days, isActive) => {
    const [manager, director, executive] = days.map(later => (typeof later === 'number' ? inDays(later) : later));
    const businessMetrics = new PartnerBusinessMetrics({
      crystal_bonus_deadline_manager: manager,
      crystal_bonus_deadline_director: director,
      crystal_bonus_deadline_executive: executive,
    });
    expect(render(MyBusinessSnapshotComponent, { businessMetrics }).instance.isCrystalBonusActive()).toBe(isActive);
  });
});

describe('Pellun’s dashboard', () => {
  it.each([
    [0, ['Fast track', 'Enrolling bonus']],
    [89, ['Fast track', 'Enrolling bonus']],
    [90, ['Rank advancement', 'Enhanced commission']],
    [undefined, ['No business figures yet']],
  ])('on day %s begins with %j', (days, titles) => {
    arrive({ days });
    expect(render(PellunBusinessModalComponent).texts('h2').slice(0, 2)).toEqual(titles);
  });

  it.each([
    [1, ['1', '0', '0']],
    [30, ['30', '0', '0']],
    [31, ['30', '1', '0']],
    [89, ['30', '30', '29']],
  ])('counts day %i into its month: %j', (days, months) => {
    const businessMetrics = new PartnerBusinessMetrics({ days });
    expect(render(PellunFastTrackComponent, { businessMetrics }).texts('.component__figure')).toEqual(months);
  });
});

describe.each<[string, new () => unknown]>([
  ['centres', MyBusinessModalComponent],
  ['Pellun', PellunBusinessModalComponent],
])('odd figures on the dashboard of %s', (_, dashboard) => {
  it.each([undefined, null, 0, -5])('%s reads as no nonsense', figure => {
    const progress = { numerator: figure, denominator: figure };
    arrive({
      associate_join_date: '2026-01-01',
      days: 120,
      lifetime_earnings: figure,
      cycle_volume_left: figure,
      team_builders_award_one: figure,
      ranks: progress,
      enhancedCommission: { points: progress },
      monthToDate: { points: figure },
    });
    expect(render(dashboard).element.textContent).not.toMatch(/NaN|Infinity|undefined|null/);
  });
});

describe('the change against an earlier figure', () => {
  it.each([
    [100, 100, ['+0%']],
    [80, 100, ['-20%']],
    [4, 3, ['+33.333%']],
    [1334.5, 100, ['+1,234.5%']],
    [-50, -100, ['+50%']],
    [5, 0, []],
    [undefined, 100, []],
  ])('%s against %s shows %j', (currentNum, pastNum, shown) => {
    expect(render(UpDownFromPastComponent, { currentNum, pastNum, micro: true }).texts('.component__change')).toEqual(
      shown,
    );
  });
});
