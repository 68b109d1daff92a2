import { translate } from '@jsverse/transloco';
import { TRANSLATABLE_TAGS } from '../../constants/contacts/contact-types';

/** A tag as the user reads it: those that the app sets itself are text keys. */
export function tagLabel(tag: string): string {
  return TRANSLATABLE_TAGS.includes(tag) ? translate(tag) : tag;
}
