/*
 * Derives streams from the signed-in user in the store, such as the firm, the contact types, the
 * country and the menus. They start from one of two sources: getMarloUser$ also emits null when
 * nobody is signed in, while signedInUser$ skips it. Where a country's record is needed, the
 * user's country name is looked up through CountryQuery.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, filter, map, of, switchMap } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloCountry } from '../../classes/marlo-country';
import { MarloUser } from '../../classes/user/marlo-user';
import { ContactType } from '../../constants/contacts/contact-types';
import { ORVITTA } from '../../constants/firms/demo-mlms';
import { MLM } from '../../constants/firms/mlm';
import { MobileMenu } from '../../constants/mobile-menus';
import { MoreLink } from '../../constants/more-links';
import { getMobileMainMenu, getMobileMoreMenu, getMoreLinks } from '../../services/navigation/mobile-menu-rules';
import { getMarloUser } from '../selectors/user.selectors';
import { CountryQuery } from './countries.query';

/** What follows from the signed-in user. */
@Injectable({ providedIn: 'root' })
export class MarloUserQuery {
  private readonly store = inject(Store);
  private readonly countryQuery = inject(CountryQuery);

  readonly getMarloUser$: Observable<MarloUser | null> = this.store.select(getMarloUser);
  readonly countries$ = this.countryQuery.selectAllCountries$;
  /**
   * Drops null, so a sign-out emits nothing and subscribers keep the last value they were given.
   */
  private readonly signedInUser$ = this.getMarloUser$.pipe(filter(user => !!user));

  getMarloUserMLM(): Observable<MLM | null> {
    return this.getMarloUser$.pipe(map(user => user?.getPartnerMLM() ?? null));
  }

  getMarloUserAvailableContactTypes(): Observable<ContactType[]> {
    return this.signedInUser$.pipe(
      map(user => {
        // Prospect comes first, then the firm's customer and downline types; only ORVITTA gets
        // Sideline, at the end. The spread makes a new array, leaving the firm's own lists
        // unchanged.
        const { id, customerContactTypes, downlineContactTypes } = user.getPartnerMLM();
        const types = [ContactType.Prospect, ...customerContactTypes, ...downlineContactTypes];
        return id === ORVITTA.id ? [...types, ContactType.Sideline] : types;
      }),
    );
  }

  getMarloUserCountry(): Observable<MarloCountry | undefined> {
    // Starts from the unfiltered user, so signing out emits undefined; switchMap also ends the
    // lookup for the previous user.
    return this.getMarloUser$.pipe(
      switchMap(user => (user ? this.countryQuery.getCountryByName(user.country) : of(undefined))),
    );
  }

  /** The code of the contact's own country; for a contact without one, the user's. */
  getContactCountryCodeByCountry({ country }: Contact): Observable<string | null | undefined> {
    // A contact's country that is not found gives undefined and does not fall back to the user's.
    // Null arises only on the user's branch.
    return country
      ? this.countryQuery.getCountryByName(country).pipe(map(found => found?.country_code))
      : this.getMarloUserCountry().pipe(map(userCountry => userCountry?.country_code ?? null));
  }

  getMarloUserMobileMainMenu(): Observable<MobileMenu> {
    return this.signedInUser$.pipe(map(user => getMobileMainMenu(user)));
  }

  getMarloUserMobileMoreMenu(): Observable<MobileMenu> {
    return this.signedInUser$.pipe(map(user => getMobileMoreMenu(user)));
  }

  getMarloUserMoreLinks(): Observable<MoreLink[]> {
    return this.signedInUser$.pipe(
      switchMap(user =>
        this.countryQuery.getCountryByName(user.country).pipe(map(country => getMoreLinks(user, country))),
      ),
    );
  }

  /** What the firm tells sellers whose country forbids prospecting: their country's page, or the one for all. */
  getProspectingDisclaimerLink(): Observable<string> {
    return this.signedInUser$.pipe(
      map(user => {
        const links = user.getPartnerMLM().prospectingDisabledDisclaimer?.disclaimerLinks ?? [];
        const code = user.getUserIsoCountryCode()?.toLowerCase();
        // Compares without regard to case, so 'JP' finds a link for 'jp'. The check on countryCode
        // skips the general link, which has no code to lower; a user without a code matches
        // nothing here and gets the general link next.
        const own = links.find(({ countryCode }) => countryCode && countryCode.toLowerCase() === code);
        return (own ?? links.find(({ countryCode }) => !countryCode))?.link ?? '';
      }),
    );
  }
}
