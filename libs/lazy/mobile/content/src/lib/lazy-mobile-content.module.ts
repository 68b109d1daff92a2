import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { ContentPage } from './content.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: ContentPage }])] })
export class LazyMobileContentModule {}
