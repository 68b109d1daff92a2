/*
 * Runs narrowContent over one small library and checks which ids are left, in library order, for
 * each written chip list. The six items differ in type, owner, countries, tags and favourite mark,
 * so that a rule which lets too much or too little through changes the expected string. Each row
 * goes through the same parsing, and the user and the regions come from one shared context.
 */
import { Content } from '../../../classes/content/content';
import { MarloCountry, MarloRegion } from '../../../classes/marlo-country';
import { MarloUser } from '../../../classes/user/marlo-user';
import { RecommendedCart } from '../../../classes/orders/recommended-cart';
import { AutoCompleteItemType as Type } from '../../../constants/auto-complete-item-type';
import { ContentCategory, ContentType } from '../../../constants/content-types';
import { narrowContent } from './content-chips';

const { UserContent, PartnerContent, TeamContent } = ContentType;
const LIBRARY = [
  new Content({ id: 'own', content_type: UserContent, name: 'welcome', tags: ['promo', 'kit'], language: 'english' }),
  new Content({
    id: 'firm',
    content_type: PartnerContent,
    name: 'Welcome kit',
    tags: ['promo'],
    countries: ['Canada'],
  }),
  new Content({ id: 'mine', content_type: TeamContent, owner_id: 1, countries: ['Spain'], favourite_content_id: 4 }),
  new Content({
    id: 'team',
    content_type: TeamContent,
    owner_id: 2,
    countries: ['Spain'],
    is_global: true,
    category: ContentCategory.TeamImage,
  }),
  new RecommendedCart({ id: 'cart', country: 'USA', image_url: 'cart.png' }),
  new RecommendedCart({ id: 'homeless' }),
];
/**
 * With pk 1 the user owns 'mine' (owner_id 1) but not 'team' (owner_id 2), which is what separates
 * the two in the user_shared row.
 */
const context = {
  marloUser: new MarloUser({ pk: 1 }),
  regions: [
    new MarloRegion({ name: 'North', countries: ['Canada', 'United States'].map(name => new MarloCountry({ name })) }),
  ],
};

describe('the chips of the library', () => {
  // Tags compare by case, so 'Promo' finds nothing, while names do not: 'Welcome' finds 'welcome',
  // but not 'Welcome kit', as the whole name must match. The cart says 'USA' and still answers to
  // 'United States'.
  it.each<[string, string]>([
    ['tag:promo', 'own firm'],
    ['tag:Promo', ''],
    ['tag:promo,tag:kit', 'own'],
    ['content:Welcome', 'own'],
    ['library:library', 'firm mine team'],
    ['library:library_company', 'firm'],
    ['library:my_content', 'own mine'],
    ['library:library_team,all_image:', 'team'],
    ['user_shared:', 'mine'],
    ['all_image:', 'team'],
    ['user_recommended_carts:', 'cart homeless'],
    ['my_favourites:', 'mine'],
    ['language:English', 'own'],
    ['country:Canada', 'own firm team'],
    ['country:United States', 'own team cart'],
    ['region:North', 'own firm team cart'],
    ['region:Atlantis', 'own team'],
    ['city:Oslo', 'own firm mine team cart homeless'],
  ])('%s leaves "%s"', (written, ids) => {
    // A comma parts the chips and a colon parts type from value, so 'tag:promo,tag:kit' becomes
    // two tag chips that must both hold.
    const chips = written
      .split(',')
      .map(chip => chip.split(':'))
      .map(([type, value]) => ({ type: type as Type, value, display: value }));
    expect(
      narrowContent(LIBRARY, chips, context)
        .map(({ id }) => id)
        .join(' '),
    ).toBe(ids);
  });
});
