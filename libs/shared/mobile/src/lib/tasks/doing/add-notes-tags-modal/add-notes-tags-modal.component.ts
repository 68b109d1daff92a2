import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AddNoteTagsModalBaseComponent, UnsavedNoteTags } from '@marlo/core/components/tasks/add-note-tags-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { AddNoteTagsComponent } from '../add-note-tags/add-note-tags.component';
import { StillOpenNoticeComponent } from '../still-open-notice/still-open-notice.component';

@Component({
  selector: 'add-notes-tags-modal',
  imports: [
    AddNoteTagsComponent,
    AvatarComponent,
    ModalLayoutComponent,
    StillOpenNoticeComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './add-notes-tags-modal.component.html',
  styleUrl: './add-notes-tags-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddNoteTagsModalComponent extends AddNoteTagsModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  protected readonly contactService = inject(ContactService);

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  navigate(): void {
    this.dismissModal();
    const userOrder = this.userOrder();
    if (userOrder) {
      void this.modalService.open(
        () =>
          import('../../../daily/customer-task-list-modal/customer-task-list-modal.component').then(
            m => m.CustomerTaskListModalComponent,
          ),
        { contact: this.contact(), userOrder },
      );
    }
  }

  /** Not by `open`, which gives way to any other modal that is on its way. */
  protected override async offerAgain(unsaved: UnsavedNoteTags): Promise<void> {
    const modal = await this.modalService.openModal({
      component: AddNoteTagsModalComponent,
      componentProps: {
        contact: this.contact(),
        task: this.task(),
        followupTask: this.followupTask(),
        userOrder: this.userOrder(),
        unsaved,
      },
    });
    await modal.present();
  }
}
