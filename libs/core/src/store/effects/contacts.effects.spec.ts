import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { ContactService, PHONE_ORIGIN } from '../../services/contacts/contact.service';
import { loadPhoneNumbers } from '../../utils/phone-numbers';
import { ErrorTrackerService } from '../../services/platform/error-tracker.service';
import { LOAD_LATEST_CONTACT_CONTENTS_SUCCESS } from '../actions/contact-contents.actions';
import * as imports from '../actions/contact-imports.actions';
import * as actions from '../actions/contacts.actions';
import { AddProspectAndReachout } from '../actions/prospects.actions';
import { LoadAllTasksSuccess, UpdateTask, UpdateTaskError } from '../actions/tasks.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { asAnswers } from '../changes/answers';
import { ContactsFacade } from '../facades/contacts.facade';
import { contactNotesReducer } from '../reducers/contact-notes.reducer';
import { contactsReducer } from '../reducers/contacts.reducer';
import { countriesReducer } from '../reducers/countries.reducer';
import { tasksReducer } from '../reducers/tasks.reducer';
import { userReducer } from '../reducers/user.reducer';
import { selectAllContactNotes } from '../selectors/contact-notes.selectors';
import * as selectors from '../selectors/contacts.selectors';
import { selectAllTasks } from '../selectors/tasks.selectors';
import { ContactImportsEffects } from './contact-imports.effects';
import { ContactNotesEffects } from './contact-notes.effects';
import { ContactsEffect } from './contacts.effects';
import { ProspectsEffect } from './prospects.effects';

