import { inject } from '@angular/core';
import { Content } from '../../../classes/content/content';
import { Values, filledIn } from '../../../classes/record';
import { ContentType } from '../../../constants/content-types';
import { arrivedOf } from '../../../services/rest/bulk-write';
import { ContentFacade } from '../../../store/facades/content.facade';
import { Outcome } from '../../../utils/outcome';

/** Saves one item. It remembers what an attempt has left on the server, so that no retry makes a second item. */
export class ContentSaver {
  private readonly contentFacade = inject(ContentFacade);

  private created?: Content;
  /** What has arrived whole. */
  private arrived?: { fields: string; picture?: File };

  async add(fields: Values<Content>, picture?: File): Promise<Outcome<Content>> {
    const { created, arrived } = this;
    const attempt = { fields: JSON.stringify(fields), picture };
    if (created && arrived?.fields === attempt.fields && arrived.picture === picture) {
      return { ok: true, value: created };
    }
    const content = filledIn(this, new Content({ ...created, ...fields }));
    const outcome = await (created && (arrived || !picture)
      ? this.update(content, picture)
      : this.create(content, picture));
    if (outcome.ok) {
      this.created = outcome.value;
      this.arrived = attempt;
    } else {
      // the item alone, if its picture was refused
      this.created = arrivedOf<Content>(outcome.error)[0] ?? this.created;
    }
    return outcome;
  }

  /** The item's kind alone says where it is stored. */
  update(content: Content, picture?: File): Promise<Outcome<Content>> {
    if (picture) {
      return this.contentFacade.updateContentAndUploadImage(content, picture);
    }
    return content.content_type === ContentType.TeamContent
      ? this.contentFacade.updateTeamContent(content)
      : this.contentFacade.updateContent(content);
  }

  private create(content: Content, picture?: File): Promise<Outcome<Content>> {
    return picture
      ? this.contentFacade.createContentAndUploadImage(content, picture)
      : this.contentFacade.addContent(content);
  }
}
