import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { SupportChatService } from '@marlo/core/services/platform/support-chat.service';
import { ToastService } from '../common/toast/toast.service';

/** Opens the support chat or its articles, and says so where there is none: no tap stays unanswered. */
@Injectable({ providedIn: 'root' })
export class Support {
  private readonly chat = inject(SupportChatService);
  private readonly toast = inject(ToastService);
  private readonly transloco = inject(TranslocoService);

  /** Tells whether it is open. */
  async show(display: (chat: SupportChatService) => Promise<boolean>): Promise<boolean> {
    const isShown = await display(this.chat);
    if (!isShown) {
      this.toast.show(this.transloco.translate('support_unavailable'));
    }
    return isShown;
  }
}
