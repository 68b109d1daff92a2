import { Action } from '@ngrx/store';

/** Where an action that an effect made of the back end's answer comes from. */
export interface Answer {
  request: Action;
  /** Moments, as `nextMoment` counts them. */
  sentAt: number;
  /** From when on its records are known to be true: a read's sending, a write's answer. */
  asOf: number;
  /** The request has no further actions. */
  isLast: boolean;
  failure?: { error: unknown };
}

const ANSWER = Symbol('answer');

let moment = 0;

/** Puts requests and answers in their order; the phone's clock is too coarse for that, and can be set back. */
export function nextMoment(): number {
  return ++moment;
}

/** Copies of the actions that name their request. The mark is no payload: nothing lists, logs or compares it. */
export function asAnswers(actions: readonly Action[], answer: Omit<Answer, 'isLast'>): Action[] {
  return actions.map((action, index) => {
    const copy = Object.assign(Object.create(Object.getPrototypeOf(action) as object) as Action, action);
    return Object.defineProperty(copy, ANSWER, { value: { ...answer, isLast: index === actions.length - 1 } });
  });
}

export function answerOf(action: Action | undefined): Answer | undefined {
  return (action as { [ANSWER]?: Answer } | undefined)?.[ANSWER];
}

/** Requests that change nothing in the back end. */
export function isRead({ type }: Action): boolean {
  return /(^|\] )(LOAD|GET)_/.test(type);
}

let atHand: Action | undefined;

/** Runs a slice's handlers so that the shared helpers can tell which action they serve, without each handing it on. */
export function reducing<S>(action: Action, reduce: () => S): S {
  atHand = action;
  try {
    return reduce();
  } finally {
    atHand = undefined;
  }
}

export function actionAtHand(): Action | undefined {
  return atHand;
}
