import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { openCustomerCare } from '../../../daily/customer-care-modal/open-customer-care';
import { OwnModal } from '../../../services/own-modal';
import { AddPersonSheet } from '../../../prospects/add-prospect-actions-modal/add-person-sheet';
import { AddPersonButtonsComponent } from '../add-person-buttons/add-person-buttons.component';

/** The ways to add a customer. */
@Component({
  selector: 'add-customer-actions-modal',
  imports: [ActionSheetModule, AddPersonButtonsComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block [text]="'add' | transloco">
        <add-person-buttons
          [text]="'customer' | transloco"
          (fromPhone)="goToAddProspectPhone()"
          (manually)="presentAddCustomerModal()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddCustomerActionModalComponent extends AddPersonSheet {
  protected readonly isCustomer = true;

  /** The sheet stays beneath. */
  async presentAddCustomerModal(): Promise<void> {
    const result = await this.modalService.open(() =>
      import('../add-customer-modal/add-customer-modal.component').then(m => m.AddCustomerModalComponent),
    );
    if (result?.completeFlow) {
      openCustomerCare(this.modalService);
    }
  }
}
