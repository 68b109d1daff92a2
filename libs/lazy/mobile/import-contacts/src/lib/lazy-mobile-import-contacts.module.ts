import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { ImportContactsPage } from './import-contacts.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: ImportContactsPage }])] })
export class LazyMobileImportContactsModule {}
