import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { TranslocoService, translate } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactTypeLabelComponent } from '@marlo/core/components/common/contact-type-label.component';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { getSelectedIds } from '@marlo/core/store/selectors/contacts.selectors';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { measureHeader, openContactProfile } from '../../profile/contact-profile/open-contact-profile';
import { openContactInvite } from '../../adding/marlo-contact-invite-modal/open-contact-invite';
import { addOrderTitle, openAddOrder } from '../../../orders/marlo-add-order-modal/open-add-order';
import { ContactListItemBaseComponent } from './contact-list-item.base';

/** One contact as a card of a list. A tap opens, invites or selects them, by the list's mode. */
@Component({
  selector: 'contact-list-item',
  imports: [AvatarComponent, ContactTypeLabelComponent, TrackEventDirective, TranslationRootModule],
  templateUrl: './contact-list-item.component.html',
  styleUrl: './contact-list-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactListItemComponent extends ContactListItemBaseComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly language = inject(TranslocoService).activeLang;
  private readonly selectedIds = inject(Store).selectSignal(getSelectedIds);
  private readonly wrapper = viewChild.required<ElementRef<Element>>('wrapper');
  private readonly avatar = viewChild.required<ElementRef<Element>>('avatar');
  private readonly name = viewChild.required<ElementRef<Element>>('name');

  /** The card takes part in a selection that its list holds. */
  readonly selectable = input(false);
  readonly isSelected = input(false);
  /** There it can't be selected. */
  readonly selectionDisabled = input(false);
  readonly invitable = input(false);
  readonly teamCare = input(false);
  /** The card takes part in the store's selection. */
  readonly multiSelect = input(false);
  /** The contact's id. */
  readonly checkedCallback = output<string>();

  /** A card is always given its contact. */
  protected readonly shown = computed(() => this.contact()!);
  protected readonly selected = computed(() => this.selectedIds().has(this.shown().id));
  protected readonly displayName = computed(() => {
    this.language();
    return this.contactService.nameInText(this.shown());
  });
  // a scrolled list hands its cards one contact after the other, and the pipe would subscribe anew for each
  protected readonly level = computed(() => translate<string>('level_number', { number: this.shown().level }));
  protected readonly categorizeLabel = computed(() =>
    translate<string>('categorize_contact_name', { name: this.displayName() }),
  );

  handleClickContact(): void {
    const { id } = this.shown();
    if (this.multiSelect()) {
      this.contactsFacade.toggleSelectedContact(id);
    } else if (this.selectable()) {
      this.checkedCallback.emit(id);
    } else if (this.invitable()) {
      this.showInviteModal();
    } else if (!this.shown().contact_type) {
      this.goToCategorise();
    } else {
      this.goToContactProfile(id);
    }
  }

  goToContactProfile(contactID: string): void {
    const headerCoords = measureHeader(this.wrapper(), this.avatar(), this.name());
    void openContactProfile(this.modalService, { contactID, headerCoords }, { contactId: contactID });
  }

  showInviteModal(): void {
    openContactInvite(this.modalService, this.shown());
  }

  goToCategorise(): void {
    void this.modalService.open(
      () =>
        import('../../editing/categorise-contact-modal/categorise-contact-modal.component').then(
          m => m.CategoriseContactModalComponent,
        ),
      { contact: this.shown() },
    );
  }

  async presentCategorizeActionSheet(): Promise<void> {
    // a list hands its cards other contacts as it changes
    const stored$ = this.tasksFacade.getContactById$(this.shown().id);
    const choice = await this.modalService.open(
      () =>
        import('../../editing/categorize-action-sheet/categorize-action-sheet.component').then(
          m => m.CategorizeActionSheetComponent,
        ),
      { name: this.displayName() },
      { cssClass: 'mini-pad-modal' },
    );
    const contact = await firstValueFrom(stored$);
    if (!contact || choice === undefined) {
      return;
    }
    if (choice === 'delete') {
      await this.presentDeleteConfirm(contact);
    } else {
      await this.categorize(contact, choice);
    }
  }

  async presentDeleteConfirm(contact: Contact): Promise<void> {
    const isConfirmed = await this.modalService.confirm({
      heading: translate('delete_permanently'),
      modalText: translate('global.message.deletePrompt', { name: this.contactService.nameInText(contact) }),
      confirmationText: translate('delete'),
      danger: true,
    });
    if (isConfirmed) {
      void this.contactsFacade.deleteContact(contact);
    }
  }

  private async categorize(contact: Contact, type: ContactType): Promise<void> {
    if (type === ContactType.Prospect) {
      await this.labelProspect(contact);
    } else if (type === ContactType.Downline || type === ContactType.Customer) {
      this.presentMergeContactModal(contact, type);
    } else {
      void this.contactsFacade.updateContact(new Contact({ ...contact, contact_type: type }));
      if (type === ContactType.Non_Integrated_Customer) {
        this.openAddOrderModal(contact);
      }
    }
  }

  private openAddOrderModal(contact: Contact): void {
    void openAddOrder(this.modalService, {
      contact,
      title: addOrderTitle(this.contactService.nameInText(contact)),
    });
  }
}
