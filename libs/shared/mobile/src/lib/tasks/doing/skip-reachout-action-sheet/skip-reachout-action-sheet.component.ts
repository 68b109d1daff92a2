import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactTypeLabel } from '@marlo/core/classes/contacts/contact-type-label';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../../services/own-modal';

const NO_PROSPECTS = [
  ContactType.Maybe_Later,
  ContactType.Not_Interested,
  ContactType.Another_Persons_Customer,
  ContactType.Sideline,
  ContactType.Upline,
];
const KEPT_BY_BACK_OFFICE = [ContactType.Customer, ContactType.Downline];
const KEPT_BY_HAND = [ContactType.Non_Integrated_Customer, ContactType.Non_Integrated_Downline];

/** Asks, after a reach-out was removed, what the contact is to the user. It answers with the new type. */
@Component({
  selector: 'skip-reachout-action-sheet',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="ownModal.dismiss()">
      <action-sheet-block [text]="'skip-reachout.prompt' | transloco: { name: name() }">
        @for (answer of answers(); track answer.type) {
          <action-sheet-button [icon]="answer.icon" [text]="answer.label" (click)="ownModal.dismiss(answer.type)" />
        }
        <action-sheet-button icon="icon-tick" [text]="'skip-reachout.keep' | transloco" (click)="ownModal.dismiss()" />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SkipReachoutActionSheetComponent {
  private readonly contactService = inject(ContactService);
  private readonly mlm = toSignal(inject(MarloUserQuery).getMarloUserMLM());

  readonly ownModal = inject<OwnModal<ContactType>>(OwnModal);
  readonly contact = input.required<Contact>();

  protected readonly name = computed(() => this.contactService.firstNameInText(this.contact()));
  /** Where there is a back office, it says who is a customer or in the team. */
  protected readonly answers = computed(() =>
    [...NO_PROSPECTS, ...(this.mlm()?.integration ? KEPT_BY_BACK_OFFICE : KEPT_BY_HAND)].map(type => ({
      type,
      icon: `icon-${ContactTypeLabel.getContactTypeIcon(type)}`,
      label: ContactTypeLabel.getContactTypeLabel(type, this.mlm()),
    })),
  );
}
