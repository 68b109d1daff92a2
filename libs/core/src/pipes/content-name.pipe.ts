import { Pipe, PipeTransform } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { ContentCategorySystemFolder, ReservedContentNames } from '../constants/content-types';

const BUILT_IN_NAMES: readonly string[] = [
  ...Object.values(ReservedContentNames),
  ...Object.values(ContentCategorySystemFolder),
];

/** Built-in items and folders are named by a text key. What somebody has typed stays, even if it reads like one. */
export function contentName(name: string | null | undefined): string {
  if (name && !name.trim()) {
    return translate('content_category.message.untitled');
  }
  return name && BUILT_IN_NAMES.includes(name) ? translate(name) : (name ?? '');
}

/** Not pure: it follows the language. */
@Pipe({ name: 'contentName', pure: false })
export class ContentNamePipe implements PipeTransform {
  readonly transform = contentName;
}
