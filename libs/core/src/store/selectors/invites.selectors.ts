/*
 * Publishes the record and load selectors of the invites slice, under names that speak of direct
 * invites.
 */
import { loadSelectors } from '../loads/load-family';
import { InvitesState, directInviteAdapter, initialInvitesState } from '../reducers/invites.reducer';
import { sliceState } from '../slice-state';

export const getDirectInviteState = sliceState<InvitesState>('invites', initialInvitesState);

/**
 * The status selector of this result isn't exported here; the loaded and loading flags are.
 */
const selectors = loadSelectors(getDirectInviteState, directInviteAdapter, initialInvitesState);
export const selectDirectInviteIds = selectors.selectIds;
export const selectEntitiesDirectInvite = selectors.selectEntities;
export const selectAllDirectInvites = selectors.selectAll;
export const selectTotalDirectInvites = selectors.selectTotal;
export const getDirectInvitesLoaded = selectors.getLoaded;
export const getDirectInvitesLoading = selectors.getLoading;
export const getDirectInvitesLastLoaded = selectors.getLastLoaded;
