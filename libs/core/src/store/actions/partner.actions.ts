import { Action } from '@ngrx/store';
import { OAuthConfig } from '../../classes/user/auth-config';
import { MarloUser } from '../../classes/user/marlo-user';
import { MLM } from '../../constants/firms/mlm';
import { AsyncTaskProgress, PartnerAuthReply } from '../../services/session/back-office-client';

export const PARTNER_SYNC = '[PARTNER] PARTNER_SYNC';
export const PARTNER_SYNC_SUCCESS = '[PARTNER] PARTNER_SYNC_SUCCESS';
export const PARTNER_SYNC_ERROR = '[PARTNER] PARTNER_SYNC_ERROR';
export const PARTNER_OAUTH_START = '[PARTNER] PARTNER_OAUTH_START';
export const PARTNER_OAUTH_START_SUCCESS = '[PARTNER] PARTNER_OAUTH_START_SUCCESS';
export const PARTNER_OAUTH_FINALIZE = '[PARTNER] PARTNER_OAUTH_FINALIZE';
export const PARTNER_OAUTH_ERROR = '[PARTNER] PARTNER_OAUTH_ERROR';
export const PARTNER_SYNC_CHECK_PROGRESS_POLLING = '[PARTNER] PARTNER_SYNC_CHECK_PROGRESS_POLLING';
export const PARTNER_SYNC_PROGRESS = '[PARTNER] PARTNER_SYNC_PROGRESS';
export const PARTNER_SYNC_PROGRESS_COMPLETE = '[PARTNER] PARTNER_SYNC_PROGRESS_COMPLETE';
export const PARTNER_SYNC_PROGRESS_ERROR = '[PARTNER] PARTNER_SYNC_PROGRESS_ERROR';

/** Tries the user's back-office credentials, and starts a sync with them. */
export class PartnerSync implements Action {
  readonly type = PARTNER_SYNC;
  constructor(readonly marloUser: MarloUser) {}
}

/** The sync runs in the back end now. */
export class PartnerSyncSuccess implements Action {
  readonly type = PARTNER_SYNC_SUCCESS;
  /** The id of the back end's task, or what the check answered when it needs none. */
  constructor(readonly result: string | PartnerAuthReply) {}
}

export class PartnerSyncError implements Action {
  readonly type = PARTNER_SYNC_ERROR;
  constructor(readonly error: unknown) {}
}

/** Begins the sign-in on the back office's own page. */
export class PartnerOAuthStart implements Action {
  readonly type = PARTNER_OAUTH_START;
  /** Without a firm, the user's own is meant. */
  constructor(readonly mlm?: MLM) {}
}

export class PartnerOAuthStartSuccess implements Action {
  readonly type = PARTNER_OAUTH_START_SUCCESS;
  constructor(readonly config: OAuthConfig) {}
}

/** The back office has named the user, who is saved with that name. */
export class PartnerOAuthFinalize implements Action {
  readonly type = PARTNER_OAUTH_FINALIZE;
}

export class PartnerOAuthError implements Action {
  readonly type = PARTNER_OAUTH_ERROR;
  constructor(readonly error: string) {}
}

export class PartnerSyncCheckProgressPolling implements Action {
  readonly type = PARTNER_SYNC_CHECK_PROGRESS_POLLING;
}

export class PartnerSyncProgress implements Action {
  readonly type = PARTNER_SYNC_PROGRESS;
  constructor(readonly progress: AsyncTaskProgress) {}
}

export class PartnerSyncProgressComplete implements Action {
  readonly type = PARTNER_SYNC_PROGRESS_COMPLETE;
}

/** The sync was started, but broke off. */
export class PartnerSyncProgressError implements Action {
  readonly type = PARTNER_SYNC_PROGRESS_ERROR;
  constructor(readonly error: unknown) {}
}
