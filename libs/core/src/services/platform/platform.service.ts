import { Injectable, inject } from '@angular/core';
import { Platform } from '@ionic/angular/standalone';
import { Observable } from 'rxjs';

/** Where the app runs, and when the phone brings it to the front or sends it away. */
@Injectable({ providedIn: 'root' })
export class PlatformService {
  private readonly platform = inject(Platform);

  readonly pause$: Observable<void> = this.platform.pause;
  readonly resume$: Observable<void> = this.platform.resume;
  readonly backButton$ = this.platform.backButton;

  get isIOS(): boolean {
    return this.platform.is('ios');
  }

  get isAndroid(): boolean {
    return this.platform.is('android');
  }

  /** The app runs in its native shell, not in a browser. */
  get isNative(): boolean {
    return this.platform.is('capacitor');
  }

  ready(): Promise<string> {
    return this.platform.ready();
  }
}
