import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { TeamCarePage } from './team-care.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: TeamCarePage }])] })
export class LazyMobileTeamCareModule {}
