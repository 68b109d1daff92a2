/*
 * Lists the direct invites whose contact_id strictly equals the contact's id. Each call builds its
 * own selector, so the filter's memo serves that one stream and is not shared between callers.
 */
import { Injectable, inject } from '@angular/core';
import { Store, createSelector } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import { selectAllDirectInvites } from '../selectors/invites.selectors';

@Injectable({ providedIn: 'root' })
export class InvitesQuery {
  private readonly store = inject(Store);

  getDirectInviteForContact(contact: Contact): Observable<DirectInvite[]> {
    return this.store.select(
      createSelector(selectAllDirectInvites, invites => invites.filter(({ contact_id }) => contact_id === contact.id)),
    );
  }
}
