import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { INTENSITIES } from '@marlo/core/components/daily/daily-intensity';
import { DailyBaseComponent } from '@marlo/core/components/daily/daily.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { getTasksStatus } from '@marlo/core/store/selectors/tasks.selectors';
import { Store } from '@ngrx/store';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';
import { SkeletonTaskListComponent } from '../../common/skeleton-task-type-list/skeleton-task-type-list.component';
import { openContactsModal } from '../../contacts/list/contacts-modal/open-contacts-modal';
import { openListMenu } from '../../contacts/profile/actions-modal/open-list-menu';
import { MarloModalService } from '../../services/marlo-modal.service';
import { CompletedStateComponent } from '../../tasks/completed/completed-state/completed-state.component';
import { openHelpModal } from '../../settings/help-modal/open-help-modal';
import { TaskTypeListComponent } from '../../tasks/list/task-type-list/task-type-list.component';
import { TasksProgressBarComponent } from '../../tasks/list/tasks-progress-bar/tasks-progress-bar.component';

/** The daily list: what the day asks for, or how to get started. */
@Component({
  selector: 'daily-container',
  imports: [
    CompletedStateComponent,
    EmptyStateComponent,
    PrimaryButtonComponent,
    SkeletonTaskListComponent,
    TaskTypeListComponent,
    TasksProgressBarComponent,
    TranslationRootModule,
  ],
  templateUrl: './daily-container.component.html',
  styleUrl: './daily-container.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DailyContainerComponent extends DailyBaseComponent {
  private readonly darkModeService = inject(DarkModeService);
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);

  private readonly contactsFacade = inject(ContactsFacade);
  private readonly tasksFacade = inject(TasksFacade);

  protected readonly contacts = toSignal(this.contactsFacade.allContacts$, { initialValue: [] });
  protected readonly hasUnsorted = computed(() => this.contacts().some(({ contact_type }) => !contact_type));
  private readonly everyTask = toSignal(this.tasksFacade.allTasks$, { initialValue: [] });
  private readonly areContactsLoaded = toSignal(this.contactsFacade.contactsWithTasksLoaded$);
  private readonly everyTaskStatus = inject(Store).selectSignal(getTasksStatus);
  protected readonly isLoaded = computed(() => this.everyTaskStatus() === 'loaded' && this.areContactsLoaded());
  protected readonly hasTasks$ = computed(() => this.everyTask().length > 0);

  /** Of the day's tasks, those done included. */
  protected readonly allCount = computed(() => this.totalCompletedTasksCount() + this.totalUncompletedTasksCount());

  /** A user who has none yet still needs the way to the picker. */
  protected readonly intensityLabel = computed(
    () => INTENSITIES.find(dailyType => dailyType === this.marloUser()?.daily_type) ?? 'daily.intensity',
  );

  /** The server is reading the firm's back office. */
  protected readonly isSyncing = computed(
    () => !!this.mlm()?.integration && !!this.partnerAsyncTaskID() && !this.partnerSyncComplete(),
  );
  protected readonly showsSyncError = computed(
    () => !!this.marloUser()?.last_partner_auth_failure && !!this.mlm()?.integration && !this.partnerSyncSuccess(),
  );

  protected get emptyPicture(): string {
    return this.darkModeService.picture('empty-daily');
  }

  gotToAddPage(): void {
    void this.router.navigateByUrl('/app/add');
  }

  openTaskListModal(id: string): void {
    void this.modalService.open(
      () => import('../../tasks/list/task-list-modal/task-list-modal.component').then(m => m.TaskListModalComponent),
      { taskType: id },
      { isMilestone: true },
    );
  }

  openCompletedTasksModal(): void {
    void this.modalService.open(
      () =>
        import('../../tasks/completed/completed-tasks-modal/completed-tasks-modal.component').then(
          m => m.CompletedTasksModalComponent,
        ),
      {},
      { isMilestone: true },
    );
  }

  openPowerToggleModal(): void {
    const marloUser = this.marloUser();
    if (marloUser) {
      void this.modalService.open(
        () => import('../power-toggle-modal/power-toggle-modal.component').then(m => m.PowerToggleModalComponent),
        { marloUser },
        { cssClass: 'power-toggle-modal', showBackdrop: false },
      );
    }
  }

  openContactsModal(): void {
    void openContactsModal(this.modalService);
  }

  openHelpModal(): void {
    void openHelpModal(this.modalService);
  }

  presentBackOfficeCredentialsModal(): void {
    void this.modalService.open(() =>
      import('../../settings/backoffice-credentials-modal/backoffice-credentials-modal.component').then(
        m => m.BackofficeCredentialsModal,
      ),
    );
  }

  openActionsModal(): void {
    void openListMenu(
      this.modalService,
      { hideAddTask: true },
      { cssClass: 'transparent-modal', showBackdrop: false, backdropDismiss: false },
    );
  }

  /** The daily list has no group open that could go. */
  protected goBack(): void {}
}
