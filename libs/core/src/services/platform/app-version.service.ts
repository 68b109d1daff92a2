import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** The version that is installed on the phone. A browser has none. */
@Injectable({ providedIn: 'root' })
export class AppVersionService {
  private readonly platform = inject(PlatformService);

  async getVersionNumber(): Promise<string> {
    if (!this.platform.isNative) {
      return '';
    }
    try {
      const { App } = await import('@capacitor/app');
      return (await App.getInfo()).version ?? '';
    } catch {
      return '';
    }
  }
}
