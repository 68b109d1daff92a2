import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

/** Hands links to the phone's other apps. In a browser they open beside this one. */
@Injectable({ providedIn: 'root' })
export class OutsideAppsService {
  private readonly platform = inject(PlatformService);

  /**
   * An iPhone opens a window only right after a tap: a countdown or an answer comes too late for that. But its shell
   * hands on whatever address the page turns to, and the page stays.
   */
  open(link: string): void {
    if (this.platform.isNative && this.platform.isIOS) {
      location.assign(link);
    } else {
      window.open(link, '_system');
    }
  }
}
