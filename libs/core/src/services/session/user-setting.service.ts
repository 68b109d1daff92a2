import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { RecognitionProfile } from '../../classes/user/recognition-profile';
import { Values } from '../../classes/record';
import { MarloBaseService } from '../rest/marlo-base.service';

/** The user's recognition profile. */
@Injectable({ providedIn: 'root' })
export class UserSettingService extends MarloBaseService {
  readonly endPoints = {
    recognitionProfile: '/api/v1/{user_pk}/recognition-profile',
    recognitionProfileByID: '/api/v1/{user_pk}/recognition-profile/{recognition_profile_id}',
  };

  /** Null when the user has none yet. */
  listRecognitionProfile(user: MarloUser): Observable<RecognitionProfile | null> {
    const url = this.url(this.endPoints.recognitionProfile, { user_pk: user.pk });
    return this.http.get<{ results: Values<RecognitionProfile>[] }>(url).pipe(
      map(({ results }) => (results[0] ? new RecognitionProfile(results[0]) : null)),
      catchError(this.handleError),
    );
  }

  createRecognitionProfile(profile: RecognitionProfile, user: MarloUser): Observable<RecognitionProfile> {
    return this.create(profile, {
      url: this.url(this.endPoints.recognitionProfile, { user_pk: user.pk }),
      read: values => new RecognitionProfile(values),
      latest: () => this.listRecognitionProfile(user).pipe(map(stored => (stored ? [stored] : []))),
    });
  }

  /** Fields that are left out stay as they are. */
  updateRecognitionProfile(profile: Values<RecognitionProfile>, user: MarloUser): Observable<RecognitionProfile> {
    const values = { user_pk: user.pk, recognition_profile_id: profile.id };
    return this.patch<Values<RecognitionProfile>>(
      this.url(this.endPoints.recognitionProfileByID, values),
      profile,
    ).pipe(map(saved => new RecognitionProfile(saved)));
  }
}
