import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** The phone's on-screen keyboard. */
@Injectable({ providedIn: 'root' })
export class KeyboardService {
  private readonly platform = inject(PlatformService);

  /** The shell hides an iPhone's "Done" bar, and number pads have no other key that closes them. */
  async showDoneBar(): Promise<void> {
    if (this.platform.isNative && this.platform.isIOS) {
      try {
        const { Keyboard } = await import('@capacitor/keyboard');
        await Keyboard.setAccessoryBarVisible({ isVisible: true });
      } catch (error) {
        console.warn(error);
      }
    }
  }
}
