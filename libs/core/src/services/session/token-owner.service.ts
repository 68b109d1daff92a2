import { Injectable } from '@angular/core';
import { Observable, filter, fromEvent, merge } from 'rxjs';
import { LAST_OWNER_KEY, REPORT_SETTINGS_KEY, TOKEN_OWNER_KEY } from '../../constants/authentication';
import { LANGUAGE_KEY } from '../locale/stored-language';

const readOwner = (): string | null => localStorage.getItem(TOKEN_OWNER_KEY);

/** Whose token the phone holds, as the back end has confirmed it. All tabs share the token; each has its own store. */
@Injectable({ providedIn: 'root' })
export class TokenOwnerService {
  /** The user whom this tab works for. */
  private owner = readOwner();

  /** A tab that slept hears of the storage only when it is shown again. */
  readonly changedElsewhere$: Observable<unknown> = merge(
    fromEvent(window, 'storage'),
    fromEvent(document, 'visibilitychange'),
  ).pipe(filter(() => this.hasChangedElsewhere()));

  is(pk: number | string | undefined): boolean {
    return this.owner === String(pk);
  }

  /** Whether somebody else was here last, signed out since or not. */
  wasOther(pk: number | string): boolean {
    return ![null, String(pk)].includes(localStorage.getItem(LAST_OWNER_KEY));
  }

  /** Another tab has signed this one's user out, or somebody else in. */
  hasChangedElsewhere(): boolean {
    return this.owner !== null && this.owner !== readOwner();
  }

  set(pk: number | string): void {
    if (readOwner() !== String(pk)) {
      localStorage.removeItem(REPORT_SETTINGS_KEY);
    }
    this.owner = String(pk);
    [TOKEN_OWNER_KEY, LAST_OWNER_KEY].forEach(key => localStorage.setItem(key, String(pk)));
  }

  /** With the owner go their report filters: the next user is not to find them. */
  forget(): void {
    this.owner = null;
    [TOKEN_OWNER_KEY, REPORT_SETTINGS_KEY, LANGUAGE_KEY].forEach(key => localStorage.removeItem(key));
  }
}
