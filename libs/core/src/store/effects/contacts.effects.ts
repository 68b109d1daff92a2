import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable, catchError, filter, map, of, switchMap, throwError } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { changesOf } from '../../classes/record';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { ContactNotesService } from '../../services/contacts/contact-notes.service';
import { ContactService } from '../../services/contacts/contact.service';
import { PartlyRefused, arrivedOf } from '../../services/rest/bulk-write';
import { isPlannedAs } from '../../services/tasks/task-rules';
import { NUM_TASKS_IN_BULK_GROUP, TasksService } from '../../services/tasks/tasks.service';
import { ofAction } from '../actions/action';
import { LoadLatestContactContentsSuccess } from '../actions/contact-contents.actions';
import { AddContactNoteSuccess, LoadLatestContactNotesSuccess } from '../actions/contact-notes.actions';
import * as actions from '../actions/contacts.actions';
import { EMPTY_ACTION } from '../actions/empty.action';
import { LoadLatestPartnerOrdersSuccess } from '../actions/partner-orders.actions';
import { AddManyTasksSuccess, LoadLatestTasksSuccess, SkipFutureFollowups } from '../actions/tasks.actions';
import { LoadLatestUserOrdersSuccess } from '../actions/user-orders.actions';
import { errorNotice, refusalNotice } from '../error-notice';
import { keepUnchanged } from '../loads/keep-unchanged';
import { loadEffects, loadOnceEffects } from '../loads/load-effects';
import { selectTasksByContact } from '../queries/task-joins';
import { contactLoads } from '../reducers/contacts.reducer';
import {
  getContactsLastLoaded,
  getContactsLoaded,
  getContactsState,
  getContactsWithTasksLoaded,
  selectEntitiesContact,
} from '../selectors/contacts.selectors';
import { getTasksState } from '../selectors/tasks.selectors';
import { isTold } from '../changes/own-notices';
import { confirmedRecord, isGone } from '../changes/record-changes';
import { writeEffect } from '../changes/write-effects';

/** Loads the contacts and saves what happens to them. */
@Injectable()
export class ContactsEffect {
  private readonly actions$ = inject(Actions);
  private readonly contactService = inject(ContactService);
  private readonly contactNotesService = inject(ContactNotesService);
  private readonly tasksService = inject(TasksService);
  private readonly keepUnchanged = keepUnchanged(selectEntitiesContact);
  private readonly store = inject(Store);
  private readonly tasksState = this.store.selectSignal(getTasksState);
  private readonly tasksByContact = this.store.selectSignal(selectTasksByContact);

  private readonly loads = loadEffects(contactLoads, {
    all: user => this.contactService.loadContactsPaginated(user).pipe(this.keepUnchanged),
    latest: (user, since) => this.contactService.loadContactsSinceDatePaginated(user, since),
    getLoaded: getContactsLoaded,
    getLastLoaded: getContactsLastLoaded,
  });
  readonly loadAllContacts$ = this.loads.all$;
  readonly loadLatestContacts$ = this.loads.latest$;
  readonly loadLatestContactsOrAll$ = this.loads.latestOrAll$;

  private readonly withTasks = loadOnceEffects({
    ifNotLoaded: actions.LoadAllContactsWithTasksIfNotLoaded,
    load: actions.LoadAllContactsWithTasks,
    call: user => this.contactService.loadContactsWithTasksPaginated(user),
    success: contacts => new actions.LoadAllContactsWithTasksSuccess(contacts),
    error: error => new actions.LoadAllContactsWithTasksError(error),
    getLoaded: getContactsWithTasksLoaded,
  });
  readonly loadContactsWithTasksIfNotLoaded$ = this.withTasks.ifNotLoaded$;
  readonly loadContactsWithTasks$ = this.withTasks.load$;

  readonly loadContactById$ = writeEffect(actions.LoadContactById, {
    call: ({ contactId }, user) => this.contactService.getContactByID(contactId, user),
    success: contact => new actions.LoadContactByIdSuccess(contact),
    error: (error, { contactId }) => new actions.LoadContactByIdError(error, contactId),
    expectsRecord: true,
  });

