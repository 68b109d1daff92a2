/*
 * Asks what one contact is to the user and saves the answer. The base class holds the contact, the
 * chosen type and the saving; the template feeds it the selection and calls `save()`. This class
 * adds the ways out: closing, or going on to an order or to the scheduling of a reachout.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { CategoriseContactModalBaseComponent } from '@marlo/core/components/contacts/categorise-contact-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AvatarTextComponent } from '../../../common/avatar-text/avatar-text.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { loadReachoutScheduler } from '../../../tasks/scheduling/reachout-scheduler-modal/load-reachout-scheduler';
import { ContactTypeSelectorComponent } from '../contact-type-selector/contact-type-selector.component';
import { openAddOrder } from '../../../orders/marlo-add-order-modal/open-add-order';

/**
 * During a save the question is inert, so the type cannot be changed while it is being stored, and
 * the layout is told that it is busy.
 */
@Component({
  selector: 'categorise-contact-modal',
  imports: [AvatarTextComponent, ContactTypeSelectorComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [theme]="modalTheme.AddContact"
      [text]="'save' | transloco"
      [disabled]="isDisabled()"
      [busy]="isSaving()"
      (callback)="save()"
    >
      <div class="screen question" [inert]="isSaving()">
        <avatar-text
          class="question__subject stacked"
          [contact]="contact()"
          [message]="'stressed_name' | translocoHtml: { name: contactService.nameInText(contact()) }"
        />
        <contact-type-selector (selectContactType)="selectContactType($event)" />
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'question';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CategoriseContactModalComponent extends CategoriseContactModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  protected readonly modalTheme = ModalColourTheme;

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  /**
   * This modal is dismissed before the order modal is opened, and the contact is passed on. The
   * opening is not awaited.
   */
  goToAddOrder(contact: Contact): void {
    this.dismissModal();
    void openAddOrder(this.modalService, { contact });
  }

  /**
   * Keeps the same order as `goToAddOrder`. The scheduler is given as a function that loads it,
   * not as a component.
   */
  goToScheduleReachout(contact: Contact): void {
    this.dismissModal();
    void this.modalService.open(loadReachoutScheduler, { contact });
  }
}
