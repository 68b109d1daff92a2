/*
 * Gives screens one place to read agreements and partner agreements and to send changes to
 * agreements. Reads come from store selectors and from AgreementsQuery, and two further streams
 * report finished loads. Loads are plain dispatches that return nothing, whereas changes go
 * through Writes and promise an Outcome. A caller that wants to know how a load went therefore
 * watches the streams, while one that makes a change awaits the promise.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Agreement } from '../../classes/user/agreement';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import * as actions from '../actions/agreements.actions';
import { AgreementsQuery } from '../queries/agreements.query';
import * as selectors from '../selectors/agreements.selectors';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class AgreementsFacade {
  private readonly actions$ = inject(Actions);
  private readonly agreementsQuery = inject(AgreementsQuery);
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  readonly agreements$ = this.store.select(selectors.selectAllAgreements);
  readonly unsignedAgreements$ = this.agreementsQuery.getUnsignedAgreements();
  readonly signedAndUnsignedAgreements$ = this.agreementsQuery.getSignedAndUnsignedAgreements();
  readonly loading$ = this.store.select(selectors.getAgreementsLoading);
  readonly agreementsLoaded$ = this.store.select(selectors.getAgreementsLoaded);
  readonly partnerAgreements$ = this.store.select(selectors.selectAllPartnerAgreements);
  readonly partnerAgreementsLoaded$ = this.store.select(selectors.getPartnerAgreementsLoaded);
  readonly partnerAgreementsLoading$ = this.store.select(selectors.getPartnerAgreementsLoading);
  /**
   * Actions does not replay: whoever subscribes after a load has finished gets nothing from it,
   * unlike the select streams above, which emit their current value at once.
   */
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

  /**
   * Writes is told which success action to expect and which field of it holds the result. The
   * agreement goes into the action as it is, without a copy, so the caller hands the object over.
   */
  updateAgreement(agreement: Agreement): Promise<Outcome<Agreement>> {
    return this.writes.send(new actions.UpdateAgreement(agreement), actions.UpdateAgreementSuccess, 'agreement');
  }

  /**
   * The whole array travels in one action and gives one outcome, not one for each agreement.
   */
  updateManyAgreement(agreements: Agreement[]): Promise<Outcome<Agreement[]>> {
    return this.writes.send(
      new actions.UpdateManyAgreement(agreements),
      actions.UpdateManyAgreementSuccess,
      'agreements',
    );
  }

  addAgreement(agreement: Agreement): Promise<Outcome<Agreement>> {
    return this.writes.send(new actions.AddAgreement(agreement), actions.AddAgreementSuccess, 'agreement');
  }

  addManyAgreement(agreements: Agreement[]): Promise<Outcome<Agreement[]>> {
    return this.writes.send(new actions.AddManyAgreement(agreements), actions.AddManyAgreementSuccess, 'agreements');
  }

  deleteAgreement(agreement: Agreement): Promise<Outcome<Agreement>> {
    return this.writes.send(new actions.DeleteAgreement(agreement), actions.DeleteAgreementSuccess, 'agreement');
  }
}
