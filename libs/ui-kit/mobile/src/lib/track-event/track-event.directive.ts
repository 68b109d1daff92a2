import { Directive, input } from '@angular/core';

interface Analytics {
  track?(eventName: string, eventProperties?: Record<string, unknown>): void;
}

/** Sends an analytics event for every tap on its host. */
@Directive({ selector: '[trackEvent]', host: { '(click)': 'track()' } })
export class TrackEventDirective {
  readonly eventName = input<string>();
  readonly eventProperties = input<Record<string, unknown>>();

  protected track(): void {
    const { analytics } = window as { analytics?: Analytics };
    const eventName = this.eventName();
    if (eventName) {
      analytics?.track?.(eventName, this.eventProperties());
    }
  }
}
