import { Routes } from '@angular/router';

/** Pages for developers. */
export const devRoutes: Routes = [];
