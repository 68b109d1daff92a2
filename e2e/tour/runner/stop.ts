import type { Locator, Page, ViewportSize } from 'playwright-core';
import type { Account } from '../../../back-end/accounts.ts';
import { type Marlo, SHOWN_MODAL } from '../../support.ts';
import { textPattern } from './texts.ts';

/** Something on the screen: a CSS selector, or `text(key)`. Only what is visible counts, in the top modal if one is open. */
export type Target = string | { key: string };

/** A target to tap, or anything else that is to be done on the way. */
export type Step = Target | ((marlo: Marlo) => Promise<unknown>);

export type Preparation = (marlo: Marlo, account: Account) => unknown;

/** One row of the tour: a screen in one state, and the way to it. */
export interface Stop {
  /** Small letters and hyphens; its pictures are named after it. */
  name: string;
  /** The `pk` of who is signed in; Maya without one, nobody with `null`. */
  account?: number | null;
  /** Runs before the app starts, on a back end that no other row shares. */
  prepare?: Preparation | Preparation[];
  /** Where the way begins; the daily list without one. */
  path?: string;
  steps?: Step[];
  /** Is there once the screen is ready to be looked at. */
  shows: Target;
  /** The window's size; a phone's without one. */
  viewport?: ViewportSize;
  /** The pictures are as long as the screen's content. */
  whole?: boolean;
  /** Nothing may be cut off with texts twice as large, either. */
  largeTexts?: boolean;
  /** Findings that are right on this screen; say why beside each. */
  tolerates?: RegExp[];
}

/** What bears the text of this key, or is labelled with it, in the language of the run. */
export const text = (key: string): Target => ({ key });

/** Types into a field. */
export function fill(target: Target, value: string): Step {
  return ({ page }) => find(page, target).fill(value);
}

/** Waits for something, without a tap. */
export function until(target: Target): Step {
  return ({ page }) => find(page, target).waitFor();
}

/** From here on the back end refuses the calls whose address holds `path`. A preparation, or a step. */
export function failing(
  path: string,
  order: { method?: string; status?: number; times?: number; body?: unknown; delay?: number } = {},
) {
  return ({ app }: Marlo) =>
    app.inject({ method: 'POST', url: '/__control/next', body: { path, status: 500, times: 1000, ...order } });
}

/** From here on the calls whose address holds `path` get no answer. A preparation, or a step. */
export function hanging(path: string) {
  return async ({ page }: Marlo) =>
    page.route(
      url => url.href.includes(path),
      () => {},
    );
}

/** The back end answers the loads whose address holds `path` with this, e.g. an empty list. */
export function answering(path: string, body: unknown) {
  return failing(path, { method: 'GET', status: 200, body });
}

/** The account has none of these records. */
export function without(...kinds: ('tasks' | 'contacts' | 'partnerOrders')[]): Preparation {
  return (_, account) => kinds.forEach(kind => account[kind].list().forEach(({ id }) => account[kind].remove(id)));
}

/** A browser as the released app finds it: without the local build's made-up address book. */
export function withoutPhonebook({ context, url }: Marlo): Promise<void> {
  return context.addCookies([{ name: 'marlo_phonebook', value: 'none', url }]);
}

/** Goes to an address within the running app, without loading it anew. */
export function goTo(path: string) {
  return ({ page }: Marlo) =>
    page.evaluate(path => {
      history.pushState(null, '', path);
      dispatchEvent(new PopStateEvent('popstate'));
    }, path);
}

export function find(page: Page, target: Target): Locator {
  const within = (scope: Locator) => {
    if (typeof target === 'string') {
      return page.locator(target).and(scope.locator('*'));
    }
    const pattern = textPattern(target.key);
    return scope.getByText(pattern).or(scope.getByLabel(pattern)).or(scope.getByPlaceholder(pattern));
  };
  const top = page.locator(`body:not(:has(${SHOWN_MODAL})), ${SHOWN_MODAL}`).last();
  return within(top)
    .or(within(page.locator('toasts, .cdk-overlay-container, ion-alert, ion-action-sheet, ion-popover')))
    .filter({ visible: true })
    .first();
}
