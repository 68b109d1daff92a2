import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import {
  CHANNEL_SHEET_IMPORTS,
  ShareContactContentModalComponent,
} from '../../content/sharing/share-contact-content-modal/share-contact-content-modal.component';
import { OwnModal } from '../../services/own-modal';

/** The channels for a shared cart, whose message is never a script. */
@Component({
  selector: 'recommended-cart-share-actions-modal',
  imports: [CHANNEL_SHEET_IMPORTS],
  providers: [OwnModal],
  templateUrl: '../../content/sharing/share-contact-content-modal/share-contact-content-modal.component.html',
  styleUrl: '../../content/sharing/share-contact-content-modal/share-contact-content-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartShareActionsModalComponent extends ShareContactContentModalComponent {
  protected override readonly isScript = computed(() => false);
}
