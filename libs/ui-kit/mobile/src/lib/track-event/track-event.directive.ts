import { Directive } from '@angular/core';
import { TrackEventBase } from '@marlo/ui-kit/track-event/track-event.base';

/** Sends an analytics event for every tap on its host. */
@Directive({ selector: '[trackEvent]' })
export class TrackEventDirective extends TrackEventBase {}
