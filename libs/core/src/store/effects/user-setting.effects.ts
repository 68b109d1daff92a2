/*
 * Loads, creates and updates the recognition profile of the user. A load that finds none does not
 * end in a success action but in AddRecognitionProfile, which the second effect picks up to create
 * the profile. Creation and update share one record key, and the load is run through the write
 * queue under that same key. Both writes look at the profile held in the store before they decide
 * what to send.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { map, of, throwError } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { RecognitionProfile } from '../../classes/user/recognition-profile';
import { UserSettingService } from '../../services/session/user-setting.service';
import * as actions from '../actions/user-setting.actions';
import { getRecognitionProfile } from '../selectors/user-setting.selectors';
import { writeEffect } from '../changes/write-effects';
import { WriteQueue } from '../changes/write-queue';

/** A user has one profile, and its writes take turns even before it has an id. */
const PROFILE_RECORD = 'recognition-profile';

/** A user who has no recognition profile yet gets one with the first load. */
@Injectable()
export class UserSettingEffect {
  private readonly userSettingService = inject(UserSettingService);
  private readonly queue = inject(WriteQueue);
  private readonly heldProfile = inject(Store).selectSignal(getRecognitionProfile);

  readonly loadRecognitionProfile$ = writeEffect(actions.LoadAllRecognitionProfiles, {
    call: (_action, user) =>
      this.queue
        .betweenWrites(PROFILE_RECORD, () => this.userSettingService.listRecognitionProfile(user))
        .pipe(
          map(profile =>
            profile
              ? new actions.LoadAllRecognitionProfilesSuccess(profile)
              : new actions.AddRecognitionProfile(firstProfile(user)),
          ),
        ),
    // The call has already chosen the action, either the loaded profile or the request to create
    // one, so it passes through unchanged.
    success: outcome => outcome,
    // An Error is reduced to its message; a value without one, or with an empty one, goes on
    // whole.
    error: error => new actions.LoadAllRecognitionProfilesError((error as Error).message || error),
    newestOnly: true,
  });

  readonly addRecognitionProfile$ = writeEffect(actions.AddRecognitionProfile, {
    call: ({ recognitionProfile }, user) => {
      // Read when the call runs and not when the action was dispatched, so a profile stored in
      // between is found.
      const held = this.heldProfile();
      // an earlier load may have created it meanwhile
      return held ? of(held) : this.userSettingService.createRecognitionProfile(recognitionProfile, user);
    },
    success: profile => new actions.AddRecognitionProfileSuccess(profile),
    error: error => new actions.AddRecognitionProfileError(error),
    recordId: () => PROFILE_RECORD,
  });

  readonly updateRecognitionProfile$ = writeEffect(actions.UpdateRecognitionProfile, {
    call: ({ recognitionProfile }, user) => {
      // An id in the change wins over the one in the store. With profile r held, a change of
      // recognition_opt_in to false goes out as that field plus id r; with neither id the write
      // fails and no request is made.
      const id = recognitionProfile.id || this.heldProfile()?.id;
      return id
        ? this.userSettingService.updateRecognitionProfile({ ...recognitionProfile, id }, user)
        : throwError(() => new Error('The recognition profile has not loaded yet.'));
    },
    success: profile => new actions.UpdateRecognitionProfileSuccess(profile),
    error: error => new actions.UpdateRecognitionProfileError(error),
    recordId: () => PROFILE_RECORD,
  });
}

/** In Japan nobody is named in public without having agreed. */
function firstProfile(user: MarloUser): RecognitionProfile {
  // Just the code JP switches the opt-in off, so a country without a known code counts as opted
  // in.
  return new RecognitionProfile({
    recognition_name: user.displayFullName(),
    recognition_opt_in: user.getUserIsoCountryCode() !== 'JP',
  });
}
