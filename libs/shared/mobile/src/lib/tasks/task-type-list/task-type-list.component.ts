import { AsyncPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TaskTypeListBaseComponent } from '@marlo/core/components/tasks/task-type-list.base';
import { TaskTypeOrCampaignLabelPipe } from '@marlo/core/pipes/task-type-or-campaign-label.pipe';
import { PersonListComponent } from '../person-list/person-list.component';
import { TasksAvatarComponent } from '../tasks-avatar/tasks-avatar.component';

/** One tile for each of the day's groups that has open tasks. */
@Component({
  selector: 'task-type-list',
  imports: [AsyncPipe, PersonListComponent, TaskTypeOrCampaignLabelPipe, TasksAvatarComponent],
  templateUrl: './task-type-list.component.html',
  styleUrl: './task-type-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskTypeListComponent extends TaskTypeListBaseComponent {}
