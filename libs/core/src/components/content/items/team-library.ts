import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Content } from '../../../classes/content/content';
import { ContentType } from '../../../constants/content-types';
import { ContentFacade } from '../../../store/facades/content.facade';
import { getTeamContents } from '../../../store/selectors/contents.selectors';
import { Outcome } from '../../../utils/outcome';

/** An own item as it goes into the team library. Its number, its mark and its shares stay behind. */
export function teamCopyOf(content: Content): Content {
  const { id, favourite_content_id: _mark, total_shares: _shares, ...fields } = content;
  return new Content({ ...fields, hidden: false, user_content_id: id });
}

/** Puts items into the team library and takes them out. The store tells of a refusal, and undoes the change. */
@Injectable({ providedIn: 'root' })
export class TeamLibrary {
  private readonly contentFacade = inject(ContentFacade);
  private readonly teamContents = inject(Store).selectSignal(getTeamContents);
  /** The screens close at once: an item can be shared again before its copy is there. */
  private readonly copying = new Map<string, Promise<Outcome<Content>>>();

  /** An own item has one copy at most, which is hidden and shown again. */
  share(content: Content): Promise<Outcome<unknown>> {
    const teamItem =
      content.content_type === ContentType.UserContent
        ? this.teamContents().find(({ user_content_id }) => user_content_id === content.id)
        : content;
    return teamItem ? this.contentFacade.shareTeamContent(teamItem.id, true) : this.copy(content);
  }

  unShare(teamItem: Content): Promise<Outcome<unknown>> {
    return this.contentFacade.shareTeamContent(teamItem.id, false);
  }

  private copy(content: Content): Promise<Outcome<Content>> {
    const copied =
      this.copying.get(content.key) ??
      this.contentFacade.addTeamContent(teamCopyOf(content)).finally(() => this.copying.delete(content.key));
    this.copying.set(content.key, copied);
    return copied;
  }
}
