/*
 * Lists, creates, updates and deletes a user's agreements, and lists those of the user's firm.
 * Creation goes through the base class with a shared description of where to post, how to read the
 * answer and how to list what exists. Updates and deletions address one agreement by its id, so it
 * must have been saved before. The service holds no agreements itself; callers keep the returned
 * ones.
 */
import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { Agreement, PartnerAgreement } from '../../classes/user/agreement';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { Creation } from '../rest/creations';
import { MarloBaseService } from '../rest/marlo-base.service';
import { writeEach } from '../rest/bulk-write';

@Injectable({ providedIn: 'root' })
export class AgreementsService extends MarloBaseService {
  readonly endPoints = {
    agreements: '/api/v1/{user_pk}/user-agreements',
    agreementsByAgreementId: '/api/v1/{user_pk}/user-agreements/{agreement_id}',
    partnerAgreements: '/api/v1/{partner_mlm}/partner-agreements',
  };

  listAgreements(user: MarloUser): Observable<Agreement[]> {
    return this.list(Agreement, this.url(this.endPoints.agreements, { user_pk: user.pk }));
  }

  /**
   * Depends on the firm alone, so users of one firm share the same address.
   */
  listPartnerAgreements(user: MarloUser): Observable<PartnerAgreement[]> {
    const url = this.url(this.endPoints.partnerAgreements, { partner_mlm: user.getPartnerMLM().id });
    return this.list(PartnerAgreement, url);
  }

  createAgreement(agreement: Agreement, user: MarloUser): Observable<Agreement> {
    return this.create(agreement, this.newAgreement(user));
  }

  /**
   * One description serves the whole list, as it depends on the user and not on an agreement.
   */
  createAgreements(agreements: readonly Agreement[], user: MarloUser): Observable<Agreement[]> {
    return this.createEach(agreements, this.newAgreement(user));
  }

  updateAgreement(agreement: Agreement, user: MarloUser): Observable<Agreement> {
    return this.patch<Values<Agreement>>(this.agreementUrl(agreement, user), agreement).pipe(
      map(values => new Agreement(values)),
    );
  }

  /**
   * Sends a separate patch for each agreement through updateAgreement, as there is no bulk address
   * here.
   */
  updateAgreements(agreements: readonly Agreement[], user: MarloUser): Observable<Agreement[]> {
    return writeEach(agreements, agreement => this.updateAgreement(agreement, user));
  }

  deleteAgreement(agreement: Agreement, user: MarloUser): Observable<unknown> {
    // The handler is passed unbound, so it must not rely on this.
    return this.http.delete(this.agreementUrl(agreement, user)).pipe(catchError(this.handleError));
  }

  private newAgreement(user: MarloUser): Creation<Agreement> {
    return {
      url: this.url(this.endPoints.agreements, { user_pk: user.pk }),
      read: values => new Agreement(values),
      // A function, so the list is requested only when it is called, not whenever a creation is
      // described.
      latest: () => this.listAgreements(user),
    };
  }

  private agreementUrl(agreement: Agreement, user: MarloUser): string {
    return this.url(this.endPoints.agreementsByAgreementId, { user_pk: user.pk, agreement_id: agreement.id });
  }
}
