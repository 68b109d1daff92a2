import { Action } from '@ngrx/store';
import { answerOf } from './answers';

type IsThere = () => boolean;

const tellers = new WeakMap<Action, IsThere>();
let sender: IsThere | undefined;

/** For a screen that tells of a refusal by itself: while it is there, what `send` requests brings no notice as well. */
export function withOwnNotice<T>(isThere: IsThere, send: () => T): T {
  sender = isThere;
  try {
    return send();
  } finally {
    sender = undefined;
  }
}

export function noteSender(request: Action): void {
  if (sender) {
    tellers.set(request, sender);
  }
}

/** Whether the screen that sent the refused request tells of it. */
export function isTold(refusal: Action): boolean {
  const request = answerOf(refusal)?.request;
  return !!request && !!tellers.get(request)?.();
}
