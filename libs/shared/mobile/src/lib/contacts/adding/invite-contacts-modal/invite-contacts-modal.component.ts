/*
 * Lists the user's contacts in rows of cards and opens further modals from them: a contact's
 * invitation, their profile, or the list menu. Searching and filtering live in the base class,
 * whose filtered contacts are grouped here for the rows. A sort picked in the menu goes to the
 * base's handler, while `storeSort` keeps it in a local signal and in the store. That signal also
 * tells the menu which sort is active the next time it opens.
 */
import { ScrollingModule } from '@angular/cdk/scrolling';
import { ChangeDetectionStrategy, Component, computed, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ListSort } from '@marlo/core/classes/list-sort';
import { ContactListBase } from '@marlo/core/components/contacts/contact-list.base';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { remToPx } from '@marlo/core/utils/display-settings';
import { splitArrays } from '@marlo/core/utils/split-arrays';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { NoFilterResultsComponent } from '../../../common/no-filter-results/no-filter-results.component';
import { SearchResultItemComponent } from '../../../common/search-result-item/search-result-item.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { openContactProfile } from '../../profile/contact-profile/open-contact-profile';
import { ContactsSearchAutocompleteComponent } from '../../list/contacts-search-autocomplete/contacts-search-autocomplete.component';
import { openListMenu } from '../../profile/actions-modal/open-list-menu';
import { openContactInvite } from '../marlo-contact-invite-modal/open-contact-invite';

/** A row of cards grows with the phone's text size. */
const ROW_HEIGHT_REM = 12.5;

/** All contacts as cards, each with a button that invites them to the user's team. */
@Component({
  selector: 'invite-contacts-modal',
  imports: [
    AvatarComponent,
    ContactsSearchAutocompleteComponent,
    EmptyStateComponent,
    ModalLayoutComponent,
    NoFilterResultsComponent,
    ScrollingModule,
    SearchResultItemComponent,
    TranslationRootModule,
    ViewportSizeDirective,
  ],
  templateUrl: './invite-contacts-modal.component.html',
  styleUrl: './invite-contacts-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InviteContactsModalComponent extends ContactListBase {
  private readonly marloFacade = inject(MarloFacade);
  private readonly modalService = inject(MarloModalService);

  /**
   * Undefined until the view has been created, so readers must allow for that.
   */
  protected readonly searchComponent = viewChild(ContactsSearchAutocompleteComponent);
  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  protected readonly contacts$ = inject(ContactsFacade).allContacts$;
  /**
   * Starts as an empty array, so readers don't meet `undefined` before the store first emits.
   */
  protected readonly listed = toSignal(this.contacts$, { initialValue: [] });
  /** Each opening begins in the contacts' own order. */
  readonly activeSort = signal<ListSort | undefined>(undefined);

  /**
   * Derived from the filtered contacts, so a changed search or filter regroups the rows without
   * further code.
   */
  protected readonly contactPairs = computed(() => splitArrays(this.filteredContacts$(), 2));
  protected readonly theme = ModalColourTheme.Contacts;
  /**
   * Worked out once when the component is created: with a root text size of 16px, 12.5rem gives
   * 200px. A text size changed while the modal is open counts from the next opening.
   */
  protected readonly rowHeight = remToPx(ROW_HEIGHT_REM);

  openInviteModal(contact: Contact): void {
    // The search is cleared before the invitation opens, so the user comes back to a list that is
    // no longer narrowed by it.
    this.clearSearch();
    openContactInvite(this.modalService, contact);
  }

  /**
   * The id goes in twice, once per argument and under two spellings, `contactID` and `contactId`.
   * Both must name the same contact.
   */
  openContactProfileModal({ id }: Contact): void {
    void openContactProfile(this.modalService, { contactID: id }, { contactId: id });
  }

  async openActionsModal(hideAddTask = false): Promise<void> {
    // Waits until the menu closes. The current sort is passed in so that the menu can mark it.
    const sort = await openListMenu(this.modalService, {
      hideAddTask,
      sortOptions: this.sortOptions(),
      activeSort: this.activeSort(),
    });
    // A menu closed without a choice gives no sort, and the order then stays as it was.
    if (sort) {
      this.handleActiveSortChange(sort);
    }
  }

  /**
   * Both places are written together: the signal serves this opening, and the store gets the
   * choice as well. Nothing here reads it back from the store, so a new instance starts unsorted
   * again.
   */
  protected storeSort(sort: ListSort): void {
    this.activeSort.set(sort);
    this.marloFacade.setContactsActiveSort(sort);
  }

  /**
   * Rows are known by their position. Regrouping can make new row arrays for the same contacts,
   * and tracking by identity would then treat them as new rows.
   */
  protected byPosition(index: number): number {
    return index;
  }
}
