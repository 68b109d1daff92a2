/*
 * Turns requests about the page title into store actions. It keeps no state and returns nothing;
 * `manualMlm` is passed on as given, `undefined` if left out.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { MLM } from '../../constants/firms/mlm';
import { ChangePageTitle, RefreshPageTitle } from '../actions/marlo.actions';

@Injectable({ providedIn: 'root' })
export class UtilsFacade {
  private readonly store = inject(Store);

  changePageTitle(title: string, manualMlm?: MLM): void {
    this.store.dispatch(new ChangePageTitle(title, manualMlm));
  }

  refreshPageTitle(): void {
    this.store.dispatch(new RefreshPageTitle());
  }
}
