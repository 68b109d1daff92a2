/*
 * Reads the sent samples, alone or joined with their products, and sends additions, updates and
 * deletions through `Writes`. Each of the three writes first passes its sample through
 * `withoutProducts`, so what was joined for display does not travel with the action. The caller
 * gets an `Outcome`, and additions and updates are also announced on two streams.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { SentSample } from '../../classes/contacts/sent-sample';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import * as actions from '../actions/sent-samples.actions';
import { SentSamplesQuery } from '../queries/sent-samples.query';
import * as selectors from '../selectors/sent-samples.selectors';
import { Writes } from '../changes/writes';

/** The samples that contacts were sent. */
@Injectable({ providedIn: 'root' })
export class SentSamplesFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly writes = inject(Writes);
  private readonly query = inject(SentSamplesQuery);

  readonly allSentSamples$ = this.store.select(selectors.selectAllSentSamplesRaw);
  /**
   * These two streams report events, not state: a subscriber hears of writes begun elsewhere too,
   * but not of those that ended before it subscribed.
   */
  readonly addSentSampleSuccess$ = this.actions$.pipe(resultOf(actions.AddSentSampleSuccess, 'sentSample'));
  readonly updateSentSampleSuccess$ = this.actions$.pipe(resultOf(actions.UpdateSentSampleSuccess, 'sentSample'));

  getSentSamplesWithProductInfoByContactID$(contactID: string): Observable<SentSample[]> {
    return this.query.getSentSamplesWithProductsByContactID(contactID);
  }

  loadLatestSentSamplesOrAll(): void {
    this.store.dispatch(new actions.LoadLatestSentSamplesOrAll());
  }

  addSentSample(sentSample: SentSample): Promise<Outcome<SentSample>> {
    return this.writes.send(
      new actions.AddSentSample(withoutProducts(sentSample)),
      actions.AddSentSampleSuccess,
      'sentSample',
    );
  }

  updateSentSample(sentSample: SentSample): Promise<Outcome<SentSample>> {
    return this.writes.send(
      new actions.UpdateSentSample(withoutProducts(sentSample)),
      actions.UpdateSentSampleSuccess,
      'sentSample',
    );
  }

  deleteSentSample(sentSample: SentSample): Promise<Outcome<SentSample>> {
    // The whole sample is sent, not just its ID, and the outcome carries a sample as well.
    return this.writes.send(
      new actions.DeleteSentSample(withoutProducts(sentSample)),
      actions.DeleteSentSampleSuccess,
      'sentSample',
    );
  }
}

/** The joined products are for the screen alone. */
function withoutProducts(sentSample: SentSample): SentSample {
  const copy = new SentSample(sentSample);
  // Removed from the copy, since the screen still shows the products of the original. `delete`
  // takes the key away, where setting `undefined` would leave it in place.
  delete copy.sample_products;
  return copy;
}
