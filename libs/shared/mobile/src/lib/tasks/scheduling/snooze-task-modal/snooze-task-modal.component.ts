import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { rescheduleTask } from '@marlo/core/services/tasks/task-rules';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { selectEntitiesTask } from '@marlo/core/store/selectors/tasks.selectors';
import { Saving } from '@marlo/core/utils/saving';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastButton, ToastService } from '../../../common/toast/toast.service';
import { OwnModal } from '../../../services/own-modal';
import { FollowupSchedulerComponent } from '../followup-scheduler/followup-scheduler.component';

/** Moves one open task to another day. */
@Component({
  selector: 'snooze-task-modal',
  imports: [FollowupSchedulerComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout [text]="'snooze' | transloco" [disabled]="!task() || !date()" (callback)="saveSchedule()">
      @if (task(); as task) {
        <div class="screen question">
          <followup-scheduler
            [taskType]="task.task_type"
            [snooze]="true"
            [showNotInterested]="false"
            (dateModelChange)="schedule($event)"
          />
        </div>
      }
    </modal-layout>
  `,
  styles: `
    @use 'question';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SnoozeTaskModalComponent {
  private readonly tasksFacade = inject(TasksFacade);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);
  private readonly ownModal = inject(OwnModal);
  private readonly tasks = inject(Store).selectSignal(selectEntitiesTask);

  readonly taskID = input.required<string>();

  protected readonly task = computed(() => this.tasks()[this.taskID()]);
  private readonly saving = new Saving();
  protected readonly date = signal<Date | undefined>(undefined);

  schedule(date: Date): void {
    this.date.set(date);
  }

  saveSchedule(): void {
    const [task, date] = [this.task(), this.date()];
    if (task && date) {
      this.saving.once(
        () => this.tasksFacade.updateTask(rescheduleTask(task, date)),
        () => this.toastSnoozeSuccess(this.transloco.translate('snooze.message')),
      );
      this.close();
    }
  }

  toastSnoozeSuccess(message: string, buttons: readonly ToastButton[] = []): void {
    this.toastService.show(message, buttons);
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
