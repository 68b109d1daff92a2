import { Injectable, inject } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { Content } from '@marlo/core/classes/content/content';
import { contentName } from '@marlo/core/pipes/content-name.pipe';
import { ToastService } from '../../common/toast/toast.service';
import type { Question } from '../../services/marlo-modal.service';

/** What the user is asked and told when an item goes into the team library, or leaves it. */
@Injectable({ providedIn: 'root' })
export class TeamSharingTexts {
  private readonly toastService = inject(ToastService);

  question(content: Content, share: boolean): Question {
    const prompt = share ? 'content-modal-share.message.prompt' : 'content-modal-unshare.message.prompt';
    return {
      modalText: translate(prompt, { name: contentName(content.name) }),
      confirmationText: translate(share ? 'share' : 'unshare'),
    };
  }

  message(content: Content, isShared: boolean): string {
    return translate(isShared ? 'item_name_shared' : 'item_name_unshared', { name: contentName(content.name) });
  }

  notify(content: Content, isShared: boolean): void {
    this.toastService.show(this.message(content, isShared), [{ text: translate('ok') }]);
  }
}
