import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { EditOrderModalBaseComponent } from '@marlo/core/components/orders/recording/edit-order-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { selectEntitiesUserOrders } from '@marlo/core/store/selectors/user-orders.selectors';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { closeWithRecord } from '../../services/close-with-record';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { AddOrderFormComponent } from '../add-order-form/add-order-form.component';
import { ProductsEditorModalComponent } from '../marlo-products-editor-modal/marlo-products-editor-modal.component';

@Component({
  selector: 'marlo-edit-order-modal',
  imports: [AddOrderFormComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [text]="'next' | transloco"
      [disabled]="!contact()?.rawFullName()"
      [busy]="isSaving()"
      (callback)="save()"
    >
      <div class="screen" [inert]="isSaving()">
        <div class="section">
          <h1 [innerHTML]="'bold_edit_order_for' | translocoHtml: { name: name() }"></h1>
          <p class="screen__lead">{{ 'edit-order.prompt' | transloco }}</p>
        </div>
        @if (contact(); as contact) {
          <add-order-form [contact]="contact" [(orderDate)]="orderDate" [(orderFrequency)]="orderFrequency" />
        }
      </div>
    </modal-layout>
  `,
  styles: `
    @use '../order-modal';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EditOrderModalComponent extends EditOrderModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  constructor() {
    super();
    closeWithRecord(selectEntitiesUserOrders, this.userOrder, () => this.dismissModal());
  }

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  goToProductsEditor(userOrder: UserOrder): void {
    this.dismissModal();
    void this.modalService.open(async () => ProductsEditorModalComponent, { contact: this.contact(), userOrder });
  }
}
