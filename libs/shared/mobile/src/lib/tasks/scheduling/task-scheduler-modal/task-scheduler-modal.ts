/*
 * Holds what the modals for scheduling a task have in common on mobile: the heading, the dismissal
 * and the way on to notes and tags. Contact and task type come from the inherited base and feed
 * the heading, which is recomputed when they change. A subclass supplies the template and decides
 * when its button is disabled. After a save, control passes to `goToAddNotesTags`, which replaces
 * this modal by the next.
 */
import { Directive, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Task } from '@marlo/core/classes/tasks/task';
import { ScheduledType } from '@marlo/core/components/tasks/scheduled-type';
import { TaskSchedulerModalBaseComponent } from '@marlo/core/components/tasks/task-scheduler-modal.base';
import { TaskLabel } from '@marlo/core/classes/tasks/task-label';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { inSentence } from '@marlo/core/utils/app-locale';
import { AvatarTextComponent } from '../../../common/avatar-text/avatar-text.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { FollowupSchedulerComponent } from '../followup-scheduler/followup-scheduler.component';
import { StillOpenNoticeComponent } from '../../doing/still-open-notice/still-open-notice.component';

/**
 * An abstract directive has no template and can't declare imports, so the concrete components list
 * these themselves.
 */
export const TASK_SCHEDULER_IMPORTS = [
  AvatarTextComponent,
  FollowupSchedulerComponent,
  ModalLayoutComponent,
  StillOpenNoticeComponent,
  TranslationRootModule,
];

/** The screen that the follow-up scheduler and the reach-out scheduler share. */
@Directive()
export abstract class TaskSchedulerModal extends TaskSchedulerModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly contactService = inject(ContactService);
  /**
   * Is undefined until the facade emits, which is why the heading reads the partner with `?.`.
   */
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);

  protected readonly modalTheme = ModalColourTheme;
  protected readonly heading = computed(() => ({
    name: this.contactService.nameInText(this.contact()),
    taskLabel: inSentence(TaskLabel.getTaskActivityTitle(this.taskType(), this.marloUser()?.partner_mlm)),
  }));

  /** The day of a task that is saved without a choice. */
  protected readonly preselected?: ScheduledType;

  abstract actionButtonDisabled(): boolean;

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  /**
   * Expects a task that is already saved. It hands over `currentContact()` instead of the input,
   * and loads the next modal on demand. `closeFirst` passes the dismissal to the service, so the
   * swap is left to it.
   */
  async goToAddNotesTags(task: Task): Promise<void> {
    await this.modalService.open(
      () =>
        import('../../doing/add-notes-tags-modal/add-notes-tags-modal.component').then(
          m => m.AddNoteTagsModalComponent,
        ),
      { contact: this.currentContact(), task },
      { closeFirst: () => this.dismissModal() },
    );
    // the task is saved, so this also closes where the next step can't be loaded
    this.dismissModal();
  }
}
