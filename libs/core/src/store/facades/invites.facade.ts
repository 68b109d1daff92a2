import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contact';
import { DirectInvite } from '../../classes/direct-invite';
import { CreateDirectInviteForContact, LoadLatestDirectInvitesOrAll } from '../actions/invites.actions';
import { InvitesQuery } from '../queries/invites.query';

@Injectable({ providedIn: 'root' })
export class InvitesFacade {
  private readonly store = inject(Store);
  private readonly invitesQuery = inject(InvitesQuery);

  getDirectInvitesForContact$(contact: Contact): Observable<DirectInvite[]> {
    return this.invitesQuery.getDirectInviteForContact(contact);
  }

  loadLatestDirectInvitesOrAll(): void {
    this.store.dispatch(new LoadLatestDirectInvitesOrAll());
  }

  createDirectInviteForContact(contact: Contact, message?: string): void {
    const directInvite = new DirectInvite({ message, contact_id: contact.id });
    this.store.dispatch(new CreateDirectInviteForContact(directInvite, new Contact(contact)));
  }
}
