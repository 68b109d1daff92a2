import { Injectable } from '@angular/core';
import { ActivatedRouteSnapshot } from '@angular/router';

@Injectable({ providedIn: 'root' })
export class MarloRouterService {
  /** A route's own data, or else those of the nearest route above that has any under the key. */
  getRouteData(routeSnapshot: ActivatedRouteSnapshot, dataKey: string): unknown {
    const value: unknown = routeSnapshot.data[dataKey];
    return !value && routeSnapshot.parent ? this.getRouteData(routeSnapshot.parent, dataKey) : value;
  }
}
