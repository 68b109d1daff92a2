import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { MarloUser } from '../../classes/user/marlo-user';
import { ContactNotesService } from './contact-notes.service';

describe('ContactNotesService', () => {
  const user = new MarloUser({ pk: 7 });
  const open = () => TestBed.inject(HttpTestingController).match(request => request.url.endsWith('/7/contact-notes'));

  it('creates many notes in batches of a hundred and yields them in their order', () => {
    const notes = Array.from({ length: 230 }, (_, index) => new ContactNote({ contact_id: 'c', notes: `${index}` }));
    let created: ContactNote[] | undefined;
    TestBed.inject(ContactNotesService)
      .bulkCreateContactNotes(notes, user)
      .subscribe(result => (created = result));

    const batches = [100, 100, 30].map(size => {
      const requests = open();
      expect(requests).toHaveLength(size);
      requests.reverse().forEach(request => request.flush({ ...(request.request.body as ContactNote), id: 'n' }));
    });
    expect(batches).toHaveLength(3);
    expect(created?.map(note => note.notes)).toEqual(notes.map(note => note.notes));
  });

  it('answers an empty list without a request', () => {
    const results: ContactNote[][] = [];
    TestBed.inject(ContactNotesService)
      .bulkCreateContactNotes([], user)
      .subscribe(result => results.push(result));
    expect(results).toEqual([[]]);
    TestBed.inject(HttpTestingController).verify();
  });

  it('sends the id of an attached contact in its place', () => {
    const note = new ContactNote({ notes: 'Hi', contact: new Contact({ id: 'c1' }) });
    TestBed.inject(ContactNotesService).createContactNote(note, user).subscribe();
    expect(open()[0].request.body).toEqual({ notes: 'Hi', contact_id: 'c1' });
    expect(note.contact).toBeDefined();
  });
});
