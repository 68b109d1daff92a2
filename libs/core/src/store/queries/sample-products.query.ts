/*
 * Lists the sample products that a contact can still be sent, by taking the ids in the contact's
 * sent samples away from the whole slice. Both sources stay joined, so a newly sent sample
 * shortens the list.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, combineLatest, map } from 'rxjs';
import { SampleProduct } from '../../classes/contacts/sent-sample';
import { selectAllSampleProductsRaw } from '../selectors/sample-products.selectors';
import { SentSamplesQuery } from './sent-samples.query';

@Injectable({ providedIn: 'root' })
export class SampleProductsQuery {
  private readonly store = inject(Store);
  private readonly sentSamplesQuery = inject(SentSamplesQuery);

  /** Those that the contact has not had yet: the slice's own records, which screens compare by identity. */
  getAvailableSampleProductsByContactID(contactID: string): Observable<SampleProduct[]> {
    return combineLatest([
      this.sentSamplesQuery.getSentSamplesByContactID(contactID),
      this.store.select(selectAllSampleProductsRaw),
    ]).pipe(
      map(([samples, products]) => {
        // One sent sample can name several products or none. With samples [a, b] and [b] the set
        // is {a, b}, so of the products a, b and c only c remains.
        const sent = new Set(samples.flatMap(sample => sample.sample_ids ?? []));
        return products.filter(({ id }) => !sent.has(id));
      }),
    );
  }
}
