/*
 * Makes three variants of one of the user's tasks and shows them as rows, with a button that opens
 * the first in a modal loaded on demand. All of it hangs on a task of type EmergingLeaders:
 * without one the computed list is empty, and neither rows nor button are drawn.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskType } from '@marlo/core/constants/task-types';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { TeamCareTaskComponent } from '@marlo/shared/team/team-care-task/team-care-task.component';

@Component({
  selector: 'kit-team',
  imports: [TeamCareTaskComponent],
  template: `
    <section id="team">
      <h2>team-care-task</h2>
      @for (task of states(); track $index) {
        <team-care-task [task]="task" [selectable]="$last" />
      }
      @if (states().length) {
        <h2>team-care-task-pad</h2>
        <button #opener id="open-pad" type="button" class="surface" (click)="openPad(opener)">Open the pad</button>
      }
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TeamSection {
  private readonly modalService = inject(MarloModalService);
  private readonly tasks = toSignal(inject(TasksFacade).tasksForUser$, { initialValue: [] });

  protected readonly states = computed(() => {
    const task = this.tasks().find(({ task_type }) => task_type === TaskType.EmergingLeaders);
    // Each entry names only the fields that differ from the found task. None of them sets an id,
    // so the variants share that of the task, and the template tracks them by $index instead.
    const states = [
      { last_communication_method: 'sms', is_pending: true, last_content_shared_id: 'share' },
      { task_type: TaskType.DecliningPerformers, completed: true },
      { contact_id: 'gone' },
    ];
    return task ? states.map(state => new Task({ ...task, ...state })) : [];
  });

  /**
   * The button exists only while states() has entries, so the first one is there to pass on. The
   * rectangle is measured at the click, relative to the viewport, and does not follow a later
   * scroll.
   */
  protected openPad(opener: HTMLElement): void {
    void this.modalService.open(
      () =>
        import('@marlo/shared/team/team-care-task-pad/team-care-task-pad.component').then(
          m => m.TeamCareTaskPadComponent,
        ),
      { task: this.states()[0], first: opener.getBoundingClientRect() },
    );
  }
}
