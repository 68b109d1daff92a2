import { Injectable, NgZone, inject } from '@angular/core';
import { Subject, filter } from 'rxjs';
import { PlatformService } from './platform.service';

/** Whether there is a connection: a phone's shell tells, or else the browser. */
@Injectable({ providedIn: 'root' })
export class NetworkService {
  private readonly zone = inject(NgZone);
  private readonly changes$ = new Subject<boolean>();
  private isConnected = navigator.onLine;

  /** Only changes: a start without a network is no loss of it. */
  readonly connect$ = this.changes$.pipe(filter(isOnline => isOnline));
  readonly disconnect$ = this.changes$.pipe(filter(isOnline => !isOnline));

  get isOnline(): boolean {
    return this.isConnected;
  }

  constructor() {
    if (inject(PlatformService).isNative) {
      this.followPhone().catch(() => this.followBrowser());
    } else {
      this.followBrowser();
    }
  }

  private async followPhone(): Promise<void> {
    const { Network } = await import('@capacitor/network');
    this.isConnected = (await Network.getStatus()).connected;
    await Network.addListener('networkStatusChange', ({ connected }) => this.zone.run(() => this.report(connected)));
  }

  private followBrowser(): void {
    window.addEventListener('online', () => this.report(true));
    window.addEventListener('offline', () => this.report(false));
  }

  /** A phone also reports the change from one kind of network to another. */
  private report(isOnline: boolean): void {
    if (isOnline !== this.isConnected) {
      this.isConnected = isOnline;
      this.changes$.next(isOnline);
    }
  }
}
