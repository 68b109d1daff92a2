import { Content } from '../../../classes/content/content';
import { ContentFolder } from '../../../classes/content/content-folder';
import { MarloCountry } from '../../../classes/marlo-country';
import { getDistinctRandomishNumbersInRange } from '../../../utils/random';
import { isForAllCountries } from './content-chips';

const FEATURED_COUNT = 2;

/** The system folders and the user's own are numbered apart. */
export function folderKey({ category_type, id }: ContentFolder): string {
  return `${category_type}:${id}`;
}

/** Known folders keep their places, also those that have gone; new ones come last. */
export function updateFolders(known: readonly ContentFolder[], folders: readonly ContentFolder[]): ContentFolder[] {
  return [...new Map([...known, ...folders].map(folder => [folderKey(folder), folder])).values()];
}

/** Two of the featured items, by chance where there are more. With `filterByCountry`, only what the user may send. */
export function drawFeatured(
  contents: readonly Content[],
  filterByCountry: boolean,
  userCountry: string | null | undefined,
): Content[] {
  const names = userCountry
    ? [userCountry.toLowerCase(), ...new MarloCountry({ name: userCountry }).alternate_names]
    : [];
  const isForUser = (content: Content) =>
    isForAllCountries(content) || content.countries!.some(country => names.includes(country.toLowerCase()));
  const candidates = contents.filter(
    content => content.isCorporateFeatured() && (!filterByCountry || isForUser(content)),
  );
  return candidates.length > FEATURED_COUNT
    ? getDistinctRandomishNumbersInRange(FEATURED_COUNT, 0, candidates.length - 1).map(index => candidates[index])
    : candidates;
}
