import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { RedirectAuthenticatedGuard } from '@marlo/core/guards/redirect-authenticated.guard';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { ForgetPasswordPage } from './forget-password.page';

@NgModule({
  imports: [
    SharedMobileModule,
    RouterModule.forChild([{ path: '', canActivate: [RedirectAuthenticatedGuard], component: ForgetPasswordPage }]),
  ],
})
export class LazyMobileForgetPasswordModule {}
