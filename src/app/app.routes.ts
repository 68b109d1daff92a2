import { NgModule, inject } from '@angular/core';
import { Route, Routes, provideRouter } from '@angular/router';
import { AuthenticatedGuard } from '@marlo/core/guards/authenticated.guard';
import { HydratedGuard } from '@marlo/core/guards/hydrated.guard';
import { AbMobileAppGuard } from './ab-mobile-app.guard';
import { devRoutes } from './dev-routes';

export const noNetworkRoute = {
  path: 'no-network',
  loadChildren: () =>
    import('@marlo/lazy/no-network/src/lib/lazy-mobile-no-network.module').then(m => m.LazyMobileNoNetworkModule),
} satisfies Route;

const appRoutes: Routes = [
  // shared views of reports bear this address; without a leading slash, the query goes along
  { path: 'app/reporting/report', redirectTo: 'deeplink/report' },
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
    path: 'signup',
    loadChildren: () =>
      import('@marlo/lazy/signup/src/lib/lazy-mobile-signup.module').then(m => m.LazyMobileSignupModule),
  },
  {
    path: 'account-reset',
    loadChildren: () =>
      import('@marlo/lazy/account-reset/src/lib/lazy-mobile-account-reset.module').then(
        m => m.LazyMobileAccountResetModule,
      ),
  },
  {
    path: 'forget-password',
    loadChildren: () =>
      import('@marlo/lazy/forget-password/src/lib/lazy-mobile-forget-password.module').then(
        m => m.LazyMobileForgetPasswordModule,
      ),
  },
  {
    path: 'connect',
    canActivate: [AbMobileAppGuard],
    // no tab host follows that would take the start's loader off
    resolve: { loaderOff: () => inject(AbMobileAppGuard).stopLoading() },
    loadChildren: () =>
      import('@marlo/lazy/connect/src/lib/lazy-mobile-connect.module').then(m => m.LazyMobileConnectModule),
  },
  {
    path: 'logout',
    loadChildren: () =>
      import('@marlo/lazy/logout/src/lib/lazy-mobile-logout.module').then(m => m.LazyMobileLogoutModule),
  },
  {
    path: 'contact',
    canActivate: [AbMobileAppGuard],
    loadChildren: () =>
      import('@marlo/lazy/contact/src/lib/lazy-mobile-contact.module').then(m => m.LazyMobileContactModule),
  },
  {
    path: 'deeplink',
    canActivate: [AbMobileAppGuard],
    loadChildren: () =>
      import('@marlo/lazy/deeplink/src/lib/lazy-mobile-deeplink.module').then(m => m.LazyMobileDeeplinkModule),
  },
  {
    path: 'pilot-gate',
    canActivate: [HydratedGuard, AuthenticatedGuard],
    loadComponent: () =>
      import('@marlo/shared/common/marlo-pilot-gate/marlo-pilot-gate.component').then(m => m.PilotGateComponent),
  },
  noNetworkRoute,
  ...devRoutes,
  { path: '', pathMatch: 'full', redirectTo: 'app' },
  { path: '**', loadComponent: () => import('./unknown/unknown.page').then(m => m.UnknownPage) },
];

@NgModule({ providers: [provideRouter(appRoutes)] })
export class AppRoutingModule {}
