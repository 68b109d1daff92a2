import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';

/** The way to add a customer in the middle of an assignment. */
@Component({
  selector: 'assign-to-orders-actions-modal',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block custom [text]="'add_a_customer' | transloco">
        <action-sheet-button
          icon="icon-mobile-manual"
          [text]="'manual_input' | transloco"
          (click)="$event.stopPropagation(); goToAddCustomerManually()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignToOrdersActionModal {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  goToAddCustomerManually(): void {
    void this.modalService.open(
      () =>
        import('../assign-orders-add-contact-modal/assign-orders-add-contact-modal.component').then(
          m => m.AssignOrdersAddContactModalComponent,
        ),
      {},
      { showBackdrop: false, closeFirst: () => this.modalService.dismissUntilMilestone() },
    );
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
