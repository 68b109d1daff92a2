import { inject } from '@angular/core';
import { CanActivateFn } from '@angular/router';
import { WhiteLabeledMLMS } from '@marlo/core/constants/firms/white-labeled-mlms';
import { MobilePartnerCheckGuard } from '@marlo/core/guards/mobile-partner-check.guard';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { filter, first, of, switchMap } from 'rxjs';

/** A firm with an edition of its own links its back office at sign-in: the connect page has nothing for its users. */
export const connectGuard: CanActivateFn = () => {
  const partnerCheck = inject(MobilePartnerCheckGuard);
  return inject(UserFacade).marloUser$.pipe(
    filter(user => !!user),
    first(),
    switchMap(user => (WhiteLabeledMLMS.includes(user.getPartnerMLM()) ? of(true) : partnerCheck.canActivate())),
  );
};
