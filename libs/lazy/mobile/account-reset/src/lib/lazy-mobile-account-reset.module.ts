import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { AccountResetPage } from './account-reset.page';

@NgModule({ imports: [SharedMobileModule, RouterModule.forChild([{ path: '', component: AccountResetPage }])] })
export class LazyMobileAccountResetModule {}
