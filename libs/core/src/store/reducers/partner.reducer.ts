import { createSliceReducer } from '../slice-reducer';

/** The connection to the firm's back office, and the sync that follows it. */
export interface PartnerState {
  syncLoading?: boolean;
  syncError?: { message?: string } | null;
  syncSuccess?: boolean;
  syncComplete?: boolean;
  asyncTaskID?: string | null;
}

export const partnerReducer = createSliceReducer({} as PartnerState);
