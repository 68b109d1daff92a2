import { Injectable, inject } from '@angular/core';
import { PartnerBusinessService } from '../../services/business/partner-business.service';
import * as actions from '../actions/partner-business.actions';
import { firmLoadsEffect } from '../loads/firm-loads';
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
}
