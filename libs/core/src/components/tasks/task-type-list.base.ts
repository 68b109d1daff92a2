import { Directive, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Observable } from 'rxjs';
import { TaskType } from '../../constants/task-types';
import { MarloUserQuery } from '../../store/queries/marlo-user.query';
import { follow } from '../../utils/follow';
import { DailyTaskGroup } from '../daily/daily-task-group';

/** The behaviour of the daily list's tiles. */
@Directive()
export abstract class TaskTypeListBaseComponent {
  readonly allTasks$ = input.required<Observable<readonly DailyTaskGroup[]>>();
  /** The id of the group whose tile was tapped. */
  readonly selectTasks = output<string>();

  protected readonly groups = follow(this.allTasks$, groups$ => groups$);
  readonly mlm = toSignal(inject(MarloUserQuery).getMarloUserMLM());

  /** The key of a tile's explanation, in the firm's own words where it has some. */
  getTaskTypeTooltip(taskType: TaskType): string {
    const mapping = this.mlm()?.taskTypeLabelMappings?.find(entry => entry.taskType === taskType);
    return `daily.tooltip.${mapping?.label ?? taskType}`;
  }
}
