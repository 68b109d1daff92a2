import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** The iPhone's status bar; other phones choose its colours themselves. */
@Injectable({ providedIn: 'root' })
export class StatusBarService {
  private readonly platform = inject(PlatformService);

  useDarkText(): Promise<void> {
    return this.setStyle('LIGHT');
  }

  useLightText(): Promise<void> {
    return this.setStyle('DARK');
  }

  /** The plugin names styles after the background that they suit. */
  private async setStyle(background: 'LIGHT' | 'DARK'): Promise<void> {
    await this.platform.ready();
    if (this.platform.isNative && this.platform.isIOS) {
      const { StatusBar, Style } = await import('@capacitor/status-bar');
      await StatusBar.setStyle({ style: background === 'DARK' ? Style.Dark : Style.Light });
    }
  }
}
