/*
 * Follows one contact, or the notes of one contact, in the store, and emits only when that contact
 * or that list has become another object.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, distinctUntilChanged, map } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { getContactNotesByContact } from '../selectors/contact-notes.selectors';
import { selectEntitiesContact } from '../selectors/contacts.selectors';

/**
 * One shared array for all contacts without notes: a new one for each store change would pass
 * distinctUntilChanged and make the screens render again. It must not be changed in place.
 */
const NO_NOTES: ContactNote[] = [];

/** Joins the notes with the contacts that they are about. */
@Injectable({ providedIn: 'root' })
export class ContactNotesQuery {
  private readonly store = inject(Store);

  /**
   * Emits undefined while the contact isn't in the store.
   */
  getContactForContactNote(contactID: string): Observable<Contact | undefined> {
    return this.store.select(selectEntitiesContact).pipe(
      map(contacts => contacts[contactID]),
      distinctUntilChanged(),
    );
  }

  getContactNotesForContact(contact: Contact): Observable<ContactNote[]> {
    return this.store.select(getContactNotesByContact).pipe(
      map(notes => notes.get(contact.id) ?? NO_NOTES),
      distinctUntilChanged(),
    );
  }
}
