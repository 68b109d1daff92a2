import { translate } from '@jsverse/transloco';
import { Action } from '@ngrx/store';
import { MarloNotification } from '../classes/user/marlo-notification';
import { SendMarloNotification } from './actions/marlo.actions';
import { isOfDeleted } from '../utils/outcome';
import { answerOf } from './changes/answers';

/** Tells the user, wherever they are by now, that something they did was refused. */
export function errorNotice(key = 'global.error.generic'): SendMarloNotification {
  return new SendMarloNotification(new MarloNotification({ message: translate(key), error: true }));
}

const records = new WeakSet<Action>();

/** Marks a request that only notes what the user has already done, such as a message that has gone out. */
export function asRecord<A extends Action>(request: A): A {
  records.add(request);
  return request;
}

/**
 * The notice on a refused write. Where it only noted something, nobody is asked to do that again, nor where the record
 * has been deleted and there is a text that says so.
 */
export function refusalNotice(refusal: Action, ofDeleted?: string, otherwise?: string): SendMarloNotification {
  const { request, failure } = answerOf(refusal) ?? {};
  const key = isOfDeleted(failure?.error) ? ofDeleted : otherwise;
  return errorNotice(request && records.has(request) ? 'message_not_recorded' : key);
}
