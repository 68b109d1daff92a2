import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { AgreementsComponent } from './agreements.component';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: AgreementsComponent }])] })
export class LazyMobileAgreementsModule {}
