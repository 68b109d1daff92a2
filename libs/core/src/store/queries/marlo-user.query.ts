import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, filter, map, of } from 'rxjs';
import { MarloCountry } from '../../classes/marlo-country';
import { MarloUser } from '../../classes/marlo-user';
import { ContactType } from '../../constants/contact-types';
import { MLM } from '../../constants/firms/mlm';
import { MobileMenu } from '../../constants/mobile-menus';
import { MarloUserService } from '../../services/marlo-user.service';
import { getMarloUser } from '../selectors/user.selectors';

/** What follows from the signed-in user. */
@Injectable({ providedIn: 'root' })
export class MarloUserQuery {
  private readonly store = inject(Store);
  private readonly marloUserService = inject(MarloUserService);

  readonly getMarloUser$: Observable<MarloUser | null> = this.store.select(getMarloUser);
  private readonly signedInUser$ = this.getMarloUser$.pipe(filter(user => !!user));

  getMarloUserMLM(): Observable<MLM | null> {
    return this.getMarloUser$.pipe(map(user => user?.getPartnerMLM() ?? null));
  }

  getMarloUserAvailableContactTypes(): Observable<ContactType[]> {
    return this.signedInUser$.pipe(
      map(user => {
        const { customerContactTypes, downlineContactTypes } = user.getPartnerMLM();
        return [ContactType.Prospect, ...customerContactTypes, ...downlineContactTypes];
      }),
    );
  }

  getMarloUserCountry(): Observable<MarloCountry | undefined> {
    return of(undefined);
  }

  getMarloUserMobileMainMenu(): Observable<MobileMenu> {
    return this.signedInUser$.pipe(map(user => this.marloUserService.getMobileMainMenu(user)));
  }

  getMarloUserMobileMoreMenu(): Observable<MobileMenu> {
    return this.signedInUser$.pipe(map(user => this.marloUserService.getMobileMoreMenu(user)));
  }
}
