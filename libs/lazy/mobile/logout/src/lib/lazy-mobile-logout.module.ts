/*
 * Puts LogoutPage at the empty path below whichever route loads this module; opening that route
 * starts the sign-out.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { LogoutPage } from './logout.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: LogoutPage }])] })
export class LazyMobileLogoutModule {}
