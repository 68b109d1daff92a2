/*
 * Supplies the suggestions of the library search and the rules by which its chips narrow content.
 * Built-in entries, content names and tags become autocomplete items; once chosen, an item is a
 * chip, and ruleOf turns its type and value into a predicate. narrowContent applies those
 * predicates one after another to the list. Places need a rule of their own, because a recommended
 * cart holds a single country in free spelling while other content holds a list of names.
 */
import { translate } from '@jsverse/transloco';
import { AutoCompleteItem } from '../../../classes/auto-complete-item';
import { Content } from '../../../classes/content/content';
import { MarloCountry, MarloRegion } from '../../../classes/marlo-country';
import { MarloUser } from '../../../classes/user/marlo-user';
import { AutoCompleteItemType as Type } from '../../../constants/auto-complete-item-type';
import { ContentType } from '../../../constants/content-types';
import { contentName } from '../../../pipes/content-name.pipe';
import { contentIcon } from '../../../services/content/content-icon';
import { isCart } from '../../../services/content/content-lists';
import { withoutCategoryPrefix } from '../../../services/content/content-sub-categories';

/** The value of a filter that lets everything pass. */
export const ALL = 'all';

/** The values of the library chips. */
export enum ContentLibrary {
  Mine = 'my_content',
  Company = 'library_company',
  Team = 'library_team',
  CompanyAndTeam = 'library',
}

/**
 * Country and region count as one choice: callers that look up or replace a place chip pass both
 * types, so a region takes the place of a country and the other way round.
 */
export const PLACE_TYPES: readonly Type[] = [Type.COUNTRY, Type.REGION];

/** The kinds of content, each with its text key. */
export const CONTENT_KINDS = [
  { type: Type.ALL_TEXT, key: 'scripts', icon: 'script' },
  { type: Type.ALL_URL, key: 'links', icon: 'chain' },
  { type: Type.ALL_IMAGE, key: 'images', icon: 'image' },
  { type: Type.ALL_PDF, key: 'pdfs', icon: 'pdf' },
  { type: Type.ALL_VIDEO, key: 'videos', icon: 'video' },
] as const;

type Rule = (content: Content) => boolean;

interface ChipContext {
  marloUser?: MarloUser | null;
  regions: readonly MarloRegion[];
}

/** The chips that don't depend on the content, in the user's language. */
export function builtInItems(hasTeam: boolean, hasCarts: boolean): AutoCompleteItem[] {
  // The label is translated when the item is made, so the items have to be built again for another
  // language.
  const item = (type: Type, value: string, key: string, icon: string, filterMenu: boolean): AutoCompleteItem => ({
    type,
    value,
    display: translate(key),
    icon,
    filterMenu,
  });
  // The two flags only steer filterMenu. Without a team or carts the item is still returned and
  // can be suggested, but it is left out wherever the list is filtered by filterMenu.
  return [
    item(Type.LIBRARY, ContentLibrary.Mine, 'my_content', 'user', true),
    item(Type.LIBRARY, ContentLibrary.Company, 'corporate_content', 'content-outline', true),
    item(Type.LIBRARY, ContentLibrary.Team, 'team_content', 'teammembers', hasTeam),
    item(Type.USER_RECOMMENDED_CARTS, Type.USER_RECOMMENDED_CARTS, 'recommended_carts', 'cart-outline', hasCarts),
    item(Type.MY_FAVOURITES, Type.MY_FAVOURITES, 'my_favourites', 'heart-outline', false),
    ...CONTENT_KINDS.map(({ type, key, icon }) => item(type, type, key, icon, false)),
  ];
}

/** One item for each name, in whatever case it is written. */
export function nameItems(contents: readonly Content[]): AutoCompleteItem[] {
  // Keyed by the lowercased name. The first content with a name decides spelling and icon, so
  // 'Welcome' followed by 'welcome' gives one item, 'Welcome'. That is enough for both, since the
  // rule for names ignores case too. A Map keeps insertion order, so the items follow the
  // contents.
  const items = new Map<string, AutoCompleteItem>();
  for (const content of contents) {
    const value = content.name;
    if (value && !items.has(value.toLowerCase())) {
      items.set(value.toLowerCase(), {
        type: Type.CONTENT,
        value,
        display: contentName(value),
        icon: contentIcon(content),
      });
    }
  }
  return [...items.values()];
}

/** The items, and behind them the tags whose value none of them has. */
export function addTagsToAutoComplete(items: readonly AutoCompleteItem[], tags: readonly string[]): AutoCompleteItem[] {
  // The values of all given items count, whatever their type: if a content is named 'kit', the tag
  // 'kit' gets no item of its own. The comparison is by case, so a name 'Kit' does not hold back
  // the tag 'kit'.
  const known = new Set(items.map(({ value }) => value));
  // The Set drops repeated tags and the filter drops empty ones: ['promo', 'kit', 'promo'] with
  // 'kit' already known adds just 'promo'.
  const added = [...new Set(tags)].filter(tag => tag && !known.has(tag));
  return [
    ...items,
    ...added.map(tag => ({ type: Type.TAG, value: tag, display: withoutCategoryPrefix(tag), icon: 'tag' })),
  ];
}

