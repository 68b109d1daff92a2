/*
 * Maps each address to a page whose code is fetched on demand, and decides which guards it must
 * pass. Pages of the running app ask AbMobileAppGuard and so its whole chain. Those for the pilot
 * gate, agreements, survey, tutorial and notifications ask only the first two guards of that
 * chain, so the later ones have no say over them. The router takes the first match, which makes
 * the order of the list matter.
 */
import { NgModule, inject } from '@angular/core';
import { Route, Routes, provideRouter, withNavigationErrorHandler } from '@angular/router';
import { AuthenticatedGuard } from '@marlo/core/guards/authenticated.guard';
import { HydratedGuard } from '@marlo/core/guards/hydrated.guard';
import { LinkTokenGuard } from '@marlo/core/guards/link-token.guard';
import { AbMobileAppGuard } from './ab-mobile-app.guard';
import { devRoutes } from './dev-routes';
import { handlePageNotLoaded } from './page-not-loaded';
import { preloadPages } from './preload-pages';

/**
 * The app's base class fetches this page's code at the start and calls loadChildren again when the
 * connection drops. With satisfies, loadChildren keeps its exact type and can be called directly;
 * annotated as Route it would be optional.
 */
export const noNetworkRoute = {
  path: 'no-network',
  loadChildren: () =>
    import('@marlo/lazy/no-network/src/lib/lazy-mobile-no-network.module').then(m => m.LazyMobileNoNetworkModule),
} satisfies Route;

/**
 * Stands apart from the list because the survey route preloads it.
 */
const tutorialRoute = {
  path: 'tutorial',
  canActivate: [HydratedGuard, AuthenticatedGuard],
  loadChildren: () =>
    import('@marlo/lazy/tutorial/src/lib/lazy-mobile-tutorial.module').then(m => m.LazyMobileTutorialModule),
} satisfies Route;

/** For guarded pages outside the tab host, which would take the start's loader off. */
const loaderOff = { loaderOff: () => inject(AbMobileAppGuard).stopLoading() };

/**
 * The two redirects must come before app, which would match their addresses too, and ** must stay
 * last. For example, app/reporting/report?id=5 becomes deeplink/report?id=5. The empty path needs
 * pathMatch full, since as a prefix it matches every address.
 */
const appRoutes: Routes = [
  // the tab host must not work on the tutorial's demo data
  { path: 'app/tutorial', redirectTo: 'tutorial' },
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
    canActivate: [LinkTokenGuard],
    loadChildren: () =>
      import('@marlo/lazy/signup/src/lib/lazy-mobile-signup.module').then(m => m.LazyMobileSignupModule),
  },
  {
    path: 'account-reset',
    canActivate: [LinkTokenGuard],
    loadChildren: () =>
      import('@marlo/lazy/account-reset/src/lib/lazy-mobile-account-reset.module').then(
        m => m.LazyMobileAccountResetModule,
      ),
  },
  {
    path: 'forget-password',
    canActivate: [LinkTokenGuard],
    loadChildren: () =>
      import('@marlo/lazy/forget-password/src/lib/lazy-mobile-forget-password.module').then(
        m => m.LazyMobileForgetPasswordModule,
      ),
  },
  {
    path: 'connect',
    canActivate: [AbMobileAppGuard],
    resolve: loaderOff,
    // Resolvers run only once the guards have let the user in. A refusal takes the loader off in
    // the guard itself, but a success leaves it on.
    loadChildren: () =>
      import('@marlo/lazy/connect/src/lib/lazy-mobile-connect.module').then(m => m.LazyMobileConnectModule),
  },
  {
    path: 'logout',
    // Without a guard, signing out works even while the start's guards are still waiting.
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
  {
    path: 'agreements',
    canActivate: [HydratedGuard, AuthenticatedGuard],
    loadChildren: () =>
      import('@marlo/lazy/agreements/src/lib/lazy-mobile-agreements.module').then(m => m.LazyMobileAgreementsModule),
  },
  {
    path: 'survey',
    canActivate: [HydratedGuard, AuthenticatedGuard],
    // The router loads a route's code before it asks canActivate, so the tutorial's code is
    // requested even if a guard then refuses the survey.
    loadChildren: () => {
      // it comes next
      preloadPages([tutorialRoute]);
      return import('@marlo/lazy/survey/src/lib/lazy-mobile-survey.module').then(m => m.LazyMobileSurveyModule);
    },
  },
  tutorialRoute,
  {
    path: 'notifications',
    canActivate: [HydratedGuard, AuthenticatedGuard],
    loadChildren: () =>
      import('@marlo/lazy/notifications/src/lib/lazy-mobile-notifications.module').then(
        m => m.LazyMobileNotificationsModule,
      ),
  },
  {
    path: 'import-contacts',
    canActivate: [AbMobileAppGuard],
    resolve: loaderOff,
    loadChildren: () =>
      import('@marlo/lazy/import-contacts/src/lib/lazy-mobile-import-contacts.module').then(
        m => m.LazyMobileImportContactsModule,
      ),
  },
  noNetworkRoute,
  ...devRoutes,
  { path: '', pathMatch: 'full', redirectTo: 'app' },
  {
    path: '**',
    canActivate: [LinkTokenGuard],
    loadComponent: () => import('./unknown/unknown.page').then(m => m.UnknownPage),
  },
];

/**
 * Errors of a navigation, such as a page's code that could not be fetched, go to
 * handlePageNotLoaded.
 */
@NgModule({ providers: [provideRouter(appRoutes, withNavigationErrorHandler(handlePageNotLoaded))] })
export class AppRoutingModule {}
