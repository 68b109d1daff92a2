import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';

export function openPrograms(modalService: MarloModalService, options?: OpenOptions): Promise<unknown> {
  return modalService.open(
    () => import('./programs-list-modal.component').then(m => m.ProgramsListModalComponent),
    {},
    options,
  );
}
