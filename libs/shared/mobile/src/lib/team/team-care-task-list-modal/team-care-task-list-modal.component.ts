/*
 * Lists the open and completed team-care tasks in a modal, with a search. The list and its filters
 * come from the base class, while this class adds two effects that run after rendering. One
 * dismisses the modal with a toast once the loaded list is empty, and the other takes the list
 * back to its top when what it shows has changed.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  inject,
  untracked,
  viewChild,
} from '@angular/core';
import { translate } from '@jsverse/transloco';
import { TeamCareTaskListBaseComponent } from '@marlo/core/components/team/team-care-task-list.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../common/loader/loader.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { NoFilterResultsComponent } from '../../common/no-filter-results/no-filter-results.component';
import { SearchResultItemComponent } from '../../common/search-result-item/search-result-item.component';
import { ToastService } from '../../common/toast/toast.service';
import { NoResultsContactComponent } from '../../contacts/list/no-results-contact/no-results-contact.component';
import { openListMenu } from '../../contacts/profile/actions-modal/open-list-menu';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { TaskListScrollComponent } from '../../tasks/list/task-list-scroll/task-list-scroll.component';
import { TaskSearchAutoCompleteComponent } from '../../tasks/list/task-search-autocomplete/task-search-autocomplete.component';

/** It closes itself when no open task is left, though not from under the steps that follow the last one. */
@Component({
  selector: 'team-care-task-list-modal',
  imports: [
    EmptyStateComponent,
    LoaderComponent,
    ModalLayoutComponent,
    NoFilterResultsComponent,
    NoResultsContactComponent,
    SearchResultItemComponent,
    TaskListScrollComponent,
    TaskSearchAutoCompleteComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './team-care-task-list-modal.component.html',
  styles: `
    @use 'searched-list';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TeamCareTaskListModalComponent extends TeamCareTaskListBaseComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly toastService = inject(ToastService);

  protected readonly searchComponent = viewChild(TaskSearchAutoCompleteComponent);
  private readonly list = viewChild(TaskListScrollComponent);

  readonly theme = ModalColourTheme.TeamCare;

  constructor() {
    super();
    // One text for both calls: withdraw has to name the same message that show puts up later.
    const none = translate('team_care.no_open_tasks');
    // it may still speak of the list before
    this.toastService.withdraw(none);
    afterRenderEffect(() => {
      // An empty list means nothing before the tasks are loaded; without the first test the modal
      // would close while still loading. The last test keeps it open while something else lies
      // above it.
      if (this.tasksLoaded() && !this.tasks().length && this.modalService.isOnTop(this.element)) {
        // Signals read while dismissing or showing the toast must not become triggers of this
        // effect.
        untracked(() => {
          this.ownModal.dismiss();
          // else a tap on a tile without tasks would seem to do nothing
          this.toastService.show(none);
        });
      }
    });
    // The first two reads are there for their effect as dependencies, and their values are not
    // used: switching to completed tasks or changing the search runs this again. The list is read
    // untracked, so its mere appearance does not cause a scroll.
    afterRenderEffect(() => {
      this.showCompleted();
      this.searchComponent()?.searchPieces();
      untracked(() => this.list()?.scrollToTop());
    });
  }

  /**
   * Opens the menu of the list; the caller may ask for it without the entry that adds a task.
   */
  openTaskActionsModal(hideAddTask = false): void {
    void openListMenu(this.modalService, { hideAddTask });
  }
}
