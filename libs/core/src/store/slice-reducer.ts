import { Action, ActionReducer } from '@ngrx/store';
import { groupBy } from '../utils/group-by';
import { ActionClass, typeOf } from './actions/action';
import { answerOf, reducing } from './changes/answers';
import { endChangesOf } from './changes/record-changes';

export interface ActionHandler<S> {
  type: string;
  reduce: (state: S, action: Action) => S;
}

/** What a slice does with the actions of one class, or of several that carry the same payload. */
export function on<S, C extends ActionClass>(
  actionClasses: C | C[],
  reduce: (state: S, action: InstanceType<C>) => S,
): ActionHandler<S>[] {
  return [actionClasses].flat().map(actionClass => ({
    type: typeOf(actionClass),
    reduce: reduce as ActionHandler<S>['reduce'],
  }));
}

/** A reducer made of handlers; where several listen to one action, each takes the state of the one before. */
export function createSliceReducer<S>(initialState: S, ...handlers: ActionHandler<S>[][]): ActionReducer<S> {
  const byType = groupBy(handlers.flat(), handler => handler.type);
  return (state = initialState, action) => {
    const own = byType.get(action.type) ?? [];
    const next = reducing(action, () => own.reduce((current, handler) => handler.reduce(current, action), state));
    const answer = answerOf(action);
    return answer?.isLast ? reducing(action, () => endChangesOf(answer.request, next)) : next;
  };
}
