/*
 * Shows the types a contact can be given, with deletion and cancelling below them, and closes with
 * the answer. The result is a contact type, the word 'delete', or nothing when the sheet is
 * cancelled. No contact is changed here; acting on the result is up to the code that opened the
 * sheet.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ContactTypeLabel } from '@marlo/core/classes/contacts/contact-type-label';
import { ContactType, TeamCareContactTypes } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../../services/own-modal';

/** Without a back office, the user says who is a customer or in the team. */
const WITHOUT_BACK_OFFICE: Partial<Record<ContactType, ContactType>> = {
  [ContactType.Downline]: ContactType.Non_Integrated_Downline,
  [ContactType.Customer]: ContactType.Non_Integrated_Customer,
};

/** Asks what a contact is to the user. */
@Component({
  selector: 'categorize-action-sheet',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="ownModal.dismiss()">
      <action-sheet-block [text]="'categorize_contact_name' | transloco: { name: name() }">
        @for (choice of choices(); track choice.type) {
          <action-sheet-button
            [icon]="'icon-' + choice.icon"
            [text]="choice.label | escapeHtml"
            (click)="ownModal.dismiss(choice.type)"
          />
        }
      </action-sheet-block>
      <action-sheet-block custom>
        <action-sheet-button
          danger
          icon="icon-trashcan-outline"
          [text]="'delete_permanently' | transloco"
          (click)="ownModal.dismiss('delete')"
        />
        <action-sheet-button icon="icon-cross" [text]="'cancel' | transloco" (click)="ownModal.dismiss()" />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CategorizeActionSheetComponent {
  readonly ownModal = inject<OwnModal<ContactType | 'delete'>>(OwnModal);

  readonly name = input.required<string>();

  /**
   * Undefined until the query emits, which `choices` treats like an MLM without an integration.
   */
  private readonly mlm = toSignal(inject(MarloUserQuery).getMarloUserMLM());

  /**
   * Label and icon belong to the general type, while the type handed back may be another. Without
   * an integration, the choice labelled as Customer returns Non_Integrated_Customer; with one, it
   * returns Customer.
   */
  protected readonly choices = computed(() => {
    const mlm = this.mlm();
    // This is the order on screen. The MLM's own downline types follow Downline, without those
    // listed in `TeamCareContactTypes`.
    const types = [
      ContactType.Prospect,
      ContactType.Downline,
      ...(mlm?.downlineContactTypes ?? []).filter(type => !TeamCareContactTypes.includes(type)),
      ContactType.Customer,
      ContactType.Upline,
      ContactType.Sideline,
      ContactType.Another_Persons_Customer,
      ContactType.Maybe_Later,
      ContactType.Not_Interested,
    ];
    // The lookup gives a false or undefined value when there is nothing to swap, and `|| type`
    // then keeps the type: Upline has no entry and stays Upline.
    return types.map(type => ({
      type: (!mlm?.integration && WITHOUT_BACK_OFFICE[type]) || type,
      label: ContactTypeLabel.getContactTypeLabel(type, mlm),
      icon: ContactTypeLabel.getContactTypeIcon(type),
    }));
  });
}
