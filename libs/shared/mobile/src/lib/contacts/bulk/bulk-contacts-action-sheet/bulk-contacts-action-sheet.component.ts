/*
 * Offers the actions for a selection of contacts: adding note tags, deleting, or moving them to
 * another type. Each action loads its modal only when chosen, and passes it the selection together
 * with `handOver`, which gives the modal service the means to close this sheet. The chosen type
 * decides which of three categorizing modals follows. The contacts are not changed here; that is
 * left to the modals.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactType, isCategorizable } from '@marlo/core/constants/contacts/contact-types';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloAvatarStackerComponent } from '@marlo/ui-kit/marlo-avatar-stacker/marlo-avatar-stacker.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { BulkNamesComponent } from '../../../tasks/bulk/bulk-names/bulk-names.component';
import { BulkContactCategorizationButtonsComponent } from '../bulk-contact-categorization-buttons/bulk-contact-categorization-buttons.component';

/** What can be done with the selected contacts. Each next modal gets them all. */
@Component({
  selector: 'bulk-contacts-action-sheet',
  imports: [
    ActionSheetModule,
    BulkContactCategorizationButtonsComponent,
    BulkNamesComponent,
    MarloAvatarStackerComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './bulk-contacts-action-sheet.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkContactsActionSheetComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  readonly contacts = input<readonly Contact[]>([]);
  /**
   * Narrower than `contacts()`, as it leaves out those that `isCategorizable` turns down. The
   * modals opened below are still given the full selection.
   */
  readonly categorizableContacts = computed(() => this.contacts().filter(isCategorizable));
  protected readonly EventNames = EventNames;
  /**
   * Shared by all the modals opened here. The arrow function keeps `this`, so the modal service
   * can call it without knowing the component.
   */
  private readonly handOver = { closeFirst: () => this.close() };

  close(): void {
    this.ownModal.dismiss();
  }

  openBulkAddNoteTagsModal(): void {
    // `contacts()` is read here, at the tap, so what the modal receives no longer depends on this
    // sheet once it has closed. The promise is not awaited.
    void this.modalService.open(
      () =>
        import('../../../tasks/bulk/bulk-add-note-tags-modal/bulk-add-note-tags-modal.component').then(
          m => m.BulkAddNoteTagsModalComponent,
        ),
      { contacts: this.contacts() },
      this.handOver,
    );
  }

  openBulkContactDeleteModal(): void {
    // The spread makes a new object, so the CSS class is added for this modal alone and the shared
    // `handOver` stays as it is.
    void this.modalService.open(
      () =>
        import('../bulk-contact-delete-modal/bulk-contact-delete-modal.component').then(
          m => m.BulkContactDeleteModalComponent,
        ),
      { contacts: this.contacts() },
      { ...this.handOver, cssClass: 'mini-pad-modal' },
    );
  }

  /**
   * Prospect and Non_Integrated_Customer have modals of their own, which need no type because the
   * choice of modal already tells it. The rest share one modal and must pass the type along:
   * Sideline, for example, reaches `handleOnLabelContact` and goes in as `contactType`.
   */
  handleOnCategorize(contactType: ContactType): void {
    if (contactType === ContactType.Prospect) {
      this.handleOnLabelProspect();
    } else if (contactType === ContactType.Non_Integrated_Customer) {
      this.handleOnLabelCustomer();
    } else {
      this.handleOnLabelContact(contactType);
    }
  }

  private handleOnLabelProspect(): void {
    void this.modalService.open(
      () =>
        import('../bulk-categorize-prospects-modal/bulk-categorize-prospects-modal.component').then(
          m => m.BulkCategorizeProspectsModalComponent,
        ),
      { contacts: this.contacts() },
      this.handOver,
    );
  }

  private handleOnLabelCustomer(): void {
    this.openCategorizeCustomerModal();
  }

  private openCategorizeCustomerModal(): void {
    void this.modalService.open(
      () =>
        import('../bulk-categorize-customers-modal/bulk-categorize-customers-modal.component').then(
          m => m.BulkCategorizeCustomersModalComponent,
        ),
      { contacts: this.contacts() },
      this.handOver,
    );
  }

  private handleOnLabelContact(contactType: ContactType): void {
    void this.modalService.open(
      () =>
        import('../bulk-categorize-contacts-modal/bulk-categorize-contacts-modal.component').then(
          m => m.BulkCategorizeContactsModalComponent,
        ),
      { contacts: this.contacts(), contactType },
      this.handOver,
    );
  }
}
