import type { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';

/** The flat list; "library_team" opens it on the team's items. */
export async function openContentModal(
  modalService: MarloModalService,
  defaultFilter?: 'library_team',
  options: OpenOptions = { isMilestone: true },
): Promise<void> {
  await modalService.open(
    () => import('./content-modal/content-modal.component').then(m => m.ContentModalComponent),
    { defaultFilter },
    options,
  );
}

/** The folder browser. */
export async function openContentCategoriesModal(modalService: MarloModalService): Promise<void> {
  await modalService.open(
    () =>
      import('./content-categories-modal/content-categories-modal.component').then(
        m => m.ContentCategoriesModalComponent,
      ),
    {},
    { isMilestone: true },
  );
}
