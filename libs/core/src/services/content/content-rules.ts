import { Content } from '../../classes/content/content';
import { ContentID, contentKey } from '../../classes/content/content-link';
import { withChanges } from '../../classes/record';
import { GroupedTaskTypes } from '../../constants/firms/mlm';
import { ContentCategory, ContentType } from '../../constants/content-types';
import { TaskType, TaskTypeGroupingName } from '../../constants/task-types';

/** The user's mark on one item: the field named after the item's kind holds its id. */
export interface FavouriteContent extends Partial<Record<ContentType, ContentID>> {
  id: ContentID;
  owner?: number;
}

export function isMarkOf(mark: FavouriteContent, content: Content): boolean {
  return markedKey(mark) === content.key;
}

function markedKey(mark: FavouriteContent): string {
  const type = Object.values(ContentType).find(type => mark[type]);
  return contentKey(type, type && mark[type]);
}

export function favouriteMark({ id, content_type, favourite_content_id }: Content): FavouriteContent {
  return { id: favourite_content_id!, [content_type!]: id };
}

/**
 * The items, the favourites as copies with the id of their mark. The list of marks alone counts: what an item itself
 * says may have come with a copy, or back with a save.
 */
export function withFavouriteMarks(contents: readonly Content[], favourites: readonly FavouriteContent[]): Content[] {
  const marks = new Map<string, ContentID>();
  for (const mark of favourites.toReversed()) {
    marks.set(markedKey(mark), mark.id);
  }
  return contents.map(content => {
    const favourite_content_id = marks.get(content.key);
    return favourite_content_id || content.isFavourite() ? withChanges(content, { favourite_content_id }) : content;
  });
}

/** The favourites alone. */
export function buildFavouriteContent(
  contents: readonly Content[],
  favourites: readonly FavouriteContent[],
): Content[] {
  return withFavouriteMarks(contents, favourites).filter(content => content.isFavourite());
}

/** A picture that was not uploaded for a record is known to it by its address. */
export function withPictureAddress(content: Content): Content {
  const { image_url } = content;
  return image_url ? withChanges(content, { url: image_url, thumbnail_url: image_url }) : content;
}

/** The item as it is shared with the user's team. */
export function toTeamContent(content: Content): Content {
  const copy = new Content({ ...withPictureAddress(content), content_type: ContentType.TeamContent });
  copy.category ||= teamCategoryOf(copy);
  return copy;
}

function teamCategoryOf(content: Content): ContentCategory {
  if (content.image_url) {
    return ContentCategory.TeamImage;
  }
  if (content.isVideo()) {
    return ContentCategory.TeamVideo;
  }
  return content.url ? ContentCategory.TeamLink : ContentCategory.TeamScript;
}

/** Every tag of the items, once. */
export function getContentTags(contents: readonly Content[]): string[] {
  return [...new Set(contents.flatMap(content => content.tags))];
}

/** The item without its picture. */
export function removeImage(content: Content): Content {
  return new Content({ ...content, image: null, image_url: null, thumbnail_url: '' });
}

/** The first item that suits a task, or the products that it is about; the user's and the team's come before the firm's. */
export function getSuggestedContent(
  contents: readonly Content[],
  taskType: TaskType | TaskTypeGroupingName | undefined,
  tags: readonly string[],
  taskTypeGroups: readonly GroupedTaskTypes[] = [],
  language?: string | null,
  country?: string | null,
): Content | undefined {
  const group = taskTypeGroups.find(({ name }) => name === taskType);
  const taskTypes: readonly unknown[] = [taskType, ...(group?.taskTypes ?? [])];
  const suits = (content: Content): boolean =>
    isInLanguage(content, language) &&
    isForCountry(content, country) &&
    ((!!content.task_type && taskTypes.includes(content.task_type)) || content.tags.some(tag => tags.includes(tag)));
  const suitable = contents.filter(suits);
  return suitable.find(content => !content.partner_content_id) ?? suitable[0];
}

function isInLanguage(content: Content, language: string | null | undefined): boolean {
  return !language || !content.language || content.language.toLowerCase() === language.toLowerCase();
}

function isForCountry(content: Content, country: string | null | undefined): boolean {
  return !country || !content.countries?.length || content.countries.includes(country);
}
