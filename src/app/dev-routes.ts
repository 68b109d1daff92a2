import { Routes } from '@angular/router';

/** Pages for developers; builds for users have none. */
export const devRoutes: Routes = [];
