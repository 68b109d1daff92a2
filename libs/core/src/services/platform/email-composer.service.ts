import { Injectable, inject } from '@angular/core';
import { mailLink } from '../../utils/web-address';
import { OutsideAppsService } from './outside-apps.service';
import { PlatformService } from './platform.service';

export interface EmailDraft {
  to: string;
  body?: string;
}

/** E-mails, begun by the app and sent by the user. */
@Injectable({ providedIn: 'root' })
export class EmailComposerService {
  private readonly outsideApps = inject(OutsideAppsService);
  private readonly platform = inject(PlatformService);

  /** Writes the e-mail over the app, where the phone can; otherwise in the user's mail app. */
  async open(draft: EmailDraft): Promise<void> {
    if (!this.platform.isNative || !(await this.openComposer(draft))) {
      this.outsideApps.open(mailLink(draft.to) + (draft.body ? `?body=${encodeURIComponent(draft.body)}` : ''));
    }
  }

  private async openComposer({ to, body }: EmailDraft): Promise<boolean> {
    try {
      const { EmailComposer } = await import('capacitor-email-composer');
      // an iPhone without an account in its own mail app would end the app
      const { hasAccount } = await EmailComposer.hasAccount();
      if (hasAccount) {
        await EmailComposer.open({ to: [to], ...(body && { body }) });
      }
      return hasAccount;
    } catch {
      return false;
    }
  }
}
