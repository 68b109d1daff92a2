/*
 * Turns a call about a contact into a store action and that action back into a stream, so that
 * callers and listeners need not know each other.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { resultOf } from '../actions/action';
import { ContactContact } from '../actions/contact-contact.actions';

/** Tells whoever listens that the user has reached out to a contact. */
@Injectable({ providedIn: 'root' })
export class ContactContactFacade {
  private readonly store = inject(Store);

  /**
   * Nothing is replayed, so a listener must subscribe before the contact is announced.
   */
  readonly contactContact$ = inject(Actions).pipe(resultOf(ContactContact, 'contact'));

  contactContacted(contact: Contact): void {
    this.store.dispatch(new ContactContact(contact));
  }
}
