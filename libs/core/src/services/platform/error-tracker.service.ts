import { Injectable } from '@angular/core';
import type { Breadcrumb } from '@sentry/angular';
import { withoutQuery } from '../../utils/web-address';

type Tracker = typeof import('@sentry/angular');

export interface ErrorTrackerSettings {
  dsn: string;
  environment: string;
}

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
      const dataCollection = { urlQueryParams: false };
      tracker.init({ dsn, environment, dataCollection, beforeBreadcrumb: dropQueries });
      return tracker;
    });
    this.waiting.splice(0).forEach(call => this.run(call));
  }

  captureException(error: unknown, tags: Record<string, string> = {}): void {
    this.run(tracker => tracker.captureException(error, { tags }));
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

/** The tracker notes the address of each request and navigation that came before an error. */
function dropQueries(breadcrumb: Breadcrumb): Breadcrumb {
  const { data = {} } = breadcrumb;
  for (const field of ['url', 'from', 'to']) {
    if (typeof data[field] === 'string') {
      data[field] = withoutQuery(data[field]);
    }
  }
  return breadcrumb;
}
