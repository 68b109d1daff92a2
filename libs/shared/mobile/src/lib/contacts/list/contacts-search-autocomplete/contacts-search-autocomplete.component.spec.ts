import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, of } from 'rxjs';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactSearchMode } from '@marlo/core/components/search/contact-search-mode';
import { ContactType, ProspectStatus } from '@marlo/core/constants/contacts/contact-types';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { getContactsTags } from '@marlo/core/services/contacts/contact-tags';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { render } from '../../../../../../../../src/testing/render';
import { ContactsSearchAutocompleteComponent } from './contacts-search-autocomplete.component';

const { Prospect, Customer, Non_Integrated_Customer, Not_Interested, Maybe_Later, Downline } = ContactType;
const { HOT, CHANCE, FENCE, POTENTIAL_CONSULTANT, NOT_INTERESTED } = ProspectStatus;
const PEOPLE = Contact.newArrayFromObjects([
  { id: 'ann', first_name: 'Ann', city: 'OSLO', contact_type: Prospect, prospect_status: ProspectStatus.HOT, level: 2 },
  {
    id: 'bo',
    first_name: 'Bo',
    city: 'Oslo',
    contact_type: Customer,
    tags: ['prospect'],
    facebook_id: 'bo',
    level: 10,
  },
  { id: 'cy', first_name: 'Cy', instagram_id: 'cy.runs', system_tags: ['VIP'], account_status: 'inactive', level: 1 },
]);
const MLM = {
  integration: true,
  contactTypeLabelMappings: [],
  customerContactTypes: [Customer],
  hasProductSamples: true,
  contactsSystemTagsQuickLinks: ['VIP'],
};

function setUp(mode = ContactSearchMode.Standard) {
  const contacts$ = new BehaviorSubject(PEOPLE);
  TestBed.configureTestingModule({
    providers: [
      { provide: UserFacade, useValue: { marloUserMLM$: of(MLM) } },
      { provide: ContactsFacade, useValue: { allTeamCareContacts$: contacts$ } },
      { provide: ContactService, useValue: { getContactsTags, nameInText: (one: Contact) => one.rawFullName() } },
    ],
  });
  const view = render(ContactsSearchAutocompleteComponent, { contacts$, mode });
  const search = view.instance;
  let found: string[] = [];
  search.onFiltered.subscribe(contacts => (found = contacts.map(({ id }) => id)));
  const type = (value: string) => search.searchMobile({ target: { value } } as unknown as Event);
  return { ...view, contacts$, search, type, found: () => found };
}

