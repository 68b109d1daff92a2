import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { ContactService } from './contact.service';
import { ContactMerge } from './contacts-client';

describe('the calls about contacts', () => {
  const user = new MarloUser({ pk: 7 });
  let service: ContactService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideStore()] });
    service = TestBed.inject(ContactService);
  });
  afterEach(() => TestBed.inject(HttpTestingController).verify());

  /** What the app asks for now, as "METHOD path". */
  function requests(): Record<string, TestRequest> {
    const open = TestBed.inject(HttpTestingController).match(() => true);
    return Object.fromEntries(
      open.map(request => [
        `${request.request.method} ${request.request.urlWithParams.replace('https://api.test/api/v1/7/', '')}`,
        request,
      ]),
    );
  }

  function resultOf<T>(call: Observable<T>): { value?: T } {
    const result: { value?: T } = {};
    call.subscribe(value => (result.value = value));
    return result;
  }

  const people = (...ids: string[]) => ids.map(id => new Contact({ id }));

  it('joins pages in their order, whatever order they arrive in, all with the same time', () => {
    const result = resultOf(service.loadContactsSinceDatePaginated(user, '1700000000'));
    requests()['GET contacts-paginated?since_date_timestamp=1700000000'].flush({ count: 5, results: people('a', 'b') });
    const rest = requests();
    expect(Object.keys(rest)).toEqual([
      'GET contacts-paginated?since_date_timestamp=1700000000&page=2',
      'GET contacts-paginated?since_date_timestamp=1700000000&page=3',
    ]);
    const [second, third] = Object.values(rest);
    third.flush({ count: 5, results: people('e') });
    expect(result.value).toBeUndefined();
    second.flush({ count: 5, results: people('c', 'd') });
    expect(result.value?.map(({ id }) => id).join('')).toBe('abcde');
    expect(result.value?.[4]).toBeInstanceOf(Contact);
  });

  it('ends with the first page when there is no other', () => {
    const result = resultOf(service.loadContactsPaginated(user));
    requests()['GET contacts-paginated'].flush({ count: 0, results: [] });
    expect(result.value).toEqual([]);
  });

  it('sends neither empty birthday parts nor an overlong picture address, and leaves the record as it is', () => {
    const picture_update_url = `https://pictures.example/${'x'.repeat(3000)}`;
    const contact = Object.freeze(new Contact({ id: 'a', birthdate_day: 0, birthdate_month: 5, picture_update_url }));
    resultOf(service.updateContact(contact, user));
    const { body } = requests()['PATCH contacts/a'].request;
    expect(body).toMatchObject({ birthdate_month: 5, picture_update_url: '' });
    expect(body).not.toHaveProperty('birthdate_day');
  });

  it('creates people by their names alone, whatever blanks an address book has kept around them', () => {
    const marisol = new Contact({ first_name: 'Marisol ', last_name: ' Vega', notes: 'Tea ' });
    resultOf(service.createContact(marisol, user));
    resultOf(service.createMultipleContacts([marisol], user));
    const { 'POST contacts': one, 'POST contacts/bulk/': many } = requests();
    const sent = { first_name: 'Marisol', last_name: 'Vega', notes: 'Tea ' };
    expect([one.request.body, many.request.body]).toMatchObject([sent, [sent]]);
  });

  it('sends a birthday part that is to be cleared', () => {
    resultOf(service.updateContact(new Contact({ id: 'a', birthdate_year: null }), user));
    expect(requests()['PATCH contacts/a'].request.body).toHaveProperty('birthdate_year', null);
  });

  it('imports new people and changes known ones, the new ones first', () => {
    const [known] = people('a');
    const result = resultOf(service.importContacts([known, new Contact({ first_name: 'Bo' })], user));
    const { 'POST contacts/bulk/': created, 'PATCH contacts/bulk/': changed } = requests();
    changed.flush([known]);
    created.flush([{ id: 'b', first_name: 'Bo' }]);
    expect(result.value?.map(({ id }) => id)).toEqual(['b', 'a']);
  });

  it.each<[string, () => Observable<unknown>]>([
    ['updateContacts', () => service.updateContacts([], user)],
    ['deleteContacts', () => service.deleteContacts([], user)],
    ['importContacts', () => service.importContacts([], user)],
  ])('%s answers an empty list at once', (_, call) => {
    expect(resultOf(call()).value).toEqual([]);
  });

  it('deletes by ids, group after group, and yields the given contacts', () => {
    const contacts = people('a', 'b');
    const result = resultOf(service.deleteContacts(contacts, user, 1));
    const first = requests()['DELETE contacts/bulk/'];
    expect(first.request.body).toEqual(['a']);
    first.flush(null);
    requests()['DELETE contacts/bulk/'].flush(null);
    expect(result.value).toEqual(contacts);
  });

  it('takes a list that a merge does not mention as empty', () => {
    const result = resultOf<ContactMerge>(service.mergeContacts(people('b', 'a'), user));
    const merge = requests()['POST contacts/merge/'];
    expect(merge.request.body).toEqual({ contact_ids: ['b', 'a'] });
    merge.flush({ main_contact: { id: 'a' }, updated_tasks: [{ id: 't' }] });
    expect(result.value).toMatchObject({ deleted_contacts: [], updated_user_orders: [], updated_tasks: [{ id: 't' }] });
    expect(result.value?.main_contact.rawFullName()).toBe('');
  });
});
