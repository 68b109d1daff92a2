import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { RecognitionProfile } from '../../classes/user/recognition-profile';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import * as actions from '../actions/user-setting.actions';
import { getRecognitionProfile } from '../selectors/user-setting.selectors';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class UserSettingFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  /** What the store holds; it loads nothing. */
  readonly loadRecognitionProfile$ = this.store.select(getRecognitionProfile);
  readonly updateRecognitionProfileSuccess$ = inject(Actions).pipe(
    resultOf(actions.UpdateRecognitionProfileSuccess, 'recognitionProfile'),
  );

  loadRecognitionProfile(): void {
    this.store.dispatch(new actions.LoadAllRecognitionProfiles());
  }

  updateRecognitionProfile(recognitionProfile: RecognitionProfile): Promise<Outcome<RecognitionProfile>> {
    return this.writes.send(
      new actions.UpdateRecognitionProfile(new RecognitionProfile(recognitionProfile)),
      actions.UpdateRecognitionProfileSuccess,
      'recognitionProfile',
    );
  }
}
