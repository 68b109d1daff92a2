import { EnvironmentProviders } from '@angular/core';
import { Routes } from '@angular/router';
import { provideForgetRecords } from '../dev/forget-records';
import { AbMobileAppGuard } from './ab-mobile-app.guard';

/** Pages for developers. */
export const devRoutes: Routes = [
  { path: 'kit', loadComponent: () => import('../dev/kit.page').then(m => m.KitPage) },
  {
    path: 'kit/:section',
    canActivate: [AbMobileAppGuard],
    loadComponent: () => import('../dev/kit-section.page').then(m => m.KitSectionPage),
  },
];

export const devProviders: EnvironmentProviders[] = [provideForgetRecords()];
