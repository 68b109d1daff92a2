import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { DailyPage } from './daily.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: DailyPage }])] })
export class LazyMobileDailyModule {}
