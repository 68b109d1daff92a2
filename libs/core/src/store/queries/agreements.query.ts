import { Injectable, inject } from '@angular/core';
import { Store, createSelector } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Agreement, PartnerAgreement } from '../../classes/user/agreement';
import {
  getAgreementsLoaded,
  getPartnerAgreementsLoaded,
  selectAllAgreements,
  selectAllPartnerAgreements,
} from '../selectors/agreements.selectors';

/** The user's first acceptance of each of the firm's agreements, by the agreement's id. */
const getAcceptances = createSelector(
  selectAllAgreements,
  agreements => new Map(agreements.toReversed().map(agreement => [agreement.partner_agreement_id, agreement])),
);

const getUnsigned = createSelector(
  getAgreementsLoaded,
  getPartnerAgreementsLoaded,
  selectAllPartnerAgreements,
  getAcceptances,
  (loaded, partnerLoaded, partnerAgreements, acceptances) =>
    loaded && partnerLoaded ? partnerAgreements.filter(({ id }) => !acceptances.has(id)) : null,
);

const getSignedAndUnsigned = createSelector(
  selectAllPartnerAgreements,
  getAcceptances,
  (partnerAgreements, acceptances) =>
    partnerAgreements.map(partner_agreement => {
      const { id, version, action } = partner_agreement;
      const accepted = acceptances.get(id);
      return accepted
        ? new Agreement({ ...accepted, partner_agreement })
        : new Agreement({ version, action, partner_agreement_id: id, partner_agreement });
    }),
);

@Injectable({ providedIn: 'root' })
export class AgreementsQuery {
  private readonly store = inject(Store);

  /** Null until both the firm's agreements and the user's acceptances are in. */
  getUnsignedAgreements(): Observable<PartnerAgreement[] | null> {
    return this.store.select(getUnsigned);
  }

  /** One entry per agreement of the firm; a new record for each that the user has not accepted. */
  getSignedAndUnsignedAgreements(): Observable<Agreement[]> {
    return this.store.select(getSignedAndUnsigned);
  }
}
