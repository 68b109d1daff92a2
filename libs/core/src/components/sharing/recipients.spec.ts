import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { BRAND_PARTNER_EMAIL } from '../../constants/contacts/withheld-contacts';
import { TasksQuery } from '../../store/queries/tasks.query';
import { Recipients } from './recipients';

const [ann, bo, cy] = ['ann', 'bo', 'cy'].map(id => new Contact({ id, phone: '1' }));
const silent = new Contact({ id: 'silent' });
const withheld = new Contact({ id: 'withheld', phone: '1', email: BRAND_PARTNER_EMAIL });
const refuses = new Contact({ id: 'refuses', phone: '1', do_not_contact: true });

describe('who is picked to get a message', () => {
  const recipientsOf = (...lists: ConstructorParameters<typeof Recipients>) =>
    TestBed.runInInjectionContext(() => new Recipients(...lists));

  beforeEach(() => {
    const isContactDoNotContact = (contact: Contact) => contact.do_not_contact;
    TestBed.configureTestingModule({ providers: [{ provide: TasksQuery, useValue: { isContactDoNotContact } }] });
  });

  it('are with "Select all" just those on show who can be texted, once each', () => {
    const everybody = signal([ann, silent, bo, withheld, refuses, cy, ann]);
    const onShow = signal<readonly Contact[]>(everybody());
    const recipients = recipientsOf(everybody, onShow);
    recipients.toggleAll();
    expect([recipients.ids(), recipients.allSelected()]).toEqual([['ann', 'bo', 'cy'], true]);
    recipients.toggleAll();
    expect(recipients.ids()).toEqual([]);

    recipients.pick(['cy', 'silent', 'withheld', 'refuses']);
    onShow.set([ann, silent]);
    expect([recipients.ids(), recipients.allSelected()]).toEqual([['cy'], false]);
    recipients.toggleAll();
    expect([recipients.ids(), recipients.allSelected()]).toEqual([['ann'], true]);
    onShow.set([silent]);
    expect(recipients.allSelected()).toBe(false);
  });

  it('are no longer those who leave the list or lose their number or ask not to be contacted, also when they come back', () => {
    const everybody = signal([ann, bo, cy]);
    const recipients = recipientsOf(everybody);
    recipients.toggleAll();
    everybody.set([ann, new Contact({ ...bo, phone: '' }), new Contact({ ...cy, do_not_contact: true })]);
    expect(recipients.ids()).toEqual(['ann']);
    everybody.set([ann, bo, cy]);
    expect(recipients.ids()).toEqual(['ann']);
  });
});
