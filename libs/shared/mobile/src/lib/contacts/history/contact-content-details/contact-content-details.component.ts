import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { ContentType } from '@marlo/core/constants/content-types';
import { LazyImageDirective } from '@marlo/core/directives/lazy-image.directive';
import { ContentQuery } from '@marlo/core/store/queries/content.query';
import { follow } from '@marlo/core/utils/follow';

/** The message that went out to a contact, and the picture that went with it. */
@Component({
  selector: 'contact-content-details',
  imports: [LazyImageDirective],
  template: `
    <p>{{ contactContent().text }}</p>
    @if (content()?.image_url; as picture) {
      <img width="128" [alt]="content()?.name ?? ''" [src]="picture" />
    }
  `,
  styles: `
    @use '../recent-history-item/entry-details';

    :host {
      min-height: 200px;
    }

    p {
      white-space: pre-line;
    }

    img {
      display: block;
      margin-top: var(--space-2);
      border-radius: var(--border-radius-sm);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactContentDetailsComponent {
  private readonly contentQuery = inject(ContentQuery);

  readonly contactContent = input.required<ContactContent>();

  protected readonly content = follow(
    () => this.contactContent().user_content_id,
    id => this.contentQuery.getContentByContentID(id, ContentType.UserContent),
  );
}
