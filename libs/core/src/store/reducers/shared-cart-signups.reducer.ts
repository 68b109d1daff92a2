/*
 * Holds the signups made through shared carts and tracks whether a refresh of them is running.
 * Loads go through the shared handlers. Each way a refresh can end, with many signups, with one or
 * with an error, leads to endRefresh, which hands over what came back and lowers the flag in one
 * step, so no state shows the new signups with the flag still up.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { SharedCartSignup } from '../../classes/orders/shared-cart';
import * as actions from '../actions/shared-cart-signups.actions';
import { withLastAdded } from '../last-added';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';

export interface SharedCartSignupsState extends LoadState<SharedCartSignup> {
  lastCartSignupAdded: SharedCartSignup | null;
  /**
   * Raised by a refresh of one signup as well as of all, and lowered by the first answer to
   * either. Ordinary loads are given no part in it here.
   */
  refreshingSharedCartSignups: boolean;
}

export const sharedCartSignupAdapter = createEntityAdapter<SharedCartSignup>();

export const initialSharedCartSignupsState: SharedCartSignupsState = sharedCartSignupAdapter.getInitialState({
  ...initialLoadState,
  lastCartSignupAdded: null,
  refreshingSharedCartSignups: false,
});

export const sharedCartSignupLoads = loadFamily({
  all: actions.LoadAllSharedCartSignups,
  allSuccess: actions.LoadAllSharedCartSignupsSuccess,
  allError: actions.LoadAllSharedCartSignupsError,
  latest: actions.LoadLatestSharedCartSignups,
  latestSuccess: actions.LoadLatestSharedCartSignupsSuccess,
  latestError: actions.LoadLatestSharedCartSignupsError,
  latestOrAll: actions.LoadLatestSharedCartSignupsOrAll,
  records: ({ signups }) => signups,
});

export const sharedCartSignupsReducer = withLastAdded<SharedCartSignupsState>(
  'lastCartSignupAdded',
  createSliceReducer(
    initialSharedCartSignupsState,
    loadHandlers(sharedCartSignupLoads, sharedCartSignupAdapter),
    on([actions.RefreshAllSharedCartSignups, actions.RefreshSharedCartSignup], (state: SharedCartSignupsState) => ({
      ...state,
      refreshingSharedCartSignups: true,
    })),
    on(actions.RefreshAllSharedCartSignupsSuccess, (state: SharedCartSignupsState, { signups }) =>
      endRefresh(state, signups),
    ),
    on(actions.RefreshSharedCartSignupSuccess, (state: SharedCartSignupsState, { signup }) =>
      endRefresh(state, [signup]),
    ),
    on(
      [actions.RefreshAllSharedCartSignupsError, actions.RefreshSharedCartSignupError],
      (state: SharedCartSignupsState) => endRefresh(state, []),
    ),
  ),
);

/**
 * An error comes here with an empty list, so it brings in no signups and merely ends the refresh.
 */
function endRefresh(state: SharedCartSignupsState, signups: readonly SharedCartSignup[]): SharedCartSignupsState {
  // The flag has to stand after the spread: the state that is spread still carries true from the
  // start of the refresh and would otherwise win.
  return { ...confirmChange(sharedCartSignupAdapter, signups, state), refreshingSharedCartSignups: false };
}
