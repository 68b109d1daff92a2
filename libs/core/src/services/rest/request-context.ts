import { HttpContext, HttpContextToken } from '@angular/common/http';

export const IS_LONG_CALL = new HttpContextToken(() => false);

/** A token that the request carries in place of the session's. */
export const OTHER_TOKEN = new HttpContextToken<string | null>(() => null);

/** The options of a request that the back end answers only after much work, or after asking another system. */
export function longCall(): { context: HttpContext } {
  return { context: new HttpContext().set(IS_LONG_CALL, true) };
}
