import {
  ChangeDetectionStrategy,
  Component,
  afterNextRender,
  afterRenderEffect,
  untracked,
  computed,
  effect,
  inject,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { AutoCompleteItem } from '@marlo/core/classes/auto-complete-item';
import { TaskLabel } from '@marlo/core/classes/task-label';
import { CustomerCareBaseComponent } from '@marlo/core/components/daily/customer-care.base';
import { TabType } from '@marlo/core/components/daily/tab-type';
import { AutoCompleteItemType } from '@marlo/core/constants/auto-complete-item-type';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { NoFilterResultsComponent } from '../../common/no-filter-results/no-filter-results.component';
import { SearchResultItemComponent } from '../../common/search-result-item/search-result-item.component';
import { SelectableListComponent } from '../../common/selectable-list/selectable-list.component';
import { NoResultsContactComponent } from '../../contacts/no-results-contact/no-results-contact.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { TaskListScrollComponent } from '../../tasks/task-list-scroll/task-list-scroll.component';
import { TaskSearchAutoCompleteComponent } from '../../tasks/task-search-autocomplete/task-search-autocomplete.component';

/** The tasks for existing customers: by day, or as the search finds them. */
@Component({
  selector: 'customer-care',
  imports: [
    EmptyStateComponent,
    MarloTabComponent,
    MarloTabsComponent,
    NoFilterResultsComponent,
    NoResultsContactComponent,
    SearchResultItemComponent,
    SelectableListComponent,
    TaskListScrollComponent,
    TaskSearchAutoCompleteComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  templateUrl: './customer-care.component.html',
  styleUrl: './customer-care.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomerCareComponent extends CustomerCareBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly darkModeService = inject(DarkModeService);

  /** A text key. */
  readonly titleTextChange = output<string>();
  readonly modalThemeChange = output<ModalColourTheme>();
  /** Whether the search field holds typed text. */
  readonly userIsSearching = output<boolean>();

  private readonly search = viewChild.required(TaskSearchAutoCompleteComponent);
  private readonly list = viewChild(TaskListScrollComponent);

  readonly hasFilters = computed(() => this.search().searchPieces().length > 0);
  protected readonly isTyping = computed(() => !!this.search().searchPiece());
  protected readonly isUserSearching = computed(() => this.search().hasFocus() || this.isTyping());
  protected readonly searchResults = signal<readonly AutoCompleteItem[]>([]);
  /** Clearing the field leaves its last suggestions, which then follow the popular ones. */
  protected readonly suggestions = computed(() => [
    ...(this.isTyping() ? [] : this.search().popularSearches()),
    ...this.searchResults(),
  ]);
  protected readonly searchedContact = computed(
    () =>
      this.search()
        .searchPieces()
        .findLast(chip => chip.type === AutoCompleteItemType.CONTACT)?.contact,
  );

  protected readonly showsSearch = computed(() => {
    const isInUse = this.hasFilters() || this.isUserSearching();
    return !this.mlm()?.integration || (!this.isSyncing() && (isInUse || this.tasksOf(TabType.TODAY).length > 0));
  });

  protected readonly tabs = [
    { type: TabType.TODAY, title: 'today' },
    { type: TabType.TOMORROW, title: 'tomorrow' },
    { type: TabType.LATER, title: 'global.message.later' },
  ];
  protected readonly EventNames = EventNames;

  constructor() {
    super();
    const queryParams$ = inject(Router).routerState.root.queryParamMap.pipe(takeUntilDestroyed());
    afterNextRender(() => queryParams$.subscribe(params => this.searchTaskType(params.get('tasktype'))));

    effect(() => this.userIsSearching.emit(this.isTyping()));
    afterRenderEffect(() => {
      this.search().searchPieces();
      untracked(() => this.list()?.scrollToTop());
    });
  }

  outputInfo(showsCompleted: boolean): void {
    this.titleTextChange.emit(showsCompleted ? 'completed' : 'customer_care');
    this.modalThemeChange.emit(showsCompleted ? ModalColourTheme.Completed : ModalColourTheme.CustomerCare);
    this.list()?.scrollToTop();
  }

  presentAddCustomerModal(): void {
    void this.modalService.open(() =>
      import('../../contacts/add-customer-modal/add-customer-modal.component').then(m => m.AddCustomerModalComponent),
    );
  }

  openBulkActionsSheet(): void {
    void this.modalService.open(
      () =>
        import('../../tasks/bulk-customer-care-action-sheet/bulk-customer-care-action-sheet.component').then(
          m => m.BulkCustomerCareActionSheetComponent,
        ),
      {},
      { cssClass: 'mini-pad-modal' },
    );
  }

  protected getImageSrc(): string {
    return `/assets/img/empty-customer-care${this.darkModeService.isDarkTheme() ? '-dark' : ''}.svg`;
  }

  private searchTaskType(taskType: string | null): void {
    if (taskType) {
      const display = TaskLabel.getTaskActivityTitle(taskType, this.mlm()?.id) || taskType;
      this.search().clearSearch();
      this.search().searchTermAdded({
        type: AutoCompleteItemType.TASK_TYPE,
        filterType: 'task',
        value: taskType,
        display,
        filterMenu: true,
      });
    }
  }
}
