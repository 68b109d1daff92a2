/*
 * Shows one task in each of four states: in a list, as bare status icons and, for two of them, as
 * single rows, with an empty list at the end. The tasks are computed from the store's contacts,
 * and STATES supplies what differs between them. When the contacts change, all four are built
 * anew.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskType } from '@marlo/core/constants/task-types';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TaskListComponent } from '@marlo/shared/tasks/list/task-list/task-list.component';
import { TaskStatusIconComponent } from '@marlo/shared/tasks/list/task-status-icon/task-status-icon.component';
import { TaskComponent } from '@marlo/shared/tasks/list/task/task.component';

/**
 * The template picks by position: tasks()[2] is the 'ordering' one and tasks()[3] the 'other' one,
 * so a new state belongs at the end.
 */
const STATES: Values<Task>[] = [
  { last_communication_method: 'sms', is_pending: true, last_content_shared_id: 'share', status: 'delayed' },
  { last_communication_method: 'whatsapp', completed: true, status: 'messaged' },
  { last_content_shared_id: 'share', status: 'ordering' },
  { status: 'other' },
];

@Component({
  selector: 'kit-task-rows',
  imports: [TaskComponent, TaskListComponent, TaskStatusIconComponent],
  template: `
    <section id="task-rows">
      <h2>Task rows</h2>
      <task-list [allTasks]="{ taskType, tasks: tasks() }" />
      <task
        [task]="tasks()[2]"
        [selectable]="true"
        [isSelected]="isChecked()"
        (checkedCallback)="isChecked.set(!$event)"
      />
      <task [task]="tasks()[3]" [multiSelect]="true" />
      <div class="row">
        @for (task of tasks(); track task.id) {
          <task-status-icon [task]="task" />
        }
      </div>
      <task-list [allTasks]="{ taskType, tasks: [] }" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TaskRowsSection {
  /**
   * An empty list until the store first emits, so the tasks can be drawn at once, without a
   * contact.
   */
  private readonly contacts = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });

  protected readonly taskType = TaskType.Followup;
  /**
   * The template stores the opposite of what checkedCallback emits: an event of true unchecks the
   * row.
   */
  protected readonly isChecked = signal(true);
  /**
   * Index 1 gives the id '1', the second contact and completed: true. With fewer contacts than
   * states, at() yields undefined and so does the contact_id. The state is spread last, so its
   * fields win over those above it.
   */
  protected readonly tasks = computed(() =>
    STATES.map(
      (state, index) =>
        new Task({
          id: `${index}`,
          task_type: this.taskType,
          contact_id: this.contacts().at(index)?.id,
          date_assigned: new Date(),
          ...state,
        }),
    ),
  );
}
