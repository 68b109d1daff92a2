import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { filledIn } from '../../classes/record';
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

  it('runs groups that a caller has cut, so many at a time, and joins them in their order', () => {
    const service = TestBed.inject(ContactNotesService);
    const notes = ['a', 'b', 'c', 'd', 'e'].map(text => new ContactNote({ contact_id: text, notes: text }));
    const calls = service.splitBulkCreateContactNotes(notes, 2).map(group => service.createContactNotes(group, user));
    const results: string[] = [];
    service
      .runContactNotesObservablesParallel(calls, 2)
      .subscribe(all => results.push(...all.map(note => note.notes!)));
    for (const size of [4, 1]) {
      const requests = open();
      expect(requests).toHaveLength(size);
      requests.reverse().forEach(request => request.flush({ ...(request.request.body as ContactNote), id: 'n' }));
    }
    expect(results).toEqual(['a', 'b', 'c', 'd', 'e']);
  });

  it('gives everybody the corrected text once, after some have got the first one', () => {
    const service = TestBed.inject(ContactNotesService);
    const form = {};
    const save = (notes: string) =>
      service
        .bulkCreateContactNotes(
          ['ann', 'bo'].map(contact_id => filledIn(form, new ContactNote({ contact_id, notes }))),
          user,
        )
        .subscribe({ error: () => {} });
    save('Frist');
    const [ann, bo] = open();
    const stored = { ...(ann.request.body as ContactNote), id: 'n1' };
    ann.flush(stored);
    bo.flush(null, { status: 400, statusText: 'Refused' });

    save('First');
    const change = TestBed.inject(HttpTestingController).expectOne(({ method }) => method === 'PATCH');
    expect([change.request.url, change.request.body]).toEqual([
      expect.stringMatching(/n1$/),
      expect.objectContaining({ notes: 'First' }),
    ]);
    change.flush({ ...stored, notes: 'First' });
    expect(open().map(({ request }) => request.body)).toMatchObject([{ contact_id: 'bo', notes: 'First' }]);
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
