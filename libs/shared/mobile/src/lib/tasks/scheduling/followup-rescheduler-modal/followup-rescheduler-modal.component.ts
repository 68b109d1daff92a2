import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TaskReschedulerModalBaseComponent } from '@marlo/core/components/tasks/task-rescheduler-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AvatarTextComponent } from '../../../common/avatar-text/avatar-text.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { FollowupSchedulerComponent } from '../followup-scheduler/followup-scheduler.component';
import { StillOpenNoticeComponent } from '../../doing/still-open-notice/still-open-notice.component';

@Component({
  selector: 'followup-rescheduler-modal',
  imports: [
    AvatarTextComponent,
    FollowupSchedulerComponent,
    ModalLayoutComponent,
    StillOpenNoticeComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './followup-rescheduler-modal.component.html',
  styles: `
    @use 'list-row';
    @use 'question';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FollowupReschedulerModalComponent extends TaskReschedulerModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  goToAddNotesTags(): void {
    void this.modalService.open(
      () =>
        import('../../doing/add-notes-tags-modal/add-notes-tags-modal.component').then(
          m => m.AddNoteTagsModalComponent,
        ),
      { contact: this.currentContact(), task: this.task(), followupTask: this.currentFollowup() },
    );
  }
}
