import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ListSort } from '../../classes/list-sort';
import { MarloNotification } from '../../classes/user/marlo-notification';
import * as actions from '../actions/marlo.actions';
import { Logout } from '../actions/user.actions';
import * as selectors from '../selectors/marlo.selectors';
import { getHydrated } from '../storage/storage-sync';

@Injectable({ providedIn: 'root' })
export class MarloFacade {
  private readonly store = inject(Store);

  readonly contactsActiveSort$ = this.store.select(selectors.getContactsActiveSort);
  readonly teamMembersActiveSort$ = this.store.select(selectors.getTeamMembersActiveSort);
  readonly inviteesActiveSort$ = this.store.select(selectors.getInviteesActiveSort);
  readonly contentActiveSort$ = this.store.select(selectors.getContentActiveSort);
  /** The state that the phone holds has been read. */
  readonly hydrated$ = this.store.select(getHydrated);
  readonly pageTitle$ = this.store.select(selectors.getPageTitle);
  readonly marloNotification$ = this.store.select(selectors.getMarloNotification);

  clearMarloNotification(): void {
    this.store.dispatch(new actions.ClearMarloNotification());
  }

  setContactsActiveSort(sort: ListSort): void {
    this.store.dispatch(new actions.SetContactsActiveSort(sort));
  }

  setTeamMembersActiveSort(sort: ListSort): void {
    this.store.dispatch(new actions.SetTeamMembersActiveSort(sort));
  }

  setInviteesActiveSort(sort: ListSort): void {
    this.store.dispatch(new actions.SetInviteesActiveSort(sort));
  }

  setContentActiveSort(sort: ListSort): void {
    this.store.dispatch(new actions.SetContentActiveSort(sort));
  }

  setCustomerCareActiveSort(sort: ListSort): void {
    this.store.dispatch(new actions.SetCustomerCareActiveSort(sort));
  }

  sendMarloNotification(notification: MarloNotification): void {
    this.store.dispatch(new actions.SendMarloNotification(notification));
  }

  logout(): void {
    this.store.dispatch(new Logout());
  }

  getInitialInformation(): void {
    this.store.dispatch(new actions.GetInitialInformation());
  }

  getLatestInformation(): void {
    this.store.dispatch(new actions.GetLatestInformation());
  }

  getLatestBackgroundInformation(): void {
    this.store.dispatch(new actions.GetLatestBackgroundInformation());
  }
}
