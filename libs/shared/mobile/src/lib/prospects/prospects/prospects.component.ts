/*
 * Shows prospecting tasks by tab or by search, along with recommended contacts, and opens the
 * sheets that act on them. The address steers it: readAddress() runs during construction and again
 * after each completed navigation, choosing the recommended tab or handing a task type to the
 * search. Tab, filter and search state is inherited, and the outputs tell the surrounding frame
 * which title, theme and close control to show.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, output, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter } from 'rxjs';
import { ProspectsTabs } from '@marlo/core/components/prospects/prospects-tabs';
import { ProspectsBaseComponent } from '@marlo/core/components/prospects/prospects.base';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { openListMenu } from '../../contacts/profile/actions-modal/open-list-menu';
import { MarloModalService } from '../../services/marlo-modal.service';
import { TaskListScrollComponent } from '../../tasks/list/task-list-scroll/task-list-scroll.component';
import { TaskSearchAutoCompleteComponent } from '../../tasks/list/task-search-autocomplete/task-search-autocomplete.component';
import { TaskTabsListComponent } from '../../tasks/list/task-tabs-list/task-tabs-list.component';
import { UntilLoadedComponent } from '../../common/until-loaded/until-loaded.component';
import { FunnelToggleComponent } from '../funnel-toggle/funnel-toggle.component';

/**
 * Shared by the action menu and the bulk actions, so that both sheets get the same styling.
 */
const SHEET = { cssClass: 'mini-pad-modal' };

/** The tasks for prospects, by day or as the search finds them, and the contacts who are likely prospects. */
@Component({
  selector: 'prospects',
  imports: [
    EmptyStateComponent,
    FunnelToggleComponent,
    TaskListScrollComponent,
    TaskSearchAutoCompleteComponent,
    TaskTabsListComponent,
    TranslationRootModule,
    UiKitMobileModule,
    UntilLoadedComponent,
  ],
  templateUrl: './prospects.component.html',
  styles: `
    @use 'task-tabs';

    funnel-toggle {
      margin: var(--space-3) var(--space-4) var(--space-2);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProspectsComponent extends ProspectsBaseComponent {
  private readonly darkModeService = inject(DarkModeService);
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);

  /** A text key. */
  readonly titleTextChange = output<string>();
  readonly modalThemeChange = output<ModalColourTheme>();
  /** Whether the search field holds typed text. */
  readonly userIsSearching = output<boolean>();

  /**
   * Undefined until the view has rendered, and whenever the template shows no search.
   */
  readonly search = viewChild(TaskSearchAutoCompleteComponent);

  /**
   * Typing a search or setting a filter is enough to hide the tabs, since results then no longer
   * follow a single tab.
   */
  protected readonly showsTabs = computed(() => !this.isUserSearching() && !this.hasFilters());
  /**
   * Builds on showsTabs, so a search hides the recommended contacts even though activeTab keeps
   * its value, and they return when the search ends.
   */
  protected readonly showsRecommended = computed(
    () => this.showsTabs() && this.activeTab() === ProspectsTabs.RECOMMENDED,
  );

  /**
   * Titles are text keys, not display text.
   */
  protected readonly tabs = [
    { type: ProspectsTabs.TODAY, title: 'today' },
    { type: ProspectsTabs.LATER, title: 'global.message.later' },
    { type: ProspectsTabs.RECOMMENDED, title: 'recommended' },
  ];
  protected readonly EventNames = EventNames;

  constructor() {
    super();
    // View queries are not filled during construction, so no search is passed and only the
    // recommended parameter has an effect here.
    this.readAddress();
    // At NavigationEnd the router snapshot already holds the new parameters. takeUntilDestroyed()
    // without an argument needs an injection context, which is why the subscription is made in the
    // constructor.
    this.router.events
      .pipe(
        filter(event => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.readAddress(this.search()));

    // Emits the current state on its first run too, not just on later changes.
    effect(() => this.userIsSearching.emit(this.isTypingInSearch()));
  }

  /**
   * Title and theme are emitted together from one flag, so the frame does not pair the completed
   * title with the prospects colour.
   */
  outputInfo(isTabCompleted: boolean): void {
    this.titleTextChange.emit(isTabCompleted ? 'completed' : 'prospects');
    this.modalThemeChange.emit(isTabCompleted ? ModalColourTheme.Completed : ModalColourTheme.Prospects);
  }

  openProspectActionModal(): void {
    void this.modalService.open(
      () =>
        import('../prospects-action-modal/prospects-action-modal.component').then(m => m.ProspectsActionModalComponent),
      {},
      SHEET,
    );
  }

  /**
   * Opened as a milestone, unlike the two sheets that use SHEET; hideAddTask is passed on to the
   * menu.
   */
  openTaskActionsModal(hideAddTask: boolean): void {
    void openListMenu(this.modalService, { hideAddTask }, { isMilestone: true });
  }

  openBulkActionsSheet(): void {
    void this.modalService.open(
      () =>
        import('../../tasks/bulk/bulk-prospecting-action-sheet/bulk-prospecting-action-sheet.component').then(
          m => m.BulkProspectingActionSheetComponent,
        ),
      {},
      SHEET,
    );
  }

  protected getImageSrc(): string {
    return this.darkModeService.picture('empty-prospecting');
  }

  /** A type of task counts only when it arrives while the search is there. */
  private readAddress(search?: TaskSearchAutoCompleteComponent): void {
    // Query parameters are shared by all active routes, so the root snapshot is enough wherever
    // this component sits.
    const params = this.router.routerState.snapshot.root.queryParamMap;
    // Any non-empty value counts, even recommended=0. Without the parameter the tab is left as it
    // is, so an unrelated navigation does not move the user.
    if (params.get('recommended')) {
      this.activeTab.set(ProspectsTabs.RECOMMENDED);
    }
    // Skipped when there is no search. Otherwise the search is called after every navigation, with
    // null where the address names no type.
    search?.searchTaskType(params.get('tasktype'));
  }
}
