/*
 * Checks who is offered for a merge, by the type of the current contact and the wanted kind. The
 * list holds one contact of each type in the table, so the types that come back show exactly which
 * were let through.
 */
import { Contact } from '../../classes/contacts/contact';
import { ContactType as Type } from '../../constants/contacts/contact-types';
import { mergeCandidates } from './merge-candidates';

const TEAM = [Type.Downline, Type.Enroller_Downline, Type.Sponsor_Downline];
const CUSTOMERS = [Type.Customer, Type.Sponsor_Customer];
const OWN = [Type.Prospect, Type.Non_Integrated_Downline, Type.Non_Integrated_Customer, Type.No_Contact_Type];
const ALL = [...TEAM, ...CUSTOMERS, ...OWN];

describe('mergeCandidates', () => {
  // A wanted kind lifts the ban on pairing two back-office records, as the customer row shows;
  // No_Contact_Type acts like no wish at all.
  it.each([
    [Type.Prospect, undefined, ALL],
    [Type.Non_Integrated_Customer, Type.No_Contact_Type, ALL],
    [Type.Customer, undefined, OWN],
    [Type.Sponsor_Downline, undefined, OWN],
    [Type.Prospect, Type.Downline, TEAM],
    [Type.Customer, Type.Customer, CUSTOMERS],
    [Type.Customer, Type.Prospect, [Type.Prospect]],
  ])('for a %s, with the wanted kind %s', (contact_type, wanted, offered) => {
    const current = new Contact({ id: 'current', contact_type });
    const others = ALL.map((type, index) => new Contact({ id: `${index}`, contact_type: type }));
    expect(mergeCandidates([current, ...others], current, wanted).map(other => other.contact_type)).toEqual(offered);
  });
});
