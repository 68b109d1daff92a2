import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { AddPersonButtonsComponent } from '../../contacts/adding/add-person-buttons/add-person-buttons.component';
import { OwnModal } from '../../services/own-modal';
import { AddPersonSheet } from './add-person-sheet';

/** The ways to add a prospect. */
@Component({
  selector: 'add-prospect-actions-modal',
  imports: [ActionSheetModule, AddPersonButtonsComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block [text]="'add' | transloco">
        <add-person-buttons
          [text]="'prospect' | transloco"
          (fromPhone)="goToAddProspectPhone()"
          (manually)="presentAddProspectModal()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddProspectActionModalComponent extends AddPersonSheet {
  protected readonly isCustomer = false;

  presentAddProspectModal(): void {
    void this.modalService.open(
      () =>
        import('../../contacts/adding/add-contact-modal/add-contact-modal.component').then(
          m => m.AddContactModalComponent,
        ),
      { contactType: ContactType.Prospect },
      { closeFirst: () => this.close() },
    );
  }
}
