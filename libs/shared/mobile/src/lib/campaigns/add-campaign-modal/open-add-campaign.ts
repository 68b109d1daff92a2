import { MarloModalService } from '../../services/marlo-modal.service';

export function openAddCampaign(modalService: MarloModalService): void {
  void modalService.open(() => import('./add-campaign-modal.component').then(m => m.AddCampaignModalComponent));
}
