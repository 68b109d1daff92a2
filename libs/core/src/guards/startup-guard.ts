import { ActivatedRouteSnapshot, RouterStateSnapshot } from '@angular/router';
import { Observable } from 'rxjs';

/** One step of the chain that a start passes; it answers once. */
export interface StartupGuard {
  /** Written to the console; the class's own name does not survive the build. */
  readonly guardName: string;
  canActivate(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<boolean>;
}
