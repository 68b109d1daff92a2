/*
 * Maps the empty child path to NotificationHubPage and brings in SharedMobileModule, leaving the
 * address to the parent route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { NotificationHubPage } from './notification-hub.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: NotificationHubPage }])] })
export class LazyMobileNotificationHubModule {}
