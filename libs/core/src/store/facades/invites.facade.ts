import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import { Outcome } from '../../utils/outcome';
import {
  CreateDirectInviteForContact,
  CreateDirectInviteForContactSuccess,
  LoadLatestDirectInvitesOrAll,
} from '../actions/invites.actions';
import { InvitesQuery } from '../queries/invites.query';
import { getDirectInvitesLoaded } from '../selectors/invites.selectors';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class InvitesFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  private readonly invitesQuery = inject(InvitesQuery);

  readonly directInvitesLoaded$ = this.store.select(getDirectInvitesLoaded);

  getDirectInvitesForContact$(contact: Contact): Observable<DirectInvite[]> {
    return this.invitesQuery.getDirectInviteForContact(contact);
  }

  loadLatestDirectInvitesOrAll(): void {
    this.store.dispatch(new LoadLatestDirectInvitesOrAll());
  }

  createDirectInviteForContact(contact: Contact, message?: string): Promise<Outcome<DirectInvite>> {
    const directInvite = new DirectInvite({ message, contact_id: contact.id });
    return this.writes.send(
      new CreateDirectInviteForContact(directInvite, new Contact(contact)),
      CreateDirectInviteForContactSuccess,
      'directInvite',
    );
  }
}
