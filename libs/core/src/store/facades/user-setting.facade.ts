/*
 * Gives access to the recognition profile: two streams read it and its status from the store, a
 * dispatched action loads it, and an update is sent through `Writes`, which answers the caller
 * with an `Outcome`.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Values } from '../../classes/record';
import { RecognitionProfile } from '../../classes/user/recognition-profile';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import * as actions from '../actions/user-setting.actions';
import { getRecognitionProfile, getRecognitionProfileStatus } from '../selectors/user-setting.selectors';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class UserSettingFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  /** What the store holds; it loads nothing. */
  readonly loadRecognitionProfile$ = this.store.select(getRecognitionProfile);
  readonly recognitionProfileStatus$ = this.store.select(getRecognitionProfileStatus);
  /**
   * Emits on each success action, whoever sent the update; what succeeded before the subscription
   * isn't repeated.
   */
  readonly updateRecognitionProfileSuccess$ = inject(Actions).pipe(
    resultOf(actions.UpdateRecognitionProfileSuccess, 'recognitionProfile'),
  );

  /**
   * Despite the like names, this method starts the load and `loadRecognitionProfile$` only shows
   * what the store holds.
   */
  loadRecognitionProfile(): void {
    this.store.dispatch(new actions.LoadAllRecognitionProfiles());
  }

  /** Takes only what the user has chosen: the rest may have been changed on another device. */
  updateRecognitionProfile(choices: Values<RecognitionProfile>): Promise<Outcome<RecognitionProfile>> {
    // The spread copies just the keys that were passed. Filling in a whole profile here would send
    // values the user hasn't touched.
    return this.writes.send(
      new actions.UpdateRecognitionProfile({ ...choices }),
      actions.UpdateRecognitionProfileSuccess,
      'recognitionProfile',
    );
  }
}
