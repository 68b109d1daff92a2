import { Injectable, inject } from '@angular/core';
import { OUTSIDE_SERVICES } from '../../constants/outside-services';
import { PlatformService } from './platform.service';

type Client = (typeof import('@onesignal/capacitor-plugin'))['default'];

/** Push messages. A browser has none, nor has a build without an id for the service. */
@Injectable({ providedIn: 'root' })
export class PushService {
  private readonly platform = inject(PlatformService);
  private readonly appId = inject(OUTSIDE_SERVICES).ONESIGNAL_APP_ID;
  private client?: Promise<Client | undefined>;

  /**
   * Starts once, and asks for no permission. Left without listeners, the client shows a message that arrives
   * while the app is in front as any other, and a tap on one only brings the app to the front.
   */
  async start(): Promise<void> {
    await this.getClient();
  }

  /** Messages for this user reach this phone from now on. */
  async identify(userId: string, email?: string): Promise<void> {
    try {
      const client = await this.getClient();
      await client?.login(userId);
      if (email) {
        await client?.User.addEmail(email);
      }
    } catch (error) {
      console.warn(error);
    }
  }

  /** Messages for the user who leaves, with their customers' names, reach this phone no more. */
  async logout(): Promise<void> {
    await (await this.getClient())?.logout();
  }

  /** Lets the phone ask where it must: iPhones, and Android from 13 on. Answers whether messages may be shown. */
  ensurePermission(): Promise<boolean> {
    return this.ask(client => client.Notifications.requestPermission(true));
  }

  isSubscribed(): Promise<boolean> {
    return this.ask(client => client.User.pushSubscription.getOptedInAsync());
  }

  private async ask(question: (client: Client) => Promise<boolean>): Promise<boolean> {
    try {
      const client = await this.getClient();
      return !!client && (await question(client));
    } catch (error) {
      console.warn(error);
      return false;
    }
  }

  private getClient(): Promise<Client | undefined> {
    return (this.client ??= this.initialize().catch((error: unknown) => void console.warn(error)));
  }

  private async initialize(): Promise<Client | undefined> {
    if (!this.platform.isNative || !this.appId) {
      return undefined;
    }
    await this.platform.ready();
    const { default: client } = await import('@onesignal/capacitor-plugin');
    await client.initialize(this.appId);
    return client;
  }
}
