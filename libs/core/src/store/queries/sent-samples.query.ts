/*
 * Reads the samples sent to one contact, either as the slice holds them or with their products
 * joined on. The joined form builds on the plain one and looks the products up by id.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, combineLatest, map } from 'rxjs';
import { SentSample } from '../../classes/contacts/sent-sample';
import { selectEntitiesSampleProducts } from '../selectors/sample-products.selectors';
import { selectAllSentSamplesRaw } from '../selectors/sent-samples.selectors';

@Injectable({ providedIn: 'root' })
export class SentSamplesQuery {
  private readonly store = inject(Store);

  getSentSamplesByContactID(contactID: string): Observable<SentSample[]> {
    return this.store
      .select(selectAllSentSamplesRaw)
      .pipe(map(samples => samples.filter(sample => sample.contact_id === contactID)));
  }

  /** Copies, with `sample_products`. */
  getSentSamplesWithProductsByContactID(contactID: string): Observable<SentSample[]> {
    // Either source can start a new join, which makes new copies. An id without a product passes
    // undefined at its place, so the list handed over matches sample_ids in length and order.
    return combineLatest([
      this.getSentSamplesByContactID(contactID),
      this.store.select(selectEntitiesSampleProducts),
    ]).pipe(
      map(([samples, products]) =>
        samples.map(
          sample => new SentSample({ ...sample, sample_products: (sample.sample_ids ?? []).map(id => products[id]) }),
        ),
      ),
    );
  }
}
