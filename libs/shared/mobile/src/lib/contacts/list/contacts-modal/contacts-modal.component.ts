import {
  ChangeDetectionStrategy,
  Component,
  afterNextRender,
  computed,
  effect,
  inject,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactsModalBaseComponent } from '@marlo/core/components/contacts/contacts-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../../common/loader/loader.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { NoFilterResultsComponent } from '../../../common/no-filter-results/no-filter-results.component';
import { SelectableListComponent } from '../../../common/selectable-list/selectable-list.component';
import { ContentSenderComponent } from '../../../content/sharing/content-sender/content-sender.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TaskListScrollComponent } from '../../../tasks/list/task-list-scroll/task-list-scroll.component';
import { openListMenu } from '../../profile/actions-modal/open-list-menu';
import { openContactProfile } from '../../profile/contact-profile/open-contact-profile';
import { ContactListFrameComponent } from '../contact-list-frame/contact-list-frame.component';
import { ContactsSearchAutocompleteComponent } from '../contacts-search-autocomplete/contacts-search-autocomplete.component';

@Component({
  selector: 'contacts-modal',
  imports: [
    ContactListFrameComponent,
    ContactsSearchAutocompleteComponent,
    ContentSenderComponent,
    EmptyStateComponent,
    LoaderComponent,
    ModalLayoutComponent,
    NoFilterResultsComponent,
    SelectableListComponent,
    TaskListScrollComponent,
    TranslationRootModule,
  ],
  templateUrl: './contacts-modal.component.html',
  styles: `
    loader {
      margin-block: auto;
    }

    selectable-list {
      flex: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactsModalComponent extends ContactsModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly darkModeService = inject(DarkModeService);

  protected readonly searchComponent = viewChild(ContactsSearchAutocompleteComponent);
  private readonly contentSenderComponent = viewChild(ContentSenderComponent);
  private readonly list = viewChild(TaskListScrollComponent);

  protected readonly theme = ModalColourTheme.Contacts;
  /** With the last contact, the switch that ends a mode has gone too. */
  protected readonly hasAction = computed(
    () => this.ownContacts().length > 0 && (this.contentSenderActive() || this.multiSelect()),
  );

  constructor() {
    super();
    const queryParams$ = inject(Router).routerState.root.queryParamMap.pipe(takeUntilDestroyed());
    afterNextRender(() =>
      queryParams$.subscribe(params => {
        const contactType = params.get('contact_type');
        if (contactType !== null) {
          this.searchComponent()?.filterMenuClickCloseMenu(contactType);
        }
      }),
    );

    effect(() => {
      this.chips();
      this.activeSort();
      this.list()?.scrollToTop();
    });
  }

  /** The footer's text key. */
  textFn(): string {
    if (!this.hasAction()) {
      return 'contacts';
    }
    return this.contentSenderActive() ? 'send' : 'next';
  }

  buttonDisabled(): boolean {
    return this.isUserSearching() || (this.contentSenderComponent()?.disabled() ?? true);
  }

  actionCallback(): void {
    if (this.multiSelect()) {
      this.openBulkActionsSheet();
    } else {
      this.startSending();
    }
  }

  startSending(): void {
    void this.contentSenderComponent()?.startSending(() => {
      this.contentSenderActive.set(false);
      this.selectedContacts.pick([]);
    });
  }

  openBulkActionsSheet(): void {
    void this.modalService.open(
      () =>
        import('../../bulk/bulk-contacts-action-sheet/bulk-contacts-action-sheet.component').then(
          m => m.BulkContactsActionSheetComponent,
        ),
      { contacts: this.selection() },
      { cssClass: 'mini-pad-modal' },
    );
  }

  async openActionsModal(hideAddTask: boolean): Promise<void> {
    const sort = await openListMenu(this.modalService, {
      hideAddTask,
      sortOptions: this.sortOptions(),
      activeSort: this.activeSort(),
    });
    if (sort) {
      this.handleActiveSortChange(sort);
    }
  }

  /** The keyboard's search key does what a tap on the first suggestion does. */
  protected goToContactProfile({ id }: Contact): void {
    void openContactProfile(
      this.modalService,
      { contactID: id },
      { contactId: id, closeFirst: () => this.clearSearch() },
    );
  }

  protected getImageSrc(): string {
    return this.darkModeService.picture('empty-contacts');
  }
}
