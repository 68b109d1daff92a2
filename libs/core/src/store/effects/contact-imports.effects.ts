/*
 * Brings contacts from the phone and from e-mail accounts into the store. Phone entries are first
 * turned into contacts and then passed on as an ImportContacts action, which filters out the known
 * people and sends the rest. E-mail contacts skip that step and are reported directly. All these
 * paths end in the same success or error action, with an origin that tells them apart.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, defer, EMPTY, map, switchMap, tap, timer } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactService, MOBILE_FULL_SYNC, PHONE_ORIGIN } from '../../services/contacts/contact.service';
import { loadPhoneNumbers } from '../../utils/phone-numbers';
import { ErrorTrackerService } from '../../services/platform/error-tracker.service';
import type { PhonebookEntry } from '../../services/platform/phonebook.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/contact-imports.actions';
import { errorNotice } from '../error-notice';
import { selectAllContacts } from '../selectors/contacts.selectors';
import { writeEffect } from '../changes/write-effects';

const EMAIL_ORIGIN = 'email';
/** By then the first screen stands. */
const START_MS = 2000;

/** Brings in people from outside: the phone's address book, e-mail accounts, social networks. */
@Injectable()
export class ContactImportsEffects {
  private readonly actions$ = inject(Actions);
  private readonly contactService = inject(ContactService);
  private readonly injector = inject(Injector);
  private readonly errorTracker = inject(ErrorTrackerService);
  private readonly allContacts = inject(Store).selectSignal(selectAllContacts);
  /** Few users import, so what reads their contacts comes when it is asked for. */
  private readonly nylasService$ = defer(() => import('../../services/contact-import/nylas.service')).pipe(
    map(({ NylasService }) => this.injector.get(NylasService)),
  );

  /** Screens match contacts by their phone numbers without waiting. */
  readonly loadPhoneNumbers$ = createEffect(
    () =>
      timer(START_MS).pipe(
        switchMap(() => loadPhoneNumbers()),
        catchError(() => EMPTY),
      ),
    { dispatch: false },
  );

  /**
   * Sends only people who are not among the stored contacts. Phone number support is loaded first,
   * and the matching runs after it.
   */
  readonly importContacts$ = writeEffect(actions.ImportContacts, {
    call: ({ contacts, origin }, user) =>
      defer(loadPhoneNumbers).pipe(
        map(() => {
          // The origin of the action takes precedence; a contact keeps its own only if the action
          // names none.
          const incoming = contacts.map(contact => new Contact({ ...contact, origin: origin ?? contact.origin }));
          // Read after the wait, so contacts that were stored in the meantime count as known.
          const known = this.contactService.getContactMapping(this.allContacts());
          return this.contactService.findNewContactsFromMapping(incoming, known, origin);
        }),
        switchMap(unknown =>
          this.contactService.importContacts(unknown, user).pipe(
            tap({
              // Only reports the error, which then travels on to the error action. It covers the
              // request itself, not a failure in loading or matching before it.
              error: error => this.errorTracker.captureException(error, { marlo_error: origin ?? MOBILE_FULL_SYNC }),
            }),
          ),
        ),
      ),
    success: (contacts, { origin }) => new actions.ImportContactsSuccess(contacts, origin),
    error: (error, { origin }) => new actions.ImportContactsError(error, origin),
    // each finds the people that the one before has brought
    recordId: () => 'import',
  });

  /**
   * Writes nothing itself. It collects the new people and the known ones whose phone entry brings
   * something to merge, and leaves the saving to importContacts$.
   */
  readonly importPhoneContacts$ = writeEffect(actions.ImportPhoneContacts, {
    call: ({ contacts, contactMapping }) =>
      defer(() => this.readEntries(contacts)).pipe(
        map(entries => [
          ...this.contactService.findNewMobileContacts(entries, contactMapping),
          ...this.contactService.findMergedMobileExistingContacts(entries, contactMapping),
        ]),
      ),
    // With nothing to import, the success is announced at once with an empty list, so whoever
    // waits for the import gets an answer without a further request.
    success: contacts =>
      contacts.length
        ? new actions.ImportContacts(contacts, PHONE_ORIGIN)
        : new actions.ImportContactsSuccess([], PHONE_ORIGIN),
    error: error => new actions.ImportContactsError(error, PHONE_ORIGIN),
  });

  readonly getEmailContactsAuthURL$ = writeEffect(actions.GetEmailContactsAuthURL, {
    // The service's code is fetched on demand, so a failed download ends in the error action just
    // as a refused request does.
    call: ({ loginHint }) => this.nylasService$.pipe(switchMap(nylas => nylas.getAuthenticationUrl(loginHint))),
    success: url => new actions.GetEmailContactsAuthURLSuccess(url),
    error: error => new actions.GetEmailContactsAuthURLError(error),
    newestOnly: true,
  });

  /** The back end has merged the mailbox with the user's contacts already. */
  readonly importEmailContacts$ = writeEffect(actions.ImportEmailContacts, {
    call: ({ code }, user) =>
      this.nylasService$.pipe(switchMap(nylas => nylas.getAllAndImportEmailContacts(user, code))),
    // New and updated contacts go into one list, the new ones first.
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

  /**
   * Phone number support has to be ready before the entries are converted. The service is taken
   * from the injector because its class is known only after the import. A failure of either step
   * rejects the promise and reaches the error branch of importPhoneContacts$.
   */
  private async readEntries(entries: readonly PhonebookEntry[]): Promise<Contact[]> {
    await loadPhoneNumbers();
    const { PhoneContactsService } = await import('../../services/contact-import/phone-contacts.service');
    return this.injector.get(PhoneContactsService).getContactsFromPhoneContacts(entries);
  }
}
