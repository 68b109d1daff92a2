import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TaskTypeIconComponent } from '@marlo/core/components/common/task-type-icon.component';
import { PersonListBaseComponent } from '@marlo/core/components/tasks/person-list.base';

@Component({
  selector: 'person-list',
  imports: [TaskTypeIconComponent],
  template: `
    <task-type-icon [taskType]="tasks()[0].task_type" [mlm]="mlm()" />
    {{ names() }}
    @if (others()) {
      +{{ others() }}
    }
  `,
  styles: `
    :host {
      color: var(--text-secondary);
      font-size: var(--font-size-sm);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PersonListComponent extends PersonListBaseComponent {}
