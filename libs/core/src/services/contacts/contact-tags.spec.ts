import { Contact } from '../../classes/contacts/contact';
import { ContactType } from '../../constants/contacts/contact-types';
import { MLM } from '../../constants/firms/mlm';
import { getBirthdateDisplay } from './contact-birthday';
import * as tags from './contact-tags';

describe('tags of contacts', () => {
  it('lists each place once, whatever its case, cities first', () => {
    const contacts = [
      new Contact({ city: 'Paris', region: 'Paris', country: 'France' }),
      new Contact({ city: 'paris', country: 'France' }),
      new Contact({ city: 'Paris ' }),
      new Contact({ city: ' ' }),
    ];
    expect(tags.getContactsGeoTags(contacts)).toEqual(['Paris', 'Paris ', 'Paris', 'France']);
  });

  it('adds tags to copies, without repeats', () => {
    const contact = Object.freeze(new Contact({ id: '1', tags: ['vip'] }));
    expect(tags.addTagsToMultipleContacts([contact], ['tea', 'vip'])[0].tags).toEqual(['vip', 'tea']);
    expect(contact.tags).toEqual(['vip']);
  });

  it('knows the firm’s own word for some contacts', () => {
    const firm = {
      contactCustomLabelMapping: {
        tag: 'host',
        label: 'contact.custom-label.host',
        contactTypes: [ContactType.Customer],
      },
    } as unknown as MLM;
    const host = { contact_type: ContactType.Customer, system_tags: ['Host'] };
    expect(tags.getCustomContactLabel(new Contact(host), firm)).toBe('contact.custom-label.host');
    expect(
      tags.getCustomContactLabel(new Contact({ ...host, contact_type: ContactType.Prospect }), firm),
    ).toBeUndefined();
    expect(tags.getCustomContactLabel(new Contact(host), {} as MLM)).toBeUndefined();
  });
});

describe('a birthday', () => {
  it.each([
    [{ birth_date: '1990-05-31' }, 'May 31, 1990'],
    [{ birth_date: '1990-05-01T00:00:00Z' }, 'May 01, 1990'],
    [{ birthdate_day: 1, birthdate_month: 2, birthdate_year: 1984 }, 'Feb 01, 1984'],
    [{ birthdate_day: 29, birthdate_month: 2 }, 'Feb, 29th'],
    [{ birthdate_day: 31, birthdate_month: 5, birthdate_year: 0 }, 'May, 31st'],
    [{ birthdate_day: 3, birthdate_year: 1984 }, undefined],
  ])('%o reads %s', (values, text) => {
    expect(getBirthdateDisplay(new Contact(values))).toBe(text);
  });
});
