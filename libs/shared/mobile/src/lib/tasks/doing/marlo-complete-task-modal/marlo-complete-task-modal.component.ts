import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskLabel } from '@marlo/core/classes/tasks/task-label';
import { CompleteTaskModalBaseComponent } from '@marlo/core/components/tasks/complete-task-modal.base';
import { TaskType } from '@marlo/core/constants/task-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { escapeParams } from '@marlo/core/utils/texts';
import { inSentence } from '@marlo/core/utils/app-locale';
import { AvatarTextComponent } from '../../../common/avatar-text/avatar-text.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { StatusSelectorComponent } from '../../../prospects/status-selector/status-selector.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { StillOpenNoticeComponent } from '../still-open-notice/still-open-notice.component';

const TASK_WORDS: Partial<Record<TaskType, string>> = {
  [TaskType.Reachout]: 'reachout',
  [TaskType.Followup]: 'followup',
};

/** Asks how a reach-out or follow-up went. */
@Component({
  selector: 'marlo-complete-task-modal',
  imports: [
    AvatarTextComponent,
    ModalLayoutComponent,
    StatusSelectorComponent,
    StillOpenNoticeComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './marlo-complete-task-modal.component.html',
  styleUrl: './marlo-complete-task-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompleteTaskModalComponent extends CompleteTaskModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly contactService = inject(ContactService);
  private readonly transloco = inject(TranslocoService);

  protected readonly marloUser = toSignal(this.marloUser$);
  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));

  /** Markup. */
  readonly categorizeMessage = computed(() =>
    this.transloco.translate(
      'how_did_your_task_go_with_prospect',
      escapeParams({ task: this.taskWord(), name: this.name() }),
    ),
  );

  dismissModal(): void {
    this.tasksFacade.clearSelectedTasks();
    this.ownModal.dismiss();
  }

  async goToRescheduleFollowup(contact: Contact, followupTask: Task): Promise<void> {
    await this.modalService.open(
      () =>
        import('../../scheduling/followup-rescheduler-modal/followup-rescheduler-modal.component').then(
          m => m.FollowupReschedulerModalComponent,
        ),
      { contact, task: this.task(), followupTask },
      { closeFirst: () => this.dismissModal() },
    );
    // the follow-up is saved, so this also closes where the next step can't be loaded
    this.ownModal.dismiss();
  }

  private taskWord(): string {
    const type = this.task()?.task_type;
    if (!type) {
      return this.transloco.translate('task');
    }
    const key = TASK_WORDS[type];
    return inSentence(key ? this.transloco.translate(key) : TaskLabel.getTaskActivityTitle(type));
  }
}
