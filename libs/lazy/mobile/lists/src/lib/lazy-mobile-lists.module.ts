import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { ListsPage } from './lists.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: ListsPage }])] })
export class LazyMobileListsModule {}
