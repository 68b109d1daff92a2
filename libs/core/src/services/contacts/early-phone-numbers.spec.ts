/*
 * Checks how contacts are compared, and how WhatsApp is opened, while the library of phone numbers
 * is still loading and after it has come. One test walks through both states in order, with the
 * same matcher and mapping.
 */
import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { canReadPhoneNumbers } from '../../utils/phone-numbers';
import { SocialService } from '../social/social.service';
import { ContactMatcher } from './contact-matching';

// a file of its own: once the library is there, it stays
describe('before the library of phone numbers has come', () => {
  it('contacts are matched by their digits, and WhatsApp opens as soon as it is there', async () => {
    const ann = new Contact({ first_name: 'Ann', phone: '(512) 555-0100' });
    const annie = new Contact({ first_name: 'Annie', phone: '512 555 0100' });
    const abroad = new Contact({ first_name: 'A.', phone: '+1 512 555 0100' });
    const matcher = new ContactMatcher(() => 'US');
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    // Guards the premise: with the library already there, the next checks would prove nothing
    // about matching by digits.
    expect(canReadPhoneNumbers()).toBe(false);

    const mapping = matcher.getContactMapping([ann]);
    expect(matcher.isKnown(annie, mapping)).toBe(true);
    expect(matcher.isSameContact(ann, new Contact({ phone: '512 555 0199' }))).toBe(false);
    TestBed.inject(SocialService).goToWhatsAppWebiOS(ann);

    await vi.waitFor(() => expect(open).toHaveBeenCalledWith('whatsapp://send?phone=+15125550100', '_system'));
    expect(matcher.isKnown(annie, mapping)).toBe(true);
    // Digits alone differ here, 15125550100 against 5125550100; only a reading with the country
    // makes them equal.
    expect(matcher.isSameContact(ann, abroad)).toBe(true);
  });
});
