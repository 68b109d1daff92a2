/*
 * Reads a firm's sample products, either all of them or those since a date, by filling a URL
 * template and leaving the request to the inherited listResults. Nothing is written or kept here.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { SampleProduct } from '../../classes/contacts/sent-sample';
import { MLM } from '../../constants/firms/mlm';
import { MarloBaseService } from '../rest/marlo-base.service';

/** What a firm lets all its sellers send as samples. */
@Injectable({ providedIn: 'root' })
export class SampleProductsService extends MarloBaseService {
  readonly endPoints = {
    sampleProducts: '/api/v1/{partner_mlm}/sample-products',
    sampleProductsSinceDate: '/api/v1/{partner_mlm}/sample-products?since_date_timestamp={since_date_timestamp}',
  };

  listSampleProducts(mlm: MLM): Observable<SampleProduct[]> {
    return this.listResults(SampleProduct, this.url(this.endPoints.sampleProducts, { partner_mlm: mlm.id }));
  }

  /**
   * The date is sent as given, and the keys in values must match the names in the template's
   * braces.
   */
  listSampleProductsSinceDate(mlm: MLM, sinceDate: string): Observable<SampleProduct[]> {
    const values = { partner_mlm: mlm.id, since_date_timestamp: sinceDate };
    return this.listResults(SampleProduct, this.url(this.endPoints.sampleProductsSinceDate, values));
  }
}
