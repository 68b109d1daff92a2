import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { openShareContent } from '../open-sharing';

/** Asks what to share with a task's contact: an item of the library, or a cart. */
@Component({
  selector: 'share-modal',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block [text]="'actions' | transloco">
        <action-sheet-button
          icon="icon-content-outline"
          [text]="'content' | transloco"
          (click)="$event.stopPropagation(); shareContent()"
        />
        <action-sheet-button
          icon="icon-cart-outline"
          [text]="'recommended_cart' | transloco"
          (click)="$event.stopPropagation(); shareCart()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShareModalComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  readonly contact = input.required<Contact>();
  readonly task = input.required<Task>();

  shareContent(): void {
    const inputs = { contactID: this.contact().id, taskID: this.task().id };
    void openShareContent(this.modalService, inputs, { closeFirst: () => this.close() });
  }

  shareCart(): void {
    void this.modalService.open(
      () =>
        import('../../../carts/recommended-cart-modal/recommended-cart-modal.component').then(
          m => m.RecommendedCartModalComponent,
        ),
      { contact: this.contact(), task: this.task(), canSelectCart: true, canSelectContact: false },
      { backdropDismiss: false, closeFirst: () => this.close() },
    );
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
