/*
 * Joins the signup routes with SharedMobileModule; the paths themselves are in
 * SignupRoutingModule.
 */
import { NgModule } from '@angular/core';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { SignupRoutingModule } from './signup-routing.module';

@NgModule({ imports: [SharedMobileModule, SignupRoutingModule] })
export class LazyMobileSignupModule {}
