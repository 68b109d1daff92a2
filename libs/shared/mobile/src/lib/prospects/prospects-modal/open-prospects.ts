import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';

/** As a milestone: whatever is done with a task leads back to it. */
export function openProspects(modalService: MarloModalService, options?: OpenOptions): void {
  void modalService.open(
    () => import('./prospects-modal.component').then(m => m.ProspectsModalComponent),
    {},
    { isMilestone: true, ...options },
  );
}
