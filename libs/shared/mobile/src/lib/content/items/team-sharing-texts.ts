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
      confirmationText: translate(share ? 'add_to_team_library' : 'unshare'),
    };
  }

  notify(content: Content, isShared: boolean): void {
    const message = translate(isShared ? 'item_name_shared' : 'item_name_unshared', {
      name: contentName(content.name),
    });
    this.toastService.show(message, [{ text: translate('ok') }]);
  }
}
