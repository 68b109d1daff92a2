import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** Opens outside pages over the app: in a browser tab on Android, in a Safari view on an iPhone. */
@Injectable({ providedIn: 'root' })
export class BrowserService {
  private readonly platform = inject(PlatformService);
  private isOpen = false;
  private isListening = false;

  /** For pages that lead back into the app. A second one is ignored while the first is open. */
  async openPageThatReturns(url: string): Promise<void> {
    if (!this.platform.isNative) {
      location.assign(url);
    } else if (!this.isOpen) {
      await this.open(url);
    }
  }

  async isAvailable(): Promise<boolean> {
    const { Capacitor } = await import('@capacitor/core');
    return Capacitor.isNativePlatform() && Capacitor.isPluginAvailable('Browser');
  }

  async open(url: string): Promise<void> {
    this.isOpen = true;
    const { Browser } = await import('@capacitor/browser');
    try {
      if (!this.isListening) {
        this.isListening = true;
        await Browser.addListener('browserFinished', () => (this.isOpen = false));
        if (this.platform.isAndroid) {
          // there the plugin may miss the end of a tab that the user has made small
          this.platform.resume$.subscribe(() => (this.isOpen = false));
        }
      }
      await Browser.open({ url });
    } catch (error) {
      this.isOpen = false;
      throw error;
    }
  }

  /** On Android the tab has gone by the time the app runs in front, and the plugin would open its page once more. */
  async close(): Promise<void> {
    const isShown = this.isOpen && !this.platform.isAndroid;
    this.isOpen = false;
    if (isShown) {
      const { Browser } = await import('@capacitor/browser');
      await Browser.close();
    }
  }
}
