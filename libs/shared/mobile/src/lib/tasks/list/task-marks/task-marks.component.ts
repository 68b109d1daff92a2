import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TaskCommunicationLabelMobileComponent } from '../task-communication-label-mobile/task-communication-label-mobile.component';

/** In a task's row: how its contact was last reached, and whether content went along. */
@Component({
  selector: 'task-marks',
  imports: [TaskCommunicationLabelMobileComponent, TranslationRootModule],
  template: `
    @if (task().last_communication_method; as method) {
      <task-communication-label-mobile
        [inert]="disableActions()"
        [border]="false"
        [isPending]="task().is_pending"
        [communicationMethod]="method"
        [contact]="contact()"
      />
    }
    @if (task().last_content_shared_id) {
      <i class="icon-content-outline" role="img" [attr.aria-label]="'task.content_shared' | transloco"></i>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      min-height: 1.5rem;
      font-size: var(--font-size-lg);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskMarksComponent {
  readonly task = input.required<Task>();
  readonly contact = input<Contact>();
  readonly disableActions = input(false);
}
