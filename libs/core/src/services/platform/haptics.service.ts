import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** The iPhone's haptic engine; elsewhere taps are silent. */
@Injectable({ providedIn: 'root' })
export class HapticsService {
  private readonly platform = inject(PlatformService);

  /** One light tick. */
  async selection(): Promise<void> {
    if (!this.platform.isNative || !this.platform.isIOS) {
      return;
    }
    try {
      const { Haptics } = await import('@capacitor/haptics');
      // the plugin ticks only within a started selection
      await Haptics.selectionStart();
      await Haptics.selectionChanged();
      await Haptics.selectionEnd();
    } catch (error) {
      console.warn(error);
    }
  }
}
