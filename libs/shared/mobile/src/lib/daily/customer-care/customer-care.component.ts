import {
  ChangeDetectionStrategy,
  Component,
  afterNextRender,
  computed,
  effect,
  inject,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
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
import { openPhoneImport } from '../../contacts/adding/open-import';
import { openProspects } from '../../prospects/prospects-modal/open-prospects';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { TaskSearchAutoCompleteComponent } from '../../tasks/list/task-search-autocomplete/task-search-autocomplete.component';
import { TaskTabsListComponent } from '../../tasks/list/task-tabs-list/task-tabs-list.component';

/** The tasks for existing customers: by day, or as the search finds them. */
@Component({
  selector: 'customer-care',
  imports: [
    EmptyStateComponent,
    MarloTabComponent,
    MarloTabsComponent,
    TaskSearchAutoCompleteComponent,
    TaskTabsListComponent,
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

  readonly search = viewChild.required(TaskSearchAutoCompleteComponent);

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
    effect(() => this.userIsSearching.emit(this.isTypingInSearch() && this.showsSearch()));
  }

  outputInfo(showsCompleted: boolean): void {
    this.titleTextChange.emit(showsCompleted ? 'completed' : 'customer_care');
    this.modalThemeChange.emit(showsCompleted ? ModalColourTheme.Completed : ModalColourTheme.CustomerCare);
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
