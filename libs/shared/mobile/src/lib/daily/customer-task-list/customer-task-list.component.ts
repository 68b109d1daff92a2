import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskTypeLabelComponent } from '@marlo/core/components/common/task-type-label.component';
import { CustomerTaskListBaseComponent } from '@marlo/core/components/daily/customer-task-list.base';
import { timeOf } from '@marlo/core/utils/calendar-day';

@Component({
  selector: 'customer-task-list',
  imports: [TaskTypeLabelComponent, TranslocoDatePipe],
  template: `
    <div class="list">
      @if (message()) {
        <p class="component__message" [innerHTML]="message()"></p>
      }
      @for (task of tasks(); track $index) {
        <div class="list-row" data-tour-anchor="customer-task-item">
          <i class="list-row__icon" aria-hidden="true" [class]="[getIcon(task), 'type--' + task.task_type]"></i>
          <task-type-label class="list-row__text" [taskType]="task.task_type" />
          @if (timeOf(task); as time) {
            <span class="list-row__trailing">{{ time | translocoDate: { dateStyle: 'medium' } }}</span>
          }
        </div>
      }
    </div>
    @if (subHeadline()) {
      <p class="component__sub-headline" [innerHTML]="subHeadline()"></p>
    }
  `,
  styleUrl: './customer-task-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomerTaskListComponent extends CustomerTaskListBaseComponent {
  protected timeOf(task: Task): number {
    return timeOf(task.historyDate() ?? null);
  }
}
