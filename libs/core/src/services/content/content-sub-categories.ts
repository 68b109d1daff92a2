import { Content } from '../../classes/content/content';
import { ContentFolder } from '../../classes/content/content-folder';
import {
  ContentCategory,
  ContentCategoryType,
  ContentSubCategoryType,
  ContentType,
} from '../../constants/content-types';

/** Firm items carry their custom sub-category in a tag that begins with this, in any case. */
export const CATEGORY_PREFIX = 'category:';

/** One card of the firm's library. */
export interface ContentSubCategory {
  /** Custom sub-categories only. */
  name?: string;
  type: ContentSubCategoryType;
  /** The first item, whose picture the card shows. */
  content?: Content;
  totalCount: number;
}

const BUILT_IN: readonly { type: ContentSubCategoryType; holds: (content: Content) => boolean }[] = [
  { type: ContentSubCategoryType.CorporateFavorites, holds: content => content.isCorporateFavorite() },
  { type: ContentSubCategoryType.Scripts, holds: ({ category }) => category === ContentCategory.PartnerScript },
  { type: ContentSubCategoryType.PDFs, holds: ({ category }) => category === ContentCategory.PartnerPDF },
  { type: ContentSubCategoryType.Images, holds: ({ category }) => category === ContentCategory.PartnerImage },
  { type: ContentSubCategoryType.Videos, holds: ({ category }) => category === ContentCategory.PartnerVideo },
  { type: ContentSubCategoryType.Links, holds: ({ category }) => category === ContentCategory.PartnerLink },
];

/** The items that have a custom sub-category, and the names found on them, repeats included. */
export function getCustomCorporateSubCategories(contents: readonly Content[]): {
  categorizedContent: Content[];
  corporateCategories: string[];
} {
  return {
    categorizedContent: contents.filter(content => categoryNames(content).length > 0),
    corporateCategories: contents.flatMap(categoryNames),
  };
}

/**
 * The sub-categories that hold something: first those that the firm's order names, then the others.
 * Without an order all stand by their names.
 */
export function getCorporateSubCategories(
  contents: readonly Content[],
  order: readonly string[] = [],
  includeDefaults = true,
): ContentSubCategory[] {
  const { categorizedContent, corporateCategories } = getCustomCorporateSubCategories(contents);
  const custom = [...new Set(corporateCategories)].map(name => ({
    name,
    ...cardOf(ContentSubCategoryType.Custom, categorizedContent.filter(isInCategory(name))),
  }));
  const all = includeDefaults ? [...custom, ...getCorporateSubCategoryDefaults(contents)] : custom;
  return (order.length ? inGivenOrder(all, order) : all.sort(byKey)).filter(({ totalCount }) => totalCount > 0);
}

export function getCorporateSubCategoryDefaults(contents: readonly Content[]): ContentSubCategory[] {
  return BUILT_IN.map(({ type, holds }) => cardOf(type, contents.filter(holds)));
}

/** The firm's items in one sub-category. */
export function getSubCategoryContent(
  contents: readonly Content[],
  subCategory: Pick<ContentSubCategory, 'name' | 'type'> | null | undefined,
): Content[] {
  const holds =
    subCategory?.type === ContentSubCategoryType.Custom
      ? isInCategory(subCategory.name)
      : BUILT_IN.find(({ type }) => type === subCategory?.type)?.holds;
  return holds ? contents.filter(content => content.content_type === ContentType.PartnerContent && holds(content)) : [];
}

/** A folder that stands for the sub-category while it is open. */
export function getFolderFromSubCategory(subCategory: ContentSubCategory): ContentFolder {
  return new ContentFolder({ name: keyOf(subCategory), category_type: ContentCategoryType.Subcategory });
}

function categoryNames({ tags }: Content): string[] {
  return tags.filter(isCategory).map(withoutCategoryPrefix);
}

function isCategory(tag: string): boolean {
  return tag.toLowerCase().startsWith(CATEGORY_PREFIX);
}

/** A tag as users know it. */
export function withoutCategoryPrefix(tag: string): string {
  return isCategory(tag) ? tag.slice(CATEGORY_PREFIX.length) : tag;
}

/** A name within a longer one counts too. */
function isInCategory(name: string | undefined): (content: Content) => boolean {
  return ({ tags }) => !!name && tags.some(tag => tag.includes(name, 1));
}

function cardOf(type: ContentSubCategoryType, contents: readonly Content[]): ContentSubCategory {
  return { type, content: contents[0], totalCount: contents.length };
}

function keyOf({ name, type }: ContentSubCategory): string {
  return name || type;
}

function byKey(a: ContentSubCategory, b: ContentSubCategory): number {
  const [first, second] = [keyOf(a).toLowerCase(), keyOf(b).toLowerCase()];
  return first < second ? -1 : Number(first > second);
}

function inGivenOrder(subCategories: readonly ContentSubCategory[], order: readonly string[]): ContentSubCategory[] {
  const others = subCategories.slice();
  const named = order.flatMap(key => {
    const index = others.findIndex(subCategory => keyOf(subCategory).toLowerCase() === key.toLowerCase());
    return index < 0 ? [] : others.splice(index, 1);
  });
  return [...named, ...others];
}
