import { DestroyRef, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { UserFacade } from '../../store/facades/user.facade';

/**
 * What follows a save that may have taken long: the next step, or, for whoever has closed the modal meanwhile, a notice
 * of what has been stored all the same. Call it where `inject` works.
 */
export function nextStep(): (goOn: () => unknown, notice: string, params?: Record<string, unknown>) => void {
  const destroyRef = inject(DestroyRef);
  const transloco = inject(TranslocoService);
  const userFacade = inject(UserFacade);
  return (goOn, notice, params) => {
    if (destroyRef.destroyed) {
      userFacade.notifyUser(transloco.translate(notice, params));
    } else {
      goOn();
    }
  };
}
