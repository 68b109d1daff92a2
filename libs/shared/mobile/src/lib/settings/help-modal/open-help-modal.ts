/*
 * Opens the help modal by a lazy import and waits for the service's open call; the caller hands in
 * the service, so no injection context is needed.
 */
import { MarloModalService } from '../../services/marlo-modal.service';

export async function openHelpModal(modalService: MarloModalService): Promise<void> {
  await modalService.open(() => import('./help-modal.component').then(m => m.HelpModalComponent));
}
