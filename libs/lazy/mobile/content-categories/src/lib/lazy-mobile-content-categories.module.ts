import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { ContentCategoriesPage } from './content-categories.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: ContentCategoriesPage }])] })
export class LazyMobileContentCategoriesModule {}
