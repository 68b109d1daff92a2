import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Content } from '../../../classes/content/content';
import { ContentType } from '../../../constants/content-types';
import { missingInTwin } from '../../../services/content/content-twins';
import { errorNotice } from '../../../store/error-notice';
import { ContentFacade } from '../../../store/facades/content.facade';
import { selectEntitiesContent } from '../../../store/selectors/contents.selectors';
import { Abandoned, NOTHING_TO_DO, Outcome, stepByStep } from '../../../utils/outcome';

/** An own item as it goes into the team library. Its number, its mark and its shares stay behind. */
export function teamCopyOf(content: Content): Content {
  const { id, favourite_content_id: _mark, total_shares: _shares, twin_key: _twin, ...fields } = content;
  return new Content({ ...fields, hidden: false, user_content_id: id });
}

/** Puts items into the team library and takes them out. The store tells of a refusal, and undoes the change. */
@Injectable({ providedIn: 'root' })
export class TeamLibrary {
  private readonly contentFacade = inject(ContentFacade);
  private readonly store = inject(Store);
  private readonly contents = this.store.selectSignal(selectEntitiesContent);
  /** The screens close at once: an item can be shared again before its copy is there. */
  private readonly copying = new Map<string, Promise<Outcome<Content>>>();

  /** An own item has one copy at most, which is hidden and shown again. */
  share(content: Content): Promise<Outcome<unknown>> {
    const teamItem = content.content_type === ContentType.UserContent ? this.twinOf(content) : content;
    return teamItem
      ? stepByStep(
          () => this.update(content),
          () => this.contentFacade.shareTeamContent(teamItem.id, true),
        )
      : this.copy(content);
  }

  unShare(teamItem: Content): Promise<Outcome<unknown>> {
    return stepByStep(
      () => this.update(teamItem),
      () => this.contentFacade.shareTeamContent(teamItem.id, false),
    );
  }

  /** Brings an item's other record up to date with the one that the seller sees. A change of sharing makes good for a failure. */
  async alignTwin(shown: Content): Promise<Outcome<unknown>> {
    const twin = this.twinOf(shown);
    const missing = twin && missingInTwin(this.contents()[shown.key] ?? shown, twin);
    return missing ? this.contentFacade.alignContent(new Content({ ...twin, ...missing })) : NOTHING_TO_DO;
  }

  private async update(shown: Content): Promise<Outcome<unknown>> {
    const outcome = await this.alignTwin(shown);
    if (!outcome.ok && !(outcome.error instanceof Abandoned)) {
      this.store.dispatch(errorNotice());
    }
    return outcome;
  }

  private twinOf({ key }: Content): Content | undefined {
    return this.contents()[this.contents()[key]?.twin_key ?? ''];
  }

  private copy(content: Content): Promise<Outcome<Content>> {
    const copied = this.copying.get(content.key) ?? this.addCopy(content);
    this.copying.set(content.key, copied);
    return copied;
  }

  private async addCopy(content: Content): Promise<Outcome<Content>> {
    const outcome = await this.contentFacade.addTeamContent(teamCopyOf(content));
    this.copying.delete(content.key);
    // the item may have been edited meanwhile
    void this.alignTwin(content);
    return outcome;
  }
}
