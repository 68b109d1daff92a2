/** A link of the more page to one of the firm's own sites. */
export interface MoreLink {
  /** A translation key, or a text that is shown as it stands. */
  name: string;
  /**
   * Either a complete address or PERSONAL_WEBSITE_PLACEHOLDER, which goes together with
   * hasDynamicUrl.
   */
  url: string;
  /** Lower-case names of the only countries that see the link. */
  countries?: readonly string[];
  /** The address is a placeholder that each user fills with their own. */
  hasDynamicUrl?: boolean;
  /** Changes only its look. */
  disabled?: boolean;
}

/**
 * Each member is a key of moreLinksProperties, so a new one does not compile until it has a list
 * there.
 */
export enum MoreLinksCompanies {
  QuenbyMoreLinks = 'QuenbyMoreLinks',
  VQMoreLinks = 'VQMoreLinks',
  KelvadoMoreLinks = 'KelvadoMoreLinks',
}

/** Stands for the user's own website. */
export const PERSONAL_WEBSITE_PLACEHOLDER = '{PWS}';

/**
 * Has no slash at its end, because the paths appended below begin with one.
 */
const QUENBY_SITE = 'https://www.quenby.example';

/**
 * Lower case is part of the contract of the countries field; a capital letter here would break it.
 */
const ENGLISH_SPEAKING = ['united states', 'australia', 'canada'];
/**
 * The spread copies the names at load time, which gives Japan and the three countries above.
 */
const WITH_JAPAN = ['japan', ...ENGLISH_SPEAKING];
/**
 * Serves two entries with the same name: the bare address for the English-speaking countries, and
 * the one with "?countryId=JP" for Japan. Their country lists do not overlap, so no country gets
 * both. The address must stay free of a query of its own, since the Japanese entry appends one
 * with "?".
 */
const SORVANE_EVENTS = 'https://events.sorvane.example/pages/sorvane/fieldcalendar/fieldeventcalendar';

/**
 * Links without countries are meant for everyone, which holds for the whole Quenby and Kelvado
 * lists. Each VQ link names its countries: nine are for the United States, six for Japan, and four
 * of these are common to both. A user from a country outside those lists is therefore left with
 * none. The Kelvado names are plain texts, while the others are translation keys.
 */
export const moreLinksProperties: Readonly<Record<MoreLinksCompanies, readonly MoreLink[]>> = {
  [MoreLinksCompanies.QuenbyMoreLinks]: [
    { name: 'more_links.name.my_back_office', url: `${QUENBY_SITE}/backoffice` },
    {
      name: 'more_links.name.create_enrollment_cart_order',
      url: `${QUENBY_SITE}/backoffice/sendenrollmentcart?cart=1`,
    },
    { name: 'more_links.name.enroll_customer', url: `${QUENBY_SITE}/corporate/account/register` },
    { name: 'more_links.name.enroll_partner', url: `${QUENBY_SITE}/corporate/enrollment/register` },
    { name: 'more_links.name.quenby_learning_experience', url: 'https://learn.quenby.example' },
    { name: 'more_links.name.contact_quenby', url: `${QUENBY_SITE}/corporate/contact-us` },
    { name: 'more_links.name.events', url: `${QUENBY_SITE}/corporate/home/quenbyevents` },
    {
      name: 'more_links.name.conference_calls',
      url: 'https://assets.quenby.example/webassets/events/Quenby-CallSchedule.pdf',
    },
    { name: 'more_links.name.shop_now', url: `${QUENBY_SITE}/corporate/shop-all` },
  ],
  [MoreLinksCompanies.VQMoreLinks]: [
    {
      name: 'more_links.name.edit_pws',
      url: PERSONAL_WEBSITE_PLACEHOLDER,
      hasDynamicUrl: true,
      countries: [...ENGLISH_SPEAKING, 'japan'],
    },
    { name: 'more_links.name.vq_social', url: 'http://social.sorvane.example', countries: ENGLISH_SPEAKING },
    { name: 'more_links.name.library', url: 'https://sorvane.library.example', countries: WITH_JAPAN },
    { name: 'more_links.name.newsnook', url: 'https://news.sorvane.example/', countries: WITH_JAPAN },
    { name: 'more_links.name.corporate_events', url: SORVANE_EVENTS, countries: ENGLISH_SPEAKING },
    { name: 'more_links.name.corporate_events', url: `${SORVANE_EVENTS}?countryId=JP`, countries: ['japan'] },
    {
      name: 'more_links.name.vq_help_center',
      url: 'https://www.sorvane.example/helpcenter/s/',
      countries: ENGLISH_SPEAKING,
    },
    { name: 'more_links.name.vq_journey', url: 'https://journey.sorvane.example/', countries: WITH_JAPAN },
    {
      name: 'more_links.name.vq_payday',
      // the site expects the entity as it stands
      url: 'https://payday.sorvane.example/hw2web/landing.xhtml?faces-redirect=true&amp;refreshme=true',
      countries: ENGLISH_SPEAKING,
    },
    { name: 'more_links.name.vq_virtual', url: 'https://virtual.sorvane.example', countries: ENGLISH_SPEAKING },
    {
      name: 'more_links.name.vq_mall',
      url: 'https://mall.sorvane.example/vqmpc/bc/select_face_j.aspx',
      countries: ['japan'],
    },
  ],
  [MoreLinksCompanies.KelvadoMoreLinks]: [
    { name: 'Kelvado Recipes', url: 'https://recipes.kelvado.example' },
    { name: 'Kelvado Consultant Portal', url: 'https://portal.kelvado.example' },
  ],
};
