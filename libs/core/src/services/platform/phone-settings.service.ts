import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

interface NativeSettings {
  open(pages: { optionAndroid: string; optionIOS: string }): Promise<unknown>;
}

/** The phone's own settings. */
@Injectable({ providedIn: 'root' })
export class PhoneSettingsService {
  private readonly platform = inject(PlatformService);
  private plugin?: NativeSettings;

  /** Where a refused permission can be given; an iPhone lets an app open only its own page. Answers whether it could. */
  async openPrivacy(): Promise<boolean> {
    if (!this.platform.isNative) {
      return false;
    }
    try {
      const { registerPlugin } = await import('@capacitor/core');
      this.plugin ??= registerPlugin<NativeSettings>('NativeSettings');
      await this.plugin.open({ optionAndroid: 'privacy', optionIOS: 'app' });
      return true;
    } catch {
      return false;
    }
  }
}
