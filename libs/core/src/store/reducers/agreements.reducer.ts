/*
 * Holds two slices: agreements, which can be loaded and written, and partner agreements, whose
 * reducer has load handlers alone. Each builds on an entity adapter, a start state with the load
 * fields and a load family that ties the request, success and error actions together. The reducers
 * combine these pieces. A failed bulk creation of agreements still feeds the records found in its
 * error into the slice.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { Agreement, PartnerAgreement } from '../../classes/user/agreement';
import { arrivedOf } from '../../services/rest/bulk-write';
import * as actions from '../actions/agreements.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange } from '../changes/record-changes';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer, on } from '../slice-reducer';

export type AgreementsState = LoadState<Agreement>;
export type PartnerAgreementsState = LoadState<PartnerAgreement>;

/**
 * With no `selectId` given, the adapter keys records by their `id`.
 */
export const agreementAdapter = createEntityAdapter<Agreement>();
export const partnerAgreementAdapter = createEntityAdapter<PartnerAgreement>();

export const initialAgreementsState: AgreementsState = agreementAdapter.getInitialState(initialLoadState);
export const initialPartnerAgreementsState: PartnerAgreementsState =
  partnerAgreementAdapter.getInitialState(initialLoadState);

export const agreementLoads = loadFamily({
  all: actions.LoadAllAgreements,
  allSuccess: actions.LoadAllAgreementsSuccess,
  allError: actions.LoadAllAgreementsError,
  // Tells the load family under which name the success action carries its list.
  records: ({ agreements }) => agreements,
});

export const partnerAgreementLoads = loadFamily({
  all: actions.LoadAllPartnerAgreements,
  allSuccess: actions.LoadAllPartnerAgreementsSuccess,
  allError: actions.LoadAllPartnerAgreementsError,
  records: ({ partnerAgreements }) => partnerAgreements,
});

/**
 * If a bulk error yields no arrived records, confirmChange gets an empty list. `every` is true for
 * that, so the same state object comes back and the slice counts as unchanged.
 */
export const agreementsReducer = createSliceReducer(
  initialAgreementsState,
  loadHandlers(agreementLoads, agreementAdapter),
  writeHandlers(agreementAdapter, Agreement, {
    saveSuccess: [
      actions.AddAgreementSuccess,
      actions.AddManyAgreementSuccess,
      actions.UpdateAgreementSuccess,
      actions.UpdateManyAgreementSuccess,
    ],
    deleteSuccess: [actions.DeleteAgreementSuccess],
  }),
  // the next try must not create them once more
  on(actions.AddManyAgreementError, (state: AgreementsState, { error }) =>
    confirmChange(agreementAdapter, arrivedOf<Agreement>(error), state),
  ),
);

export const partnerAgreementsReducer = createSliceReducer(
  initialPartnerAgreementsState,
  loadHandlers(partnerAgreementLoads, partnerAgreementAdapter),
);
