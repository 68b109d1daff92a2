/*
 * Lists and creates direct invitations, marks contacts as invited, and builds the two kinds of
 * link. Creating many runs createDirectInvite for each one with a limit on how many are under way,
 * and each creation hands over the list by date as its source of recent invitations. Both links
 * take their path from the settings of the user's partner, but differ in site and token.
 */
import { Injectable, inject } from '@angular/core';
import { Observable, from, mergeMap } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import { MarloUser } from '../../classes/user/marlo-user';
import { ContactType } from '../../constants/contacts/contact-types';
import { BASE_URL_WEB } from '../../constants/core.config';
import { dayjs } from '../../utils/dates';
import { MarloBaseService } from '../rest/marlo-base.service';
import { splitArrays } from '../../utils/split-arrays';

/** The product's own site: a shared link works for people of every firm. */
const PUBLIC_WEB_URL = 'https://app.marlo.example';

export const SHARE_URL = '/onboarding';
export const INVITE_URL = '/onboarding/invite';
export const CUSTOM_INVITE_URL = '/login';

/** Most invitations that are made at the same time. */
export const NUM_INVITES_IN_BULK_GROUP = 10;

/** @public The screens that invite have rules of their own. */
export const INVITABLE_CONTACT_TYPES: readonly ContactType[] = [
  ContactType.Downline,
  ContactType.Sideline,
  ContactType.Upline,
  ContactType.Enroller_Downline,
  ContactType.Sponsor_Downline,
  ContactType.Non_Integrated_Customer,
  ContactType.Non_Integrated_Downline,
];

/** Invitations of contacts to the app, and the links that carry them. */
@Injectable({ providedIn: 'root' })
export class InviteService extends MarloBaseService {
  /**
   * The base of direct invite links only; share links start from the public site instead.
   */
  private readonly baseUrlWeb = inject(BASE_URL_WEB);

  readonly endPoints = {
    directInvites: '/api/v1/{user_pk}/direct-invites',
    directInvitesSinceDate: '/api/v1/{user_pk}/direct-invites?since_date_timestamp={since_date_timestamp}',
  };

  listDirectInvites(user: MarloUser): Observable<DirectInvite[]> {
    return this.list(DirectInvite, this.url(this.endPoints.directInvites, { user_pk: user.pk }));
  }

  listDirectInviteSinceDate(user: MarloUser, sinceDate: string): Observable<DirectInvite[]> {
    const values = { user_pk: user.pk, since_date_timestamp: sinceDate };
    return this.list(DirectInvite, this.url(this.endPoints.directInvitesSinceDate, values));
  }

  createDirectInvite(invite: DirectInvite, user: MarloUser): Observable<DirectInvite> {
    return this.create(invite, {
      url: this.url(this.endPoints.directInvites, { user_pk: user.pk }),
      read: values => new DirectInvite(values),
      // Called, if at all, by create, with the moment from which invitations are to be listed.
      latest: since => this.listDirectInviteSinceDate(user, since),
    });
  }

  /** Each invitation as soon as it is made. */
  createMultipleDirectInvites(invites: readonly DirectInvite[], user: MarloUser): Observable<DirectInvite> {
    // mergeMap starts the next invitation when a running one completes, so results may come in
    // another order than the input. An error ends the stream, and the invitations still waiting
    // are not sent.
    return from(invites).pipe(mergeMap(invite => this.createDirectInvite(invite, user), NUM_INVITES_IN_BULK_GROUP));
  }

  splitBulkCreateInvites(invites: readonly DirectInvite[]): DirectInvite[][] {
    return splitArrays(invites, NUM_INVITES_IN_BULK_GROUP);
  }

  /** The contact, invited now. */
  setInviteOnContact(contact: Contact): Contact {
    // Builds a new Contact, so the one passed in keeps its state; nothing is saved here. The date
    // is local time with its offset from UTC.
    return new Contact({ ...contact, invited_to_marlo: true, date_invited_to_marlo: dayjs().format() });
  }

  getShareURL(user: MarloUser): string {
    const { onboardingSuffix = '' } = user.getPartnerMLM();
    // Carries the user's own token, so the link is the same for everybody it is shared with.
    return `${PUBLIC_WEB_URL}${SHARE_URL}${onboardingSuffix}?st=${user.invite_token}`;
  }

  getDirectInviteURL(user: MarloUser, invite: DirectInvite): string {
    const { customInviteUrl, onboardingSuffix = '' } = user.getPartnerMLM();
    // A custom invite page wins over the suffix, which is then not used. Otherwise a suffix of
    // '/orv' gives '/onboarding/invite/orv', and no suffix leaves the plain path.
    const path = customInviteUrl ? CUSTOM_INVITE_URL : INVITE_URL + onboardingSuffix;
    return `${this.baseUrlWeb}${path}?di=${invite.token}`;
  }
}
