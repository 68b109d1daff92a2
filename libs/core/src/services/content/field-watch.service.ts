import { Injectable } from '@angular/core';
import { Observable, catchError } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { MarloBaseService } from '../rest/marlo-base.service';

export interface ComplianceResult {
  /** The text breaks a rule of the user's firm. */
  has_violation?: boolean;
}

/** Asks whether the user may send a text. */
@Injectable({ providedIn: 'root' })
export class FieldWatchService extends MarloBaseService {
  readonly endPoints = {
    complianceText: '/api/v1/{user_pk}/compliance/text',
  };

  validateText(text: string, user: MarloUser): Observable<ComplianceResult> {
    return this.postRepeatable<ComplianceResult>(this.url(this.endPoints.complianceText, { user_pk: user.pk }), {
      content_text: text,
    }).pipe(catchError(this.handleError));
  }
}
