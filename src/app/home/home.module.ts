import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MobilePartnerCheckGuard } from '@marlo/core/guards/mobile-partner-check.guard';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { HomePage } from './home.page';

@NgModule({
  imports: [
    SharedMobileModule,
    RouterModule.forChild([
      {
        path: '',
        component: HomePage,
        canActivate: [MobilePartnerCheckGuard],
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
          // TODO(LazyMobileListsModule): 'lists'
          // TODO(LazyMobileTeamCareModule): 'team-care', with the data { title: 'team_care' }
          {
            path: 'contacts',
            loadChildren: () =>
              import('@marlo/lazy/contacts/src/lib/lazy-mobile-contacts.module').then(m => m.LazyMobileContactsModule),
          },
          {
            path: 'more',
            loadChildren: () =>
              import('@marlo/lazy/more/src/lib/lazy-mobile-more.module').then(m => m.LazyMobileMoreModule),
          },
        ],
      },
    ]),
  ],
})
export class HomeModule {}
