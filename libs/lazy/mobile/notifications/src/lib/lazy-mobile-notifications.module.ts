/*
 * Maps the empty child path to NotificationsPage and brings in SharedMobileModule, leaving the
 * address to the parent route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { NotificationsPage } from './notifications.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: NotificationsPage }])] })
export class LazyMobileNotificationsModule {}
