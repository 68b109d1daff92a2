/*
 * Opens the campaign editing modal through a lazy import; the promise is dropped, so callers
 * cannot wait for it.
 */
import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';

export function openEditCampaign(modalService: MarloModalService, customListId: string, options?: OpenOptions): void {
  void modalService.open(
    () => import('./edit-campaign-modal.component').then(m => m.EditCampaignModalComponent),
    { customListId },
    options,
  );
}
