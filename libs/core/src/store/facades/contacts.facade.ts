import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contact';
import { ContactNote } from '../../classes/contact-note';
import { Task } from '../../classes/task';
import { ContactType } from '../../constants/contact-types';
import { ofAction, resultOf } from '../actions/action';
import * as imports from '../actions/contact-imports.actions';
import { AddContactNote } from '../actions/contact-notes.actions';
import * as actions from '../actions/contacts.actions';
import { AddProspectAndReachout, GetProspects } from '../actions/prospects.actions';
import { TasksQuery } from '../queries/tasks.query';
import * as selectors from '../selectors/contacts.selectors';

/** The one door through which screens read and change contacts. */
@Injectable({ providedIn: 'root' })
export class ContactsFacade {
  private readonly store = inject(Store);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly actions$ = inject(Actions);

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
  readonly lastImportedContacts$ = this.store.select(selectors.getLastImportedContacts);

  readonly addContactSuccess$ = this.actions$.pipe(resultOf(actions.AddContactSuccess, 'contact'));
  readonly updateContactSuccess$ = this.actions$.pipe(resultOf(actions.UpdateContactSuccess, 'contact'));
  readonly bulkDeleteContactsSuccess$ = this.actions$.pipe(resultOf(actions.DeleteManyContactSuccess, 'contacts'));
  readonly bulkAddNoteTagsSuccess$ = this.actions$.pipe(resultOf(actions.BulkAddNoteTagsSuccess, 'contacts'));
  readonly bulkCategorizeContactsSuccess$: Observable<{ contacts: Contact[]; tasks: Task[] }> = this.actions$.pipe(
    ofAction(actions.BulkCategorizeContactsSuccess),
  );
  readonly loadLatestContactsSuccess$ = this.actions$.pipe(resultOf(actions.LoadLatestContactsSuccess, 'contacts'));
  readonly loadContactError$ = this.actions$.pipe(ofAction(actions.LoadContactByIdError));
  readonly importContactsSuccess$ = this.actions$.pipe(resultOf(imports.ImportContactsSuccess, 'contacts'));
  readonly importContactsError$ = this.actions$.pipe(resultOf(imports.ImportContactsError, 'error'));
  readonly getEmailContactsAuthURLSuccess$ = this.actions$.pipe(
    resultOf(imports.GetEmailContactsAuthURLSuccess, 'url'),
  );
  readonly getEmailContactsAuthURLError$ = this.actions$.pipe(resultOf(imports.GetEmailContactsAuthURLError, 'error'));

  /** Asks by the person's user id. */
  isTeamCareTeamMember$(id: string | number | undefined): Observable<boolean> {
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

  getContactById(id: string): void {
    this.store.dispatch(new actions.LoadContactById(id));
  }

  getContactByPartnerSystemId(partnerSystemId: string): void {
    this.store.dispatch(new actions.LoadContactByPartnerSystemId(partnerSystemId));
  }

  // Changes

  addContact(contact: Contact): void {
    this.store.dispatch(new actions.AddContact(contact));
  }

  addContactWithImage(contact: Contact, image: Blob): void {
    this.store.dispatch(new actions.AddContactWithImage(contact, image));
  }

  addProspectAndReachout(contact: Contact, task: Task): void {
    this.store.dispatch(new AddProspectAndReachout(contact, task));
  }

  addContactNote(contactNote: ContactNote): void {
    this.store.dispatch(new AddContactNote(contactNote));
  }

  updateContact(contact: Contact): void {
    this.store.dispatch(new actions.UpdateContact(contact));
  }

  updateContactWithImage(contact: Contact, image: Blob): void {
    this.store.dispatch(new actions.UpdateContactWithImage(contact, image));
  }

  updateContacts(contacts: Contact[]): void {
    this.store.dispatch(new actions.UpdateManyContact(contacts));
  }

  deleteContact(contact: Contact): void {
    this.store.dispatch(new actions.DeleteContact(contact));
  }

  deleteContacts(contacts: Contact[]): void {
    this.store.dispatch(new actions.DeleteManyContact(contacts));
  }

  bulkAddNoteTags(contacts?: Contact[] | null, contactNotes?: ContactNote[] | null): void {
    this.store.dispatch(new actions.BulkAddNoteTags(contacts, contactNotes));
  }

  bulkCategorizeContacts(contacts?: Contact[] | null, tasks?: Task[] | null): void {
    this.store.dispatch(new actions.BulkCategorizeContacts(contacts, tasks));
  }

  mergeContact(contactA: Contact, contactB: Contact): void {
    this.store.dispatch(new actions.MergeContact([contactA, contactB]));
  }

  resetMergeContact(): void {
    this.store.dispatch(new actions.ResetMergeContact());
  }

  // Selection

  toggleSelectedContact(contactId: string): void {
    this.store.dispatch(new actions.ToggleSelectedContactId(contactId));
  }

  setSelectedContacts(contacts: readonly Contact[]): void {
    this.store.dispatch(new actions.SetSelectedContactIds(contacts.map(({ id }) => id)));
  }

  clearSelectedContacts(): void {
    this.store.dispatch(new actions.SetSelectedContactIds([]));
  }

  // Imports and exports

  importContacts(contacts: Contact[], origin?: string): void {
    this.store.dispatch(new imports.ImportContacts(contacts, origin));
  }

  resetImportedContacts(): void {
    this.store.dispatch(new imports.ResetImportContacts());
  }

  getEmailContactsAuthURL(loginHint: string): void {
    this.store.dispatch(new imports.GetEmailContactsAuthURL(loginHint));
  }

  importEmailContacts(code: string): void {
    this.store.dispatch(new imports.ImportEmailContacts(code));
  }

  exportProspects(): void {
    this.store.dispatch(new GetProspects());
  }
}
