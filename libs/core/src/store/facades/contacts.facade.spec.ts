/*
 * Checks that ContactsFacade dispatches copies of what it is given. It relies on NgRx's default
 * runtime checks, which in development deep-freeze dispatched actions, so that a record passed on
 * uncopied would come out frozen.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { Task } from '../../classes/tasks/task';
import { ContactsFacade } from './contacts.facade';

describe('ContactsFacade', () => {
  it('leaves a screen its own records to go on editing', () => {
    // An empty store is enough, since freezing an action needs no reducer, and no effects are
    // registered to carry out the requests.
    TestBed.configureTestingModule({ providers: [provideStore({}), provideEffects()] });
    const facade = TestBed.inject(ContactsFacade);
    const [contact, task, note] = [new Contact({ id: 'ann' }), new Task(), new ContactNote({})];
    const contacts = [contact];

    void facade.addContact(contact);
    void facade.addContactWithImage(contact, new Blob());
    void facade.addProspectAndReachout(contact, task);
    void facade.addContactNote(note);
    void facade.updateContact(contact);
    void facade.updateContacts(contacts);
    void facade.bulkAddNoteTags(contacts, [note]);
    void facade.bulkCategorizeContacts(contacts, [task]);
    void facade.mergeContact(contact, contact);
    void facade.importContacts(contacts);
    void facade.deleteContacts(contacts);

    // The tags are listed apart from the contact because a shallow copy would share that array and
    // have it frozen too. The contacts array is listed because copying only its members would not
    // protect the list itself.
    expect([contact, contact.tags, contacts, task, note].filter(Object.isFrozen)).toEqual([]);
  });
});
