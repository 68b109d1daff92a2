import { ChangeDetectionStrategy, Component, afterRenderEffect, computed, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { SharedCart } from '@marlo/core/classes/orders/shared-cart';
import {
  CHANNEL_SHEET_IMPORTS,
  ShareContactContentModalComponent,
} from '../../content/sharing/share-contact-content-modal/share-contact-content-modal.component';
import { OwnModal } from '../../services/own-modal';

/** The channels for a shared cart. It opens while the back end still prepares the message. */
@Component({
  selector: 'recommended-cart-share-actions-modal',
  imports: [CHANNEL_SHEET_IMPORTS],
  providers: [OwnModal],
  templateUrl: '../../content/sharing/share-contact-content-modal/share-contact-content-modal.component.html',
  styleUrl: '../../content/sharing/share-contact-content-modal/share-contact-content-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartShareActionsModalComponent extends ShareContactContentModalComponent {
  readonly sharedCart = input.required<SharedCart>();
  /** Goes out in place of the prepared message. */
  readonly editedText = input<string>();

  private readonly selected = toSignal(this.contentFacade.getSelectedContactContent$);
  private readonly isSelecting = toSignal(this.contentFacade.contactContentsSelecting$);

  protected override readonly isScript = computed(() => false);
  protected override readonly prepared = computed(() => {
    const selected = this.selected();
    return selected && String(selected.shared_cart_content_id) === String(this.sharedCart().id)
      ? new ContactContent({ ...selected, text: this.editedText() ?? selected.text })
      : undefined;
  });

  constructor() {
    super();
    // the store has told the user that it failed, and the next tap on "share" tries again
    afterRenderEffect(() => {
      if (!this.record() && !this.isSelecting()) {
        this.close();
      }
    });
  }
}
