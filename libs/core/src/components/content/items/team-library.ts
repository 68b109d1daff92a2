import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { Content } from '../../../classes/content/content';
import { Values } from '../../../classes/record';
import { ContentType } from '../../../constants/content-types';
import { withPictureAddress } from '../../../services/content/content-rules';
import { withOwnNotice } from '../../../store/changes/own-notices';
import { isOlder } from '../../../store/changes/record-table';
import { errorNotice } from '../../../store/error-notice';
import { ContentFacade } from '../../../store/facades/content.facade';
import { ContentQuery } from '../../../store/queries/content.query';
import { Abandoned, NOTHING_TO_DO, Outcome, isOfDeleted, stepByStep } from '../../../utils/outcome';
import { ContentSaver } from '../editing/content-saver';

/** An own item as it goes into the team library. Its number, its mark and its shares stay behind. */
export function teamCopyOf(content: Content): Content {
  const { id, favourite_content_id: _mark, total_shares: _shares, ...fields } = content;
  return new Content({ ...fields, hidden: false, user_content_id: id });
}

/**
 * Puts items into the team library and takes them out. An own item and its copy there are two records, of which the
 * library lists one: that one has the newest of all that the editor offers. The store tells of a refusal.
 */
@Injectable({ providedIn: 'root' })
export class TeamLibrary {
  private readonly contentFacade = inject(ContentFacade);
  private readonly contentQuery = inject(ContentQuery);
  private readonly saver = new ContentSaver();
  private readonly store = inject(Store);
  /** The screens close at once: an item can be shared again before its copy is there. */
  private readonly copying = new Map<string, Promise<Outcome<Content>>>();

  /** An own item has one copy at most, which is hidden and shown again. */
  async share(content: Content): Promise<Outcome<unknown>> {
    const teamItem =
      content.content_type === ContentType.UserContent
        ? await firstValueFrom(this.contentQuery.getTeamContentByUserContentID(content.id))
        : content;
    return teamItem ? this.turnSwitch(teamItem, true) : this.copy(content);
  }

  unShare(teamItem: Content): Promise<Outcome<unknown>> {
    return this.turnSwitch(teamItem, false);
  }

  /** An own item can be saved in the editor after its copy was sent off, which is listed from then on. */
  async updateCopy(own: Content, before: Content): Promise<Outcome<unknown>> {
    await this.copying.get(own.key);
    const copy = await firstValueFrom(this.contentQuery.getTeamContentByUserContentID(own.id));
    return copy && !copy.hidden ? this.bringNews(copy, newsFor(before, own)) : NOTHING_TO_DO;
  }

  private async turnSwitch(teamItem: Content, share: boolean): Promise<Outcome<unknown>> {
    const own = await firstValueFrom(
      this.contentQuery.getContentByContentID(teamItem.user_content_id, ContentType.UserContent),
    );
    return stepByStep(
      () => (share ? NOTHING_TO_DO : this.takeOver(own, teamItem)),
      // also before it is hidden, which makes it the newer one
      () => this.takeOver(teamItem, own),
      () => this.contentFacade.shareTeamContent(teamItem.id, share),
    );
  }

  private async takeOver(item: Content | undefined, other: Content | undefined): Promise<Outcome<unknown>> {
    return item && other && isOlder(item, other) ? this.bringNews(item, newsFor(item, other)) : NOTHING_TO_DO;
  }

  private async bringNews(item: Content, news: Values<Content>): Promise<Outcome<unknown>> {
    if (!Object.keys(news).length) {
      return NOTHING_TO_DO;
    }
    const outcome = await withOwnNotice(
      () => true,
      () => this.saver.update(new Content({ ...item, ...news })),
    );
    // one that another phone has deleted needs nothing
    if (outcome.ok || isOfDeleted(outcome.error)) {
      return NOTHING_TO_DO;
    }
    if (!(outcome.error instanceof Abandoned)) {
      this.store.dispatch(errorNotice());
    }
    return outcome;
  }

  private copy(content: Content): Promise<Outcome<Content>> {
    const copied =
      this.copying.get(content.key) ??
      this.contentFacade.addTeamContent(teamCopyOf(content)).finally(() => this.copying.delete(content.key));
    this.copying.set(content.key, copied);
    return copied;
  }
}

const TEXT_FIELDS = ['name', 'text', 'task_type', 'language'] as const;
const LINK_FIELDS = ['category', 'url', 'thumbnail_url', 'image_url', 'file_url'] as const;

/** What the editor offers, as far as the newer record has something else. */
function newsFor(item: Content, newer: Content): Values<Content> {
  const source = withPictureAddress(newer);
  const fields = [...TEXT_FIELDS, ...(linkOf(source) === linkOf(item) ? [] : LINK_FIELDS)] as const;
  const changed = fields.filter(field => (source[field] ?? '') !== (item[field] ?? ''));
  return Object.fromEntries(changed.map(field => [field, source[field] ?? null]));
}

function linkOf({ image_url, url, file_url }: Content): string {
  return image_url || url || file_url || '';
}
