import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { AddPage } from './add.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: AddPage }])] })
export class LazyMobileAddModule {}
