import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DailyBaseComponent } from '@marlo/core/components/daily/daily.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { MarloModalService } from '../../services/marlo-modal.service';
import { TaskTypeListComponent } from '../../tasks/task-type-list/task-type-list.component';

/** The daily list: what the day asks for, or how to get started. */
@Component({
  selector: 'daily-container',
  imports: [TaskTypeListComponent, TranslationRootModule],
  templateUrl: './daily-container.component.html',
  styleUrl: './daily-container.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DailyContainerComponent extends DailyBaseComponent {
  private readonly darkModeService = inject(DarkModeService);
  private readonly modalService = inject(MarloModalService);

  protected readonly contacts = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });
  private readonly everyTask = toSignal(inject(TasksFacade).allTasks$, { initialValue: [] });
  protected readonly hasTasks = computed(() => this.everyTask().length > 0);

  /** Of the day's tasks, those done included. */
  protected readonly allCount = computed(() => this.totalCompletedTasksCount() + this.totalUncompletedTasksCount());

  /** The server is reading the firm's back office. */
  protected readonly isSyncing = computed(
    () => !!this.mlm()?.integration && !!this.partnerAsyncTaskID() && !this.partnerSyncComplete(),
  );
  protected readonly showsSyncError = computed(
    () => !!this.marloUser()?.last_partner_auth_failure && !!this.mlm()?.integration && !this.partnerSyncSuccess(),
  );

  protected get emptyPicture(): string {
    return `/assets/img/empty-daily${this.darkModeService.isDarkTheme() ? '-dark' : ''}.svg`;
  }

  openTaskListModal(id: string): void {
    void this.modalService.open(
      () => import('../../tasks/task-list-modal/task-list-modal.component').then(m => m.TaskListModalComponent),
      { taskType: id },
      { isMilestone: true },
    );
  }

  /** The daily list has no group open that could go. */
  protected goBack(): void {}
}
