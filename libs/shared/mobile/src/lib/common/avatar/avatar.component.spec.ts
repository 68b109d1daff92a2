import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Values } from '@marlo/core/classes/record';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { Store } from '@ngrx/store';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { AvatarComponent } from './avatar.component';

const { Prospect, Non_Integrated_Customer } = ContactType;

describe('an avatar', () => {
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideWholeStore([])] }));

  it('shows whole initials for a picture that fails, and tries it again with the next record', () => {
    const values = { first_name: '🌸', last_name: '𠮷田', picture_url: '/my (1).png' };
    const { all, act, set, texts } = render(AvatarComponent, { contact: new Contact(values) });
    act(() => all('img')[0].dispatchEvent(new Event('error')));
    expect(texts('.component__picture')).toEqual(['🌸𠮷']);
    set({ contact: new Contact(values) });
    expect(all('img')[0].getAttribute('src')).toBe('/my (1).png');
  });

  it.each([
    [{ contact_type: 'prospect', prospect_status: 'on_fire', system_tags: ['samples_sent'] }, 2],
    [{ contact_type: 'customer', prospect_status: 'on_fire' }, 0],
    [{ contact_type: 'prospect', prospect_status: 'normal' }, 0],
    [{ contact_type_guessed: 'prospect', contact_type_guessed_percentage: 0.8 }, 1],
    [{ contact_type_guessed: 'prospect', contact_type_guessed_percentage: 0.79 }, 0],
  ])('of %o has %d marks, unless they are hidden', (values, count) => {
    const { all, set } = render(AvatarComponent, { contact: new Contact(values as Values<Contact>) });
    expect(all('.component__mark')).toHaveLength(count);
    set({ hideIcon: true });
    expect(all('.component__mark')).toHaveLength(0);
  });

  it('marks nobody as a likely prospect who has been sorted since the screen opened', () => {
    const contact = new Contact({ id: 'a', contact_type_guessed: Prospect, contact_type_guessed_percentage: 1 });
    const { all, act } = render(AvatarComponent, { contact });
    expect(all('.component__mark')).toHaveLength(1);
    act(() => TestBed.inject(Store).dispatch(new AddContactSuccess(contact.withType(Non_Integrated_Customer))));
    expect(all('.component__mark')).toHaveLength(0);
  });
});
