/*
 * Places the signup form at the empty path, behind RedirectAuthenticatedGuard, and the greeting at
 * "complete". The greeting has no guard here, so somebody who has just signed up can reach it.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { RedirectAuthenticatedGuard } from '@marlo/core/guards/redirect-authenticated.guard';
import { SignupCompletePage } from './signup-complete.page';
import { SignupPage } from './signup.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', canActivate: [RedirectAuthenticatedGuard], component: SignupPage },
      { path: 'complete', component: SignupCompletePage },
    ]),
  ],
})
export class SignupRoutingModule {}
