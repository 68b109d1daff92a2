import { Injectable, inject } from '@angular/core';
import { Observable } from 'rxjs';
import { PlatformService } from './platform.service';

/** The links on the app's own URL schemes with which the phone opens it; a browser has none. */
@Injectable({ providedIn: 'root' })
export class AppLinksService {
  private readonly platform = inject(PlatformService);

  /** Begins with the link that started the app. */
  readonly opened$ = new Observable<string>(subscriber => {
    const listening = this.platform.isNative ? this.listen(url => subscriber.next(url)) : undefined;
    return () => void listening?.then(listener => listener.remove());
  });

  private async listen(next: (url: string) => void): Promise<{ remove(): Promise<void> }> {
    const { App } = await import('@capacitor/app');
    return App.addListener('appUrlOpen', ({ url }) => next(url));
  }
}
