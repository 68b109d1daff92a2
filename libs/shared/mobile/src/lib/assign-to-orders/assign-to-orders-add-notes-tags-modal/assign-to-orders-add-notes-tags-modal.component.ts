import { ChangeDetectionStrategy, Component, OnInit, Type, computed, inject, input, viewChild } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { AssignOrder } from '@marlo/core/classes/orders/assign-order';
import { filledIn } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { nextStep } from '@marlo/core/components/common/next-step';
import { AddNoteTagsModalBaseComponent, UnsavedNoteTags } from '@marlo/core/components/tasks/add-note-tags-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { InventoryProductsFacade } from '@marlo/core/store/facades/inventory-products.facade';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { isRefusal } from '@marlo/core/utils/outcome';
import { Saving } from '@marlo/core/utils/saving';
import { take } from 'rxjs';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../common/toast/toast.service';
import { closeWithRecord } from '../../services/close-with-record';
import { MarloModalService } from '../../services/marlo-modal.service';
import { InputsOf } from '../../services/modal-types';
import { OwnModal } from '../../services/own-modal';
import { AddNoteTagsComponent } from '../../tasks/doing/add-note-tags/add-note-tags.component';
import { AddNoteTagsModalComponent } from '../../tasks/doing/add-notes-tags-modal/add-notes-tags-modal.component';
import { AssignToOrderDisplayTasksModalComponent } from '../assign-to-order-display-tasks-modal/assign-to-order-display-tasks-modal.component';

/**
 * A note and the customer's tags. Its Save sends the assignment, and only when that is stored what was noted about it:
 * after a refusal, all is still there.
 */
@Component({
  selector: 'assign-to-orders-add-notes-tags-modal',
  imports: [AddNoteTagsComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [title]="'assign_to_name' | transloco: { name: contactName() }"
      [text]="'save' | transloco"
      [busy]="saving.busy()"
      (callback)="saveAssignOrder()"
    >
      <div class="screen" [inert]="saving.busy()">
        @if (contact(); as contact) {
          <add-note-tags
            [contact]="contact"
            [tagsModel]="tags()"
            [(noteModel)]="note"
            (tagsModelChange)="updateTags($event)"
            (noteAttachedModelChange)="updateNoteAttachedType($event)"
          />
        } @else {
          <p class="screen__lead">{{ 'contact_has_been_deleted' | transloco }}</p>
        }
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignToOrdersAddNotesTagsModalComponent extends AddNoteTagsModalBaseComponent implements OnInit {
  private readonly contactService = inject(ContactService);
  private readonly inventoryFacade = inject(InventoryProductsFacade);
  private readonly modalService = inject(MarloModalService);
  private readonly next = nextStep();
  private readonly ownModal = inject(OwnModal);

  readonly assignOrder = input.required<AssignOrder>();

  protected readonly contactName = computed(() => this.contactService.displayFullName(this.contact()));
  private readonly editor = viewChild(AddNoteTagsComponent);
  protected readonly saving = new Saving();
  private readonly toastService = inject(ToastService);
  /** What has been said of the last try. */
  private failure = '';

  constructor() {
    super();
    closeWithRecord(selectEntitiesContact, this.contact, () => this.dismissModal());
  }

  ngOnInit(): void {
    this.tasksFacade
      .getContactById$(this.assignOrder().contact_id)
      .pipe(take(1))
      .subscribe(contact => this.contact.set(contact));
  }

  saveAssignOrder(): void {
    this.editor()?.addTypedTag();
    const name = this.contactName();
    this.toastService.withdraw(this.failure);
    this.saving.once(
      () => this.inventoryFacade.addAssignOrder(filledIn(this, this.preparePostObject())),
      tasks => {
        this.save();
        this.next(() => this.openDisplayTasksModal(tasks), 'assigned_to_name', { name });
      },
      error => {
        const notice = isRefusal(error) ? 'stock.refused_for_name' : 'stock.not_confirmed_for_name';
        this.failure = translate(notice, { name });
        this.userFacade.notifyUser(this.failure, true);
      },
    );
  }

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  navigate(): void {
    this.dismissModal();
  }

  protected override offerAgain(unsaved: UnsavedNoteTags): Promise<void> {
    return this.show(AddNoteTagsModalComponent, { contact: this.contact(), unsaved });
  }

  private preparePostObject(): AssignOrder {
    return new AssignOrder({ ...this.assignOrder(), partner_mlm: this.marloUser()?.getPartnerMLM().id });
  }

  private openDisplayTasksModal(tasks: readonly Task[]): void {
    this.dismissModal();
    this.inventoryFacade.clearSelectedInventoryProducts();
    const contactName = this.contactName();
    if (tasks.length) {
      void this.show(AssignToOrderDisplayTasksModalComponent, { contactName, tasks });
    } else {
      // they are not known where the answer got lost
      this.userFacade.notifyUser(translate('assigned_to_name', { name: contactName }));
    }
  }

  /** Not by `open`, which gives way to any other modal that is on its way. */
  private async show<C>(component: Type<C>, componentProps: InputsOf<C>): Promise<void> {
    const modal = await this.modalService.openModal({ component, componentProps });
    await modal.present();
  }
}
