import { Action } from '@ngrx/store';
import { OperatorFunction, filter, map } from 'rxjs';

/** A class of actions: its instances carry their payload and one fixed `type`. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a payload may be anything
export type ActionClass<A extends Action = Action> = new (...payload: any[]) => A;

/** The `type` of a class's actions. Constructors only store their payload, so none is needed to ask. */
export function typeOf(actionClass: ActionClass): string {
  return new actionClass().type;
}

/** Lets through the actions of the given classes. */
export function ofAction<C extends ActionClass[]>(
  ...actionClasses: C
): OperatorFunction<Action, InstanceType<C[number]>> {
  const types = new Set(actionClasses.map(typeOf));
  return filter((action: Action): action is InstanceType<C[number]> => types.has(action.type));
}

/** One payload field of every action of a class, as it is dispatched. */
export function resultOf<C extends ActionClass, K extends keyof InstanceType<C>>(
  actionClass: C,
  field: K,
): OperatorFunction<Action, InstanceType<C>[K]> {
  const take = ofAction(actionClass);
  return source =>
    source.pipe(
      take,
      map(action => action[field]),
    );
}
