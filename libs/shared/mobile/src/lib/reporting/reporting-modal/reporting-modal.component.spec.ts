import { Component, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { DataFilterModel } from '@marlo/core/classes/reports/data-filter-model';
import { FeatureFlag } from '@marlo/core/classes/user/feature-flag';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Report } from '@marlo/core/classes/reports/report';
import { ReportingBase } from '@marlo/core/components/reporting/reporting.base';
import { FilterOperatorTypes, FilterTypes } from '@marlo/core/constants/reports/filter-types';
import { OrdersReport } from '@marlo/core/constants/reports/order-reports';
import { PersonalPerformanceReport, SolutionToolReport } from '@marlo/core/constants/reports/personal-reports';
import { WayfarerReport } from '@marlo/core/constants/reports/program-reports';
import { ReportType } from '@marlo/core/constants/reports/report-type';
import { AdvancementReport } from '@marlo/core/constants/reports/team-reports';
import { TodayService } from '@marlo/core/services/common/today.service';
import { ReportsService } from '@marlo/core/services/reports/reports.service';
import { LoadAllFeatureFlagsSuccess } from '@marlo/core/store/actions/feature-flags.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { PartnerBusinessFacade } from '@marlo/core/store/facades/partner-business.facade';
import { appLocale } from '@marlo/core/utils/app-locale';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { DataGridFilterTabsComponent } from '../data-grid-filter-tabs/data-grid-filter-tabs.component';
import { DataGridAddFilterComponent } from '../marlo-data-grid-add-filter/data-grid-add-filter.component';
import { ReportPeriodSelectorComponent } from '../marlo-report-period-selector/report-period-selector.component';
import { ReportingModalComponent } from './reporting-modal.component';

/** Without the grid, which needs a browser. */
@Component({ template: '' })
class ViewerComponent extends ReportingBase {}

const on = (report: Report, ...fields: string[]) =>
  fields.reduce((edited, field) => edited.withFilter(field, { filterTabVisible: true, filter: '5' }), report);

beforeEach(() => {
  localStorage.clear();
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: {} }],
  });
});

