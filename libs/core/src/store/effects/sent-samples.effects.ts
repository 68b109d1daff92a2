/*
 * Loads the sent samples and writes changes to them through the service. Adding and deleting
 * answer with two actions, one for the record and one that loads the latest contacts, while an
 * update answers with one. Each refused write ends in its own error action.
 */
import { Injectable, inject } from '@angular/core';
import { SentSamplesService } from '../../services/orders/sent-samples.service';
import { LoadLatestContacts } from '../actions/contacts.actions';
import * as actions from '../actions/sent-samples.actions';
import { loadEffects } from '../loads/load-effects';
import { sentSampleLoads } from '../reducers/sent-samples.reducer';
import {
  getSentSamplesLastLoaded,
  getSentSamplesLoaded,
  getSentSamplesState,
} from '../selectors/sent-samples.selectors';
import { writeEffect } from '../changes/write-effects';

/** The back end tags the contacts who have samples, so contacts are loaded anew when a record comes or goes. */
@Injectable()
export class SentSamplesEffect {
  private readonly sentSamplesService = inject(SentSamplesService);

  private readonly loads = loadEffects(sentSampleLoads, {
    all: user => this.sentSamplesService.listSentSamples(user),
    latest: (user, since) => this.sentSamplesService.listSentSamplesSinceDate(user, since),
    getLoaded: getSentSamplesLoaded,
    getLastLoaded: getSentSamplesLastLoaded,
  });
  readonly loadSentSamples$ = this.loads.all$;
  readonly loadLatestSentSamples$ = this.loads.latest$;
  readonly loadLatestSentSamplesOrAll$ = this.loads.latestOrAll$;

  readonly addSentSample$ = writeEffect(actions.AddSentSample, {
    call: ({ sentSample }, user) => this.sentSamplesService.createSentSample(sentSample, user),
    // The contacts are asked for only once the sample is saved. Requested alongside the write,
    // they could come back without the new tag, and after a refusal there is nothing to load.
    success: sentSample => [new actions.AddSentSampleSuccess(sentSample), new LoadLatestContacts()],
    error: error => new actions.AddSentSampleError(error),
  });

  readonly updateSentSample$ = writeEffect(actions.UpdateSentSample, {
    call: ({ sentSample }, user) => this.sentSamplesService.updateSentSample(sentSample, user),
    // An update neither adds nor removes a record, so no load of contacts follows.
    success: sentSample => new actions.UpdateSentSampleSuccess(sentSample),
    error: error => new actions.UpdateSentSampleError(error),
    slice: getSentSamplesState,
  });

  readonly deleteSentSample$ = writeEffect(actions.DeleteSentSample, {
    call: ({ sentSample }, user) => this.sentSamplesService.deleteSentSample(sentSample, user),
    // The record passed on is the one the service answered with, not the one from the action, so
    // the success action depends on deleteSentSample returning it.
    success: sentSample => [new actions.DeleteSentSampleSuccess(sentSample), new LoadLatestContacts()],
    error: error => new actions.DeleteSentSampleError(error),
  });
}
