import { DestroyRef, Directive, OnDestroy, OnInit, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, ParamMap } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { filter } from 'rxjs';
import { FIELDNAME_PERIOD, Report, ReportSort } from '../../classes/reports/report';
import { AdditionalReportPeriods, periodName } from '../../classes/reports/report-period';
import { ReportView } from '../../classes/reports/report-view';
import { FeatureFlagType } from '../../constants/feature-flag-types';
import { ReportType } from '../../constants/reports/report-type';
import { getCurrentPeriod } from '../../services/programs/program-dates';
import { ReportsService } from '../../services/reports/reports.service';
import { sortedByName } from './by-name';
import { OfferedReportsBase } from './offered-reports.base';

/** Long enough for the former report's grid to go. */
const SWITCH_MS = 1;

/** Which report shows, and how the user has set it up. A report opens next time as it was left. */
@Directive()
export abstract class ReportingBase extends OfferedReportsBase implements OnInit, OnDestroy {
  protected readonly reportsService = inject(ReportsService);
  protected readonly transloco = inject(TranslocoService);
  private readonly route = inject(ActivatedRoute);
  private readonly destroyRef = inject(DestroyRef);

  /** Shown first; without one, the report of a shared link, or else the firm's first. */
  readonly report = input<Report>();

  readonly programReports = this.availableProgramReports;
  readonly featureFlags = toSignal(this.featureFlagsFacade.getFeatureFlags$);
  readonly isProgramReportsEnabled = toSignal(
    this.featureFlagsFacade.getFeatureFlag$(FeatureFlagType.isWayfarer_mobile).pipe(filter(isOn => isOn !== undefined)),
  );

  private readonly month = computed(getCurrentPeriod);
  /** With the columns that a flag hides. */
  readonly originalSelectedReport = signal<Report | undefined>(undefined);
  readonly selectedReport = computed(() => {
    // it may stay open past the end of "this month"
    this.month();
    const report = this.originalSelectedReport()?.withRenewedPeriod();
    // a phone has no room for a column that always stays
    return this.reportsService.getFeatureFlaggedReportColumns(report, this.featureFlags())?.withoutPins();
  });
  readonly switchingReports = signal(false);
  readonly hasActiveFilters = signal(false);
  readonly activeSortModel = signal<readonly ReportSort[] | undefined>(undefined);

  readonly sortedAvailableReports = computed(() =>
    sortedByName(
      [...this.availableReports(), ...(this.isProgramReportsEnabled() ? this.programReports() : [])],
      ({ name }) => this.transloco.translate(name),
    ),
  );

  /** The months that the rows are of; empty where no period applies. */
  protected readonly shownPeriod = computed(() => {
    const applied = this.selectedReport()?.getAppliedFilters();
    const period = applied?.find(({ field }) => field === FIELDNAME_PERIOD);
    const relative = AdditionalReportPeriods.find(({ id }) => id === period?.relativePeriodId);
    return relative?.displayName() ?? [period?.filter, period?.filterTo].filter(Boolean).map(periodName).join(' – ');
  });
  /** Those that the user has filled in: an open tab alone leaves nothing out. */
  protected readonly filterCount = computed(
    () =>
      this.selectedReport()
        ?.getAppliedFilters()
        .filter(filter => filter.filterTabVisible && filter.hasValue()).length ?? 0,
  );
  /** A link finds the firm's reports only. */
  protected readonly isLinkable = computed(() =>
    this.availableReports().some(({ id }) => id === this.selectedReport()?.id),
  );

  /** A link's view is its sender's, and no setting of the user's own until they change it. */
  private sentView?: string;

  ngOnInit(): void {
    this.selectReport(this.report());
    this.route.queryParamMap.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(query => this.selectLinked(query));
    this.selectReport(this.selectedReport() ?? this.availableReports()[0]);
  }

  ngOnDestroy(): void {
    this.saveSettings();
  }

  /** Set up as the view has it, or else as the user left it. */
  selectReport(report: Report | undefined, view?: ReportView): void {
    const left = this.selectedReport();
    if (!report || report.id === left?.id) {
      return;
    }
    const service = this.reportsService;
    this.saveSettings();
    this.originalSelectedReport.set(
      view
        ? service.updateReportFromView(report, view)
        : service.updateReportFromLocalStorage(report, service.loadReportFromLocalStorage(report.id)),
    );
    this.sentView = view && this.viewAsText();
    this.activeSortModel.set(undefined);
    this.refreshTabs();
    if (report.reportType === ReportType.SolutionTool) {
      // the contacts' timelines show its rows, too, and read them from the store
      this.partnerBusinessFacade.loadWholeReport(ReportType.SolutionTool);
    }
    if (left) {
      this.switchingReports.set(true);
      setTimeout(() => this.switchingReports.set(false), SWITCH_MS);
    }
  }

  updateReportSettings(updatedReport: Report): void {
    const edited = (report: Report) =>
      report.id === updatedReport.id ? this.reportsService.updateReportFromLocalStorage(report, updatedReport) : report;
    this.availableReports.update(reports => reports.map(edited));
    this.programReports.update(reports => reports.map(edited));
    this.originalSelectedReport.update(report => report && edited(report));
    this.refreshTabs();
  }

  filterChange(): void {
    this.refreshTabs();
  }

  refreshTabs(): void {
    this.hasActiveFilters.set(!!this.selectedReport()?.filterModels?.some(({ filterTabVisible }) => filterTabVisible));
  }

  setSortModel(sortModel: readonly ReportSort[]): void {
    this.activeSortModel.set(sortModel);
  }

  private saveSettings(): void {
    if (!this.sentView || this.sentView !== this.viewAsText()) {
      this.reportsService.saveReportToLocalStorage(this.selectedReport());
    }
  }

  private viewAsText(): string {
    return JSON.stringify(this.reportsService.getReportView(this.originalSelectedReport()!));
  }

  private selectLinked(query: ParamMap): void {
    const view = query.get('view');
    const report = this.availableReports().find(({ id }) => id === query.get('id'));
    this.selectReport(report, view ? ReportView.fromViewParam(view) : undefined);
  }
}