  /** Nobody may have this id; then the answer is a blank contact. */
  readonly loadContactByPartnerSystemId$ = writeEffect(actions.LoadContactByPartnerSystemId, {
    call: ({ partnerSystemId }, user) => this.contactService.getContactByPartnerSystemID(partnerSystemId, user),
    success: contact => (contact.id ? new actions.LoadContactByPartnerSystemIdSuccess(contact) : []),
    error: error => new actions.LoadContactByPartnerSystemIdError(error),
  });

  // One contact

  readonly addContact$ = writeEffect(actions.AddContact, {
    call: ({ contact }, user) => this.contactService.createContact(contact, user),
    success: contact => new actions.AddContactSuccess(contact),
    error: error => new actions.AddContactError(error),
  });

  /** A contact whose picture is refused exists all the same: to add it again would make a second one. */
  readonly addContactWithImage$ = writeEffect(actions.AddContactWithImage, {
    call: ({ contact, image }, user) =>
      this.contactService.createContact(contact, user).pipe(
        switchMap(saved =>
          this.addImage(saved, image, user).pipe(
            map((withImage): Action[] => [new actions.AddContactSuccess(withImage)]),
            catchError(() => of([new actions.AddContactSuccess(saved), errorNotice('contact_saved_without_picture')])),
          ),
        ),
      ),
    success: results => results,
    error: error => new actions.AddContactError(error),
  });

  readonly updateContact$ = writeEffect(actions.UpdateContact, {
    call: ({ contact }, user) => this.contactService.updateContact(contact, user),
    success: (saved, { contact }) => [new actions.UpdateContactSuccess(saved), ...endOfFollowups([contact])],
    error: (error, { contact }) => new actions.UpdateContactError(error, [contact]),
    slice: getContactsState,
  });

  readonly updateContactWithImage$ = writeEffect(actions.UpdateContactWithImage, {
    call: ({ contact, image }, user) =>
      this.contactService
        .updateContact(contact, user)
        .pipe(
          switchMap(saved =>
            this.addImage(saved, image, user).pipe(
              catchError(error => throwError(() => new PartlyRefused(error, [saved]))),
            ),
          ),
        ),
    success: (saved, { contact }) => [new actions.UpdateContactSuccess(saved), ...endOfFollowups([contact])],
    error: (error, { contact }) => new actions.AddContactError(error, [contact]),
    slice: getContactsState,
  });

  readonly deleteContact$ = writeEffect(actions.DeleteContact, {
    call: ({ contact }, user) => this.contactService.deleteContact(contact, user),
    success: contact => new actions.DeleteContactSuccess(contact),
    error: (error, { contact }) => new actions.DeleteContactError(error, [contact]),
  });

  // Many contacts

  readonly updateManyContacts$ = writeEffect(actions.UpdateManyContact, {
    call: ({ contacts }, user) => this.contactService.updateContacts(contacts, user),
    success: (saved, { contacts }) => [new actions.UpdateManyContactSuccess(saved), ...endOfFollowups(contacts)],
    error: (error, { contacts }) => new actions.UpdateManyContactError(error, contacts),
  });

  readonly deleteManyContacts$ = writeEffect(actions.DeleteManyContact, {
    call: ({ contacts }, user) => this.contactService.deleteContacts(contacts, user),
    success: contacts => new actions.DeleteManyContactSuccess(contacts),
    error: (error, { contacts }) => new actions.DeleteManyContactError(error, contacts),
  });

  readonly bulkAddNoteTags$ = writeEffect(actions.BulkAddNoteTags, {
    call: ({ contacts, contactNotes }, user) =>
      this.updateWith(contacts, this.contactNotesService.bulkCreateContactNotes(contactNotes ?? [], user), user),
    success: ([contacts, notes]) => [
      new actions.BulkAddNoteTagsSuccess(contacts, notes),
      ...notes.map(note => new AddContactNoteSuccess(note)),
    ],
    error: (error, { contacts }) => new actions.BulkAddNoteTagsError(error, contacts ?? []),
  });

