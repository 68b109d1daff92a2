import { AsyncPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { TasksByTaskType } from '@marlo/core/components/daily/daily-task-group';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TaskTypeOrCampaignLabelPipe } from '@marlo/core/pipes/task-type-or-campaign-label.pipe';
import { HapticsService } from '@marlo/core/services/platform/haptics.service';
import { PrimaryButtonComponent } from '../../../common/primary-button/primary-button.component';
import { TaskGroupHeaderComponent } from '../task-group-header/task-group-header.component';
import { TaskComponent } from '../task/task.component';

/** The open tasks of one of the day's groups, and a cheer once there are none left. */
@Component({
  selector: 'task-list',
  imports: [
    AsyncPipe,
    PrimaryButtonComponent,
    TaskComponent,
    TaskGroupHeaderComponent,
    TaskTypeOrCampaignLabelPipe,
    TranslationRootModule,
  ],
  templateUrl: './task-list.component.html',
  styleUrl: './task-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskListComponent {
  private readonly haptics = inject(HapticsService);

  readonly allTasks = input.required<Pick<TasksByTaskType, 'taskType'> & Partial<TasksByTaskType>>();
  readonly back = output<void>();

  protected readonly count = computed(() => this.allTasks().tasks?.length);

  protected finish(): void {
    void this.haptics.selection();
    this.back.emit();
  }
}
