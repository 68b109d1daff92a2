import { Directive, input } from '@angular/core';

interface Analytics {
  track?(eventName?: string, eventProperties?: Record<string, unknown>): void;
}

/** Sends an analytics event for every click on its host, where the page has an analytics client. */
@Directive({ host: { '(click)': 'track()' } })
export abstract class TrackEventBase {
  readonly eventName = input<string>();
  readonly eventProperties = input<Record<string, unknown>>();

  track(): void {
    (window as { analytics?: Analytics }).analytics?.track?.(this.eventName(), this.eventProperties());
  }
}
