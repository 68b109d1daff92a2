/*
 * Holds a start until the facade says that the stored state has been read, then answers true; a
 * stream that fails answers false.
 */
import { Injectable, inject } from '@angular/core';
import { Observable, catchError, first, of } from 'rxjs';
import { MarloFacade } from '../store/facades/marlo.facade';
import { StartupGuard } from './startup-guard';

/** Waits until the state that the phone holds has been read. */
@Injectable({ providedIn: 'root' })
export class HydratedGuard implements StartupGuard {
  readonly guardName = 'HydratedGuard';
  private readonly marloFacade = inject(MarloFacade);

  canActivate(): Observable<boolean> {
    return this.getHydrated().pipe(catchError(() => of(false)));
  }

  getHydrated(): Observable<boolean> {
    // A false is passed over; a stream that ends without a true fails here.
    return this.marloFacade.hydrated$.pipe(first(hydrated => hydrated));
  }
}
