/*
 * Chooses a dashboard by the firm's id and opens it in a modal, loading its code through a dynamic
 * import inside the callback.
 */
import { PELLUN } from '@marlo/core/constants/firms/integrated-mlms';
import { MLM } from '@marlo/core/constants/firms/mlm';
import { MarloModalService } from '../services/marlo-modal.service';

/** Opens the kind of dashboard that the firm has. */
export function openMyBusiness(modalService: MarloModalService, mlm: MLM | null | undefined): void {
  // With no firm the comparison fails, so null and undefined get the general dashboard.
  if (mlm?.id === PELLUN.id) {
    void modalService.open(() =>
      import('./pellun-business-modal/pellun-business-modal.component').then(m => m.PellunBusinessModalComponent),
    );
  } else {
    void modalService.open(() =>
      import('./my-business-modal/my-business-modal.component').then(m => m.MyBusinessModalComponent),
    );
  }
}
