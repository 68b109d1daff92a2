/*
 * Shows the icon of a task type, which may depend on the firm, as decoration that screen readers
 * skip.
 */
import { ChangeDetectionStrategy, Component, OnInit, input } from '@angular/core';
import { TaskLabel } from '../../classes/tasks/task-label';
import { MLM } from '../../constants/firms/mlm';
import { TaskType } from '../../constants/task-types';

@Component({
  selector: 'task-type-icon',
  template: `<i [class]="'icon-' + iconName" aria-hidden="true"></i>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskTypeIconComponent implements OnInit {
  readonly taskType = input.required<TaskType>();
  readonly mlm = input<MLM | null>();

  protected iconName = '';

  ngOnInit(): void {
    // Inputs are set by now. Read in a field initializer, the required taskType would throw.
    this.iconName = TaskLabel.getTaskIcon(this.taskType(), this.mlm()?.id);
  }
}
