import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProductsEditorModalBaseComponent } from '@marlo/core/components/orders/recording/products-editor-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { selectEntitiesUserOrders } from '@marlo/core/store/selectors/user-orders.selectors';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { closeWithRecord } from '../../services/close-with-record';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { AddNoteTagsModalComponent } from '../../tasks/doing/add-notes-tags-modal/add-notes-tags-modal.component';
import { ProductsEditorComponent } from '../products-editor/products-editor.component';

@Component({
  selector: 'marlo-products-editor-modal',
  imports: [ModalLayoutComponent, ProductsEditorComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <!-- a product that is still being created would miss the save -->
    <modal-layout [text]="'next' | transloco" [busy]="isSaving() || editor.loading()" (callback)="next(editor)">
      <div class="screen" [inert]="isSaving()">
        <h1 [innerHTML]="'bold_add_products' | translocoHtml"></h1>
        <products-editor
          #editor
          class="mobile"
          [contact]="contact()"
          [products]="orderProducts()"
          [userPartnerProducts]="existingUserPartnerProducts()"
          (onUpdatedProducts)="updateOrderProducts($event)"
        />
      </div>
    </modal-layout>
  `,
  styles: `
    @use '../order-modal';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProductsEditorModalComponent extends ProductsEditorModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  constructor() {
    super();
    closeWithRecord(selectEntitiesUserOrders, this.userOrder, () => this.ownModal.dismiss());
  }

  protected next(editor: ProductsEditorComponent): void {
    editor.addTypedProduct(() => this.save());
  }

  goToAddNotesTags(): void {
    this.ownModal.dismiss();
    void this.modalService.open(async () => AddNoteTagsModalComponent, {
      contact: this.contact(),
      userOrder: this.userOrder(),
    });
  }
}
