import { Injectable, inject } from '@angular/core';
import { BrowserService } from '../platform/browser.service';
import { PlatformService } from '../platform/platform.service';
import { isWebAddress } from '../../utils/web-address';

/** Pages that the app opened load it when they are done. */
const CLOSE_ADDRESS = 'http://localhost/';

/** A page in the phone's own browser, as far as the phone lets the app follow it. */
export interface BrowserWindow {
  addEventListener(type: 'loadstart', listener: (event: { url: string }) => void): void;
  close(): void;
}

/** Shows pages that are not the app's. */
@Injectable({ providedIn: 'root' })
export class OpenLinksService {
  private readonly browser = inject(BrowserService);
  private readonly platform = inject(PlatformService);

  browserWindowRef: BrowserWindow | null = null;

  /** In a browser it answers the new window. */
  openLink(url: string): Promise<unknown> | Window | null {
    if (!isWebAddress(url)) {
      return null;
    }
    if (this.platform.isNative) {
      return this.openMobileLink(url);
    }
    const page = window.open(url, '_blank');
    if (page) {
      // else the page could lead the app elsewhere
      page.opener = null;
    }
    return page;
  }

  /** Fails only if the phone has a view for pages and it doesn't open; without any, nothing opens. */
  async openMobileLink(url: string): Promise<unknown> {
    try {
      if (!(await this.browser.isAvailable())) {
        return this.platform.isAndroid ? this.openSystemBrowser(url) : undefined;
      }
    } catch (error) {
      return error;
    }
    return this.browser.open(url);
  }

  /** For the pages of identity providers, which lead back into the app. Answers whether there was a way to show it. */
  async openProviderPage(url: string): Promise<boolean> {
    if (!this.platform.isNative || (await this.browser.isAvailable())) {
      await this.browser.openPageThatReturns(url);
    } else if (this.platform.isAndroid) {
      this.openSystemBrowser(url);
    } else {
      return false;
    }
    return true;
  }

  closeWindowCallback(event: { url: string }): void {
    if (event.url.includes(CLOSE_ADDRESS)) {
      this.closeBrowser();
    }
  }

  closeBrowser(): void {
    this.browserWindowRef?.close();
    void this.browser.close();
  }

  openSystemBrowser(url: string): void {
    console.log('No browser tab is available, opening the system browser');
    this.browserWindowRef = window.open(url, '_system') as unknown as BrowserWindow | null;
    this.browserWindowRef?.addEventListener('loadstart', event => this.closeWindowCallback(event));
  }
}
