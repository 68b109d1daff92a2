import { Directive, inject } from '@angular/core';
import { Task } from '@marlo/core/classes/tasks/task';
import { ShareContentBaseComponent } from '@marlo/core/components/sharing/share-content.base';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ToastService } from '../../common/toast/toast.service';
import { MarloModalService } from '../../services/marlo-modal.service';

/** What the picker and the direct share have in common: their notices, and the way on to the channels. */
@Directive()
export abstract class ShareContentScreenBase extends ShareContentBaseComponent {
  protected readonly modalService = inject(MarloModalService);
  private readonly toastService = inject(ToastService);

  protected readonly theme = ModalColourTheme.Content;

  async openShareContentContactModal(task?: Task): Promise<void> {
    const [content, contactContent, contact] = [
      this.selectedContent(),
      this.selectedContactContent(),
      this.recipient(),
    ];
    if (!content || !contactContent || !contact || this.isInUse) {
      return;
    }
    this.isInUse = true;
    const result = await this.modalService.open(
      () =>
        import('./share-contact-content-modal/share-contact-content-modal.component').then(
          m => m.ShareContactContentModalComponent,
        ),
      { content, contactContent, contact, marloUser: this.marloUser(), task },
      { cssClass: 'mini-pad-modal', answersEarly: true },
    );
    this.isInUse = false;
    if (result?.copied) {
      this.notify(true);
    }
    if (result?.shared) {
      this.close();
    }
  }

  notify(isCopied: boolean): void {
    const name = this.contactService.nameInText(this.recipient());
    this.toastService.show(
      this.transloco.translate(isCopied ? 'message_for_contact_name_copied_to_clipboard' : 'not_copied', { name }),
    );
  }

  close(): void {
    this.modalService.dismissUntilMilestone();
  }
}
