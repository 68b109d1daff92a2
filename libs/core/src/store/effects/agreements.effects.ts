/*
 * Connects the agreement actions with the service: it loads the user's agreements and the
 * partner's, and writes changes to the user's. A write goes from its request action through a
 * service call to a success or an error action, and the helper hands the current user to each
 * call.
 */
import { Injectable, inject } from '@angular/core';
import { map } from 'rxjs';
import { AgreementsService } from '../../services/onboarding/agreements.service';
import * as actions from '../actions/agreements.actions';
import { loadEffects } from '../loads/load-effects';
import { agreementLoads, partnerAgreementLoads } from '../reducers/agreements.reducer';
import { getAgreementsLoaded, getPartnerAgreementsLoaded } from '../selectors/agreements.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class AgreementsEffects {
  private readonly service = inject(AgreementsService);

  /**
   * Only the full load is set up, as no call for the latest changes is given.
   */
  readonly loadAgreements$ = loadEffects(agreementLoads, {
    all: user => this.service.listAgreements(user),
    getLoaded: getAgreementsLoaded,
  }).all$;

  readonly updateAgreement$ = writeEffect(actions.UpdateAgreement, {
    call: ({ agreement }, user) => this.service.updateAgreement(agreement, user),
    success: agreement => new actions.UpdateAgreementSuccess(agreement),
    error: error => new actions.UpdateAgreementError(error),
  });

  readonly updateManyAgreement$ = writeEffect(actions.UpdateManyAgreement, {
    call: ({ agreements }, user) => this.service.updateAgreements(agreements, user),
    success: agreements => new actions.UpdateManyAgreementSuccess(agreements),
    error: error => new actions.UpdateManyAgreementError(error),
  });

  readonly addAgreement$ = writeEffect(actions.AddAgreement, {
    call: ({ agreement }, user) => this.service.createAgreement(agreement, user),
    success: agreement => new actions.AddAgreementSuccess(agreement),
    error: error => new actions.AddAgreementError(error),
  });

  /**
   * One request stands for the whole list and gets one success with all results. With three
   * agreements the store therefore learns nothing after two answers; it takes all three at the
   * end.
   */
  readonly addManyAgreement$ = writeEffect(actions.AddManyAgreement, {
    call: ({ agreements }, user) => this.service.createAgreements(agreements, user),
    success: agreements => new actions.AddManyAgreementSuccess(agreements),
    error: error => new actions.AddManyAgreementError(error),
  });

  readonly deleteAgreement$ = writeEffect(actions.DeleteAgreement, {
    // The service's result is swapped for the requested agreement, so the success action names
    // what was deleted whatever the back end replies.
    call: ({ agreement }, user) => this.service.deleteAgreement(agreement, user).pipe(map(() => agreement)),
    success: agreement => new actions.DeleteAgreementSuccess(agreement),
    error: error => new actions.DeleteAgreementError(error),
  });
}

/**
 * Partner agreements are only read here, and have a load state of their own: their list can be in
 * while the user's is still missing.
 */
@Injectable()
export class PartnerAgreementsEffects {
  private readonly service = inject(AgreementsService);

  readonly loadPartnerAgreements$ = loadEffects(partnerAgreementLoads, {
    all: user => this.service.listPartnerAgreements(user),
    getLoaded: getPartnerAgreementsLoaded,
  }).all$;
}