/** What passes every chip, in its order. Unlike among contacts, two chips of one kind must both match. */
export function narrowContent(
  contents: readonly Content[],
  chips: readonly AutoCompleteItem[],
  context: ChipContext,
): readonly Content[] {
  // Each chip filters what the one before it left, so order does not affect the result. Without
  // chips the given array itself comes back, not a copy.
  return chips.reduce((left, chip) => left.filter(ruleOf(chip, context)), contents);
}

function ruleOf(chip: AutoCompleteItem, { marloUser, regions }: ChipContext): Rule {
  // Chip values are not necessarily strings, hence the conversion before any comparison.
  const value = String(chip.value);
  const lowered = value.toLowerCase();
  switch (chip.type) {
    case Type.TAG:
      // By exact case, unlike names and languages: tags are offered as they are written, and
      // 'Promo' and 'promo' are two tags.
      return ({ tags }) => tags.includes(value);
    case Type.CONTENT:
      return ({ name }) => name?.toLowerCase() === lowered;
    case Type.LIBRARY:
      return libraryRule(value, marloUser);
    case Type.USER_SHARED:
      // Both conditions are needed: being the user's own is not enough, the content must also be
      // team content.
      return content => content.content_type === ContentType.TeamContent && content.isMyContent(marloUser);
    case Type.ALL_PDF:
      return content => content.isPDF();
    case Type.ALL_TEXT:
      return content => content.isScript();
    case Type.ALL_URL:
      return content => content.isLink();
    case Type.ALL_IMAGE:
      // A cart can carry a picture and would otherwise turn up among the images, as the spec's
      // cart with 'cart.png' would.
      return content => content.isImage() && !isCart(content);
    case Type.ALL_VIDEO:
      return content => content.isVideo() && !isCart(content);
    case Type.USER_RECOMMENDED_CARTS:
      return isCart;
    case Type.MY_FAVOURITES:
      return content => content.isFavourite();
    case Type.LANGUAGE:
      return ({ language }) => language?.toLowerCase() === lowered;
    case Type.COUNTRY:
      // The cart's country is expanded into its alternate names and the chip is looked up among
      // them, so a cart for 'USA' passes the chip 'United States'. Other content must list the
      // chip's name exactly.
      return placeRule([value], name => new MarloCountry({ name }).alternate_names.includes(lowered));
    case Type.REGION: {
      // A region that is not known has no countries. Only content meant for all countries then
      // passes, and no cart does.
      const countries = regions.find(({ name }) => name === value)?.countries ?? [];
      // The lookup runs the other way than for a country: the cart's spelling is searched in the
      // alternate names of each country in the region.
      return placeRule(
        countries.map(({ name }) => name),
        name => countries.some(({ alternate_names }) => alternate_names.includes(name.toLowerCase())),
      );
    }
    // A chip of a type without a rule narrows nothing, rather than emptying the list.
    default:
      return () => true;
  }
}

function libraryRule(library: string, marloUser: MarloUser | null | undefined): Rule {
  switch (library) {
    case ContentLibrary.CompanyAndTeam:
      return ({ content_type }) => [ContentType.PartnerContent, ContentType.TeamContent].includes(content_type!);
    case ContentLibrary.Company:
      return ({ content_type }) => content_type === ContentType.PartnerContent;
    case ContentLibrary.Team:
      return ({ content_type }) => content_type === ContentType.TeamContent;
    // Covers ContentLibrary.Mine and also any value that is not named above.
    default:
      return content => content.isMyContent(marloUser);
  }
}

/** A cart names one country, written in any of its forms; other items list theirs. */
function placeRule(countryNames: readonly string[], holdsCartCountry: (name: string) => boolean): Rule {
  return content => {
    // Carts are decided here and never reach the test for all countries. A cart without a country
    // therefore fails every place chip, while other content without countries passes.
    if (isCart(content)) {
      const country = content.recommendedCartCountry();
      return !!country && holdsCartCountry(country);
    }
    // The order matters: once isForAllCountries has said no, the list of countries is known to
    // exist and to hold something, which the non-null assertion relies on.
    return isForAllCountries(content) || content.countries!.some(name => countryNames.includes(name));
  };
}

export function isForAllCountries({ is_global, countries }: Content): boolean {
  // The global mark outweighs a list: content with is_global and countries ['Spain'] also passes
  // for Canada. A missing and an empty list mean the same.
  return !!is_global || !countries?.length;
}
