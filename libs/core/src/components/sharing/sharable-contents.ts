import { Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { Content } from '../../classes/content/content';
import { ContentQuery } from '../../store/queries/content.query';
import { isSharableContent } from './shared-item';

/** What the user can pick for a message. Call it where `inject` works. */
export function sharableContents({ favouritesFirst = false } = {}): Signal<Content[]> {
  const library$ = inject(ContentQuery).getSortedNonHiddenContent(favouritesFirst);
  return toSignal(library$.pipe(map(contents => contents.filter(isSharableContent))), { initialValue: [] });
}
