import { Directive, computed, inject, input } from '@angular/core';
import { Observable, map, of, switchMap } from 'rxjs';
import { ContactContent } from '../../classes/contacts/contact-content';
import { ContentID } from '../../classes/content/content-link';
import { ContentType } from '../../constants/content-types';
import { ContentQuery } from '../../store/queries/content.query';
import { RecommendedCartsQuery } from '../../store/queries/recommended-carts.query';
import { follow } from '../../utils/follow';

/** Names what was last shared through a task: an item of the library, or a recommended cart. */
@Directive()
export abstract class TaskContentLabelBaseComponent {
  private readonly contentQuery = inject(ContentQuery);
  private readonly recommendedCartsQuery = inject(RecommendedCartsQuery);

  readonly contactContentId = input<ContentID | null>();

  private readonly share = follow(this.contactContentId, id =>
    id ? this.contentQuery.getContactContentByContactContentID(id) : of(undefined),
  );
  private readonly shared = follow(this.share, share => this.sharedBy(share));

  readonly isContent = computed(() => !!(this.share()?.partner_content_id || this.share()?.user_content_id));
  readonly isSharedCart = computed(() => !this.isContent() && !!this.share()?.shared_cart_content_id);
  readonly contentName = computed(() => this.shared()?.name ?? '');

  private sharedBy(share: ContactContent | undefined): Observable<{ name?: string } | undefined> {
    if (share?.partner_content_id) {
      return this.contentQuery.getContentByContentID(share.partner_content_id, ContentType.PartnerContent);
    }
    if (share?.user_content_id) {
      return this.contentQuery.getContentByContentID(share.user_content_id, ContentType.UserContent);
    }
    if (share?.shared_cart_content_id) {
      return this.recommendedCartsQuery.getSharedRecommendedCartByID(share.shared_cart_content_id).pipe(
        map(cart => cart?.recommended_cart_id),
        switchMap(id => (id ? this.recommendedCartsQuery.getRecommendedCartByID(id) : of(undefined))),
      );
    }
    return of(undefined);
  }
}
