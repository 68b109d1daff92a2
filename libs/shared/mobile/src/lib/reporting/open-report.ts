import type { Report } from '@marlo/core/classes/reports/report';
import { MarloModalService, OpenOptions } from '../services/marlo-modal.service';

/** Shows a report in the grid; without one, the report of the link that the app was opened with. */
export async function openReport(
  modalService: MarloModalService,
  report?: Report,
  options?: OpenOptions,
): Promise<void> {
  await modalService.open(
    () => import('./reporting-modal/reporting-modal.component').then(m => m.ReportingModalComponent),
    { report },
    options,
  );
}
