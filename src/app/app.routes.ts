import { Routes } from '@angular/router';
import { AbMobileAppGuard } from './ab-mobile-app.guard';
import { devRoutes } from './dev-routes';

export const appRoutes: Routes = [
  {
    path: 'app',
    canActivate: [AbMobileAppGuard],
    loadChildren: () => import('./home/home.module').then(m => m.HomeModule),
  },
  {
    path: 'login',
    loadChildren: () => import('@marlo/lazy/login/src/lib/lazy-mobile-login.module').then(m => m.LazyMobileLoginModule),
  },
  {
    path: 'logout',
    loadChildren: () =>
      import('@marlo/lazy/logout/src/lib/lazy-mobile-logout.module').then(m => m.LazyMobileLogoutModule),
  },
  ...devRoutes,
  { path: '', pathMatch: 'full', redirectTo: 'app' },
  { path: '**', loadComponent: () => import('./unknown/unknown.page').then(m => m.UnknownPage) },
];
