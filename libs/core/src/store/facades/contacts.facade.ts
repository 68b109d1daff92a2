/*
 * Serves screens that list, edit, merge, select, import or export contacts. State is read through
 * selectors, while separate streams pick successes and errors out of the action stream. Contact
 * records handed in are copied, wrapped in an action and given to Writes, together with the
 * success action to expect and, as a rule, the field of it to return. Methods that return nothing
 * only dispatch, so what comes of them has to be followed through the streams.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { recordsFrom } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import type { ContactMapping } from '../../services/contacts/contact-matching';
import type { PhonebookEntry } from '../../services/platform/phonebook.service';
import { Outcome } from '../../utils/outcome';
import { ofAction, resultOf } from '../actions/action';
import * as imports from '../actions/contact-imports.actions';
import { AddContactNote, AddContactNoteSuccess } from '../actions/contact-notes.actions';
import * as actions from '../actions/contacts.actions';
import { AddProspectAndReachout, GetProspects, GetProspectsSuccess } from '../actions/prospects.actions';
import { TasksQuery } from '../queries/tasks.query';
import * as selectors from '../selectors/contacts.selectors';
import { Writes } from '../changes/writes';

/** The one door through which screens read and change contacts. It dispatches copies: what screens edit stays theirs. */
@Injectable({ providedIn: 'root' })
export class ContactsFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  private readonly tasksQuery = inject(TasksQuery);
  /**
   * Emits an action after the reducers have handled it, so when a stream built on this fires, the
   * store already reflects that action.
   */
  private readonly actions$ = inject(Actions);

  /**
   * The select streams start with the current value and afterwards emit only when the selected
   * value changes.
   */
  readonly allContacts$ = this.store.select(selectors.selectAllContacts);
  readonly lastCreatedContact$ = this.tasksQuery.getLastCreatedContact();
  readonly teamMembers$ = this.store.select(selectors.getTeamCareTeamMembers);
  readonly teamCareInvitees$ = this.store.select(selectors.getTeamCareInvitees);
  readonly allTeamCareContacts$ = this.store.select(selectors.getAllTeamCareContacts);
  readonly brandPartners$ = this.store.select(selectors.getBrandPartners);
  readonly brandPartnerCustomers$ = this.store.select(selectors.getBrandPartnersCustomers);
  readonly selectedContacts$ = this.store.select(selectors.getSelectedContacts);

  readonly contactsLoading$ = this.store.select(selectors.getContactsLoading);
  readonly contactsLoaded$ = this.store.select(selectors.getContactsLoaded);
  readonly contactsLastLoaded$ = this.store.select(selectors.getContactsLastLoaded);
  readonly contactsWithTasksLoaded$ = this.store.select(selectors.getContactsWithTasksLoaded);
  readonly contactsMergedContact$ = this.store.select(selectors.getContactsMergedContact);
  readonly contactsImporting$ = this.store.select(selectors.getContactsImporting);
  readonly contactsImportComplete$ = this.store.select(selectors.getContactsImportComplete);
  readonly contactsImportError$ = this.store.select(selectors.getContactsImportError);
  readonly lastImportedContacts$ = this.store.select(selectors.getLastImportedContacts);

  /**
   * The methods addContact, addContactWithImage and addProspectAndReachout all expect
   * AddContactSuccess, so this stream does not tell which of them was used.
   */
  readonly addContactSuccess$ = this.actions$.pipe(resultOf(actions.AddContactSuccess, 'contact'));
  /**
   * Listens to the success of a single update only; updateContacts expects
   * UpdateManyContactSuccess, which is a different action.
   */
  readonly updateContactSuccess$ = this.actions$.pipe(resultOf(actions.UpdateContactSuccess, 'contact'));
  readonly bulkDeleteContactsSuccess$ = this.actions$.pipe(resultOf(actions.DeleteManyContactSuccess, 'contacts'));
  readonly bulkAddNoteTagsSuccess$ = this.actions$.pipe(resultOf(actions.BulkAddNoteTagsSuccess, 'contacts'));
  /**
   * Passes on the whole action, as two of its fields are wanted; the declared type narrows it to
   * contacts and tasks.
   */
  readonly bulkCategorizeContactsSuccess$: Observable<{ contacts: Contact[]; tasks: Task[] }> = this.actions$.pipe(
    ofAction(actions.BulkCategorizeContactsSuccess),
  );
  readonly loadLatestContactsSuccess$ = this.actions$.pipe(resultOf(actions.LoadLatestContactsSuccess, 'contacts'));
  /**
   * Hands over the error action itself, where the other error streams here pick out its error
   * field.
   */
  readonly loadContactError$ = this.actions$.pipe(ofAction(actions.LoadContactByIdError));
  /**
   * Both importContacts and importEmailContacts expect ImportContactsSuccess, so contacts from
   * either source arrive here.
   */
  readonly importContactsSuccess$ = this.actions$.pipe(resultOf(imports.ImportContactsSuccess, 'contacts'));
  readonly importContactsError$ = this.actions$.pipe(resultOf(imports.ImportContactsError, 'error'));
  readonly getEmailContactsAuthURLSuccess$ = this.actions$.pipe(
    resultOf(imports.GetEmailContactsAuthURLSuccess, 'url'),
  );
  readonly getEmailContactsAuthURLError$ = this.actions$.pipe(resultOf(imports.GetEmailContactsAuthURLError, 'error'));

  /** Asks by the person's user id. */
  isTeamCareTeamMember$(id: string | number | undefined): Observable<boolean> {
    // Each call returns a new observable. A template should therefore bind a kept reference: an
    // async pipe given a new one at every change detection would subscribe afresh each time.
    return this.store.select(selectors.getIsTeamCareTeamMember(id));
  }

  getContactsByContactType$(contactType: ContactType): Observable<Contact[]> {
    return this.store.select(selectors.selectAllContactsByContactType(contactType));
  }

  isContactSelected$(id: string): Observable<boolean> {
    return this.store.select(selectors.getIsContactSelected(id));
  }

  // Loads

  loadLatestContactsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestContactsOrAll());
  }

  loadAllContactsWithTasksIfNotLoaded(): void {
    this.store.dispatch(new actions.LoadAllContactsWithTasksIfNotLoaded());
  }

  /**
   * Dispatches a load and promises the contact it brings, rather than looking it up with a
   * selector. A LoadContactByIdError also shows up on loadContactError$.
   */
  getContactById(id: string): Promise<Outcome<Contact>> {
    return this.writes.send(new actions.LoadContactById(id), actions.LoadContactByIdSuccess, 'contact');
  }

  /**
   * Only dispatches, so unlike getContactById it gives the caller no outcome to await.
   */
  getContactByPartnerSystemId(partnerSystemId: string): void {
    this.store.dispatch(new actions.LoadContactByPartnerSystemId(partnerSystemId));
  }

  // Changes

  addContact(contact: Contact): Promise<Outcome<Contact>> {
    // The outcome is read from the success action, so whatever is settled while saving is to be
    // found there and not on the contact passed in.
    return this.writes.send(new actions.AddContact(new Contact(contact)), actions.AddContactSuccess, 'contact');
  }

  /**
   * Expects the same success action as addContact. The image is passed on without a copy, since
   * the contents of a Blob cannot be changed.
   */
  addContactWithImage(contact: Contact, image: Blob): Promise<Outcome<Contact>> {
    return this.writes.send(
      new actions.AddContactWithImage(new Contact(contact), image),
      actions.AddContactSuccess,
      'contact',
    );
  }

  /**
   * Contact and task travel in one request, but the outcome holds the contact alone.
   */
  addProspectAndReachout(contact: Contact, task: Task): Promise<Outcome<Contact>> {
    return this.writes.send(
      new AddProspectAndReachout(new Contact(contact), new Task(task)),
      actions.AddContactSuccess,
      'contact',
    );
  }

  /**
   * The outcome holds the note and not the contact it was written for.
   */
  addContactNote(contactNote: ContactNote): Promise<Outcome<ContactNote>> {
    return this.writes.send(new AddContactNote(new ContactNote(contactNote)), AddContactNoteSuccess, 'contactNote');
  }

  updateContact(contact: Contact): Promise<Outcome<Contact>> {
    return this.writes.send(new actions.UpdateContact(new Contact(contact)), actions.UpdateContactSuccess, 'contact');
  }

  /**
   * Shares its success action with updateContact, so a listener on updateContactSuccess$ need not
   * know whether an image came along.
   */
  updateContactWithImage(contact: Contact, image: Blob): Promise<Outcome<Contact>> {
    return this.writes.send(
      new actions.UpdateContactWithImage(new Contact(contact), image),
      actions.UpdateContactSuccess,
      'contact',
    );
  }

  /**
   * One action carries the whole list and gives one outcome for it. Both the array and the
   * contacts in it are new, so a screen can go on changing its own list.
   */
  updateContacts(contacts: Contact[]): Promise<Outcome<Contact[]>> {
    return this.writes.send(
      new actions.UpdateManyContact(Contact.newArrayFromObjects(contacts)),
      actions.UpdateManyContactSuccess,
      'contacts',
    );
  }

  deleteContact(contact: Contact): Promise<Outcome<Contact>> {
    return this.writes.send(new actions.DeleteContact(new Contact(contact)), actions.DeleteContactSuccess, 'contact');
  }

  /**
   * Expects DeleteManyContactSuccess, which is also what bulkDeleteContactsSuccess$ listens to;
   * deleteContact has a success action of its own and is not reported there.
   */
  deleteContacts(contacts: Contact[]): Promise<Outcome<Contact[]>> {
    return this.writes.send(
      new actions.DeleteManyContact(Contact.newArrayFromObjects(contacts)),
      actions.DeleteManyContactSuccess,
      'contacts',
    );
  }

  /**
   * A missing list stays null or undefined in the action, because the && guards skip the copying;
   * it is not turned into an empty list, so whoever handles the action must tell the two apart. An
   * empty array is truthy and is therefore copied like any other.
   */
  bulkAddNoteTags(contacts?: Contact[] | null, contactNotes?: ContactNote[] | null): Promise<Outcome<Contact[]>> {
    return this.writes.send(
      new actions.BulkAddNoteTags(
        contacts && Contact.newArrayFromObjects(contacts),
        contactNotes && recordsFrom(ContactNote, contactNotes),
      ),
      actions.BulkAddNoteTagsSuccess,
      'contacts',
    );
  }

  bulkCategorizeContacts(
    contacts?: Contact[] | null,
    tasks?: Task[] | null,
  ): Promise<Outcome<{ contacts: Contact[]; tasks: Task[] }>> {
    // No field name is given here, so the outcome holds contacts and tasks together. Missing lists
    // pass through the guards unchanged, as in bulkAddNoteTags.
    return this.writes.send(
      new actions.BulkCategorizeContacts(
        contacts && Contact.newArrayFromObjects(contacts),
        tasks && Task.newArrayFromObjects(tasks),
      ),
      actions.BulkCategorizeContactsSuccess,
    );
  }

  /**
   * The two copies are sent as an ordered pair with contactA first, so swapping the arguments
   * changes the request. The outcome holds only the mainContact field of the success action.
   */
  mergeContact(contactA: Contact, contactB: Contact): Promise<Outcome<Contact>> {
    return this.writes.send(
      new actions.MergeContact([new Contact(contactA), new Contact(contactB)]),
      actions.MergeContactSuccess,
      'mainContact',
    );
  }

  /**
   * No other method here dispatches this, mergeContact included, so a screen that wants the merge
   * state reset has to call it.
   */
  resetMergeContact(): void {
    this.store.dispatch(new actions.ResetMergeContact());
  }

  // Selection

  toggleSelectedContact(contactId: string): void {
    this.store.dispatch(new actions.ToggleSelectedContactId(contactId));
  }

  /**
   * Only the ids are dispatched, so the contacts themselves need no copying.
   */
  setSelectedContacts(contacts: readonly Contact[]): void {
    this.store.dispatch(new actions.SetSelectedContactIds(contacts.map(({ id }) => id)));
  }

  clearSelectedContacts(): void {
    // Clearing is done by setting an empty list, so the reducer needs no separate case for it.
    this.store.dispatch(new actions.SetSelectedContactIds([]));
  }

  // Imports and exports

  importContacts(contacts: Contact[], origin?: string): Promise<Outcome<Contact[]>> {
    // Without an origin, undefined is passed on and no default is filled in here.
    return this.writes.send(
      new imports.ImportContacts(Contact.newArrayFromObjects(contacts), origin),
      imports.ImportContactsSuccess,
      'contacts',
    );
  }

  /** The slice tells how it goes. */
  importPhoneContacts(entries: PhonebookEntry[], contactMapping: ContactMapping): void {
    this.store.dispatch(new imports.ImportPhoneContacts(entries, contactMapping));
  }

  resetImportedContacts(): void {
    this.store.dispatch(new imports.ResetImportContacts());
  }

  /**
   * Only promises the URL; opening it is left to the caller. Success and error can also be
   * followed on the two streams named after this method.
   */
  getEmailContactsAuthURL(loginHint: string): Promise<Outcome<string>> {
    return this.writes.send(
      new imports.GetEmailContactsAuthURL(loginHint),
      imports.GetEmailContactsAuthURLSuccess,
      'url',
    );
  }

  /**
   * Takes a code where importContacts takes records, yet expects the same success action, so here
   * too the outcome is a list of contacts.
   */
  importEmailContacts(code: string): Promise<Outcome<Contact[]>> {
    return this.writes.send(new imports.ImportEmailContacts(code), imports.ImportContactsSuccess, 'contacts');
  }

  /**
   * The result is typed unknown, so a caller has to narrow it before using it.
   */
  exportProspects(): Promise<Outcome<unknown>> {
    return this.writes.send(new GetProspects(), GetProspectsSuccess, 'result');
  }
}
