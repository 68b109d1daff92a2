import { OAuthConfig } from '../../classes/user/auth-config';
import { AsyncTaskProgress } from '../../services/session/back-office-client';
import { SelectMLM, SelectOtherMLM } from '../actions/onboarding.actions';
import * as actions from '../actions/partner.actions';
import { createSliceReducer, on } from '../slice-reducer';

/** The connection to the firm's back office, and the sync that follows it. */
export interface PartnerState {
  /** The user is being connected, from the first step until the sync has started or failed. */
  syncLoading?: boolean;
  /** A text, or an error with a `message`. */
  syncError?: unknown;
  syncSuccess?: boolean;
  /** The back end's task that runs the sync. */
  asyncTaskID?: string | null;
  syncProgress?: AsyncTaskProgress | null;
  syncComplete?: boolean;
  connectOAuthFlowConfig?: OAuthConfig | null;
}

const forgetAttempt = (state: PartnerState): PartnerState => ({
  ...state,
  syncError: null,
  syncSuccess: false,
  connectOAuthFlowConfig: null,
});

const connect = (state: PartnerState): PartnerState => ({ ...forgetAttempt(state), syncLoading: true });

const fail = (state: PartnerState, { error }: { error: unknown }): PartnerState => ({
  ...state,
  syncLoading: false,
  syncError: error,
  syncSuccess: false,
  connectOAuthFlowConfig: null,
});

export const partnerReducer = createSliceReducer(
  {} as PartnerState,
  on([SelectMLM, SelectOtherMLM], forgetAttempt),
  on([actions.PartnerSync, actions.PartnerOAuthStart], connect),
  on(actions.PartnerOAuthStartSuccess, (state: PartnerState, { config }) => ({
    ...state,
    connectOAuthFlowConfig: config,
  })),
  // the connect page asks again whenever the user's record changes
  on(actions.PartnerOAuthFinalize, (state: PartnerState) => (state.syncSuccess ? state : connect(state))),
  on(actions.PartnerSyncSuccess, (state: PartnerState, { result }) => ({
    ...state,
    syncLoading: false,
    syncSuccess: true,
    syncProgress: null,
    asyncTaskID: typeof result === 'object' ? null : result,
    syncComplete: false,
  })),
  on([actions.PartnerSyncError, actions.PartnerOAuthError], fail),
  on(actions.PartnerSyncProgress, (state: PartnerState, { progress }) => ({ ...state, syncProgress: progress })),
  on(actions.PartnerSyncProgressComplete, (state: PartnerState) => ({ ...state, syncComplete: true })),
  on(actions.PartnerSyncProgressError, (state: PartnerState, action) => ({
    ...fail(state, action),
    asyncTaskID: null,
  })),
);
