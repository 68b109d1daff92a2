import { EnvironmentProviders } from '@angular/core';
import { Routes } from '@angular/router';

/** Pages for developers; builds for users have none. */
export const devRoutes: Routes = [];

/** What helps the browser tests. */
export const devProviders: EnvironmentProviders[] = [];
