import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** The number on the app's icon, where there is such a thing. */
@Injectable({ providedIn: 'root' })
export class BadgeService {
  private readonly platform = inject(PlatformService);

  async set(count: number): Promise<void> {
    try {
      if (!this.platform.isNative) {
        await navigator.setAppBadge?.(count);
        return;
      }
      const { Badge } = await import('@capawesome/capacitor-badge');
      // else an iPhone asks for the right to notify, which is the opt-in page's question
      if ((await Badge.checkPermissions()).display === 'granted') {
        await Badge.set({ count });
      }
    } catch {
      // the bell shows the same number
    }
  }
}
