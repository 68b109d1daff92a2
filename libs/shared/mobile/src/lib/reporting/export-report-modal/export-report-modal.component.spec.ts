import { TestBed } from '@angular/core/testing';
import { Subject, of } from 'rxjs';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { ReportRow } from '@marlo/core/classes/reports/report-column';
import {
  createExportFile,
  escapeStringsForCSV,
  getColumnValue,
} from '@marlo/core/components/reporting/export/export-file';
import { CustomersReport } from '@marlo/core/constants/reports/personal-reports';
import { Report } from '@marlo/core/classes/reports/report';
import { FilesService } from '@marlo/core/services/platform/files.service';
import { ReportsService } from '@marlo/core/services/reports/reports.service';
import { render } from '../../../../../../../src/testing/render';
import { ToastService } from '../../common/toast/toast.service';
import { MarloModalService } from '../../services/marlo-modal.service';
import { ExportReportModalComponent } from './export-report-modal.component';

const report = new Report({ ...CustomersReport, gridColumns: ['postal', 'level'] });
const settled = () => new Promise(resolve => setTimeout(resolve, 20));

describe('the export of a report', () => {
  function start(count: number) {
    const batches = new Subject<ReportRow[]>();
    const service = { listExportReportRows: () => of({ count }), loadReportRowsPaginated: vi.fn(() => batches) };
    const handOver = vi.fn(async (_: File) => {});
    TestBed.configureTestingModule({
      providers: [
        { provide: MarloModalService, useValue: {} },
        { provide: ReportsService, useValue: service },
        { provide: FilesService, useValue: { handOver } },
      ],
    });
    const { instance } = render(ExportReportModalComponent, { report, marloUser: new MarloUser({ pk: 1 }) });
    instance.startExport();
    const notices = () => TestBed.inject(ToastService).toasts();
    return { instance, batches, handOver, service, notices };
  }

  it('shows its progress, and writes one file when the rows end, however many were counted', async () => {
    const { instance, batches, handOver, service } = start(1002);
    instance.startExport();
    batches.next([{ level: 0, postal: false }, { postal: [{ name: 'A' }, { name: 'B' }] }]);
    batches.next(Array.from({ length: 499 }, () => ({ level: 1 })));
    await vi.waitFor(() => expect(instance.percentLoaded()).toBe(50));
    batches.complete();
    await vi.waitFor(() => expect(instance.isFinished()).toBe(true));

    expect([service.loadReportRowsPaginated, handOver].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
    expect(await handOver.mock.calls[0][0].text()).toMatch(/^Level,Postal code\n"0","false"\n,"A\r\nB"\n"1",\n[^]*,$/);
    expect(instance.isLoading()).toBe(true);
  });

  it('puts the cells of a workbook in as they are', () => {
    const cellOf = (value: unknown) => getColumnValue({ sv: value }, { field: 'sv', isFigure: true }, false);
    expect(['12.50', 12.5, 0, false, null].map(cellOf)).toEqual(['12.50', 12.5, 0, false, '']);
  });

  it('quotes a header that would shift the columns', async () => {
    const file = await createExportFile([['Level', 'Miles, "new"']], 'id', true);
    expect(await file.text()).toBe('Level,"Miles, ""new"""');
  });

  it.each([
    ['=HYPERLINK("x")', `"'=HYPERLINK(""x"")"`],
    ['@SUM(A1)', `"'@SUM(A1)"`],
    ['\t-1+cmd|a', `"'\t-1+cmd|a"`],
    ['-12.50', '"-12.50"'],
    ['+1 (555) 010-2030', '"+1 (555) 010-2030"'],
    ['-', '"-"'],
  ])('keeps a spreadsheet from running %j, and figures as they are', (value, field) => {
    expect(escapeStringsForCSV(value)).toBe(field);
  });

  it.each<[string, (batches: Subject<ReportRow[]>) => void, RegExp]>([
    ['has no rows', batches => batches.complete(), /nothing to export/],
    ['fails', batches => batches.error(new Error('refused')), /couldn't export/],
  ])('writes no file and can start again if it %s', async (_, end, notice) => {
    const { instance, batches, handOver, notices } = start(0);
    end(batches);
    await settled();
    expect(notices()[0].message).toMatch(notice);
    expect([instance.isLoading(), handOver.mock.calls]).toEqual([false, []]);
  });

  it('ends with its sheet', async () => {
    const { instance, batches, handOver } = start(1001);
    batches.next([{ level: 1 }]);
    batches.complete();
    instance.close();
    await settled();
    expect(handOver).not.toHaveBeenCalled();
  });
});
