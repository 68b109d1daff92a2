import { NgModule, inject } from '@angular/core';
import { RouterModule } from '@angular/router';
import { SlicesService } from '@marlo/core/store/slices/slices.service';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { map } from 'rxjs';
import { ConnectPage } from './connect.page';

/** The page leads on right after a choice, which must have reached the user's record by then. */
const afterLateSlices = () =>
  inject(SlicesService)
    .loadLate()
    .pipe(map(() => true));

@NgModule({
  imports: [
    SharedMobileModule,
    RouterModule.forChild([{ path: '', canActivate: [afterLateSlices], component: ConnectPage }]),
  ],
})
export class LazyMobileConnectModule {}
