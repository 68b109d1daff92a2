import { Injectable, inject } from '@angular/core';
import { Observable, catchError, map, tap } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { EMAIL_CONSENT_KEY } from '../../constants/authentication';
import { NYLAS_RETURN_URL } from '../../constants/core.config';
import { MarloBaseService } from '../rest/marlo-base.service';
import { longCall } from '../rest/request-context';

export interface EmailContactsImport {
  newContacts: Contact[];
  /** Contacts that the user had before, with what the mailbox knows of them. */
  updatedContacts: Contact[];
}

/** Imports the contacts of an e-mail account. The back end reads the mailbox and merges what it finds. */
@Injectable({ providedIn: 'root' })
export class NylasService extends MarloBaseService {
  private readonly returnUrl = inject(NYLAS_RETURN_URL);

  readonly endPoints = {
    auth: '/api/v1/nylas/auth',
    contacts: '/api/v1/{user_pk}/nylas/contacts',
  };

  /** The page on which the owner of the address consents; it leads back to the app with a code. */
  getAuthenticationUrl(loginHint: string): Observable<string> {
    const params = { redirect_uri: this.returnUrl, login_hint: loginHint };
    return this.http.get<{ auth_url: string }>(this.url(this.endPoints.auth), { params }).pipe(
      map(answer => answer.auth_url),
      tap(() => localStorage.setItem(EMAIL_CONSENT_KEY, 'asked')),
      catchError(this.handleError),
    );
  }

  /** Whether this user has asked for a consent: anybody's link can bring one, for a mailbox of their own. It serves once. */
  redeemConsent(): boolean {
    const isOurs = !!localStorage.getItem(EMAIL_CONSENT_KEY);
    localStorage.removeItem(EMAIL_CONSENT_KEY);
    return isOurs;
  }

  getAllAndImportEmailContacts(user: MarloUser, code: string): Observable<EmailContactsImport> {
    return this.postRepeatable<Record<'new_contacts' | 'merged_contacts', Values<Contact>[]>>(
      this.url(this.endPoints.contacts, { user_pk: user.pk }),
      { code },
      longCall(),
    ).pipe(
      map(answer => ({
        newContacts: Contact.newArrayFromObjects(answer.new_contacts),
        updatedContacts: Contact.newArrayFromObjects(answer.merged_contacts),
      })),
      catchError(this.handleError),
    );
  }
}
