import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { allRecordsGuard } from './all-records.guard';
import { connectGuard } from './connect.guard';
import { HomePage } from './home.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      {
        path: '',
        component: HomePage,
        canActivate: [connectGuard],
        canActivateChild: [allRecordsGuard],
        children: [
          { path: '', pathMatch: 'full', redirectTo: 'daily' },
          {
            path: 'daily',
            loadChildren: () =>
              import('@marlo/lazy/daily/src/lib/lazy-mobile-daily.module').then(m => m.LazyMobileDailyModule),
          },
          {
            path: 'add',
            loadChildren: () =>
              import('@marlo/lazy/add/src/lib/lazy-mobile-add.module').then(m => m.LazyMobileAddModule),
          },
          {
            path: 'lists',
            loadChildren: () =>
              import('@marlo/lazy/lists/src/lib/lazy-mobile-lists.module').then(m => m.LazyMobileListsModule),
          },
          {
            path: 'team-care',
            data: { title: 'team_care' },
            loadChildren: () =>
              import('@marlo/lazy/team-care/src/lib/lazy-mobile-team-care.module').then(
                m => m.LazyMobileTeamCareModule,
              ),
          },
          {
            path: 'contacts',
            loadChildren: () =>
              import('@marlo/lazy/contacts/src/lib/lazy-mobile-contacts.module').then(m => m.LazyMobileContactsModule),
          },
          {
            path: 'content',
            loadChildren: () =>
              import('@marlo/lazy/content/src/lib/lazy-mobile-content.module').then(m => m.LazyMobileContentModule),
          },
          {
            path: 'content-categories',
            loadChildren: () =>
              import('@marlo/lazy/content-categories/src/lib/lazy-mobile-content-categories.module').then(
                m => m.LazyMobileContentCategoriesModule,
              ),
          },
          {
            path: 'links',
            loadChildren: () =>
              import('@marlo/lazy/links/src/lib/lazy-mobile-links.module').then(m => m.LazyMobileLinksModule),
          },
          {
            path: 'more',
            loadChildren: () =>
              import('@marlo/lazy/more/src/lib/lazy-mobile-more.module').then(m => m.LazyMobileMoreModule),
          },
          {
            path: 'notification-hub',
            loadChildren: () =>
              import('@marlo/lazy/notification-hub/src/lib/lazy-mobile-notification-hub.module').then(
                m => m.LazyMobileNotificationHubModule,
              ),
          },
        ],
      },
    ]),
  ],
})
export class HomeRoutingModule {}

@NgModule({ imports: [SharedMobileModule, HomeRoutingModule] })
export class HomeModule {}
