/*
 * Puts LoginPage at the empty path below whichever route loads this module, so the parent route
 * decides the address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { LoginPage } from './login.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: LoginPage }])] })
export class LazyMobileLoginModule {}
