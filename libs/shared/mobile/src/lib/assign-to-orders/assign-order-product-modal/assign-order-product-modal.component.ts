import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, viewChild } from '@angular/core';
import { AssignOrderProductModalBaseComponent } from '@marlo/core/components/assign-to-orders/assign-order-product-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { drawnCount } from '@marlo/core/utils/drawn-count';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { ProductItemComponent } from '../product-item/product-item.component';

/** A little more than a screen holds; a whole stock may be selected. */
const FORMS_AT_ONCE = 6;

@Component({
  selector: 'assign-order-product-modal',
  imports: [ModalLayoutComponent, ProductItemComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [title]="'assign_to_name' | transloco: { name: contactName() }"
      [text]="'next' | transloco"
      [disabled]="nextButtonDisabled()"
      (callback)="openOrderDateModal()"
    >
      <div class="screen">
        <p class="screen__lead">{{ 'assign-order-product-modal.message.form-title' | transloco }}</p>
        <div class="section">
          @for (product of drawnProducts(); track product.id) {
            <product-item
              [product]="product"
              (lineItemChange)="updateLineItem($event, product.id)"
              (isValid)="checkIfValidForm($event, product.id)"
              (deselectProduct)="deselectProduct($event)"
            />
          }
          @if (drawnProducts().length < products().length) {
            <div #end class="end"></div>
          }
        </div>
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';

    // reaches up, so that the next forms are there before the last is reached
    .end {
      height: 20rem;
      margin-top: -20rem;
      pointer-events: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignOrderProductModalComponent extends AssignOrderProductModalBaseComponent {
  private readonly contactService = inject(ContactService);
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  protected readonly contactName = computed(() => this.contactService.displayFullName(this.contact()));

  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  private readonly formCount = drawnCount(this.end, FORMS_AT_ONCE);
  protected readonly drawnProducts = computed(() =>
    this.products().filter((product, index) => index < this.formCount() || this.needsForm(product)),
  );

  openOrderDateModal(): void {
    void this.modalService.open(
      () =>
        import('../assign-to-order-date-modal/assign-to-order-date-modal.component').then(
          m => m.AssignToOrderDateModalComponent,
        ),
      { assignOrder: this.assignOrder(), contactName: this.contactName() },
      { closeFirst: () => this.ownModal.dismiss() },
    );
  }

  closeAllModals(): void {
    this.modalService.dismissUntilMilestone();
  }
}
