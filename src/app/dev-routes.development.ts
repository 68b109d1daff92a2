import { Routes } from '@angular/router';

/** Pages for developers. */
export const devRoutes: Routes = [{ path: 'kit', loadComponent: () => import('../dev/kit.page').then(m => m.KitPage) }];
