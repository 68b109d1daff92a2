import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable, filter, map, merge, switchMap, takeUntil, timer } from 'rxjs';
import { PartnerBusinessService } from '../../services/business/partner-business.service';
import { retryDelay } from '../../services/rest/ask-again';
import { ActionClass, ofAction } from '../actions/action';
import * as actions from '../actions/partner-business.actions';
import { firmLoadsEffect } from '../loads/firm-loads';
import { sessionEnd$ } from '../loads/load-effects';
import { getKPICurrent, getPartnerBusinessMetrics } from '../selectors/partner-business.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class PartnerBusinessEffect {
  private readonly partnerBusinessService = inject(PartnerBusinessService);

  readonly loadFiguresOfFirm$ = firmLoadsEffect(user => {
    const { hasMyBusiness, metricsType } = user.getPartnerMLM();
    if (hasMyBusiness && metricsType === 'metrics') {
      return [new actions.LoadPartnerBusinessMetrics()];
    }
    return hasMyBusiness && metricsType === 'kpi' ? [new actions.LoadKPICurrentMetrics()] : [];
  });

  readonly loadPartnerBusinessMetrics$ = writeEffect(actions.LoadPartnerBusinessMetrics, {
    call: (_action, user) => this.partnerBusinessService.loadPartnerBusinessMetrics(user.pk),
    success: metrics => new actions.LoadPartnerBusinessMetricsSuccess(metrics),
    error: error => new actions.LoadPartnerBusinessMetricsError(error),
    newestOnly: true,
  });

  readonly loadKPICurrent$ = writeEffect(actions.LoadKPICurrentMetrics, {
    call: (_action, user) => this.partnerBusinessService.loadKPICurrent(user.pk),
    success: snapshots => new actions.LoadKPICurrentMetricsSuccess(snapshots),
    error: error => new actions.LoadKPICurrentMetricsError(error),
    newestOnly: true,
  });

  readonly askAgainForMetrics$ = askAgainEffect(
    actions.LoadPartnerBusinessMetrics,
    actions.LoadPartnerBusinessMetricsError,
    getPartnerBusinessMetrics,
  );

  readonly askAgainForKPI$ = askAgainEffect(
    actions.LoadKPICurrentMetrics,
    actions.LoadKPICurrentMetricsError,
    getKPICurrent,
  );
}

/** No refresh asks for the figures, so a first load that fails is repeated until they are in. */
function askAgainEffect(
  load: ActionClass,
  error: ActionClass,
  getFigures: (root: object) => unknown,
): Observable<Action> {
  const actions$ = inject(Actions);
  const figures = inject(Store).selectSignal(getFigures);
  const needless$ = merge(actions$.pipe(ofAction(load)), sessionEnd$(actions$));
  return createEffect(() =>
    actions$.pipe(
      ofAction(error),
      filter(() => !figures()),
      switchMap((_error, failures) => timer(retryDelay(failures)).pipe(takeUntil(needless$))),
      map(() => new load()),
    ),
  );
}
