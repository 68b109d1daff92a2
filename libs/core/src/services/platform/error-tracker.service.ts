import { Injectable } from '@angular/core';
import type { Breadcrumb, ErrorEvent } from '@sentry/angular';
import { withoutQuery } from '../../utils/web-address';

type Tracker = typeof import('@sentry/angular');

export interface ErrorTrackerSettings {
  dsn: string;
  environment: string;
}

/** What came before an error. Taps and the console's lines name customers: a button says "Who is Amara?". */
const KEPT_BREADCRUMBS: readonly (string | undefined)[] = ['navigation', 'fetch', 'xhr'];

/** The error tracker. Its library loads after the start; what happens before that waits for it. */
@Injectable({ providedIn: 'root' })
export class ErrorTrackerService {
  private tracker?: Promise<Tracker>;
  private readonly waiting: ((tracker: Tracker) => void)[] = [];

  start({ dsn, environment }: ErrorTrackerSettings): void {
    if (!dsn || this.tracker) {
      return;
    }
    this.tracker = import('@sentry/angular').then(tracker => {
      // the address of a provider's return holds what signs the user in
      const dataCollection = { urlQueryParams: false, httpBodies: [] };
      tracker.init({ dsn, environment, dataCollection, beforeBreadcrumb, beforeSend });
      return tracker;
    });
    this.waiting.splice(0).forEach(call => this.run(call));
  }

  captureException(error: unknown, tags: Record<string, string> = {}): void {
    this.run(tracker => tracker.captureException(asError(error), { tags }));
  }

  setUser(user: { id?: string; extra: Record<string, unknown> }): void {
    this.run(tracker => tracker.setUser(user));
  }

  private run(call: (tracker: Tracker) => void): void {
    if (this.tracker) {
      this.tracker.then(call, error => console.error(error));
    } else if (this.waiting.length < 20) {
      this.waiting.push(call);
    }
  }
}

/** Of an object that is no error, the library would tell no more than its fields' names. */
function asError(thrown: unknown): unknown {
  const { name, message, stack = '' } = (thrown ?? {}) as Partial<Error>;
  if (!message) {
    return thrown;
  }
  const error = Object.assign(new Error(withoutData(message)), { name });
  // it repeats the message
  error.stack = stack.replace(message, () => error.message) || error.stack;
  return error;
}

function beforeBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
  const { category, data = {} } = breadcrumb;
  for (const field of ['url', 'from', 'to']) {
    if (typeof data[field] === 'string') {
      data[field] = withoutQuery(data[field]);
    }
  }
  return KEPT_BREADCRUMBS.includes(category) ? breadcrumb : null;
}

/** A message may hold the back end's answer, as may what the library serialises of a thrown object. */
function beforeSend(event: ErrorEvent): ErrorEvent {
  delete event.extra;
  event.message &&= withoutData(event.message);
  event.exception?.values?.forEach(exception => (exception.value &&= withoutData(exception.value)));
  return event;
}

/** Leaves out the queries of addresses, and whatever is written as JSON. */
function withoutData(message: string): string {
  return message.replace(/(\/[^\s?#]*)[?#]\S*/g, '$1').replace(/[{[].*/s, '…');
}
