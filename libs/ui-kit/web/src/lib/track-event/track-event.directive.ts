import { Directive } from '@angular/core';
import { TrackEventBase } from '@marlo/ui-kit-web/track-event/track-event.base';

/** Sends an analytics event for every "click" and "touch" event of its host. */
@Directive({ selector: '[trackEvent]', host: { '(touch)': 'track()' } })
export class TrackEventDirective extends TrackEventBase {}
