import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../services/own-modal';
import { AddPersonSheet } from './add-person-sheet';

/** The ways to add a prospect. */
@Component({
  selector: 'add-prospect-actions-modal',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block [text]="'add' | transloco">
        <action-sheet-button
          icon="icon-mobile-contact"
          [text]="'prospect' | transloco"
          [subtext]="'from_your_phone' | transloco"
          (click)="goToAddProspectPhone()"
        />
        <action-sheet-button
          icon="icon-mobile-manual"
          [text]="'prospect' | transloco"
          [subtext]="'manually' | transloco"
          (click)="presentAddProspectModal()"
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
