import { translate } from '@jsverse/transloco';
import { MarloNotification } from '../classes/user/marlo-notification';
import { SendMarloNotification } from './actions/marlo.actions';

/** Tells the user, wherever they are by now, that something they did was refused. */
export function errorNotice(key = 'global.error.generic'): SendMarloNotification {
  return new SendMarloNotification(new MarloNotification({ message: translate(key), error: true }));
}
