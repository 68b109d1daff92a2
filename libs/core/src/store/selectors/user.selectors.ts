/*
 * Derives the user's record, in several stages of saving, from the confirmed record and the
 * changes not yet saved. The parts are selected one by one, gathered in `getUserRecordState`, and
 * handed to `changedUser`, whose second argument tells the variants apart. The remaining selectors
 * read login and account details straight from the slice.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { asOriginal } from '../../classes/record';
import { UserState } from '../reducers/user.reducer';
import { changedUser } from '../changes/user-changes';

/**
 * Unlike `sliceState`, this has no initial state to fall back on. The selectors that feed the
 * record bear a missing slice through `?.`; those from `getUserIsLoading` on need it to be there.
 */
export const getUserState = createFeatureSelector<UserState>('user');

export const getConfirmedUser = createSelector(getUserState, state => state?.marloUser ?? null);
const getPendingChanges = createSelector(getUserState, state => state?.pendingChanges);
const getUnsavedSteps = createSelector(getUserState, state => state?.unsavedSteps);
const getUnsavedTags = createSelector(getUserState, state => state?.unsavedTags);
const getTypedName = createSelector(getUserState, state => state?.typedName);
/**
 * Because the parts are its inputs, a change elsewhere in the slice, such as `loading`, leaves
 * this object and the users derived from it as they were. The defaults stand in for undefined
 * only, not for null.
 */
const getUserRecordState = createSelector(
  getConfirmedUser,
  getPendingChanges,
  getUnsavedSteps,
  getUnsavedTags,
  getTypedName,
  (marloUser, pendingChanges = [], unsavedSteps = {}, unsavedTags = [], typedName = null) => ({
    marloUser,
    pendingChanges,
    unsavedSteps,
    unsavedTags,
    typedName,
  }),
);

/** With the changes that are still being saved. Copies are made from it, and must not carry these on. */
export const getMarloUser = createSelector(getUserRecordState, state => {
  const user = changedUser(state);
  return user && asOriginal(user);
});
/** What every save starts from: it carries no other save's change, which may yet be refused. */
export const getUserToSave = createSelector(getUserRecordState, state => changedUser(state, 0));
export const getUserWithNextChange = createSelector(getUserRecordState, state => changedUser(state, 1));
/**
 * A save under way counts as loading: with `loading` false and one pending change this is true,
 * with an empty list it is false.
 */
export const getUserIsLoading = createSelector(
  getUserState,
  state => !!state.loading || !!state.pendingChanges?.length,
);
export const getUserLastUpdated = createSelector(getUserState, state => state.lastUpdated ?? null);
export const getIsAuthenticated = createSelector(getUserState, state => !!state.isAuthenticated);
export const getLoginErrorMessage = createSelector(getUserState, state => state.loginError ?? null);
export const getAccountCollision = createSelector(getUserState, state => state.accountCollision ?? null);
export const getExternalAuthFlowConfig = createSelector(getUserState, state => state.externalAuthFlowConfig ?? null);
export const getNylasImportedEmail = createSelector(getUserState, state => state.nylasImportedEmail ?? null);
