import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** Opens outside pages over the app; in a browser, in the app's own window. */
@Injectable({ providedIn: 'root' })
export class BrowserService {
  private readonly platform = inject(PlatformService);
  private isOpen = false;

  /** For pages that lead back into the app. A second one is ignored while the first is open. */
  async openPageThatReturns(url: string): Promise<void> {
    if (!this.platform.isNative) {
      location.assign(url);
      return;
    }
    if (this.isOpen) {
      return;
    }
    this.isOpen = true;
    const { Browser } = await import('@capacitor/browser');
    await Browser.addListener('browserFinished', () => (this.isOpen = false));
    await Browser.open({ url });
  }

  async close(): Promise<void> {
    if (this.isOpen) {
      this.isOpen = false;
      const { Browser } = await import('@capacitor/browser');
      await Browser.close();
    }
  }
}
