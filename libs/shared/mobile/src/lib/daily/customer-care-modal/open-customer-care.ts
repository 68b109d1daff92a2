import { MarloModalService } from '../../services/marlo-modal.service';

export function openCustomerCare(modalService: MarloModalService): void {
  void modalService.open(() => import('./customer-care-modal.component').then(m => m.CustomerCareModalComponent));
}
