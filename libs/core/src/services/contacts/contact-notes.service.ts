import { Injectable } from '@angular/core';
import { Observable, catchError, concatMap, from, map, tap } from 'rxjs';
import { ContactNote } from '../../classes/contacts/contact-note';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { withContactId } from '../rest/attached-contact';
import { MarloBaseService } from '../rest/marlo-base.service';
import { writeEach } from '../rest/bulk-write';
import { joinLists } from '../rest/paged-list';
import { splitArrays } from '../../utils/split-arrays';

/** Notes in one group of a bulk creation, and groups that run at the same time. */
export const NUM_CONTACT_NOTES_IN_BULK_GROUP = 10;

/** Hears of each note that has arrived, whatever becomes of the others. */
type OnCreated = (note: ContactNote) => void;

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
    const url = this.url(this.endPoints.contactNotes, { user_pk: user.pk });
    return this.http.post<Values<ContactNote>>(url, withContactId(note)).pipe(
      map(values => new ContactNote(values)),
      catchError(this.handleError),
    );
  }

  updateContactNote(note: ContactNote, user: MarloUser): Observable<ContactNote> {
    return this.patch<Values<ContactNote>>(this.noteUrl(note, user), withContactId(note)).pipe(
      map(values => new ContactNote(values)),
    );
  }

  deleteContactNote(note: ContactNote, user: MarloUser): Observable<ContactNote> {
    return this.http.delete(this.noteUrl(note, user)).pipe(this.answerDeleted(note));
  }

  createContactNotes(notes: readonly ContactNote[], user: MarloUser, onCreated?: OnCreated): Observable<ContactNote[]> {
    return writeEach(notes, note => this.createContactNote(note, user).pipe(tap(onCreated)));
  }

  bulkCreateContactNotes(
    notes: readonly ContactNote[],
    user: MarloUser,
    onCreated?: OnCreated,
  ): Observable<ContactNote[]> {
    return this.runContactNotesObservablesParallel(
      this.splitBulkCreateContactNotes(notes).map(group => this.createContactNotes(group, user, onCreated)),
    );
  }

  splitBulkCreateContactNotes(notes: readonly ContactNote[], size = NUM_CONTACT_NOTES_IN_BULK_GROUP): ContactNote[][] {
    return splitArrays(notes, size);
  }

  /** Runs prepared calls side by side, `size` of them at a time, and joins their lists. */
  runContactNotesObservablesParallel(
    calls: readonly Observable<ContactNote[]>[],
    size = NUM_CONTACT_NOTES_IN_BULK_GROUP,
  ): Observable<ContactNote[]> {
    return from(splitArrays(calls, size)).pipe(
      concatMap(batch => writeEach(batch, call => call)),
      map(lists => lists.flat()),
      joinLists(),
    );
  }

  private noteUrl(note: ContactNote, user: MarloUser): string {
    return this.url(this.endPoints.contactNotesByContactNoteID, { user_pk: user.pk, contact_note_id: note.id });
  }
}
