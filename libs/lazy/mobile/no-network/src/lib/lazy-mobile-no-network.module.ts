/*
 * Maps the empty child path to NoNetworkPage, so the parent route decides the address.
 */
import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { NoNetworkPage } from './no-network.page';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: NoNetworkPage }])] })
export class LazyMobileNoNetworkModule {}
