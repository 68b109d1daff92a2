/*
 * Maps the empty child path to SurveyComponent and brings in SharedMobileModule, leaving the
 * address to the parent route.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { SurveyComponent } from './survey.component';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: SurveyComponent }])] })
export class LazyMobileSurveyModule {}
