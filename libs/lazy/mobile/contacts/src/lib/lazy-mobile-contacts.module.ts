import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { ContactsPage } from './contacts.page';

@NgModule({
  imports: [
    SharedMobileModule,
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: ContactsPage },
      // TODO(EmailContactsImportingPage): 'email-contacts-importing'
    ]),
  ],
})
export class LazyMobileContactsModule {}
