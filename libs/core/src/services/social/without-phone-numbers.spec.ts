import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { SocialService } from './social.service';

// a file of its own: a library that has failed to load is not asked for again
it('WhatsApp opens also where the library of phone numbers can not be loaded', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.doMock('libphonenumber-js/min', () => Promise.reject(new Error('offline')));
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  TestBed.inject(SocialService).goToWhatsAppWebiOS(new Contact({ phone: '+1 512 555 0100' }));
  await vi.waitFor(() => expect(open).toHaveBeenCalledWith('whatsapp://send?phone=+15125550100', '_system'));
});
