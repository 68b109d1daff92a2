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
import { CustomerCareBaseComponent } from '@marlo/core/components/daily/customer-care.base';
import { TabType } from '@marlo/core/components/daily/tab-type';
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
import { NoResultsContactComponent } from '../../contacts/list/no-results-contact/no-results-contact.component';
import { openPhoneImport } from '../../contacts/adding/open-import';
import { openProspects } from '../../prospects/prospects-modal/open-prospects';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { CompletedSwitchComponent } from '../../tasks/completed/completed-switch/completed-switch.component';
import { TaskListScrollComponent } from '../../tasks/list/task-list-scroll/task-list-scroll.component';
import { TaskSearchAutoCompleteComponent } from '../../tasks/list/task-search-autocomplete/task-search-autocomplete.component';

/** The tasks for existing customers: by day, or as the search finds them. */
@Component({
  selector: 'customer-care',
  imports: [
    CompletedSwitchComponent,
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
  providers: [OwnModal],
  templateUrl: './customer-care.component.html',
  styles: `
    @use 'task-tabs';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomerCareComponent extends CustomerCareBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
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
    afterNextRender(() => queryParams$.subscribe(params => this.search().searchTaskType(params.get('tasktype'))));

    // a sync takes the field away, and must not take the close button with it
    effect(() => this.userIsSearching.emit(this.isTyping() && this.showsSearch()));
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
      import('../../contacts/adding/add-customer-modal/add-customer-modal.component').then(
        m => m.AddCustomerModalComponent,
      ),
    );
  }

  presentSyncPhonebookModal(): void {
    openPhoneImport(this.modalService);
  }

  goToProspects(): void {
    openProspects(this.modalService, { closeFirst: () => this.ownModal.dismiss() });
  }

  openBulkActionsSheet(): void {
    void this.modalService.open(
      () =>
        import('../../tasks/bulk/bulk-customer-care-action-sheet/bulk-customer-care-action-sheet.component').then(
          m => m.BulkCustomerCareActionSheetComponent,
        ),
      {},
      { cssClass: 'mini-pad-modal' },
    );
  }

  protected getImageSrc(): string {
    return this.darkModeService.picture('empty-customer-care');
  }
}