describe('the report viewer', () => {
  const signIn = () =>
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel' })));
  const sendFlags = (...names: string[]) =>
    TestBed.inject(Store).dispatch(
      new LoadAllFeatureFlagsSuccess(names.map((name, id) => new FeatureFlag({ id, name, isEnabled: true }))),
    );

  it('keeps each report’s settings over a switch and a refresh, and forgets the sort', () => {
    signIn();
    const { instance } = render(ViewerComponent, { report: OrdersReport });
    instance.updateReportSettings(on(instance.selectedReport()!, 'qv'));
    instance.setSortModel([{ colId: 'qv', sort: 'asc' }]);
    instance.selectReport(AdvancementReport);
    expect([instance.hasActiveFilters(), instance.activeSortModel()]).toEqual([false, undefined]);

    signIn();
    instance.selectReport(OrdersReport);
    expect(instance.selectedReport()!.getFilter('qv')!.filter).toBe('5');
    expect(OrdersReport.getFilter('qv')!.filter).toBeUndefined();
  });

  it('reads the whole Solution Tool report when it opens, for the contacts’ timelines', () => {
    signIn();
    const load = vi.spyOn(TestBed.inject(PartnerBusinessFacade), 'loadWholeReport');
    const { instance } = render(ViewerComponent, { report: OrdersReport });
    expect(load).not.toHaveBeenCalled();
    instance.selectReport(SolutionToolReport);
    expect(load).toHaveBeenCalledExactlyOnceWith(ReportType.SolutionTool);
  });

  it('follows the flags without undoing an edit', () => {
    signIn();
    const { instance } = render(ViewerComponent, { report: WayfarerReport });
    const state = () => [
      instance.selectedReport()!.gridColumnOptions.length,
      instance.sortedAvailableReports().some(({ id }) => id === WayfarerReport.id),
    ];
    expect(state()).toEqual([8, false]);
    instance.updateReportSettings(new Report({ ...instance.selectedReport(), gridColumns: ['crp_miles'] }));
    sendFlags('isWayfarer_mobile');
    expect([...state(), instance.selectedReport()!.gridColumns]).toEqual([7, true, ['crp_miles']]);
  });

  it.each([
    ['follows “this month”', OrdersReport, '202406'],
    [
      'keeps a month that was picked',
      OrdersReport.withFilter('period', { filter: '202405', relativePeriodId: undefined }),
      '202405',
    ],
  ])('%s past its end', (_, report, expected) => {
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 4, 31) });
    onTestFinished(() => void vi.useRealTimers());
    signIn();
    const { instance } = render(ViewerComponent, { report: new Report(report).withRenewedPeriod() });
    const period = () => instance.selectedReport()!.getFilter('period')!.filter;
    expect(period()).toBe('202405');
    vi.setSystemTime(new Date(2024, 5, 1));
    TestBed.inject(TodayService).check();
    expect(period()).toBe(expected);
  });

  it.each([
    ['applies a link’s view, also to the firm’s first report', undefined, '5'],
    ['leaves the report that it was opened with as it is', AdvancementReport, undefined],
  ])('%s', async (_, report, filter) => {
    signIn();
    const link = TestBed.inject(ReportsService).getReportView(on(AdvancementReport, 'sv')).getFullUrl();
    await TestBed.inject(Router).navigateByUrl(`/${new URL(link).search}`);
    const { instance } = render(ViewerComponent, { report });
    expect(instance.selectedReport()!.getFilter('sv')!.filter).toBe(filter);
  });

  it.each([
    ['none of a link’s settings as the user’s own', undefined, undefined],
    ['them once the user has changed any', 'psqv', '5'],
  ])('keeps %s', async (_, changed, kept) => {
    signIn();
    const service = TestBed.inject(ReportsService);
    const link = service.getReportView(on(AdvancementReport, 'sv')).getFullUrl();
    await TestBed.inject(Router).navigateByUrl(`/${new URL(link).search}`);
    const { instance, fixture } = render(ViewerComponent, {});
    instance.updateReportSettings(new Report({ ...instance.selectedReport(), activeFilterTab: 'sv' }));
    if (changed) {
      instance.updateReportSettings(on(instance.selectedReport()!, changed));
    }
    fixture.destroy();
    const stored = service.updateReportFromLocalStorage(
      AdvancementReport,
      service.loadReportFromLocalStorage(AdvancementReport.id),
    );
    expect(stored.getFilter('sv')!.filter).toBe(kept);
  });
});

