import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { ContactPage } from './contact.page';

@NgModule({
  imports: [
    SharedMobileModule,
    RouterModule.forChild([
      { path: ':id', component: ContactPage },
      // notifications add a second segment, which may be empty
      { path: ':id/:order', component: ContactPage },
      { path: '', pathMatch: 'full', redirectTo: '/app' },
    ]),
  ],
})
export class LazyMobileContactModule {}
