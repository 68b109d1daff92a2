/*
 * Holds the shared carts and lets a cart be assigned to another contact. Loads and merges of
 * contacts are left to shared handlers. A change of contact goes through two steps, shown when it
 * is asked for and confirmed when it succeeds, and both build the changed cart with sentTo.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { SharedCart } from '../../classes/orders/shared-cart';
import * as actions from '../actions/shared-carts.actions';
import { followMerges } from '../changes/follow-contacts';
import { withLastAdded } from '../last-added';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange, showChange } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';

export interface SharedCartsState extends LoadState<SharedCart> {
  lastCartAdded: SharedCart | null;
}

export const sharedCartAdapter = createEntityAdapter<SharedCart>();

export const initialSharedCartsState: SharedCartsState = sharedCartAdapter.getInitialState({
  ...initialLoadState,
  lastCartAdded: null,
});

export const sharedCartLoads = loadFamily({
  all: actions.LoadAllSharedCarts,
  allSuccess: actions.LoadAllSharedCartsSuccess,
  allError: actions.LoadAllSharedCartsError,
  latest: actions.LoadLatestSharedCarts,
  latestSuccess: actions.LoadLatestSharedCartsSuccess,
  latestError: actions.LoadLatestSharedCartsError,
  latestOrAll: actions.LoadLatestSharedCartsOrAll,
  records: ({ carts }) => carts,
});

/**
 * Both actions carry just the two ids, so each step looks the cart up in the store as it stands at
 * that moment. A cart unknown to the store yields an empty list of changes.
 */
export const sharedCartsReducer = withLastAdded<SharedCartsState>(
  'lastCartAdded',
  createSliceReducer(
    initialSharedCartsState,
    loadHandlers(sharedCartLoads, sharedCartAdapter),
    followMerges(sharedCartAdapter, SharedCart, 'contact_id'),
    on(actions.UpdateSharedCartContact, (state: SharedCartsState, { sharedCartId, contactId }) =>
      showChange(sharedCartAdapter, sentTo(contactId, state.entities[sharedCartId]), state),
    ),
    on(actions.UpdateSharedCartContactSuccess, (state: SharedCartsState, { sharedCartId, contactId }) =>
      confirmChange(sharedCartAdapter, sentTo(contactId, state.entities[sharedCartId]), state),
    ),
  ),
);

/** A cart that was shared a moment ago may not be loaded yet. */
function sentTo(contact_id: string, cart: SharedCart | undefined): SharedCart[] {
  // Makes a new SharedCart, because the stored one is state and must not be changed in place. The
  // new contact_id follows the spread and so wins: a cart with contact_id '7' and a contactId of
  // '9' gives a copy with '9'.
  return cart ? [new SharedCart({ ...cart, contact_id })] : [];
}
