import { Injectable } from '@angular/core';
import { Observable, map } from 'rxjs';
import { ContactNote } from '../../classes/contacts/contact-note';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { withContactId } from '../rest/attached-contact';
import { Creation } from '../rest/creations';
import { MarloBaseService } from '../rest/marlo-base.service';
import { inOrder } from '../rest/paged-list';
import { splitArrays } from '../../utils/split-arrays';

/** Notes in a group of a bulk creation, and groups that are under way at the same time. */
export const NUM_CONTACT_NOTES_IN_BULK_GROUP = 10;

/** The notes that the user writes about contacts. */
@Injectable({ providedIn: 'root' })
export class ContactNotesService extends MarloBaseService {
  readonly endPoints = {
    contactNotes: '/api/v1/{user_pk}/contact-notes',
    contactNotesSinceDate: '/api/v1/{user_pk}/contact-notes?since_date_timestamp={since_date_timestamp}',
    contactNotesByContactNoteID: '/api/v1/{user_pk}/contact-notes/{contact_note_id}',
  };

  listContactNotes(user: MarloUser): Observable<ContactNote[]> {
    return this.list(ContactNote, this.url(this.endPoints.contactNotes, { user_pk: user.pk }));
  }

  listContactNotesSinceDate(user: MarloUser, sinceDate: string): Observable<ContactNote[]> {
    const values = { user_pk: user.pk, since_date_timestamp: sinceDate };
    return this.list(ContactNote, this.url(this.endPoints.contactNotesSinceDate, values));
  }

  createContactNote(note: ContactNote, user: MarloUser): Observable<ContactNote> {
    return this.create(note, this.newNote(user));
  }

  updateContactNote(note: ContactNote, user: MarloUser): Observable<ContactNote> {
    return this.patch<Values<ContactNote>>(this.noteUrl(note, user), withContactId(note)).pipe(
      map(values => new ContactNote(values)),
    );
  }

  deleteContactNote(note: ContactNote, user: MarloUser): Observable<ContactNote> {
    return this.http.delete(this.noteUrl(note, user)).pipe(this.answerDeleted(note));
  }

  createContactNotes(notes: readonly ContactNote[], user: MarloUser): Observable<ContactNote[]> {
    return this.createEach(notes, this.newNote(user));
  }

  /** In one call, so that a second try knows of all that have arrived. */
  bulkCreateContactNotes(notes: readonly ContactNote[], user: MarloUser): Observable<ContactNote[]> {
    return this.createEach(notes, this.newNote(user), NUM_CONTACT_NOTES_IN_BULK_GROUP ** 2);
  }

  splitBulkCreateContactNotes(notes: readonly ContactNote[], size = NUM_CONTACT_NOTES_IN_BULK_GROUP): ContactNote[][] {
    return splitArrays(notes, size);
  }

  /** The notes of all calls, in their order. */
  runContactNotesObservablesParallel(
    calls: readonly Observable<ContactNote[]>[],
    size = NUM_CONTACT_NOTES_IN_BULK_GROUP,
  ): Observable<ContactNote[]> {
    return inOrder(calls, call => call, size).pipe(map(groups => groups.flat()));
  }

  private newNote(user: MarloUser): Creation<ContactNote> {
    return {
      url: this.url(this.endPoints.contactNotes, { user_pk: user.pk }),
      read: values => new ContactNote(values),
      latest: since => this.listContactNotesSinceDate(user, since),
    };
  }

  private noteUrl(note: ContactNote, user: MarloUser): string {
    return this.url(this.endPoints.contactNotesByContactNoteID, { user_pk: user.pk, contact_note_id: note.id });
  }
}
