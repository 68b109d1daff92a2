/*
 * Lists, creates, changes and deletes the samples of one user, with the requests built on helpers
 * from MarloBaseService. Answers become new SentSample objects, except on deletion, where the
 * sample passed in is handed on. No list is kept here, so callers must bring their own up to date
 * from the results.
 */
import { Injectable } from '@angular/core';
import { Observable, map } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { SentSample } from '../../classes/contacts/sent-sample';
import { MarloBaseService } from '../rest/marlo-base.service';

/** The samples that the user has sent to contacts. */
@Injectable({ providedIn: 'root' })
export class SentSamplesService extends MarloBaseService {
  readonly endPoints = {
    sentSamples: '/api/v1/{user_pk}/sent-samples',
    sentSamplesSinceDate: '/api/v1/{user_pk}/sent-samples?since_date_timestamp={since_date_timestamp}',
    sentSamplesByID: '/api/v1/{user_pk}/sent-samples/{sent_sample_id}',
  };

  listSentSamples(user: MarloUser): Observable<SentSample[]> {
    return this.listResults(SentSample, this.url(this.endPoints.sentSamples, { user_pk: user.pk }));
  }

  listSentSamplesSinceDate(user: MarloUser, sinceDate: string): Observable<SentSample[]> {
    const url = this.url(this.endPoints.sentSamplesSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate });
    return this.listResults(SentSample, url);
  }

  createSentSample(sentSample: SentSample, user: MarloUser): Observable<SentSample> {
    return this.create(sentSample, {
      url: this.url(this.endPoints.sentSamples, { user_pk: user.pk }),
      read: values => new SentSample(values),
      // If the answer to a creation is lost, the samples since the moment given by create are
      // fetched to look for the new one.
      latest: since => this.listSentSamplesSinceDate(user, since),
    });
  }

  /**
   * Sends the whole sample and builds the result from the answer, leaving the passed object as it
   * was.
   */
  updateSentSample(sentSample: SentSample, user: MarloUser): Observable<SentSample> {
    return this.patch<Values<SentSample>>(this.sampleUrl(sentSample, user), sentSample).pipe(
      map(values => new SentSample(values)),
    );
  }

  deleteSentSample(sentSample: SentSample, user: MarloUser): Observable<SentSample> {
    return this.http.delete(this.sampleUrl(sentSample, user)).pipe(this.answerDeleted(sentSample));
  }

  /**
   * Shared by update and delete; the sample must already have the id that the back end knows it
   * by.
   */
  private sampleUrl(sentSample: SentSample, user: MarloUser): string {
    return this.url(this.endPoints.sentSamplesByID, { user_pk: user.pk, sent_sample_id: sentSample.id });
  }
}
