import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { MarloUser } from './marlo-user';

describe('MarloUser', () => {
  const names = { first_name: 'Haruka', last_name: 'Mori' };

  it.each([
    ['ja', {}, 'Mori Haruka', 'Haruka', 'Mori'],
    ['JA-JP', { local_last_name: '森' }, '森さま', '森さま', '森さま'],
    ['ja-jp', { local_first_name: '春香' }, '春香', '春香', 'Mori'],
    ['ja', { local_first_name: '春香', local_last_name: '森' }, '森 春香', '森さま', '森さま'],
    ['en-US', { local_first_name: '春香', local_last_name: '森' }, 'Haruka Mori', 'Haruka', 'Mori'],
  ])('with the locale %s and the names %j is called %s', (locale, local, full, first, last) => {
    const user = new MarloUser({ ...names, ...local, locale });
    expect([user.displayFullName(), user.displayFirstName(), user.displayLastName()]).toEqual([full, first, last]);
    expect(user.initials()).toBe(locale === 'en-US' ? 'HM' : 'MH');
  });

  it('takes the local names from the back office, and lists for what is missing', () => {
    const user = new MarloUser({ partner_data: { raw_data: { local1FirstName: '春香' } }, recent_tags: undefined });
    expect(user).toMatchObject({ local_first_name: '春香', recent_tags: [], tutorials_seen: [] });
    expect(new MarloUser().initials()).toBe('');
  });

  it.each([
    ['Japan', true, 'JP'],
    ['JAPAN', true, 'JP'],
    ['jp', true, 'JP'],
    ['France', false, 'FR'],
    ['Atlantis', false, null],
    [undefined, false, null],
  ])('in %s may not contact prospects: %s', (country, isDisabled, code) => {
    const user = new MarloUser({ country });
    expect([user.isProspectContactingDisabled(), user.getUserIsoCountryCode()]).toEqual([isDisabled, code]);
  });

  it('is called by the firm’s word for its sellers', () => {
    loadEnglishTexts();
    expect(new MarloUser().getConsultantLabel(true, true)).toBe('consultants');
  });
});
