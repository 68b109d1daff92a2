import { ActionReducer } from '@ngrx/store';
import { getAnalyticsClient } from '../../services/platform/analytics-client';
import { analyticsEvents } from './analytics-events';

/** Tells the analytics service what users do; the state stays as the reducers leave it. */
export function analyticsMetaReducer<S>(reducer: ActionReducer<S>): ActionReducer<S> {
  return (state, action) => {
    const newState = reducer(state, action);
    const analytics = getAnalyticsClient();
    if (analytics) {
      try {
        analyticsEvents[action.type]?.(analytics, action);
      } catch (error) {
        console.error(error);
      }
    }
    return newState;
  };
}
