import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TaskTypeIconComponent } from '@marlo/core/components/common/task-type-icon.component';
import { PersonListBaseComponent } from '@marlo/core/components/tasks/person-list.base';

@Component({
  selector: 'person-list',
  imports: [TaskTypeIconComponent],
  template: `
    <span class="component">
      <task-type-icon [taskType]="tasks()[0].task_type" [mlm]="mlm()" />
      <span class="component__names">{{ names() }}</span>
      @if (others()) {
        <span> +{{ others() }}</span>
      }
    </span>
  `,
  styles: `
    :host {
      container-type: inline-size;
    }

    .component {
      display: flex;
      align-items: center;
      gap: var(--space-1);
      color: var(--text-secondary);
      font-size: var(--font-size-sm);
    }

    task-type-icon {
      display: inline-flex;
    }

    .component__names {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    /* large texts take more lines rather than lose a name */
    @container (max-width: 9rem) {
      .component {
        display: -webkit-box;
        overflow: hidden;
        overflow-wrap: anywhere;
        -webkit-box-orient: vertical;
        -webkit-line-clamp: 3;
      }

      .component > * {
        margin-inline-end: var(--space-1);
      }

      .component__names {
        white-space: normal;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PersonListComponent extends PersonListBaseComponent {}
