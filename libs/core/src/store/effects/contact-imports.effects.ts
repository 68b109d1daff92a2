import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, defer, EMPTY, from, map, switchMap, tap, timer } from 'rxjs';
import { Contact } from '../../classes/contact';
import { ContactService, MOBILE_FULL_SYNC, PHONE_ORIGIN } from '../../services/contact.service';
import { NylasService } from '../../services/nylas.service';
import { PhoneContactsService } from '../../services/phone-contacts.service';
import { loadPhoneNumbers } from '../../services/phone-numbers';
import { ErrorTrackerService } from '../../services/platform/error-tracker.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/contact-imports.actions';
import { errorNotice } from '../error-notice';
import { selectAllContacts } from '../selectors/contacts.selectors';
import { writeEffect } from '../write-effects';

const EMAIL_ORIGIN = 'email';
/** By then the first screen stands. */
const START_MS = 2000;

/** Brings in people from outside: the phone's address book, e-mail accounts, social networks. */
@Injectable()
export class ContactImportsEffects {
  private readonly actions$ = inject(Actions);
  private readonly contactService = inject(ContactService);
  private readonly phoneContactsService = inject(PhoneContactsService);
  private readonly nylasService = inject(NylasService);
  private readonly errorTracker = inject(ErrorTrackerService);
  private readonly allContacts = inject(Store).selectSignal(selectAllContacts);

  /** Screens match contacts by their phone numbers without waiting. */
  readonly loadPhoneNumbers$ = createEffect(
    () =>
      timer(START_MS).pipe(
        switchMap(() => loadPhoneNumbers()),
        catchError(() => EMPTY),
      ),
    { dispatch: false },
  );

  readonly importContacts$ = writeEffect(actions.ImportContacts, {
    call: ({ contacts, origin }, user) =>
      defer(loadPhoneNumbers).pipe(
        map(() => {
          const incoming = contacts.map(contact => new Contact({ ...contact, origin: origin ?? contact.origin }));
          const known = this.contactService.getContactMapping(this.allContacts());
          return this.contactService.findNewContactsFromMapping(incoming, known, origin);
        }),
        switchMap(unknown =>
          this.contactService.importContacts(unknown, user).pipe(
            tap({
              error: error => this.errorTracker.captureException(error, { marlo_error: origin ?? MOBILE_FULL_SYNC }),
            }),
          ),
        ),
      ),
    success: (contacts, { origin }) => new actions.ImportContactsSuccess(contacts, origin),
    error: (error, { origin }) => new actions.ImportContactsError(error, origin),
  });

  readonly importPhoneContacts$ = writeEffect(actions.ImportPhoneContacts, {
    call: ({ contacts, contactMapping }) =>
      from(this.phoneContactsService.getContactsFromPhoneContacts(contacts)).pipe(
        map(entries => [
          ...this.contactService.findNewMobileContacts(entries, contactMapping),
          ...this.contactService.findMergedMobileExistingContacts(entries, contactMapping),
        ]),
      ),
    success: contacts =>
      contacts.length
        ? new actions.ImportContacts(contacts, PHONE_ORIGIN)
        : new actions.ImportContactsSuccess([], PHONE_ORIGIN),
    error: error => new actions.ImportContactsError(error, PHONE_ORIGIN),
  });

  readonly getEmailContactsAuthURL$ = writeEffect(actions.GetEmailContactsAuthURL, {
    call: ({ loginHint }) => this.nylasService.getAuthenticationUrl(loginHint),
    success: url => new actions.GetEmailContactsAuthURLSuccess(url),
    error: error => new actions.GetEmailContactsAuthURLError(error),
    recordId: () => 'consent page',
  });

  /** The back end has merged the mailbox with the user's contacts already. */
  readonly importEmailContacts$ = writeEffect(actions.ImportEmailContacts, {
    call: ({ code }, user) => this.nylasService.getAllAndImportEmailContacts(user, code),
    success: ({ newContacts, updatedContacts }) =>
      new actions.ImportContactsSuccess([...newContacts, ...updatedContacts], EMAIL_ORIGIN),
    error: error => new actions.ImportContactsError(error, EMAIL_ORIGIN),
  });

  /** An import goes on after its screen has closed. */
  readonly notifyOfFailure$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.ImportContactsError),
      map(() => errorNotice('contacts_import_failed')),
    ),
  );
}