describe('the contacts search', () => {
  it.each([
    [['oslo'], ['ann', 'bo']],
    [['prospect'], ['ann']],
    [[''], ['cy']],
    [
      ['prospect', 'customer'],
      ['ann', 'bo'],
    ],
    [['oslo', 'customer'], ['bo']],
    [['facebookID'], ['bo']],
    [['instagram_id'], ['cy']],
    [['VIP'], ['cy']],
    [['inactive'], ['cy']],
    [['onFire'], ['ann']],
  ])('with the chips %j finds %j', (values, ids) => {
    const { search, found } = setUp();
    values.forEach(value => search.filterMenuClick(value));
    expect(found()).toEqual(ids);
  });

  it.each([
    ['customer', ['buyer', 'typed in']],
    ['onFire', ['hot']],
    ['isChance', ['chance']],
    ['onFence', ['fence']],
    ['isPotentialConsultant', ['potential', 'typed in']],
    ['isNotInterested', ['asked', 'sorted']],
    ['do_not_contact', ['member']],
    ['given_sample', ['chance', 'later']],
  ])('by "%s" finds %j, as their cards and marks say', (value, ids) => {
    const people: Record<string, Partial<Contact>> = {
      hot: { contact_type: Prospect, prospect_status: HOT },
      chance: { contact_type: Prospect, prospect_status: CHANCE, given_sample: true },
      fence: { contact_type: Prospect, prospect_status: FENCE },
      potential: { contact_type: Prospect, prospect_status: POTENTIAL_CONSULTANT },
      asked: { contact_type: Prospect, prospect_status: NOT_INTERESTED },
      sorted: { contact_type: Not_Interested, prospect_status: HOT },
      buyer: { contact_type: Customer, prospect_status: HOT },
      'typed in': { contact_type: Non_Integrated_Customer, prospect_status: POTENTIAL_CONSULTANT },
      later: { contact_type: Maybe_Later, prospect_status: CHANCE, system_tags: ['samples_sent'] },
      member: { contact_type: Downline, prospect_status: POTENTIAL_CONSULTANT, do_not_contact: true },
      unsorted: { prospect_status: FENCE },
    };
    const { search, found, act, contacts$ } = setUp();
    act(() => contacts$.next(Object.entries(people).map(([id, values]) => new Contact({ id, ...values }))));
    search.filterMenuClick(value);
    expect(found()).toEqual(ids);
  });

  it.each([
    ['Zara ', 'Quick', 'zara quick'],
    ['José', 'Łuk', 'jose luk'],
    ['Æsa', 'Weiß', 'AESA Weiss'],
    ['Jo', 'Weiss', 'weiß'],
    ['Anne\u2011Marie', 'Lee', 'anne-marie'],
    ['Pat', "O'Neil", 'o’neil '],
    ['Pat', 'O’Neil', "pat  o'n"],
  ])('finds "%s" "%s" by "%s"', (first_name, last_name, text) => {
    const { type, act, contacts$ } = setUp();
    act(() => contacts$.next([new Contact({ id: 'di', first_name, last_name })]));
    expect(type(text).map(item => item.contact?.id)).toEqual(['di']);
  });

  it('suggests a place and a quick link once, in any case', () => {
    const { type } = setUp();
    expect(type('OSL').map(item => item.display)).toEqual(['Oslo']);
    expect(type('vip')).toHaveLength(1);
  });

  it('takes away every chip of a value, and whole kinds', () => {
    const { search, type } = setUp();
    type('prospect')
      .filter(item => item.value === 'prospect')
      .forEach(item => search.searchTermAdded(item));
    ['oslo', 'customer', 'inactive', 'onFire'].forEach(value => search.addTagToSearch(value));
    search.removeTagFromSearch('prospect');
    expect(search.getCurrentSearchStrings()).toEqual(['oslo', 'customer', 'inactive', 'onFire']);
    search.removeContactTypes();
    search.removeProspectStatuses();
    expect(search.getCurrentSearchStrings()).toEqual(['oslo']);
  });

  it('makes a chip of a person only beside another chip', () => {
    const { search, type, found } = setUp();
    search.searchTermAdded(type('ann')[0]);
    expect([search.searchPieces(), search.searchPiece()]).toEqual([[], 'ann']);
    search.addTagToSearch('oslo');
    search.searchTermAdded(type('ann')[0]);
    expect([found(), search.searchPiece()]).toEqual([['ann'], '']);
  });

  it('keeps chips and typed text through a refresh, and forgets who has gone', () => {
    const { search, type, found, act, contacts$ } = setUp();
    search.addTagToSearch('oslo');
    type('an');
    act(() => contacts$.next([PEOPLE[1], new Contact({ id: 'di', city: 'oslo' })]));
    expect([found(), search.searchPiece()]).toEqual([['bo', 'di'], 'an']);
    expect(type('ann')).toEqual([]);
  });

  it('offers the levels of a team before anything is typed, and only then', () => {
    const { search, type, found } = setUp(ContactSearchMode.TeamCare);
    expect(search.popularSearches().map(item => item.value)).toEqual([1, 10, 2]);
    expect(type('level')).toEqual([]);
    search.addTagToSearch(10);
    expect(found()).toEqual(['bo']);
  });
});
