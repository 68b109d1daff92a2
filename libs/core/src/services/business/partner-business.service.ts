import { Injectable } from '@angular/core';
import { Observable, map } from 'rxjs';
import { KPISnapshot } from '../../classes/reports/kpi-snapshot';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { PartnerBusinessMetrics } from '../../classes/reports/partner-business-metrics';
import { MarloBaseService } from '../rest/marlo-base.service';

/** The user's business figures in the firm's back office. */
@Injectable({ providedIn: 'root' })
export class PartnerBusinessService extends MarloBaseService {
  readonly endPoints = {
    metrics: '/api/v1/{user_pk}/metrics',
    kpiCurrent: '/api/v1/{user_pk}/kpi-current/',
  };

  loadPartnerBusinessMetrics(user_pk: MarloUser['pk']): Observable<PartnerBusinessMetrics> {
    return this.http
      .get<Values<PartnerBusinessMetrics>>(this.url(this.endPoints.metrics, { user_pk }))
      .pipe(map(values => new PartnerBusinessMetrics(values)));
  }

  loadKPICurrent(user_pk: MarloUser['pk']): Observable<KPISnapshot[]> {
    return this.list(KPISnapshot, this.url(this.endPoints.kpiCurrent, { user_pk }));
  }
}
