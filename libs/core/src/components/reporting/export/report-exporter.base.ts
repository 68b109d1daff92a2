import { Directive, OnDestroy, inject, input, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Observable, Subscription, concatMap, count, from, map, of } from 'rxjs';
import { MarloUser } from '../../../classes/user/marlo-user';
import { Report, ReportSort } from '../../../classes/reports/report';
import { ReportColumn, ReportRow, headerKey } from '../../../classes/reports/report-column';
import { FilesService } from '../../../services/platform/files.service';
import { ReportsService } from '../../../services/reports/reports.service';
import { Steps, inTurns } from '../../../utils/in-turns';
import { removeHtmlTags } from '../../../utils/texts';
import { ExportCell, createExportFile, getColumnValue } from './export-file';

const IGNORED_FIELDS = ['actions'];
/** Beyond it a workbook takes a phone too long, and the file is plain text. */
const LARGE_NUM_ROWS = 1000;

/** Writes all rows of a report into one file, with the columns, filters and sort that the user has set. */
@Directive()
export abstract class ReportExporterBaseComponent implements OnDestroy {
  private readonly reportsService = inject(ReportsService);
  private readonly filesService = inject(FilesService);
  protected readonly transloco = inject(TranslocoService);

  readonly report = input.required<Report>();
  readonly marloUser = input.required<MarloUser>();
  readonly sortModel = input<readonly ReportSort[]>();

  /** Stays after a file: one is enough. */
  readonly isLoading = signal(false);
  readonly isFinished = signal(false);
  readonly percentLoaded = signal(0);
  // translation keys
  readonly errorMessage = signal('');
  readonly successMessage = signal('');

  private numRows = 0;
  private useStrings = false;
  private exportColumns: ReportColumn[] = [];
  private exportData: ExportCell[][] = [];
  private run?: Subscription;

  ngOnDestroy(): void {
    this.clearExporter();
  }

  startExport(): void {
    if (this.isLoading()) {
      return;
    }
    this.clearExporter();
    this.isLoading.set(true);
    this.percentLoaded.set(1);
    this.loadReportColumns();
    this.run = this.loadReportRows()
      .pipe(concatMap(() => this.saveSpreadSheet(this.exportData, this.report().id)))
      .subscribe({
        next: isSaved => this.finish(isSaved),
        error: error => {
          console.warn(error);
          this.fail('report.export.error.general');
        },
      });
  }

  /** Also ends a run, without a file. */
  clearExporter(): void {
    this.run?.unsubscribe();
    this.isLoading.set(false);
    this.isFinished.set(false);
    this.percentLoaded.set(0);
    this.errorMessage.set('');
    this.successMessage.set('');
    this.numRows = 0;
    this.useStrings = false;
    this.exportColumns = [];
    this.exportData = [];
  }

  protected fail(errorMessage: string): void {
    this.errorMessage.set(errorMessage);
    this.isLoading.set(false);
  }

  private loadReportColumns(): void {
    const shown = this.report().getReportColumns();
    this.exportColumns = shown.filter(({ field }) => !IGNORED_FIELDS.includes(field));
    this.exportData = [this.exportColumns.map(column => removeHtmlTags(this.transloco.translate(headerKey(column))))];
  }

  /** Answers once, after the last page: rows may come and go meanwhile, so the count only tells the progress. */
  private loadReportRows(): Observable<unknown> {
    const request = [this.marloUser(), this.report(), this.sortModel()] as const;
    return this.reportsService.listExportReportRows(...request, 1, 1).pipe(
      concatMap(page => {
        this.numRows = page.count;
        this.useStrings = page.count > LARGE_NUM_ROWS;
        return this.reportsService.loadReportRowsPaginated(...request);
      }),
      concatMap(rows => inTurns(this.cellsOf(rows))),
      map(cells => {
        const loaded = this.exportData.push(...cells) - 1;
        this.percentLoaded.set(Math.min(100, Math.round((100 * loaded) / (this.numRows || 1))));
      }),
      count(),
    );
  }

  private *cellsOf(rows: readonly ReportRow[]): Steps<ExportCell[][]> {
    const cells: ExportCell[][] = [];
    for (const row of rows) {
      cells.push(this.exportColumns.map(column => getColumnValue(row, column, this.useStrings)));
      yield;
    }
    return cells;
  }

  /** Answers whether there was anything to save. */
  private saveSpreadSheet(table: ExportCell[][], reportId: string): Observable<boolean> {
    if (table.length < 2 || !this.exportColumns.length) {
      return of(false);
    }
    return from(createExportFile(table, reportId, this.useStrings)).pipe(
      concatMap(file => this.filesService.handOver(file)),
      map(() => true),
    );
  }

  private finish(isSaved: boolean): void {
    this.percentLoaded.set(100);
    this.isFinished.set(true);
    if (isSaved) {
      this.successMessage.set('report.export.success');
    } else {
      this.fail('report.export.error.empty');
    }
  }
}
