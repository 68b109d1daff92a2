import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, map, of, switchMap } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { NOTHING_SHARED, RecognitionProfile } from '../../classes/user/recognition-profile';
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
    success: outcome => outcome,
    error: error => new actions.LoadAllRecognitionProfilesError((error as Error).message || error),
    newestOnly: true,
  });

  readonly addRecognitionProfile$ = writeEffect(actions.AddRecognitionProfile, {
    call: ({ recognitionProfile }, user) => {
      const held = this.heldProfile();
      // a save may have created it meanwhile
      return held ? of(held) : this.userSettingService.createRecognitionProfile(recognitionProfile, user);
    },
    success: profile => new actions.AddRecognitionProfileSuccess(profile),
    error: error => new actions.AddRecognitionProfileError(error),
    recordId: () => PROFILE_RECORD,
  });

  readonly updateRecognitionProfile$ = writeEffect(actions.UpdateRecognitionProfile, {
    call: ({ recognitionProfile }, user) =>
      recognitionProfile.id
        ? this.userSettingService.updateRecognitionProfile(recognitionProfile, user)
        : this.saveOnStoredProfile(recognitionProfile, user),
    success: profile => new actions.UpdateRecognitionProfileSuccess(profile),
    error: error => new actions.UpdateRecognitionProfileError(error),
    recordId: () => PROFILE_RECORD,
  });

  /** The user has edited a blank profile, because the stored one was not in yet. */
  private saveOnStoredProfile(edited: RecognitionProfile, user: MarloUser): Observable<RecognitionProfile> {
    const held = this.heldProfile();
    return (held ? of(held) : this.userSettingService.listRecognitionProfile(user)).pipe(
      switchMap(stored =>
        stored
          ? this.userSettingService.updateRecognitionProfile(withChoices(stored, edited), user)
          : this.userSettingService.createRecognitionProfile(withChoices(firstProfile(user), edited), user),
      ),
    );
  }
}

/** Lays over a profile what the user has changed in a blank one. */
function withChoices(profile: RecognitionProfile, edited: RecognitionProfile): RecognitionProfile {
  const blank = new RecognitionProfile();
  const choices = Object.entries(edited).filter(([field, value]) => value !== blank[field as keyof RecognitionProfile]);
  return new RecognitionProfile({
    ...profile,
    // opting in shares the name, which is no change to a blank profile
    ...(edited.recognition_opt_in && { recognition_share_name: true }),
    // nor is opting out, which only the hidden name tells of
    ...(!edited.recognition_opt_in &&
      !edited.recognition_share_name && { recognition_opt_in: false, ...NOTHING_SHARED }),
    ...Object.fromEntries(choices),
  });
}

/** In Japan nobody is named in public without having agreed. */
function firstProfile(user: MarloUser): RecognitionProfile {
  return new RecognitionProfile({
    recognition_name: user.displayFullName(),
    recognition_opt_in: user.getUserIsoCountryCode() !== 'JP',
  });
}
