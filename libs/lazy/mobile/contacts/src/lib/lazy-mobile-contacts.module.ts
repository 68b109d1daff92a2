import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { ContactsPage } from './contacts.page';
import { EmailContactsImportingPage } from './email-contacts-importing.page';

@NgModule({
  imports: [
    SharedMobileModule,
    RouterModule.forChild([
      { path: '', pathMatch: 'full', component: ContactsPage },
      { path: 'email-contacts-importing', component: EmailContactsImportingPage },
    ]),
  ],
})
export class LazyMobileContactsModule {}
