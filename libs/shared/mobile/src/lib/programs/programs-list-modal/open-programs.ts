import { MarloModalService } from '../../services/marlo-modal.service';

export function openPrograms(modalService: MarloModalService): Promise<unknown> {
  return modalService.open(() => import('./programs-list-modal.component').then(m => m.ProgramsListModalComponent));
}
