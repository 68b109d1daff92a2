import { MarloModalService } from '../services/marlo-modal.service';

/** Shows all reports of the user's firm, and the way to the earnings statement. */
export async function openReportSelector(modalService: MarloModalService): Promise<void> {
  await modalService.open(() =>
    import('./report-selector-modal/report-selector-modal.component').then(m => m.ReportSelectorModalComponent),
  );
}
