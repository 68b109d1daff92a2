import { Action } from '@ngrx/store';

/**
 * Root entry, until the late slices have come: all that they have missed. Being part of the state,
 * it is emptied with it when the user leaves.
 */
export const EARLY_ACTIONS_KEY = 'earlyActions';

export function earlyActionsReducer(state: readonly Action[] = [], action: Action): readonly Action[] {
  return [...state, action];
}

export function getEarlyActions(root: object): readonly Action[] {
  return (root as Partial<Record<string, readonly Action[]>>)[EARLY_ACTIONS_KEY] ?? [];
}

/** The late slices, and what the first screen needs not of the others, are still to come. */
export const isFirstScreen = (root: object): boolean => EARLY_ACTIONS_KEY in root;

export const CATCH_UP = '[SLICES] Catch up';

/** An early action once more, for the late slices alone. */
export class CatchUp implements Action {
  readonly type = CATCH_UP;
  constructor(readonly missed: Action) {}
}

export function unwrapCatchUp(action: Action): Action {
  return action instanceof CatchUp ? action.missed : action;
}

export const TAKE_REST = '[SLICES] Take rest';

/** Brings a first slice what the first screen did without of its stored part. */
export class TakeRest implements Action {
  readonly type = TAKE_REST;
  constructor(
    readonly slice: string,
    readonly stored: unknown,
  ) {}
}
