import { MarloModalIDs, MarloModalService, OpenOptions } from '../../services/marlo-modal.service';

/** As a milestone: whatever is done with a task leads back to it. Deleting the list closes it by its id. */
export function openCustomList(modalService: MarloModalService, customListId: string, options?: OpenOptions): void {
  void modalService.open(
    () => import('./campaign-detail-modal.component').then(m => m.CampaignDetailModalComponent),
    { customListId },
    { isMilestone: true, id: MarloModalIDs.CustomList, ...options },
  );
}
