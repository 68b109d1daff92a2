/** What the app uses of the analytics service's client, which its own script puts on the page. */
export interface AnalyticsClient {
  track(eventName: string, properties?: Record<string, unknown>): void;
  identify(userId: string, traits: Record<string, unknown>): void;
  reset(): void;
}

/** None in a build without a key for the service. */
export function getAnalyticsClient(): AnalyticsClient | undefined {
  return (window as { analytics?: AnalyticsClient }).analytics;
}
