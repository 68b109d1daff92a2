import { AsyncPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { DailyTaskGroup } from '@marlo/core/components/daily/daily-task-group';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TaskTypeOrCampaignLabelPipe } from '@marlo/core/pipes/task-type-or-campaign-label.pipe';
import { CompletedTaskComponent } from '../completed-task/completed-task.component';
import { TaskGroupHeaderComponent } from '../../list/task-group-header/task-group-header.component';
import { TaskGroupRowsComponent } from '../../list/task-group-rows/task-group-rows.component';

/** What has been completed today of one kind, or of one campaign. */
@Component({
  selector: 'completed-task-list',
  imports: [
    AsyncPipe,
    CompletedTaskComponent,
    TaskGroupHeaderComponent,
    TaskGroupRowsComponent,
    TaskTypeOrCampaignLabelPipe,
    TranslationRootModule,
  ],
  template: `
    @let tasks = allTasks().completedTasks;
    @let tasksLabel =
      (allTasks() | taskTypeOrCampaignLabel: tasks.length !== 1 | async) || ('daily.unnamed_list' | transloco);
    <task-group-header [count]="tasks.length" (back)="back.emit()">
      <span [innerHTML]="'tasks_or_campaign_label_completed_today' | translocoHtml: { tasksLabel }"></span>
    </task-group-header>
    <task-group-rows [tasks]="tasks">
      <ng-template let-task><completed-task [task]="task" /></ng-template>
    </task-group-rows>
  `,
  host: { style: 'display: flex; flex: 1; flex-direction: column' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletedTaskListComponent {
  readonly allTasks = input.required<DailyTaskGroup>();
  readonly back = output<void>();
}
