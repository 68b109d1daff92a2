import { createFeatureSelector } from '@ngrx/store';
import { loadSelectors } from '../load-family';
import {
  AgreementsState,
  PartnerAgreementsState,
  agreementAdapter,
  initialAgreementsState,
  initialPartnerAgreementsState,
  partnerAgreementAdapter,
} from '../reducers/agreements.reducer';

export const getAgreementsState = createFeatureSelector<AgreementsState>('agreements');
export const getPartnerAgreementsState = createFeatureSelector<PartnerAgreementsState>('partnerAgreements');

const agreements = loadSelectors(getAgreementsState, agreementAdapter, initialAgreementsState);
export const selectAllAgreements = agreements.selectAll;
export const getAgreementsLoaded = agreements.getLoaded;
export const getAgreementsLoading = agreements.getLoading;

const partnerAgreements = loadSelectors(
  getPartnerAgreementsState,
  partnerAgreementAdapter,
  initialPartnerAgreementsState,
);
export const selectAllPartnerAgreements = partnerAgreements.selectAll;
export const getPartnerAgreementsLoaded = partnerAgreements.getLoaded;
export const getPartnerAgreementsLoading = partnerAgreements.getLoading;
