import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { LinksPage } from './links.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: LinksPage }])] })
export class LazyMobileLinksModule {}
