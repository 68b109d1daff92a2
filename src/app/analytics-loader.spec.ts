/*
 * Runs loadAnalytics against the page's real window and localStorage, then reads the queue of
 * calls it leaves on window.analytics. A queue already marked as invoked makes the loader stop
 * early, so both begin and afterEach delete it between runs.
 */
import { FORGET_USER_KEY } from '@marlo/core/constants/authentication';
import { loadAnalytics } from './analytics-loader';

describe('loadAnalytics', () => {
  type Call = [method: string, argument?: (step: { payload: unknown; next: (payload: unknown) => void }) => void];
  const page = window as { analytics?: Call[] };

  afterEach(() => {
    delete page.analytics;
    document.head.querySelector('script[src*="segment"]')?.remove();
  });

  it('begins with forgetting whoever has signed out, once', () => {
    const begin = () => {
      loadAnalytics('key');
      const names = page.analytics!.map(([name]) => name);
      delete page.analytics;
      return names;
    };
    localStorage.setItem(FORGET_USER_KEY, 'due');
    expect(begin()).toEqual(['addSourceMiddleware', 'reset', 'page']);
    // The first run has removed the key, so the reset is not queued again.
    expect(begin()).toEqual(['addSourceMiddleware', 'page']);
  });

  it('keeps a link’s token from every event, the first page’s included', () => {
    loadAnalytics('key');
    const [[method, middleware], ...calls] = page.analytics!;
    expect([method, ...calls]).toEqual(['addSourceMiddleware', ['page']]);

    const address = {
      url: 'https://web.test/app/daily?jwt=a.b.c',
      search: '?jwt=a.b.c',
      referrer: '',
      path: '/app/daily',
    };
    const bare = { ...address, url: 'https://web.test/app/daily', search: '' };
    // Only a page event's properties describe the page; those of a track event are the caller's,
    // so this query has to stay.
    const shared = { url: 'https://shop.test/?item=1' };
    const send = (obj: object) => {
      const next = vi.fn();
      middleware!({ payload: { obj }, next });
      return next.mock.calls[0][0].obj;
    };
    // The middleware writes into the objects it is given. Without the copies, the first send would
    // strip address itself and the second would prove nothing.
    expect(send({ type: 'page', properties: { ...address }, context: { page: { ...address } } })).toEqual({
      type: 'page',
      properties: bare,
      context: { page: bare },
    });
    expect(send({ type: 'track', properties: shared, context: { page: { ...address } } })).toEqual({
      type: 'track',
      properties: shared,
      context: { page: bare },
    });
  });
});
