import { Injectable, inject } from '@angular/core';
import { ContactService } from '../../services/contact.service';
import * as actions from '../actions/contacts.actions';
import { loadEffects, loadOnceEffects } from '../load-effects';
import { contactLoads } from '../reducers/contacts.reducer';
import { getContactsLastLoaded, getContactsLoaded, getContactsWithTasksLoaded } from '../selectors/contacts.selectors';

@Injectable()
export class ContactsEffect {
  private readonly contactService = inject(ContactService);

  private readonly loads = loadEffects(contactLoads, {
    all: user => this.contactService.loadContactsPaginated(user),
    latest: (user, since) => this.contactService.loadContactsSinceDatePaginated(user, since),
    getLoaded: getContactsLoaded,
    getLastLoaded: getContactsLastLoaded,
  });
  readonly loadAllContacts$ = this.loads.all$;
  readonly loadLatestContacts$ = this.loads.latest$;
  readonly loadLatestContactsOrAll$ = this.loads.latestOrAll$;

  private readonly withTasks = loadOnceEffects({
    ifNotLoaded: actions.LoadAllContactsWithTasksIfNotLoaded,
    load: actions.LoadAllContactsWithTasks,
    call: user => this.contactService.loadContactsWithTasksPaginated(user),
    success: contacts => new actions.LoadAllContactsWithTasksSuccess(contacts),
    error: error => new actions.LoadAllContactsWithTasksError(error),
    getLoaded: getContactsWithTasksLoaded,
  });
  readonly loadContactsWithTasksIfNotLoaded$ = this.withTasks.ifNotLoaded$;
  readonly loadContactsWithTasks$ = this.withTasks.load$;
}
