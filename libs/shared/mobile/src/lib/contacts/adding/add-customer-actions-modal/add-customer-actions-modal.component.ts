import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../../services/own-modal';
import { AddPersonSheet } from '../../../prospects/add-prospect-actions-modal/add-person-sheet';

/** The ways to add a customer. */
@Component({
  selector: 'add-customer-actions-modal',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block [text]="'add' | transloco">
        <action-sheet-button
          icon="icon-mobile-contact"
          [text]="'customer' | transloco"
          [subtext]="'from_your_phone' | transloco"
          (click)="goToAddProspectPhone()"
        />
        <action-sheet-button
          icon="icon-mobile-manual"
          [text]="'customer' | transloco"
          [subtext]="'manually' | transloco"
          (click)="presentAddCustomerModal()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddCustomerActionModalComponent extends AddPersonSheet {
  protected readonly isCustomer = true;

  /** The sheet stays beneath. */
  presentAddCustomerModal(): void {
    void this.modalService.open(() =>
      import('../add-customer-modal/add-customer-modal.component').then(m => m.AddCustomerModalComponent),
    );
  }
}