describe('contacts in the store', () => {
  let store: Store;
  let facade: ContactsFacade;
  let dispatched: Action[];
  const ann = new Contact({ id: 'a', first_name: 'Ann', phone: '+15125550100' });
  const bo = new Contact({ id: 'b', first_name: 'Bo' });
  const picture = new File(['png'], 'ann.png');
  const refusal = { status: 400, statusText: 'Bad Request' };

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          contacts: contactsReducer,
          contactNotes: contactNotesReducer,
          countries: countriesReducer,
          tasks: tasksReducer,
          user: userReducer,
        }),
        provideEffects(ContactsEffect, ContactImportsEffects, ContactNotesEffects, ProspectsEffect),
      ],
    });
    store = TestBed.inject(Store);
    facade = TestBed.inject(ContactsFacade);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7 })));
    store.dispatch(new actions.LoadAllContactsSuccess([ann, bo], '1000'));
    dispatched = [];
    TestBed.inject(Actions).subscribe(action => dispatched.push(action));
  });

  const names = () =>
    store
      .selectSignal(selectors.selectAllContacts)()
      .map(contact => contact.rawFullName());
  const types = () => dispatched.map(({ type }) => type);
  const request = (method: string, path: string): TestRequest =>
    TestBed.inject(HttpTestingController).expectOne(
      ({ method: used, urlWithParams }) => used === method && urlWithParams.endsWith(`/7/${path}`),
    );
  const nothingAsked = () => TestBed.inject(HttpTestingController).verify();
  const allTasks = () => store.selectSignal(selectAllTasks)();
  const renamed = (contact: Contact, first_name: string) => new Contact({ ...contact, first_name });

  it('shows changes at once, each to its end, and takes back only what is refused', () => {
    facade.updateContact(renamed(ann, 'Anna'));
    facade.updateContact(renamed(bo, 'Bob'));
    expect(names()).toEqual(['Anna', 'Bob']);
    request('PATCH', 'contacts/b').flush(null, refusal);
    expect(names()).toEqual(['Anna', 'Bo']);
    request('PATCH', 'contacts/a').flush({ ...ann, first_name: 'Anna-Lena' });
    expect(names()).toEqual(['Anna-Lena', 'Bo']);
    expect(types()).toContain('[MARLO] SEND_MARLO_NOTIFICATION');
  });

  it('lets deleted contacts go at once, and brings back those that the back end keeps', () => {
    facade.deleteContacts([ann]);
    facade.deleteContact(bo);
    expect(names()).toEqual([]);
    request('DELETE', 'contacts/bulk/').flush(null);
    request('DELETE', 'contacts/b').flush(null, refusal);
    expect(names()).toEqual(['Bo']);
  });

  it('keeps those who are left when only some of many could be deleted', () => {
    const many = Array.from({ length: 101 }, (_, index) => new Contact({ id: `${index}`, first_name: `${index}` }));
    store.dispatch(new actions.LoadAllContactsSuccess(many, '1000'));
    facade.deleteContacts(many);
    const [first, second] = TestBed.inject(HttpTestingController).match(({ method }) => method === 'DELETE');
    first.flush(null);
    second.flush(null, refusal);
    expect(names()).toEqual(['100']);
  });

  it('drops the follow-ups of somebody who is not interested, alone, with a new picture or among many', () => {
    const declined = new Contact({ ...ann, contact_type: ContactType.Not_Interested });
    facade.updateContact(declined);
    request('PATCH', 'contacts/a').flush(declined);
    expect(types().slice(-2)).toEqual([actions.UPDATE_CONTACT_SUCCESS, '[TASK] SKIP_FUTURE_FOLLOWUPS']);

    facade.updateContactWithImage(declined, picture);
    request('PATCH', 'contacts/a').flush(declined);
    request('PUT', 'contacts/a/image').flush({ picture_url: '/new.png' });
    expect(types().slice(-2)).toEqual([actions.UPDATE_CONTACT_SUCCESS, '[TASK] SKIP_FUTURE_FOLLOWUPS']);
    expect(store.selectSignal(selectors.selectEntitiesContact)()['a']?.picture_url).toBe('/new.png');

    facade.bulkCategorizeContacts([declined], null);
    request('PATCH', 'contacts/bulk/').flush([declined]);
    expect(types().slice(-3)).toEqual([
      actions.BULK_CATEGORIZE_CONTACTS_SUCCESS,
      '[TASK] ADD_MANY_TASK_SUCCESS',
      '[TASK] SKIP_FUTURE_FOLLOWUPS',
    ]);
  });

  it('leaves the follow-ups of somebody who is not interested alone when something else is saved', () => {
    const declined = new Contact({ id: 'a', contact_type: ContactType.Not_Interested });
    store.dispatch(new actions.LoadAllContactsSuccess([declined], '1000'));
    const stored = () => store.selectSignal(selectors.selectEntitiesContact)()['a'];
    facade.updateContact(new Contact({ ...stored(), tags: ['vip'] }));
    request('PATCH', 'contacts/a').flush({ ...declined, tags: ['vip'] });
    facade.updateContacts([new Contact(stored())]);
    request('PATCH', 'contacts/bulk/').flush([declined]);
    expect(types()).not.toContain('[TASK] SKIP_FUTURE_FOLLOWUPS');
  });

  it('sends a picture only once its contact is saved, and keeps what was saved without it', () => {
    const save = () => facade.updateContactWithImage(renamed(ann, 'Anna'), picture);
    save();
    request('PATCH', 'contacts/a').flush(null, refusal);
    nothingAsked();
    expect([names(), types()]).toEqual([['Ann', 'Bo'], expect.arrayContaining([actions.ADD_CONTACT_ERROR])]);

    save();
    request('PATCH', 'contacts/a').flush(renamed(ann, 'Anna'));
    request('PUT', 'contacts/a/image').flush(null, refusal);
    expect([names(), types().includes(actions.UPDATE_CONTACT_SUCCESS)]).toEqual([['Anna', 'Bo'], false]);
  });

  it('keeps a new contact whose picture is refused: to add it again would make two', () => {
    facade.addContactWithImage(new Contact({ first_name: 'Cy' }), picture);
    request('POST', 'contacts').flush({ id: 'c', first_name: 'Cy' });
    request('PUT', 'contacts/c/image').flush(null, refusal);
    expect(types().slice(1)).toEqual([actions.ADD_CONTACT_SUCCESS, '[MARLO] SEND_MARLO_NOTIFICATION']);
    expect(names()).toContain('Cy');
  });

  it('merges two contacts with all that belongs to them, and misses no later change', () => {
    facade.mergeContact(bo, ann);
    const merge = request('POST', 'contacts/merge/');
    expect(merge.request.body).toEqual({ contact_ids: ['b', 'a'] });
    merge.flush({
      main_contact: renamed(ann, 'Ann Bo'),
      deleted_contacts: [bo],
      updated_contact_note_items: [{ id: 'n', contact_id: 'a', notes: 'Moved' }],
    });
    expect(types().slice(1)).toEqual([
      actions.MERGE_CONTACT_SUCCESS,
      '[TASK] LOAD_LATEST_TASKS_SUCCESS',
      '[PARTNER_ORDER] LOAD_LATEST_PARTNER_ORDERS_SUCCESS',
      '[CONTACT_NOTE] LOAD_LATEST_CONTACT_NOTES_SUCCESS',
      LOAD_LATEST_CONTACT_CONTENTS_SUCCESS,
      '[USER_ORDER] LOAD_LATEST_USER_ORDERS_SUCCESS',
    ]);
    expect(names()).toEqual(['Ann Bo']);
    expect(
      store
        .selectSignal(selectAllContactNotes)()
        .map(({ notes }) => notes),
    ).toEqual(['Moved']);
    expect(store.selectSignal(selectors.getContactsMergedContact)()?.id).toBe('a');

    facade.loadLatestContactsOrAll();
    request('GET', 'contacts-paginated?since_date_timestamp=1000');
  });

  it('leaves nothing with a merged contact, whether the back end mentions it or a save of it is refused', () => {
    const open = ['t', 'u'].map(id => new Task({ id, contact_id: 'b' }));
    store.dispatch(new LoadAllTasksSuccess([...open, new Task({ id: 'v', contact_id: 'c' })]));
    const save = new UpdateTask(new Task({ ...open[1], message: 'Hi' }));
    store.dispatch(save);
    facade.mergeContact(ann, bo);
    request('POST', 'contacts/merge/').flush({ main_contact: ann, deleted_contacts: [bo] });
    const contactIds = () => allTasks().map(({ contact_id }) => contact_id);
    expect(contactIds()).toEqual(['a', 'a', 'c']);
    const [refused] = asAnswers([new UpdateTaskError('refused', [open[1]])], { request: save, sentAt: 0, asOf: 0 });
    store.dispatch(refused);
    expect(contactIds()).toEqual(['a', 'a', 'c']);

    facade.deleteContact(ann);
    request('DELETE', 'contacts/a').flush(null);
    expect(contactIds()).toEqual(['c']);
  });

  it('saves tags and notes side by side, either alone, and neither without a call', () => {
    facade.bulkAddNoteTags(null, [new ContactNote({ contact_id: 'a', notes: 'Hi' })]);
    request('POST', 'contact-notes').flush({ id: 'n', contact_id: 'a', notes: 'Hi' });
    expect(types().slice(1)).toEqual([actions.BULK_ADD_NOTE_TAGS_SUCCESS, '[CONTACT_NOTE] ADD_CONTACT_NOTE_SUCCESS']);

    facade.bulkAddNoteTags([new Contact({ ...ann, tags: ['vip'] })]);
    request('PATCH', 'contacts/bulk/').flush(null, refusal);
    expect(store.selectSignal(selectors.selectEntitiesContact)()['a']?.tags).toEqual([]);

    dispatched.length = 0;
    facade.bulkAddNoteTags([], []);
    facade.updateContacts([]);
    facade.bulkCategorizeContacts([]);
    facade.bulkCategorizeContacts();
    nothingAsked();
    expect(types().filter(type => !type.includes('CONTACT]') || type.endsWith('SUCCESS'))).toEqual([
      actions.BULK_ADD_NOTE_TAGS_SUCCESS,
      actions.UPDATE_MANY_CONTACT_SUCCESS,
      actions.BULK_CATEGORIZE_CONTACTS_SUCCESS,
      '[TASK] ADD_MANY_TASK_SUCCESS',
      'EMPTY',
    ]);
  });

  it('takes nobody into the list for a back-office id that nobody has', () => {
    facade.getContactByPartnerSystemId('C-9');
    request('GET', 'contacts?partner_system_id=C-9').flush([]);
    expect(names()).toEqual(['Ann', 'Bo']);
  });

  it('adds a prospect before its task, and shows them also without it', () => {
    const cy = new Contact({ first_name: 'Cy' });
    store.dispatch(new AddProspectAndReachout(cy, new Task({ message: 'Hi' })));
    request('POST', 'contacts').flush({ id: 'c', first_name: 'Cy' });
    const task = request('POST', 'tasks');
    expect(task.request.body).toMatchObject({ contact_id: 'c', message: 'Hi' });
    task.flush({ id: 't', contact_id: 'c' });
    expect(types().slice(1)).toEqual([actions.ADD_CONTACT_SUCCESS, '[TASK] ADD_TASK_SUCCESS']);

    dispatched.length = 0;
    facade.addProspectAndReachout(cy, new Task());
    request('POST', 'contacts').flush({ id: 'd' });
    request('POST', 'tasks').flush(null, refusal);
    expect(types().slice(1)).toEqual([actions.ADD_CONTACT_SUCCESS, '[TASK] ADD_TASK_ERROR']);
  });

  it('keeps the selection in the slice', () => {
    facade.setSelectedContacts([bo, ann]);
    facade.toggleSelectedContact('b');
    expect(store.selectSignal(selectors.getSelectedContacts)()).toEqual([ann]);
    facade.clearSelectedContacts();
    expect(store.selectSignal(selectors.getIsContactSelected('a'))()).toBe(false);
  });

  describe('imports', () => {
    const isComplete = () => store.selectSignal(selectors.getContactsImportComplete)();
    const isImporting = () => store.selectSignal(selectors.getContactsImporting)();
    const settled = () => vi.waitUntil(isComplete);
    beforeAll(loadPhoneNumbers);
    const mapping = () => TestBed.inject(ContactService).getContactMapping([ann, bo]);

    it('creates only those in the address book who are unknown', async () => {
      const entries = [{ name: { givenName: 'Cy' } }, { name: { givenName: 'ANN' }, note: 'Yoga' }];
      store.dispatch(new imports.ImportPhoneContacts(entries, mapping()));
      expect(isImporting()).toBe(true);
      const creation = await vi.waitFor(() => request('POST', 'contacts/bulk/'));
      expect(creation.request.body).toMatchObject([{ first_name: 'Cy', origin: PHONE_ORIGIN }]);
      creation.flush([{ id: 'c', first_name: 'Cy' }]);
      expect([isImporting(), isComplete()]).toEqual([false, true]);
      expect(names()).toEqual(['Ann', 'Bo', 'Cy']);
    });

    it('ends at once when nothing in the address book is new', async () => {
      store.dispatch(new imports.ImportPhoneContacts([{ name: { givenName: 'Ann' } }], mapping()));
      await settled();
      nothingAsked();
      expect(types().slice(1)).not.toContain(imports.IMPORT_CONTACTS);
    });

    it('ends in an error, not in silence, when people cannot be matched or saved', async () => {
      const report = vi.spyOn(TestBed.inject(ErrorTrackerService), 'captureException');
      store.dispatch(new imports.ImportPhoneContacts([{ name: { givenName: 'Cy' } }], undefined as never));
      await settled();
      expect(store.selectSignal(selectors.getContactsImportError)()).toBeInstanceOf(Error);

      facade.resetImportedContacts();
      expect(isComplete()).toBe(false);
      facade.importContacts([new Contact({ first_name: 'Cy' })]);
      (await vi.waitFor(() => request('POST', 'contacts/bulk/'))).flush(null, refusal);
      expect([isImporting(), isComplete()]).toEqual([false, true]);
      expect(report.mock.calls.map(([, tags]) => tags)).toEqual([
        { marlo_error: 'mobile_full_sync' },
        { marlo_error: 'mobile_full_sync' },
      ]);
    });

    it('takes what the back end made of a mailbox', async () => {
      facade.importEmailContacts('consent');
      (await vi.waitFor(() => request('POST', 'nylas/contacts'))).flush({
        new_contacts: [{ id: 'c', first_name: 'Cy' }],
        merged_contacts: [renamed(bo, 'Bob')],
      });
      expect(names()).toEqual(['Ann', 'Bob', 'Cy']);
    });
  });
});
