import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { follow } from '@marlo/core/utils/follow';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TaskCommunicationLabelMobileComponent } from '../../list/task-communication-label-mobile/task-communication-label-mobile.component';
import { TaskContentLabelComponent } from '../../list/task-content-label/task-content-label.component';

/** A task that is done: who it was for, how they were reached and what was shared. */
@Component({
  selector: 'completed-task',
  imports: [AvatarComponent, TaskCommunicationLabelMobileComponent, TaskContentLabelComponent],
  templateUrl: './completed-task.component.html',
  styleUrl: './completed-task.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompletedTaskComponent {
  private readonly tasksQuery = inject(TasksQuery);
  private readonly modalService = inject(MarloModalService);
  protected readonly contactService = inject(ContactService);

  readonly task = input.required<Task>();

  protected readonly contact = follow(
    () => this.task().contact_id,
    id => this.tasksQuery.getContactForTask(id),
  );

  openActionsModal(contact: Contact): void {
    void this.modalService.open(
      () =>
        import('../../doing/task-actions-modal/task-actions-modal.component').then(m => m.TaskActionsModalComponent),
      { task: this.task(), contact },
      {
        cssClass: 'transparent-modal',
        showBackdrop: false,
        backdropDismiss: false,
        isMilestone: true,
        contactId: contact.id,
      },
    );
  }
}
