import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { TutorialComponent } from './tutorial.component';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: TutorialComponent }])] })
export class LazyMobileTutorialModule {}
