import { AsyncPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { Task } from '@marlo/core/classes/tasks/task';
import { DailyTaskGroup } from '@marlo/core/components/daily/daily-task-group';
import { TaskTypeOrCampaignLabelPipe } from '@marlo/core/pipes/task-type-or-campaign-label.pipe';
import { PersonListComponent } from '../../bulk/person-list/person-list.component';
import { TasksAvatarComponent } from '../tasks-avatar/tasks-avatar.component';

/** How many tasks a group has, of which kind and for whom. What is placed inside stands at the tile's end. */
@Component({
  selector: 'task-group-tile',
  imports: [AsyncPipe, PersonListComponent, TaskTypeOrCampaignLabelPipe, TasksAvatarComponent, TranslocoPipe],
  template: `
    <button type="button" class="component__tile" (click)="selected.emit()">
      <tasks-avatar [tasks]="tasks()" />
      <span class="component__text">
        <!-- a list's tasks can be there before its name -->
        <span class="component__title">
          {{ (group() | taskTypeOrCampaignLabel: tasks().length !== 1 | async) || ('daily.unnamed_list' | transloco) }}
        </span>
        <person-list [tasks]="tasks()" />
      </span>
    </button>
    <div class="component__mark"><ng-content /></div>
  `,
  styleUrl: './task-group-tile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskGroupTileComponent {
  readonly group = input.required<DailyTaskGroup>();
  /** The group's open tasks or its completed ones; at least one. */
  readonly tasks = input.required<readonly Task[]>();
  readonly selected = output<void>();
}