it('a filter that is typed, and left by a tap on a column, counts together with the column', () => {
  const report = new Report({ ...on(OrdersReport, 'qv'), activeFilterTab: 'qv' });
  const view = render(ReportingModalComponent, { report });
  view.instance.toggleSettings();
  view.act(() => TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel' }))));
  const [field] = view.all<HTMLInputElement>('.editor .field__control');
  const [column] = view.all<HTMLInputElement>('marlo-checkbox input');
  field.value = '40';
  field.dispatchEvent(new Event('change'));
  column.click();
  const edited = view.instance.selectedReport()!;
  expect([edited.gridColumns.length, edited.getFilter('qv')!.filter]).toEqual([report.gridColumns.length - 1, '40']);
});

describe('the settings of a report', () => {
  const show = <C>(type: Type<C>, report: Report) => render(type, { report });
  afterEach(() => vi.useRealTimers());

  it('show the first tab when any is closed, and tell of a run of edits once', () => {
    vi.useFakeTimers();
    const view = show(DataGridFilterTabsComponent, on(OrdersReport, 'qv', 'first_name', 'level'));
    const changed = vi.fn();
    view.instance.filterChange.subscribe(changed);
    expect(view.texts('.tab')).toEqual(['First name', 'Level', 'QV']);
    view.tap('QV');
    view.act(() => view.all('[type=radio]')[2].click());
    expect(view.texts('.field__label')).toEqual(['From', 'To']);
    view.tap('Remove the filter “Level”');
    vi.advanceTimersByTime(600);

    const report = view.instance.report();
    expect([report.activeFilterTab, report.getFilter('level')!.filter]).toEqual(['first_name', '5']);
    expect(report.getFilter('qv')!.operator).toBe(FilterOperatorTypes.Range);
    expect(changed).toHaveBeenCalledOnce();
  });

  it.each([
    ['en-US', '0', '0', '0'],
    ['de-DE', '1.040,5', '1040.5', '1.040,5'],
    ['de-DE', '1.500', '1500', '1.500'],
    ['en-US', 'many', 'many', 'many'],
    ['en-US', '', '', ''],
  ])('store a figure as text: in %s "%s" is "%s"', (locale, typed, stored, shown) => {
    appLocale.set(locale);
    onTestFinished(() => appLocale.set('en-US'));
    const view = show(DataGridFilterTabsComponent, new Report({ ...on(OrdersReport, 'qv'), activeFilterTab: 'qv' }));
    const [field] = view.all<HTMLInputElement>('.field__control');
    view.act(() => {
      field.value = typed;
      ['input', 'change', 'blur'].forEach(name => field.dispatchEvent(new Event(name)));
    });
    expect([view.instance.report().getFilter('qv')!.filter, field.value]).toEqual([stored, shown]);
  });

  it('edit a yes or no, and offer the months since 2016', () => {
    vi.useFakeTimers({ now: new Date(2024, 2, 10) });
    const filterModels = [new DataFilterModel('status', { filterType: FilterTypes.Boolean, filterTabVisible: true })];
    const view = show(DataGridFilterTabsComponent, new Report({ filterModels, activeFilterTab: 'status' }));
    view.act(() => view.all('[type=radio]')[1].click());
    expect(view.instance.report().getFilter('status')!.filter).toBe('false');
    const months = view.instance.availableReportPeriods().map(period => period.getPeriodValue());
    expect([months.length, months[0], months.at(-1)]).toEqual([99, '202403', '201601']);
  });

  it('reset open and closed filters, but not the period', () => {
    const { instance } = show(DataGridAddFilterComponent, on(OrdersReport, 'qv').withFilter('level', { filter: '2' }));
    instance.reset();
    const filled = instance.report().filterModels!.filter(({ filter, filterTabVisible }) => filter || filterTabVisible);
    expect(filled.map(({ field }) => field)).toEqual(['period']);
  });

  it.each<[string, Report, string | undefined, boolean]>([
    ['a default run of months', PersonalPerformanceReport, 'Last 12 months', false],
    ['the current month', OrdersReport, 'This month', false],
    ['a month that is not offered', OrdersReport.withFilter('period', { filter: '201901' }), undefined, false],
    ['a date in its place', on(OrdersReport, 'order_date'), undefined, true],
    ['a fixed one', new Report({ ...OrdersReport, periodDropdownDisabledWithFilterActive: true }), 'This month', true],
  ])('show the period of %s', (_, report, name, isDisabled) => {
    const { instance } = show(ReportPeriodSelectorComponent, report);
    expect([instance.selectedReportPeriod()?.displayName(), instance.periodDropdownDisabled()]).toEqual([
      name,
      isDisabled,
    ]);
  });

  it('change a run of months to one month', () => {
    const { instance } = show(ReportPeriodSelectorComponent, PersonalPerformanceReport);
    const [first, second, , lastMonth] = instance.availableReportPeriods();
    expect([first, second].map(period => period.historyMonths)).toEqual([6, 12]);
    instance.selectReportPeriod(lastMonth);
    expect(instance.selectedReportPeriod()).toBe(lastMonth);
  });
});
