import { Contact } from '@marlo/core/classes/contacts/contact';
import { getContactIdByPartnerId } from './contact-by-partner-id';

describe('getContactIdByPartnerId', () => {
  const contacts = [
    new Contact({ id: 'plain' }),
    new Contact({ id: 'no centre', partner_data: {} }),
    new Contact({ id: 'number', partner_data: { businessCentre: { partnerId: 77 } } }),
    new Contact({ id: 'first', partner_data: { businessCentre: { partnerId: 'A-1' } } }),
    new Contact({ id: 'second', partner_data: { businessCentre: { partnerId: 'A-1' } } }),
  ];

  it.each([
    ['A-1', 'first'],
    ['77', 'number'],
    ['undefined', undefined],
  ])('finds for %s: %s', (partnerId, id) => {
    expect(getContactIdByPartnerId(partnerId, contacts)).toBe(id);
  });
});
