import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { EMPTY, Observable, map } from 'rxjs';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import { MarloUser } from '../../classes/user/marlo-user';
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
    call: ({ directInvite }, user) => this.createOnce(directInvite, user),
    success: (directInvite, { contact }) => [
      new actions.CreateDirectInviteForContactSuccess(directInvite),
      // it may have been edited since
      new UpdateContact(this.inviteService.setInviteOnContact(this.contacts()[contact.id] ?? contact)),
    ],
    error: error => new actions.CreateDirectInviteForContactError(error),
  });

  /** The invite screen would wait without a word. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.CreateDirectInviteForContactError),
      map(() => errorNotice()),
    ),
  );

  /** The screen may be opened again before the answer is there. The second request waits for it, and then finds it. */
  private createOnce(invite: DirectInvite, user: MarloUser): Observable<DirectInvite> {
    return this.invites().some(({ contact_id }) => contact_id === invite.contact_id)
      ? EMPTY
      : this.inviteService.createDirectInvite(invite, user);
  }
}
