import { Injectable, inject } from '@angular/core';
import { Observable, catchError, map, of, switchMap } from 'rxjs';
import { changesOf } from '../../classes/record';
import { MarloUser } from '../../classes/user/marlo-user';
import { MarloBaseService } from '../rest/marlo-base.service';
import { longCall } from '../rest/request-context';
import { MarloUserService } from './marlo-user.service';

/** What a check of the user's back-office credentials answers. */
export interface PartnerAuthReply {
  auth_status?: string;
  /** Everything is done; no sync has to follow. */
  swap?: boolean;
}

/** How far a long task of the back end has come. */
export interface AsyncTaskProgress {
  state?: 'PENDING' | 'PROGRESS' | 'SUCCESS' | 'FAILURE';
  /** In percent. */
  progress?: number;
}

const REFUSALS: readonly (string | undefined)[] = ['fail', 'maintenance'];

/** The calls by which the back end checks a user's back office and copies their data from it. */
@Injectable()
export abstract class BackOfficeClient extends MarloBaseService {
  private readonly marloUserService = inject(MarloUserService);

  private readonly backOfficeEndPoints = {
    auth: '/api/v1/{user_pk}/partner/auth/',
    sync: '/api/v1/{user_pk}/partner/sync/',
    currentAsyncTask: '/api/v1/{user_pk}/partner/current-async-task/',
    asyncTaskProgress: '/api/v1/async-task-progress/{async_task_id}/',
  };

  /** Fails with the status as its `message` when the back office refuses the user or is in maintenance. */
  checkCrestAuthentication(user: MarloUser): Observable<PartnerAuthReply> {
    return this.postRepeatable<PartnerAuthReply>(
      this.url(this.backOfficeEndPoints.auth, { user_pk: user.pk }),
      {},
      longCall(),
    ).pipe(
      map(reply => {
        if (REFUSALS.includes(reply?.auth_status)) {
          throw new Error(reply.auth_status);
        }
        return reply;
      }),
      catchError(this.handleError),
    );
  }

  /** Yields the id of the task that runs the sync. */
  startPartnerSync(user: MarloUser): Observable<string> {
    const url = this.url(this.backOfficeEndPoints.sync, { user_pk: user.pk });
    return this.postRepeatable<{ async_task_id: string }>(url, {}).pipe(
      map(reply => reply.async_task_id),
      catchError(this.handleError),
    );
  }

  getCurrentPartnerAsyncTask(user: MarloUser): Observable<unknown> {
    return this.http
      .get(this.url(this.backOfficeEndPoints.currentAsyncTask, { user_pk: user.pk }))
      .pipe(catchError(this.handleError));
  }

  getAsyncTaskProgress(asyncTaskID: string): Observable<AsyncTaskProgress> {
    return this.http
      .get<AsyncTaskProgress>(this.url(this.backOfficeEndPoints.asyncTaskProgress, { async_task_id: asyncTaskID }))
      .pipe(catchError(this.handleError));
  }

  /** Saves the user, whose credentials the check then reads in the back end, and starts the sync. */
  checkAndSync(user: MarloUser): Observable<string | PartnerAuthReply> {
    return this.marloUserService
      .updateUser(changesOf(user))
      .pipe(
        switchMap(saved =>
          this.checkCrestAuthentication(saved).pipe(
            switchMap(reply => (reply?.swap ? of(reply) : this.startPartnerSync(saved))),
          ),
        ),
      );
  }
}
