/*
 * Gives read access to two separate slices, the agreements and the partner agreements. For each, a
 * feature selector picks the slice from the root state, and loadSelectors derives the record and
 * load selectors from it, the adapter and the initial state. The results are published under names
 * of their own, so that callers can't confuse the two slices.
 */
import { createFeatureSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import {
  AgreementsState,
  PartnerAgreementsState,
  agreementAdapter,
  initialAgreementsState,
  initialPartnerAgreementsState,
  partnerAgreementAdapter,
} from '../reducers/agreements.reducer';

/**
 * The key must match the one under which the slice is registered; otherwise the feature selector
 * yields undefined.
 */
export const getAgreementsState = createFeatureSelector<AgreementsState>('agreements');
export const getPartnerAgreementsState = createFeatureSelector<PartnerAgreementsState>('partnerAgreements');

const agreements = loadSelectors(getAgreementsState, agreementAdapter, initialAgreementsState);
export const selectAgreementIds = agreements.selectIds;
export const selectEntitiesAgreement = agreements.selectEntities;
export const selectAllAgreements = agreements.selectAll;
export const selectTotalAgreements = agreements.selectTotal;
export const getAgreementsLoaded = agreements.getLoaded;
export const getAgreementsLoading = agreements.getLoading;
export const getAgreementsLastLoaded = agreements.getLastLoaded;

/**
 * State selector, adapter and initial state have to belong to the same slice, here that of the
 * partners.
 */
const partnerAgreements = loadSelectors(
  getPartnerAgreementsState,
  partnerAgreementAdapter,
  initialPartnerAgreementsState,
);
export const selectPartnerAgreementIds = partnerAgreements.selectIds;
export const selectEntitiesPartnerAgreement = partnerAgreements.selectEntities;
export const selectAllPartnerAgreements = partnerAgreements.selectAll;
export const selectTotalPartnerAgreements = partnerAgreements.selectTotal;
export const getPartnerAgreementsLoaded = partnerAgreements.getLoaded;
export const getPartnerAgreementsLoading = partnerAgreements.getLoading;
export const getPartnerAgreementsLastLoaded = partnerAgreements.getLastLoaded;
