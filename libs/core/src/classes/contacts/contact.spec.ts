import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { Contact } from './contact';
import { Values } from '../record';

describe('Contact', () => {
  it('takes local names from the back office only where it has none', () => {
    const partner_data = { raw_data: { local1FirstName: '春香', local1LastName: '森' } };
    const contact = new Contact({ partner_data, local_first_name: 'はるか', local_last_name: '' });
    expect([contact.localFirstName(), contact.localLastName()]).toEqual(['はるか', '森']);
  });

  it.each([
    ['Ann Marie Lee', 'Ann', 'Marie Lee'],
    ['Ann', 'Ann', ''],
    ['', '', ''],
  ])('splits the name "%s"', (name, first, last) => {
    const contact = new Contact();
    contact.setContactName(name);
    expect([contact.first_name, contact.last_name]).toEqual([first, last]);
  });

  it.each<[Values<Contact>, boolean]>([
    [{ contact_type: ContactType.No_Contact_Type, contact_type_guessed_percentage: 0.8 }, true],
    [{ contact_type_guessed_percentage: 0.79 }, false],
    [{ contact_type: ContactType.Customer, contact_type_guessed_percentage: 1 }, false],
  ])('recommends %o as a prospect: %s', (values, isRecommended) => {
    const contact = new Contact({ contact_type_guessed: ContactType.Prospect, ...values });
    expect(contact.isRecommendedProspect()).toBe(isRecommended);
  });

  it.each([
    [ContactType.Prospect, ProspectStatus.HOT, true],
    [ContactType.Prospect, ProspectStatus.NORMAL, false],
    [ContactType.Customer, ProspectStatus.HOT, false],
  ])('shows the stage of a %s who is %s: %s', (contact_type, prospect_status, hasIcon) => {
    expect(new Contact({ contact_type, prospect_status }).hasStatusIcon()).toBe(hasIcon);
  });
});
