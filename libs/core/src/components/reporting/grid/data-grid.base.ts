import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import {
  DestroyRef,
  Directive,
  ElementRef,
  ErrorHandler,
  OnChanges,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import type {
  BodyScrollEndEvent,
  ColDef,
  GridApi,
  GridOptions,
  GridReadyEvent,
  IGetRowsParams,
} from 'ag-grid-community';
import { Observable, Subject, takeUntil, tap } from 'rxjs';
import { MarloUser } from '../../../classes/user/marlo-user';
import { FIELDNAME_PERIOD, Report, ReportSort } from '../../../classes/reports/report';
import { ReportColumn, ReportRow, headerKey } from '../../../classes/reports/report-column';
import {
  GridColumnSizeType,
  GridModelTypes,
  IGNORE_HEADER_WHEN_AUTOSIZING,
  REPORT_PAGESIZE,
} from '../../../constants/reports/grid';
import { ReportPage } from '../../../services/reports/reports-client';
import { ReportsService } from '../../../services/reports/reports.service';
import { removeHtmlTags } from '../../../utils/texts';
import { columnDefinition } from './column-definition';
import { contentWidths } from './content-widths';
import { FirstColumn, mostWidth } from './first-column';

/** One long text must not push everything else off the screen. */
const MAX_COLUMN_WIDTH = 280;
/** For the sort's arrow, and for longer values further down. */
const SPARE_WIDTH = 20;
/** Rows beyond each edge of the screen. */
const ROW_BUFFER = 6;
const UNKNOWN_LAST_ROW = -1;

/** The few texts that the grid has of its own, all for screen readers. */
const GRID_TEXTS: Record<string, string> = {
  ariaSortableColumn: 'report.grid.sort_hint',
  ariaSkeletonCellLoading: 'report.grid.loading',
  ariaSkeletonCellLoadingFailed: 'report.grid.failed',
  loadingOoo: 'report.grid.loading',
  noRowsToShow: 'report.grid.no_results',
};

/** A report's rows, which it asks for block by block as the user scrolls. */
@Directive()
export abstract class DataGridBaseComponent implements OnChanges {
  private readonly reportsService = inject(ReportsService);
  private readonly transloco = inject(TranslocoService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly destroyRef = inject(DestroyRef);

  readonly report = input.required<Report>();
  readonly marloUser = input.required<MarloUser>();
  readonly rowModelType = input<`${GridModelTypes}`>(GridModelTypes.ClientSide);
  readonly columnSizeType = input<`${GridColumnSizeType}`>(GridColumnSizeType.AutoSize);
  readonly columnsResizable = input(false);
  /** Fills its container, which must be positioned. */
  readonly fluidHeight = input(true);
  readonly height = input(420);
  readonly translateHeaderNames = input(true);
  /** In place of the report's own. */
  readonly startSort = input<readonly ReportSort[]>();
  // for a grid that is given all its rows
  readonly columns = input<readonly ReportColumn[]>([]);
  readonly rows = input<ReportRow[]>([]);
  readonly loading = input(false);

  readonly sortModelChange = output<readonly ReportSort[]>();
  readonly isGridLoading = output<boolean>();

  /** Of the whole report; none before the first answer. */
  readonly rowCount = signal<number | undefined>(undefined);
  readonly noResults = computed(() => this.rowCount() === 0);
  /** Why the last block is missing: a translation key. */
  readonly failure = signal('');

  private readonly period = computed(() => this.report().getFilter(FIELDNAME_PERIOD)?.filter);
  private readonly isInfinite = computed(() => this.rowModelType() === GridModelTypes.Infinite);
  private gridApi?: GridApi<ReportRow>;
  private columnDefs: ColDef<ReportRow>[] = [];
  private rowHeight?: number;
  /** The rows on screen are dropped, and with them what is still on its way for them. */
  private readonly rowsDropped$ = new Subject<void>();
  private requestedSort = '';
  private firstColumn?: FirstColumn;
  private hasRows = false;
  private columnsSized = false;

  constructor() {
    // "this month" may end while its rows show
    effect(() => {
      this.period();
      untracked(() => this.resetGrid());
    });
  }

  ngOnChanges(): void {
    this.updateRowHeight();
    this.updateColumnDefs();
    this.gridApi?.updateGridOptions({ columnDefs: this.columnDefs, rowHeight: this.rowHeight });
    if (!this.isInfinite()) {
      this.showGivenRows();
    }
  }

  updateColumnDefs(): void {
    const report = this.report();
    const columns = this.isInfinite() ? this.columnsOf(report) : this.columns();
    // a column that has been hidden since takes its sort along
    const sort = this.startSort()?.find(({ colId }) => columns.some(({ field }) => field === colId));
    this.columnDefs = columns.map(column => ({
      ...columnDefinition(column, report.defaultReportSort, sort),
      ...(this.translateHeaderNames() && { headerName: removeHtmlTags(this.transloco.translate(headerKey(column))) }),
    }));
    this.firstColumn = columns[0] && new FirstColumn(columns[0].field);
  }

  updateRowHeight(): void {
    this.rowHeight = this.heightOfRows(this.report());
  }

  onGridReady({ api }: GridReadyEvent<ReportRow>): void {
    this.gridApi = api;
    if (this.isInfinite()) {
      api.setGridOption('datasource', { getRows: block => this.loadBlock(block) });
    } else {
      this.showGivenRows();
    }
  }

  onBodyScrollEnd({ api }: BodyScrollEndEvent<ReportRow>): void {
    this.firstColumn?.followScroll(api, api.getHorizontalPixelRange().left);
  }

  /** Loads the blocks that the grid holds once more. */
  refreshGrid(): void {
    if (this.isInfinite()) {
      this.gridApi?.refreshInfiniteCache();
    }
  }

  /** Forgets all rows, and begins with the first block. */
  resetGrid(): void {
    this.rowsDropped$.next();
    this.rowCount.set(undefined);
    this.hasRows = false;
    this.columnsSized = false;
    this.gridApi?.setRowCount(0, true);
    this.gridApi?.purgeInfiniteCache();
  }

  recalculateColumnSizes(): void {
    const first = this.firstColumn;
    if (this.columnSizeType() === GridColumnSizeType.SizeToFit) {
      this.gridApi?.sizeColumnsToFit();
    } else if (first && this.gridApi) {
      this.gridApi.flushAllAnimationFrames();
      const maxWidth = mostWidth(MAX_COLUMN_WIDTH, 0.9);
      const widths = [...contentWidths(this.host, IGNORE_HEADER_WHEN_AUTOSIZING)].map(([key, width]) => ({
        key,
        newWidth: Math.min(width + SPARE_WIDTH, key === first.field ? first.maxWidth : maxWidth),
      }));
      this.gridApi.setColumnWidths(widths);
    }
  }

  getRowData(
    report: Report,
    startRow: number,
    endRow: number,
    pageSize: number,
    filterModel: unknown,
    sortModel: readonly ReportSort[],
  ): Observable<ReportPage> {
    const user = this.marloUser();
    return this.reportsService.loadReportRows(user, report, startRow, endRow, pageSize, sortModel, filterModel);
  }

  setLoading(loading: boolean): void {
    // the grid may be in the middle of drawing
    setTimeout(() => this.destroyRef.destroyed || this.gridApi?.setGridOption('loading', loading));
  }

  protected columnsOf(report: Report): readonly ReportColumn[] {
    return report.getReportColumns();
  }

  protected heightOfRows(report: Report): number {
    return report.gridRowHeight;
  }

  protected gridOptions(): GridOptions<ReportRow> {
    return {
      columnDefs: this.columnDefs,
      defaultColDef: { resizable: this.columnsResizable(), hide: false, sortable: false, cellDataType: false },
      rowHeight: this.rowHeight,
      rowModelType: this.rowModelType(),
      ...(this.isInfinite() && { cacheBlockSize: REPORT_PAGESIZE }),
      // columns out of sight could not be sized
      suppressColumnVirtualisation: true,
      // a finger on the header scrolls
      suppressMovableColumns: true,
      suppressOverlays: ['noRows', 'noMatchingRows'],
      animateRows: false,
      suppressRowHoverHighlight: true,
      // rows out of sight would hold up the first ones: they follow once the user scrolls
      rowBuffer: 0,
      getLocaleText: ({ key }) => (key in GRID_TEXTS ? this.transloco.translate(GRID_TEXTS[key]) : ''),
      onGridReady: event => this.onGridReady(event),
      onGridSizeChanged: () => this.sizeColumnsOnce(),
      onBodyScroll: ({ api }) => api.getGridOption('rowBuffer') || api.setGridOption('rowBuffer', ROW_BUFFER),
      onBodyScrollEnd: event => this.onBodyScrollEnd(event),
    };
  }

  private showGivenRows(): void {
    this.gridApi?.setGridOption('rowData', this.rows());
    this.setLoading(this.loading());
    this.recalculateColumnSizes();
  }

  private loadBlock(block: IGetRowsParams<ReportRow>): void {
    // the grid asks by a timer, which may outlive it
    if (this.destroyRef.destroyed) {
      return;
    }
    const report = this.report();
    const chosen = block.sortModel.map(({ colId, sort }): ReportSort => ({ colId, sort }));
    const sortModel = chosen.length || !report.defaultReportSort ? chosen : [report.defaultReportSort];
    if (this.requestedSort !== JSON.stringify(sortModel)) {
      this.requestedSort = JSON.stringify(sortModel);
      this.rowsDropped$.next();
    }
    this.failure.set('');
    this.tellLoading(true);
    this.sortModelChange.emit(sortModel);
    // the grid counts what is under way, and waits for an answer to each
    const dropped$ = this.rowsDropped$.pipe(tap(() => block.failCallback()));
    this.getRowData(report, block.startRow, block.endRow, REPORT_PAGESIZE, block.filterModel, sortModel)
      .pipe(takeUntil(dropped$), takeUntilDestroyed(this.destroyRef))
      .subscribe({ next: page => this.fillBlock(block, page), error: error => this.failBlock(block, error) });
  }

  private fillBlock(block: IGetRowsParams<ReportRow>, page: ReportPage): void {
    if (!Array.isArray(page?.results)) {
      return this.failBlock(block, new Error(`The report ${this.report().id} has answered without rows.`));
    }
    const { count, next, results } = page;
    this.rowCount.set(count);
    block.successCallback(results, next ? UNKNOWN_LAST_ROW : count);
    this.hasRows ||= results.length > 0;
    this.sizeColumnsOnce();
    this.tellLoading(false);
  }

  /** A quick answer comes before the modal shows, when there is nothing to measure yet. */
  private sizeColumnsOnce(): void {
    if (!this.columnsSized && this.hasRows && this.host.offsetWidth) {
      this.columnsSized = true;
      this.recalculateColumnSizes();
    }
  }

  private failBlock(block: IGetRowsParams<ReportRow>, error: unknown): void {
    const isRefused = error instanceof HttpErrorResponse && error.status === HttpStatusCode.BadRequest;
    this.failure.set(isRefused ? 'report.grid.refused' : 'report.grid.failed');
    block.failCallback();
    this.tellLoading(false);
    this.errorHandler.handleError(error);
  }

  private tellLoading(isLoading: boolean): void {
    this.setLoading(isLoading);
    this.isGridLoading.emit(isLoading);
  }
}
