/*
 * Loads the direct invitations and creates one for a contact. A creation goes through writeEffect:
 * its call looks into the store before it asks the service, and its success may also mark the
 * contact as invited. A refusal becomes an error action, which a separate effect turns into a
 * notice.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { map, of } from 'rxjs';
import { InviteService } from '../../services/contacts/invite.service';
import { ofAction } from '../actions/action';
import { UpdateContact } from '../actions/contacts.actions';
import * as actions from '../actions/invites.actions';
import { errorNotice } from '../error-notice';
import { loadEffects } from '../loads/load-effects';
import { directInviteLoads } from '../reducers/invites.reducer';
import { selectEntitiesContact } from '../selectors/contacts.selectors';
import {
  getDirectInvitesLastLoaded,
  getDirectInvitesLoaded,
  selectAllDirectInvites,
} from '../selectors/invites.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class InviteEffect {
  private readonly actions$ = inject(Actions);
  private readonly inviteService = inject(InviteService);
  private readonly store = inject(Store);
  /**
   * Signals give the state at the moment of reading, which the write below relies on, as both
   * lists can change while a request is open.
   */
  private readonly contacts = this.store.selectSignal(selectEntitiesContact);
  private readonly invites = this.store.selectSignal(selectAllDirectInvites);

  private readonly loads = loadEffects(directInviteLoads, {
    all: user => this.inviteService.listDirectInvites(user),
    latest: (user, since) => this.inviteService.listDirectInviteSinceDate(user, since),
    getLoaded: getDirectInvitesLoaded,
    getLastLoaded: getDirectInvitesLastLoaded,
  });
  readonly loadAllDirectInvites$ = this.loads.all$;
  readonly loadLatestDirectInvites$ = this.loads.latest$;
  readonly loadLatestDirectInvitesOrAll$ = this.loads.latestOrAll$;

  readonly createDirectInviteForContact$ = writeEffect(actions.CreateDirectInviteForContact, {
    // the screen may be opened again before the answer is there: the second request waits for it, and then finds it
    call: ({ directInvite }, user) => {
      // Has to be read inside the call. If contact c is asked for twice, the first call posts and
      // its success stores the invite; the second then finds it and passes it on through of,
      // without a request.
      const known = this.invites().find(({ contact_id }) => contact_id === directInvite.contact_id);
      return known ? of(known) : this.inviteService.createDirectInvite(directInvite, user);
    },
    success: (directInvite, { contact }) => {
      // it may have been edited since
      const invited = this.contacts()[contact.id] ?? contact;
      // This also runs for an invite that was already known, so a contact that bears the mark is
      // not updated again. A contact that is no longer in the store is taken from the action.
      return [
        new actions.CreateDirectInviteForContactSuccess(directInvite),
        ...(invited.invited_to_marlo ? [] : [new UpdateContact(this.inviteService.setInviteOnContact(invited))]),
      ];
    },
    error: error => new actions.CreateDirectInviteForContactError(error),
  });

  /** The invite screen would wait without a word. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.CreateDirectInviteForContactError),
      map(() => errorNotice()),
    ),
  );
}
