import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Agreement } from '../../classes/agreement';
import { resultOf } from '../actions/action';
import * as actions from '../actions/agreements.actions';
import { AgreementsQuery } from '../queries/agreements.query';
import * as selectors from '../selectors/agreements.selectors';

@Injectable({ providedIn: 'root' })
export class AgreementsFacade {
  private readonly actions$ = inject(Actions);
  private readonly agreementsQuery = inject(AgreementsQuery);
  private readonly store = inject(Store);

  readonly agreements$ = this.store.select(selectors.selectAllAgreements);
  readonly unsignedAgreements$ = this.agreementsQuery.getUnsignedAgreements();
  readonly signedAndUnsignedAgreements$ = this.agreementsQuery.getSignedAndUnsignedAgreements();
  readonly loading$ = this.store.select(selectors.getAgreementsLoading);
  readonly agreementsLoaded$ = this.store.select(selectors.getAgreementsLoaded);
  readonly partnerAgreements$ = this.store.select(selectors.selectAllPartnerAgreements);
  readonly partnerAgreementsLoaded$ = this.store.select(selectors.getPartnerAgreementsLoaded);
  readonly partnerAgreementsLoading$ = this.store.select(selectors.getPartnerAgreementsLoading);
  readonly loadAgreementsSuccess$ = this.actions$.pipe(resultOf(actions.LoadAllAgreementsSuccess, 'agreements'));
  readonly loadPartnerAgreementsSuccess$ = this.actions$.pipe(
    resultOf(actions.LoadAllPartnerAgreementsSuccess, 'partnerAgreements'),
  );

  loadAllAgreements(): void {
    this.store.dispatch(new actions.LoadAllAgreements());
  }

  loadAllPartnerAgreements(): void {
    this.store.dispatch(new actions.LoadAllPartnerAgreements());
  }

  updateAgreement(agreement: Agreement): void {
    this.store.dispatch(new actions.UpdateAgreement(agreement));
  }

  updateManyAgreement(agreements: Agreement[]): void {
    this.store.dispatch(new actions.UpdateManyAgreement(agreements));
  }

  addAgreement(agreement: Agreement): void {
    this.store.dispatch(new actions.AddAgreement(agreement));
  }

  addManyAgreement(agreements: Agreement[]): void {
    this.store.dispatch(new actions.AddManyAgreement(agreements));
  }

  deleteAgreement(agreement: Agreement): void {
    this.store.dispatch(new actions.DeleteAgreement(agreement));
  }
}
