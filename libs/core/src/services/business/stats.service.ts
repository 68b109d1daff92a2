import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { PartnerStats } from '../../classes/orders/partner-product';
import { MarloBaseService } from '../rest/marlo-base.service';

/** A firm's statistics. */
@Injectable({ providedIn: 'root' })
export class StatsService extends MarloBaseService {
  readonly endPoints = {
    partnerStats: '/api/v1/{partner_mlm}/partner-stats',
  };

  loadPartnerStats(partner_mlm: MarloUser['partner_mlm']): Observable<PartnerStats[]> {
    return this.list(PartnerStats, this.url(this.endPoints.partnerStats, { partner_mlm }));
  }
}
