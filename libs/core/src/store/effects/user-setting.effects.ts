import { Injectable, inject } from '@angular/core';
import { map } from 'rxjs';
import { MarloUser } from '../../classes/marlo-user';
import { RecognitionProfile } from '../../classes/recognition-profile';
import { UserSettingService } from '../../services/session/user-setting.service';
import * as actions from '../actions/user-setting.actions';
import { writeEffect } from '../write-effects';

/** A user who has no recognition profile yet gets one with the first load. */
@Injectable()
export class UserSettingEffect {
  private readonly userSettingService = inject(UserSettingService);

  readonly loadRecognitionProfile$ = writeEffect(actions.LoadAllRecognitionProfiles, {
    call: (_action, user) =>
      this.userSettingService
        .listRecognitionProfile(user)
        .pipe(
          map(profile =>
            profile
              ? new actions.LoadAllRecognitionProfilesSuccess(profile)
              : new actions.AddRecognitionProfile(firstProfile(user)),
          ),
        ),
    success: outcome => outcome,
    error: error => new actions.LoadAllRecognitionProfilesError((error as Error).message || error),
    newestOnly: true,
  });

  readonly addRecognitionProfile$ = writeEffect(actions.AddRecognitionProfile, {
    call: ({ recognitionProfile }, user) => this.userSettingService.createRecognitionProfile(recognitionProfile, user),
    success: profile => new actions.AddRecognitionProfileSuccess(profile),
    error: error => new actions.AddRecognitionProfileError(error),
  });

  readonly updateRecognitionProfile$ = writeEffect(actions.UpdateRecognitionProfile, {
    call: ({ recognitionProfile }, user) => this.userSettingService.updateRecognitionProfile(recognitionProfile, user),
    success: profile => new actions.UpdateRecognitionProfileSuccess(profile),
    error: error => new actions.UpdateRecognitionProfileError(error),
  });
}

/** In Japan nobody is named in public without having agreed. */
function firstProfile(user: MarloUser): RecognitionProfile {
  return new RecognitionProfile({
    recognition_name: user.displayFullName(),
    recognition_opt_in: user.getUserIsoCountryCode() !== 'JP',
  });
}
