import { FORGET_USER_KEY } from '@marlo/core/constants/authentication';
import { withoutQuery } from '@marlo/core/utils/web-address';
import { addScript } from './outside-files';

const METHODS = [
  'trackSubmit',
  'trackClick',
  'trackLink',
  'trackForm',
  'pageview',
  'identify',
  'reset',
  'group',
  'track',
  'ready',
  'alias',
  'debug',
  'page',
  'once',
  'off',
  'on',
  'addSourceMiddleware',
  'addIntegrationMiddleware',
  'setAnonymousId',
  'addDestinationMiddleware',
];

/** A queue of calls until the analytics library has loaded and takes them over. */
type AnalyticsQueue = unknown[] & Record<string, unknown> & { invoked?: boolean; initialize?: unknown };

interface PageFields {
  url?: string;
  referrer?: string;
  search?: string;
}

interface AnalyticsEvent {
  type?: string;
  context?: { page?: PageFields };
  properties?: PageFields;
}

/** Keeps analytics calls until the service's library is there. Without a key there is none, and no calls are made. */
export function loadAnalytics(writeKey: string): void {
  // a sign-out leaves the page, perhaps before the service was there to hear of it
  const hasSignedOut = !!localStorage.getItem(FORGET_USER_KEY);
  localStorage.removeItem(FORGET_USER_KEY);
  if (!writeKey) {
    return;
  }
  const page = window as unknown as { analytics?: AnalyticsQueue };
  const analytics = (page.analytics ??= [] as unknown[] as AnalyticsQueue);
  if (analytics.initialize) {
    return;
  }
  if (analytics.invoked) {
    console.error('Segment snippet included twice.');
    return;
  }
  analytics.invoked = true;
  analytics['methods'] = METHODS;
  for (const method of METHODS) {
    analytics[method] = (...args: unknown[]) => {
      analytics.push([method, ...args]);
      return analytics;
    };
  }
  const load = (key: string, options?: unknown) => {
    addScript(`https://cdn.segment.com/analytics.js/v1/${encodeURIComponent(key)}/analytics.min.js`);
    analytics['_loadOptions'] = options;
  };
  analytics['load'] = load;
  analytics['SNIPPET_VERSION'] = '4.13.2';
  analytics['_writeKey'] = writeKey;
  load(writeKey);
  analytics.push(['addSourceMiddleware', dropQueries]);
  if (hasSignedOut) {
    analytics.push(['reset']);
  }
  analytics.push(['page']);
}

/** Each event tells the page's address. That of a link or of a provider's return holds what signs the user in. */
function dropQueries({ payload, next }: { payload: { obj: AnalyticsEvent }; next: (payload: unknown) => void }): void {
  const { type, context, properties } = payload.obj;
  for (const page of [context?.page, type === 'page' ? properties : undefined]) {
    if (page) {
      const { url = '', referrer = '' } = page;
      Object.assign(page, { url: withoutQuery(url), referrer: withoutQuery(referrer), search: '' });
    }
  }
  next(payload);
}
