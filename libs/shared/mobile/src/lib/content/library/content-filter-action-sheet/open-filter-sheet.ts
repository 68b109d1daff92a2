import type { FilterOption } from '@marlo/core/components/content/library/filter-option';
import type { MarloModalService } from '../../../services/marlo-modal.service';

/** Yields the row that was tapped, if any. */
export function openFilterSheet(
  modalService: MarloModalService,
  label: string,
  items: readonly FilterOption[],
  value = '',
): Promise<FilterOption | undefined> {
  return modalService.open(
    () => import('./content-filter-action-sheet.component').then(m => m.ContentFilterActionSheetComponent),
    { label, items, value },
    { cssClass: 'mini-pad-modal', answersEarly: true },
  );
}
