import { Injectable, inject } from '@angular/core';
import { numberInLink } from '../../utils/phone-numbers';
import { OutsideAppsService } from './outside-apps.service';
import { PlatformService } from './platform.service';

interface SmsPlugin {
  send(message: { numbers: string[]; text: string }): Promise<void>;
}

/** Text messages, written by the app and sent by the user. */
@Injectable({ providedIn: 'root' })
export class SmsService {
  private readonly outsideApps = inject(OutsideAppsService);
  private readonly platform = inject(PlatformService);
  private plugin?: SmsPlugin;

  /** Opens the phone's messages app. */
  open(number: string, text: string): void {
    // iPhones have their own way to write such links
    const separator = this.platform.isIOS ? '&' : '?';
    this.outsideApps.open(`sms:${numberInLink(number)}${text && `${separator}body=${encodeURIComponent(text)}`}`);
  }

  /** Writes the message over the app, where the phone can; otherwise in its messages app. */
  async compose(number: string, text: string): Promise<void> {
    try {
      const { registerPlugin } = await import('@capacitor/core');
      this.plugin ??= registerPlugin<SmsPlugin>('SmsManager');
      await this.plugin.send({ numbers: [number], text });
    } catch (error) {
      if ((error as Error).message !== 'SEND_CANCELLED') {
        this.open(number, text);
      }
    }
  }
}
