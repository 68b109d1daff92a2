import type { ListSort } from '@marlo/core/classes/list-sort';
import type { MarloModalService, OpenOptions } from '../../../services/marlo-modal.service';

interface ListMenuInputs {
  hideAddTask: boolean;
  sortOptions?: readonly ListSort[];
  activeSort?: ListSort;
}

/** Yields the sort that was chosen, if any. */
export function openListMenu(
  modalService: MarloModalService,
  inputs: ListMenuInputs,
  options?: OpenOptions,
): Promise<ListSort | undefined> {
  return modalService.open(() => import('./actions-modal.component').then(m => m.ActionsModalComponent), inputs, {
    cssClass: 'mini-pad-modal',
    answersEarly: !!inputs.sortOptions,
    ...options,
  });
}
