/*
 * Checks the menu and link rules against the real constants of several firms, so a change to those
 * constants can fail these tests too. Users are built from a firm's id plus the few values a rule
 * reads. Menus are compared as the joined keys of their visible items, links by name, count or
 * address.
 */
import { MarloCountry } from '../../classes/marlo-country';
import { MarloUser } from '../../classes/user/marlo-user';
import { MobileMenu, mobileNavProperties } from '../../constants/mobile-menus';
import {
  availableForAubrelAndMarlo,
  getEditAddressLink,
  getMobileMainMenu,
  getMobileMoreMenu,
  getMoreLinks,
  getPartnerSiteLink,
} from './mobile-menu-rules';

const user = (partner_mlm: string, values: Partial<MarloUser> = {}) => new MarloUser({ partner_mlm, ...values });

/**
 * Keeps the menu's own order, so the expectations below fix the order of the items as well as
 * which are shown.
 */
const shown = (menu: MobileMenu) =>
  Object.keys(menu)
    .filter(key => !menu[key].hide)
    .join(' ');

describe('the menus of a firm', () => {
  // With the team care feature, dravik has teamCare as a tab and content among the further pages;
  // vessaline, without it, has content as tabs and no teamCare. Aubrel shows teamCare although the
  // feature is off, because only the default menu looks at that flag.
  it.each([
    [
      'dravik',
      true,
      'add lists daily teamCare more',
      'contacts content contentCategories supportChat helpAndLearning profile signout',
    ],
    [
      'vessaline',
      false,
      'add lists daily content contentCategories more',
      'contacts supportChat helpAndLearning profile invite signout',
    ],
    [
      'quenby',
      true,
      'add content contentCategories daily links more',
      'contacts lists supportChat helpAndLearning profile signout',
    ],
    [
      'aubrel',
      false,
      'add lists daily teamCare more',
      'contacts content contentCategories assigntoorder myBusiness reporting programs supportChat helpAndLearning ' +
        'profile signout',
    ],
  ])('are those of %s', (firm, has_team_care_feature, tabs, pages) => {
    const seller = user(firm, { has_team_care_feature });
    expect(shown(getMobileMainMenu(seller))).toBe(tabs);
    expect(shown(getMobileMoreMenu(seller))).toBe(pages);
  });

  // The menu constants are shared by all users, so building one user's menu must not write hide
  // into them.
  it('stay as they are for the next user', () => {
    getMobileMainMenu(user('vessaline'));
    const items = Object.values(mobileNavProperties).flatMap(({ mainMenu }) => Object.values(mainMenu));
    expect(items.filter(({ hide }) => hide !== undefined)).toEqual([]);
  });
});

describe('the links of a firm', () => {
  // Without a country the rules get null, as for a user whose country isn't known.
  const names = (country?: string, website = 'https://me.test') =>
    getMoreLinks(user('vq', { website }), country ? new MarloCountry({ name: country }) : null).map(({ name }) =>
      name.replace('more_links.name.', ''),
    );

  it('are those of the user’s country', () => {
    expect(names('Japan')).toEqual(['edit_pws', 'library', 'newsnook', 'corporate_events', 'vq_journey', 'vq_mall']);
    expect(names('Canada')).toHaveLength(9);
    expect(names('France')).toEqual([]);
    expect(names()).toEqual([]);
    // These nine links show without a country, so they name none.
    expect(getMoreLinks(user('quenby'))).toHaveLength(9);
    expect(getMoreLinks(user('demo_kelvado'))).toHaveLength(2);
    expect(getMoreLinks(user('aubrel'))).toEqual([]);
  });

  // The first link for Japan holds the website placeholder. Asking for two users in turn would
  // expose an address written into the shared constant.
  it('lead each user to their own website', () => {
    const japan = new MarloCountry({ name: 'Japan' });
    const website = (values: Partial<MarloUser>) => getMoreLinks(user('vq', values), japan)[0].url;
    expect(website({ website: 'https://one.test' })).toBe('https://one.test');
    expect(website({ website: 'https://two.test' })).toBe('https://two.test');
    expect(website({})).toBe('');
  });

  // Only Canada has an entry of its own here; Japan and a missing country both get the entry that
  // names none.
  it.each([
    ['Canada', 'https://www.aubrel.example/ca'],
    ['Japan', 'https://www.aubrel.example'],
    [undefined, 'https://www.aubrel.example'],
  ])('lead a seller in %s to the firm’s site there', (country, link) => {
    expect(getPartnerSiteLink(user('aubrel', { country }))?.link).toBe(link);
    expect(getPartnerSiteLink(user('quenby', { country }))).toBeNull();
  });

  // An empty return URL gives the www host. A staging one gives its part before the hyphen, so
  // stage-sorvane becomes stage in front of the firm's base link.
  it.each([
    ['vq', 'Japan', '', 'https://www.sorvane.example/jp/my-account/address-book'],
    [
      'vq',
      'Canada',
      'https://stage-sorvane.host.test/login/gigya',
      'https://stage.sorvane.example/my-account/address-book',
    ],
    ['aubrel', 'Canada', 'https://stage-sorvane.host.test/login/gigya', ''],
  ])('lead a seller of %s in %s to their address book', (firm, country, returnUrl, link) => {
    expect(getEditAddressLink(user(firm, { country }), returnUrl)).toBe(link);
  });

  // No user at all counts as the plain edition, hence the first true.
  it('keep some features from the other editions', () => {
    expect([null, user('aubrel'), user('quenby'), user('vq')].map(availableForAubrelAndMarlo)).toEqual([
      true,
      true,
      true,
      false,
    ]);
  });
});
