/*
 * Holds the activity on shared carts. The slice has no handlers of its own for adding or editing:
 * the load handlers bring the records in, and withLastAdded wraps the finished reducer with the
 * name of the field that it is to look after.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { SharedCartActivity } from '../../classes/orders/shared-cart';
import * as actions from '../actions/shared-cart-activity.actions';
import { withLastAdded } from '../last-added';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer } from '../slice-reducer';

export interface SharedCartActivityState extends LoadState<SharedCartActivity> {
  /**
   * Null in the initial state, so readers must allow for it. The name is also passed to
   * withLastAdded as a string and has to be renamed there too.
   */
  lastSharedCartActivityAdded: SharedCartActivity | null;
}

export const sharedCartActivityAdapter = createEntityAdapter<SharedCartActivity>();

export const initialSharedCartActivityState: SharedCartActivityState = sharedCartActivityAdapter.getInitialState({
  ...initialLoadState,
  lastSharedCartActivityAdded: null,
});

export const sharedCartActivityLoads = loadFamily({
  all: actions.LoadAllSharedCartActivity,
  allSuccess: actions.LoadAllSharedCartActivitySuccess,
  allError: actions.LoadAllSharedCartActivityError,
  latest: actions.LoadLatestSharedCartActivity,
  latestSuccess: actions.LoadLatestSharedCartActivitySuccess,
  latestError: actions.LoadLatestSharedCartActivityError,
  latestOrAll: actions.LoadLatestSharedCartActivityOrAll,
  // Tells the shared handlers where the records lie in a success action.
  records: ({ activity }) => activity,
});

export const sharedCartActivityReducer = withLastAdded<SharedCartActivityState>(
  'lastSharedCartActivityAdded',
  createSliceReducer(initialSharedCartActivityState, loadHandlers(sharedCartActivityLoads, sharedCartActivityAdapter)),
);