  readonly bulkCategorizeContacts$ = writeEffect(actions.BulkCategorizeContacts, {
    // the types come last: who has the new one already is nobody whom the user would pick again
    call: ({ contacts, tasks }, user) =>
      this.tasksService.createMultipleTasks(this.withoutKnown(tasks ?? []), user, NUM_TASKS_IN_BULK_GROUP).pipe(
        catchError(error => {
          this.showTasks(arrivedOf(error));
          // of its parts, the failure would name tasks where contacts are looked for
          return throwError(() => (error instanceof PartlyRefused ? error.cause : error));
        }),
        switchMap(created =>
          this.contactService.updateContacts(contacts ?? [], user).pipe(
            map(saved => [saved, created] as const),
            catchError(error => {
              this.showTasks(created);
              return throwError(() => error);
            }),
          ),
        ),
      ),
    success: ([contacts, tasks], request) =>
      request.contacts || request.tasks
        ? [
            new actions.BulkCategorizeContactsSuccess(contacts, tasks),
            new AddManyTasksSuccess(tasks),
            ...endOfFollowups(request.contacts ?? []),
          ]
        : EMPTY_ACTION,
    error: (error, { contacts }) => new actions.BulkCategorizeContactsError(error, contacts ?? []),
  });

  /** Without the time of a load, the slices take the moved records and still ask for all later changes. */
  readonly mergeContact$ = writeEffect(actions.MergeContact, {
    call: ({ contacts }, user) => this.contactService.mergeContacts(contacts, user),
    success: merge => [
      new actions.MergeContactSuccess(merge.main_contact, merge.deleted_contacts),
      new LoadLatestTasksSuccess(merge.updated_tasks),
      new LoadLatestPartnerOrdersSuccess(merge.updated_partner_orders),
      new LoadLatestContactNotesSuccess(merge.updated_contact_note_items),
      new LoadLatestContactContentsSuccess(merge.updated_contact_content_items),
      new LoadLatestUserOrdersSuccess(merge.updated_user_orders),
    ],
    error: error => new actions.MergeContactError(error),
  });

  /** The screen that asked may have closed since. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(
        actions.AddContactError,
        actions.UpdateContactError,
        actions.UpdateManyContactError,
        actions.DeleteContactError,
        actions.DeleteManyContactError,
        actions.BulkAddNoteTagsError,
        actions.BulkCategorizeContactsError,
        actions.MergeContactError,
      ),
      filter(refusal => !isTold(refusal)),
      // what is saved beside a contact may have arrived: a mere "try again" would ask for it twice
      map(refusal =>
        refusalNotice(
          refusal,
          'contact_has_been_deleted',
          refusal instanceof actions.UpdateContactError ? 'contact_not_changed' : undefined,
        ),
      ),
    ),
  );

  /** Saves contacts and then creates what goes with them, of which a second try sends only what is missing. */
  private updateWith<T>(
    contacts: Contact[] | null | undefined,
    creation$: Observable<T>,
    user: MarloUser,
  ): Observable<[Contact[], T]> {
    return this.contactService.updateContacts(contacts ?? [], user).pipe(
      switchMap(saved =>
        creation$.pipe(
          map((created): [Contact[], T] => [saved, created]),
          catchError(error => throwError(() => new PartlyRefused(error, saved))),
        ),
      ),
    );
  }

  /** A second try has to know of them. Those that a load has brought before may have been changed or deleted since. */
  private showTasks(created: readonly Task[]): void {
    const known = this.tasksState();
    const unseen = created.filter(({ id }) => !confirmedRecord(known, id) && !isGone(known, id));
    this.store.dispatch(new AddManyTasksSuccess(unseen));
  }

  /** An earlier try may have made some of them. */
  private withoutKnown(tasks: readonly Task[]): Task[] {
    const known = this.tasksByContact();
    return tasks.filter(task => !known.get(task.contact_id)?.some(stored => isPlannedAs(stored, task)));
  }

  private addImage(contact: Contact, image: Blob, user: MarloUser): Observable<Contact> {
    return this.contactService
      .updateContactImage(contact, image, user)
      .pipe(map(picture_url => new Contact({ ...contact, picture_url })));
  }
}

/** Who is not interested is not to be followed up. A save that doesn't say so leaves alone what was planned since. */
function endOfFollowups(saved: readonly Contact[]): Action[] {
  const ids = saved
    .filter(contact => changesOf(contact).contact_type === ContactType.Not_Interested)
    .map(({ id }) => id);
  return ids.length ? [new SkipFutureFollowups(...ids)] : [];
}
