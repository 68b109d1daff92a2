import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { resultOf } from '../actions/action';
import * as actions from '../actions/contacts.actions';
import * as selectors from '../selectors/contacts.selectors';

@Injectable({ providedIn: 'root' })
export class ContactsFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);

  readonly allContacts$ = this.store.select(selectors.selectAllContacts);
  readonly contactsLoaded$ = this.store.select(selectors.getContactsLoaded);
  readonly contactsLoading$ = this.store.select(selectors.getContactsLoading);
  readonly contactsWithTasksLoaded$ = this.store.select(selectors.getContactsWithTasksLoaded);
  readonly loadLatestContactsSuccess$ = this.actions$.pipe(resultOf(actions.LoadLatestContactsSuccess, 'contacts'));

  loadLatestContactsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestContactsOrAll());
  }

  loadAllContactsWithTasksIfNotLoaded(): void {
    this.store.dispatch(new actions.LoadAllContactsWithTasksIfNotLoaded());
  }
}
