/*
 * Shows the team members in a modal, adding to its base class the parts that need the rendered
 * view or the modal service. The base supplies the chips, the sort and the reset; this class
 * scrolls the list when chips or sort change, hands the footer's button over to the content
 * sender, and opens the menu in which a sort is picked. The view children may be absent, so the
 * code that uses them has an answer for that case.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, afterRenderEffect, inject, untracked, viewChild } from '@angular/core';
import { ContactSearchMode } from '@marlo/core/components/search/contact-search-mode';
import { TeamMembersBaseComponent } from '@marlo/core/components/team/team-members.base';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../common/loader/loader.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { NoFilterResultsComponent } from '../../common/no-filter-results/no-filter-results.component';
import { ContactListFrameComponent } from '../../contacts/list/contact-list-frame/contact-list-frame.component';
import { ContactsSearchAutocompleteComponent } from '../../contacts/list/contacts-search-autocomplete/contacts-search-autocomplete.component';
import { openListMenu } from '../../contacts/profile/actions-modal/open-list-menu';
import { ContentSenderComponent } from '../../content/sharing/content-sender/content-sender.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { TaskListScrollComponent } from '../../tasks/list/task-list-scroll/task-list-scroll.component';

@Component({
  selector: 'team-members-modal',
  imports: [
    ContactListFrameComponent,
    ContactsSearchAutocompleteComponent,
    ContentSenderComponent,
    EmptyStateComponent,
    LoaderComponent,
    ModalLayoutComponent,
    NgTemplateOutlet,
    NoFilterResultsComponent,
    TaskListScrollComponent,
    TranslationRootModule,
  ],
  templateUrl: './team-members-modal.component.html',
  styles: `
    loader {
      margin-block: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TeamMembersModalComponent extends TeamMembersBaseComponent {
  private readonly modalService = inject(MarloModalService);

  protected readonly searchComponent = viewChild(ContactsSearchAutocompleteComponent);
  /**
   * Undefined as long as the template does not render a sender; the button's methods below rely on
   * that.
   */
  private readonly contentSender = viewChild(ContentSenderComponent);
  private readonly list = viewChild(TaskListScrollComponent);

  protected readonly theme = ModalColourTheme.TeamCare;
  protected readonly searchMode = ContactSearchMode.TeamCare;
  protected readonly EventNames = EventNames;

  constructor() {
    super();
    // The two bare reads register the chips and the sort as dependencies, so a change of either
    // scrolls the list back to its top once the new rows are rendered. The list itself is read
    // untracked: otherwise its mere appearance or replacement would run the effect too.
    afterRenderEffect(() => {
      this.chips();
      this.activeSort();
      untracked(() => this.list()?.scrollToTop());
    });
  }

  /** The footer's text key. */
  textFn(): string {
    return this.contentSenderActive() ? 'send' : 'team_members';
  }

  buttonDisabled(): boolean {
    // Without a rendered sender there is nothing to send, so the button counts as disabled.
    return this.contentSender()?.disabled() ?? true;
  }

  /** A run that couldn't begin leaves the selection for another try. */
  async buttonFn(): Promise<void> {
    // The reset is passed as a callback, so it is the sender that decides when to call it. Without
    // a sender, nothing happens.
    await this.contentSender()?.startSending(() => this.reset());
  }

  /**
   * Waits until the menu gives its result. If that holds no sort, the active one stays as it is; a
   * picked one takes the same path as any other sort change.
   */
  async openActionsModal(hideAddTask = false): Promise<void> {
    const sort = await openListMenu(this.modalService, {
      hideAddTask,
      sortOptions: this.sortOptions(),
      activeSort: this.activeSort(),
    });
    if (sort) {
      this.handleActiveSortChange(sort);
    }
  }
}
