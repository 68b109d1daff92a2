import { Injectable } from '@angular/core';

interface Appcues {
  show(flowID: string): void;
  once(event: string, listener: () => void): void;
}

const END_EVENTS = ['flow_completed', 'flow_skipped', 'flow_error'];

/** Guided tours, where the page has loaded the tour service's script. */
@Injectable({ providedIn: 'root' })
export class AppcuesService {
  /** Calls back when the tour ends, in whichever way. */
  startFlow(flowID: string, flowCompletedCallback: () => void): void {
    const { Appcues } = window as { Appcues?: Appcues };
    if (!Appcues) {
      throw new Error('Appcues not installed');
    }
    Appcues.show(flowID);
    END_EVENTS.forEach(event => Appcues.once(event, flowCompletedCallback));
  }
}
