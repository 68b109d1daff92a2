import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { ContactType } from '../../constants/contacts/contact-types';
import { DRAVIK } from '../../constants/firms/integrated-mlms';
import { MLM } from '../../constants/firms/mlm';
import { ContactTypeLabel } from './contact-type-label';

describe('ContactTypeLabel', () => {
  beforeEach(loadEnglishTexts);

  const renamed = {
    ...DRAVIK,
    contactTypeLabelMappings: [{ contactType: ContactType.No_Contact_Type, label: 'solution_tool' }],
  };

  it.each<[ContactType | string | undefined, MLM | undefined, string]>([
    [ContactType.Downline, undefined, 'Downline'],
    [ContactType.Downline, DRAVIK, 'Downline IBO'],
    [ContactType.Prospect, DRAVIK, 'Prospect'],
    [ContactType.Sideline, undefined, 'In another line'],
    [ContactType.No_Contact_Type, undefined, 'Not sorted yet'],
    [ContactType.No_Contact_Type, renamed, 'Solution tool'],
    [undefined, DRAVIK, 'Not sorted yet'],
    ['pen_friend', undefined, 'pen_friend'],
  ])('calls %s by its name', (type, mlm, label) => {
    expect(ContactTypeLabel.getContactTypeLabel(type as ContactType, mlm)).toBe(label);
  });

  it.each([
    [ContactType.No_Contact_Type, 'cross'],
    [undefined, 'dollar'],
    [ContactType.Customer, 'dollar'],
    [ContactType.Sponsor_Downline, 'downline'],
  ])('gives %s its icon', (type, icon) => {
    expect(ContactTypeLabel.getContactTypeIcon(type)).toBe(icon);
  });

  it('has words for every type', () => {
    const labels = Object.values(ContactType).map(type => ContactTypeLabel.getContactTypeLabel(type));
    expect(labels.filter(label => !/^[A-Z]/.test(label))).toEqual([]);
  });
});
