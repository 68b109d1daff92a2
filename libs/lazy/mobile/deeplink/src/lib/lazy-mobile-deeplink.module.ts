import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { DeeplinkContactProfilePage } from './deeplink-contact-profile.page';
import { DeeplinkContactsPage } from './deeplink-contacts.page';
import { DeeplinkReportPage } from './deeplink-report.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: 'contact/:contactId', component: DeeplinkContactProfilePage },
      { path: 'contacts', component: DeeplinkContactsPage },
      { path: 'report', component: DeeplinkReportPage },
      { path: '', pathMatch: 'full', redirectTo: '/app/daily' },
    ]),
  ],
})
export class DeeplinkRoutingModule {}

@NgModule({ imports: [SharedMobileModule, DeeplinkRoutingModule] })
export class LazyMobileDeeplinkModule {}
