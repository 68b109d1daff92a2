/*
 * Keeps the direct invites as an entity collection that changes in three ways. Loads bring records
 * in through the family, merges of contacts are followed through `contact_id`, and a newly created
 * invite arrives as a saved record. All three use the same adapter, so they work on one set of
 * records.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import * as actions from '../actions/invites.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer } from '../slice-reducer';

export type InvitesState = LoadState<DirectInvite>;

export const directInviteAdapter = createEntityAdapter<DirectInvite>();

export const initialInvitesState: InvitesState = directInviteAdapter.getInitialState(initialLoadState);

export const directInviteLoads = loadFamily({
  all: actions.LoadAllDirectInvites,
  allSuccess: actions.LoadAllDirectInvitesSuccess,
  allError: actions.LoadAllDirectInvitesError,
  latest: actions.LoadLatestDirectInvites,
  latestSuccess: actions.LoadLatestDirectInvitesSuccess,
  latestError: actions.LoadLatestDirectInvitesError,
  latestOrAll: actions.LoadLatestDirectInvitesOrAll,
  records: ({ directInvites }) => directInvites,
});

/**
 * The creating action isn't part of the load family; without `writeHandlers` a new invite would
 * have to wait for the next load.
 */
export const invitesReducer = createSliceReducer(
  initialInvitesState,
  loadHandlers(directInviteLoads, directInviteAdapter),
  followMerges(directInviteAdapter, DirectInvite, 'contact_id'),
  writeHandlers(directInviteAdapter, DirectInvite, { saveSuccess: [actions.CreateDirectInviteForContactSuccess] }),
);
