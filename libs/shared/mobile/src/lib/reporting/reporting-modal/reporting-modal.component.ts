import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Report } from '@marlo/core/classes/reports/report';
import { ReportingBase } from '@marlo/core/components/reporting/reporting.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UtilsService } from '@marlo/core/services/common/utils.service';
import { MarloButtonNewComponent } from '@marlo/ui-kit/marlo-button-new/marlo-button-new.component';
import { fromEvent } from 'rxjs';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../common/toast/toast.service';
import { MarloModalService } from '../../services/marlo-modal.service';
import { DataGridFilterTabsComponent } from '../data-grid-filter-tabs/data-grid-filter-tabs.component';
import { DataGridAddFilterComponent } from '../marlo-data-grid-add-filter/data-grid-add-filter.component';
import { DataGridColumnSelectorComponent } from '../marlo-data-grid-column-selector/data-grid-column-selector.component';
import { DataGridComponent } from '../marlo-data-grid/data-grid.component';
import { ReportPeriodSelectorComponent } from '../marlo-report-period-selector/report-period-selector.component';
import { ReportSelectComponent } from '../report-select/report-select.component';

/** One report at a time: its grid, or the panel with its settings. Closing the panel builds a new grid. */
@Component({
  selector: 'reporting-modal',
  imports: [
    DataGridAddFilterComponent,
    DataGridColumnSelectorComponent,
    DataGridComponent,
    DataGridFilterTabsComponent,
    EmptyStateComponent,
    MarloButtonNewComponent,
    ModalLayoutComponent,
    ReportPeriodSelectorComponent,
    ReportSelectComponent,
    TranslationRootModule,
  ],
  templateUrl: './reporting-modal.component.html',
  styleUrl: './reporting-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReportingModalComponent extends ReportingBase {
  private readonly modalService = inject(MarloModalService);
  private readonly toastService = inject(ToastService);
  private readonly utilsService = inject(UtilsService);
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly injector = inject(Injector);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly isSettingsHidden = signal(true);
  protected readonly grid = viewChild(DataGridComponent);
  private readonly start = viewChild<ElementRef<HTMLElement>>('start');

  /** A new grid, as after the settings, goes on with the former one's sort. */
  protected readonly startSort = computed(() =>
    this.isSettingsHidden() ? untracked(this.activeSortModel) : undefined,
  );
  readonly showGrid = computed(() => !this.switchingReports() && this.grid()?.rowCount() !== undefined);
  protected readonly title = computed(() =>
    ['report.list.page_title', this.selectedReport()?.name]
      .flatMap(key => (key ? this.transloco.translate(key) : []))
      .join(' - '),
  );
  protected readonly choices = computed(() =>
    this.sortedAvailableReports().map(report => ({ value: report, text: this.transloco.translate(report.name) })),
  );
  /** None for a report that only its own screen offers. */
  protected readonly listedReport = computed(() =>
    this.sortedAvailableReports().find(({ id }) => id === this.selectedReport()?.id),
  );

  constructor() {
    super();
    fromEvent<MouseEvent>(this.host, 'click', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe(({ target }) => this.takeTypedValue(target as Element));
  }

  toggleSettings(): void {
    this.isSettingsHidden.update(isHidden => !isHidden);
    afterNextRender(() => this.start()?.nativeElement.focus(), { injector: this.injector });
  }

  /** A tap may end the edit of a filter and be the next edit itself, with nothing drawn in between. */
  override updateReportSettings(updatedReport: Report): void {
    super.updateReportSettings(updatedReport);
    this.changeDetector.detectChanges();
  }

  resetGrid(): void {
    this.grid()?.resetGrid();
  }

  async copyReportViewLink(): Promise<void> {
    const link = this.reportsService.getReportView(this.selectedReport()!).getFullUrl();
    const isCopied = await this.utilsService.copyTextToClipboard(link);
    const message = isCopied ? 'this_link_has_been_copied_to_your_keyboard' : 'global.error.generic';
    this.toastService.show(this.transloco.translate(message));
  }

  openExportReportModal(): void {
    void this.modalService.open(
      () => import('../export-report-modal/export-report-modal.component').then(m => m.ExportReportModalComponent),
      { report: this.selectedReport()!, marloUser: this.marloUser()!, sortModel: this.activeSortModel() },
      { cssClass: 'mini-pad-modal' },
    );
  }

  /** A filter takes its value when its field is left, and on an iPhone a tap on a button doesn't leave it. */
  private takeTypedValue(tapped: Element): void {
    if (tapped.closest('button') && document.activeElement instanceof HTMLInputElement) {
      document.activeElement.blur();
    }
  }
}
