/*
 * Decides which mobile menu items, further links and firm addresses a user gets. The user's firm
 * picks a menu or a set of links from the constants, and rules on the firm's settings, the user's
 * features and the country then hide, filter or fill in the entries. The functions keep no state
 * and copy a shared constant before changing it, so one user's result can't leak into the next.
 */
import { MarloCountry } from '../../classes/marlo-country';
import { MarloUser } from '../../classes/user/marlo-user';
import { DEMO_KELVADO } from '../../constants/firms/demo-mlms';
import { QUENBY } from '../../constants/firms/integrated-mlms';
import { CountryLink, MLM } from '../../constants/firms/mlm';
import { AUBREL, SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import {
  MobileMenu,
  MobileMorePageKeys,
  MobileNavCompanies,
  MobileNavPageKeys,
  mobileNavProperties,
} from '../../constants/mobile-menus';
import {
  MoreLink,
  MoreLinksCompanies,
  PERSONAL_WEBSITE_PLACEHOLDER,
  moreLinksProperties,
} from '../../constants/more-links';

/** Host label of the Sorvane edition; staging hosts have their subdomain and a hyphen before it. */
const SORVANE_HOST_LABEL = 'sorvane';

/**
 * A firm missing here gets the default Marlo menu.
 */
const menusByFirm: Record<string, MobileNavCompanies> = {
  [SORVANE_WHITELABEL.id]: MobileNavCompanies.VQMobileMenu,
  [AUBREL.id]: MobileNavCompanies.AubrelMobileMenu,
  [QUENBY.id]: MobileNavCompanies.QuenbyMobileMenu,
};

/**
 * A firm missing here has no further links: getLinks answers null and getMoreLinks an empty list.
 */
const linksByFirm: Record<string, MoreLinksCompanies> = {
  [SORVANE_WHITELABEL.id]: MoreLinksCompanies.VQMoreLinks,
  [DEMO_KELVADO.id]: MoreLinksCompanies.KelvadoMoreLinks,
  [QUENBY.id]: MoreLinksCompanies.QuenbyMoreLinks,
};

export function getMobileMenu(user: MarloUser): MobileNavCompanies {
  return menusByFirm[user.getPartnerMLM().id] ?? MobileNavCompanies.MarloMobileMenu;
}

export function getMobileMainMenu(user: MarloUser): MobileMenu {
  const menu = getMobileMenu(user);
  return withHiddenItems(mobileNavProperties[menu].mainMenu, key => shouldHideMainMenuItem(key, user, menu));
}

export function getMobileMoreMenu(user: MarloUser): MobileMenu {
  const menu = getMobileMenu(user);
  return withHiddenItems(mobileNavProperties[menu].moreMenu, key => shouldHideMoreMenuItem(key, user, menu));
}

/**
 * Hidden items stay in the result with hide set to true, so whoever shows the menu must check that
 * flag. Each item is copied because the menus are constants shared between users.
 */
function withHiddenItems(menu: MobileMenu, isHidden: (key: string) => boolean): MobileMenu {
  return Object.fromEntries(Object.entries(menu).map(([key, item]) => [key, { ...item, hide: isHidden(key) }]));
}

/**
 * In the default menu the team care feature swaps tabs: with it teamCare shows and the two content
 * items hide, without it the reverse. Menus of particular firms ignore the flag.
 * shouldHideMoreMenuItem uses the opposite test for content, so the content items stay reachable
 * in exactly one of the two menus; change both together.
 */
export function shouldHideMainMenuItem(key: string, user: MarloUser, menu: MobileNavCompanies): boolean {
  const isDefaultMenu = menu === MobileNavCompanies.MarloMobileMenu;
  switch (key) {
    case MobileNavPageKeys.Content:
    case MobileNavPageKeys.ContentCategories:
      return isDefaultMenu && !!user.has_team_care_feature;
    case MobileNavPageKeys.TeamCare:
      return isDefaultMenu && !user.has_team_care_feature;
    case MobileNavPageKeys.Articles:
      return !!user.getPartnerMLM().hideHelpArticles;
    default:
      return isHiddenByFirm(key, user.getPartnerMLM());
  }
}

export function shouldHideMoreMenuItem(key: string, user: MarloUser, menu: MobileNavCompanies): boolean {
  switch (key) {
    case MobileMorePageKeys.Content:
    case MobileMorePageKeys.ContentCategories:
      return menu === MobileNavCompanies.MarloMobileMenu && !user.has_team_care_feature;
    case MobileMorePageKeys.HelpAndLearning:
      return !!user.getPartnerMLM().hideHelpArticles;
    default:
      return isHiddenByFirm(key, user.getPartnerMLM());
  }
}

/** What holds for both menus. */
function isHiddenByFirm(key: string, mlm: MLM): boolean {
  return (
    (key === MobileNavPageKeys.MyBusiness && !mlm.hasMyBusiness) ||
    (key === MobileNavPageKeys.Invite && mlm.integration)
  );
}

export function getLinks(user: MarloUser): MoreLinksCompanies | null {
  return linksByFirm[user.getPartnerMLM().id] ?? null;
}

/**
 * A link that lists no countries shows everywhere. One that lists some needs a country whose
 * alternate names include one of them, so with no country it is left out.
 */
export function getMoreLinks(user: MarloUser, country?: MarloCountry | null): MoreLink[] {
  const company = getLinks(user);
  const links = company ? moreLinksProperties[company] : [];
  return links
    .filter(link => !link.countries?.length || link.countries.some(name => country?.alternate_names?.includes(name)))
    .map(link =>
      link.hasDynamicUrl && link.url === PERSONAL_WEBSITE_PLACEHOLDER ? { ...link, url: user.website ?? '' } : link,
    );
}

/** The entry of the user's country, else the last one that names none. */
export function getPartnerSiteLink(user: MarloUser): CountryLink | null {
  const links = user.getPartnerMLM().partnerSiteLinksByCountry ?? [];
  const code = user.getUserIsoCountryCode()?.toLowerCase();
  // An unknown country leaves the code undefined, which equals no entry's code, so the search goes
  // on to the entries without one.
  return (
    links.find(link => link.countryCode && link.countryCode.toLowerCase() === code) ??
    links.findLast(link => !link.countryCode) ??
    null
  );
}

/**
 * Answers the start of an address up to the dot before the base link, scheme included. For a
 * return URL on the host stage-sorvane it is everything before the hyphen, ending in stage. Other
 * firms, and URLs without that label, get the www start.
 */
export function getPartnerSubdomain(user: MarloUser, authReturnUrl: string): string {
  const end = isSorvane(user) ? authReturnUrl.indexOf(`-${SORVANE_HOST_LABEL}`) : -1;
  return end < 0 ? 'https://www' : authReturnUrl.slice(0, end);
}

export function getCountryBaseLink(user: MarloUser | null | undefined): string {
  const links = user?.getPartnerMLM().countryBaseLinks;
  // An empty entry for the country counts as missing, so the default is used; with neither the
  // answer is empty.
  return links?.[user?.country ?? ''] || links?.['default'] || '';
}

/**
 * Empty for other firms, and for a Sorvane user without a base link.
 */
export function getEditAddressLink(user: MarloUser, authReturnUrl: string): string {
  const baseLink = getCountryBaseLink(user);
  return baseLink && isSorvane(user)
    ? `${getPartnerSubdomain(user, authReturnUrl)}.${baseLink}/my-account/address-book`
    : '';
}

export function availableForAubrelAndMarlo(user: MarloUser | null | undefined): boolean {
  // Without a user the first half is already true, so the second is reached only with one.
  return !user?.isMLMWhitelabeled() || user.getPartnerMLM().id === AUBREL.id;
}

function isSorvane(user: MarloUser): boolean {
  return user.getPartnerMLM().id === SORVANE_WHITELABEL.id;
}
