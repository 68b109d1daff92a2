import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { OwnModal } from '../../../services/own-modal';

/** Only asks; the card takes its item out of the folder. */
@Component({
  selector: 'marlo-content-item-remove-from-folder',
  imports: [ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      actionButtonType="danger"
      [title]="'remove_from_category' | transloco"
      cancelButtonType="brand"
      [text]="'remove' | transloco"
      [cancelText]="'cancel' | transloco"
      [showCloseButton]="false"
      (callback)="closeModal(true)"
      (cancelledCallback)="closeModal()"
    >
      <div class="screen">
        <p class="screen__lead">{{ 'content.remove_from_category_message' | transloco }}</p>
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentItemRemoveFromFolderComponent {
  readonly ownModal = inject<OwnModal<boolean>>(OwnModal);

  closeModal(deleted = false): void {
    this.ownModal.dismiss(deleted);
  }
}
