import { Injectable, inject } from '@angular/core';
import { OUTSIDE_SERVICES } from '../../constants/outside-services';
import { PlatformService } from './platform.service';

/** What the support team sees of the user, in the chat service's words. */
export interface SupportChatUser {
  email?: string;
  name?: string;
  avatar?: string;
  companies: { company_id?: string; id?: string; name?: string }[];
  custom_attributes: Record<string, unknown>;
  language_override: string;
}

type Messenger = typeof import('@intercom/messenger-js-sdk');
type Plugin = Record<string, (...args: unknown[]) => void>;

/** A phone confirms only some of the plugin's calls. */
const CONFIRMATION_LIMIT_MS = 1500;

/**
 * The chat with the support team, and its help articles: the plugin on a phone, the web messenger in a browser.
 * No call fails; those that show something tell whether there is a chat to show it.
 */
@Injectable({ providedIn: 'root' })
export class SupportChatService {
  private readonly platform = inject(PlatformService);
  private readonly appId = inject(OUTSIDE_SERVICES).INTERCOM_APP_ID;
  private messenger?: Promise<Messenger>;

  async register(userId: string, user: SupportChatUser): Promise<void> {
    if (this.platform.isNative) {
      await this.onPhone('registerIdentifiedUser', { userId });
      await this.onPhone('updateUser', user);
    } else if (this.appId) {
      const { custom_attributes, avatar, ...attributes } = user;
      const settings = {
        ...attributes,
        ...custom_attributes,
        ...(avatar && { avatar: { type: 'avatar', image_url: avatar } }),
        app_id: this.appId,
        user_id: userId,
        hide_default_launcher: true,
      };
      this.messenger ??= import('@intercom/messenger-js-sdk');
      await this.inBrowser(messenger => {
        // the first loads the messenger, the second also wakes one that was signed out of
        messenger.Intercom(settings);
        messenger.boot(settings);
      });
    }
  }

  /** Replies of the support team then come as push messages. */
  async registerForPush(): Promise<void> {
    if (this.platform.isNative) {
      await this.onPhone('registerForPush');
    }
  }

  displayMessenger(): Promise<boolean> {
    return this.platform.isNative ? this.onPhone('displayMessenger') : this.inBrowser(m => m.show());
  }

  displayHelpCenter(): Promise<boolean> {
    return this.platform.isNative ? this.onPhone('displayHelpCenter') : this.inBrowser(m => m.showSpace('help'));
  }

  displayArticle(id: string): Promise<boolean> {
    return this.platform.isNative ? this.onPhone('displayArticle', id) : this.inBrowser(m => m.showArticle(id));
  }

  async logout(): Promise<void> {
    await (this.platform.isNative ? this.onPhone('logout') : this.inBrowser(m => m.shutdown(), 'logout'));
  }

  private async onPhone(call: string, ...args: unknown[]): Promise<boolean> {
    if (!this.appId) {
      // any call to a plugin that has not been set up ends the app on Android
      return false;
    }
    try {
      await this.platform.ready();
      await new Promise((resolve, reject) => {
        // the shell puts its Cordova plugins on the page
        (window as unknown as { intercom: Plugin }).intercom[call](...args, resolve, reject);
        setTimeout(resolve, CONFIRMATION_LIMIT_MS);
      });
      return true;
    } catch (error) {
      return failed(call, error);
    }
  }

  private async inBrowser(use: (messenger: Messenger) => void, call = 'messenger'): Promise<boolean> {
    if (!this.messenger) {
      return false;
    }
    try {
      use(await this.messenger);
      return true;
    } catch (error) {
      return failed(call, error);
    }
  }
}

function failed(call: string, error: unknown): false {
  console.warn(`Support chat: ${call} failed`, error);
  return false;
}
