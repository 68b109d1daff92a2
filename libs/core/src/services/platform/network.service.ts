import { Injectable } from '@angular/core';
import { Observable, filter, fromEvent, map, merge } from 'rxjs';

/** Whether the phone has a connection; web views report it as browsers do. */
@Injectable({ providedIn: 'root' })
export class NetworkService {
  readonly isOnline$: Observable<boolean> = merge(
    fromEvent(window, 'online').pipe(map(() => true)),
    fromEvent(window, 'offline').pipe(map(() => false)),
  );
  readonly disconnect$ = this.isOnline$.pipe(filter(isOnline => !isOnline));
  readonly connect$ = this.isOnline$.pipe(filter(isOnline => isOnline));

  get isOnline(): boolean {
    return navigator.onLine;
  }
}
