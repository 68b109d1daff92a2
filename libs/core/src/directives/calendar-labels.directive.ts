/*
 * Sets the label and tooltip of a calendar's arrows and select boxes once, after its first
 * rendering; a later change of language does not reach them.
 */
import { Directive, ElementRef, afterNextRender, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';

const LABELS = {
  '.ngb-dp-arrow-prev button': 'calendar.previous_month',
  '.ngb-dp-arrow-next button': 'calendar.next_month',
  'select:first-of-type': 'calendar.select_month',
  'select:last-of-type': 'calendar.select_year',
};

/** Names a calendar's controls in the app's language: the library takes translations only once a run. */
@Directive({ selector: 'ngb-datepicker' })
export class CalendarLabelsDirective {
  constructor() {
    const calendar = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const transloco = inject(TranslocoService);
    // In the constructor the calendar has no controls yet, so the search for them must wait until
    // they are rendered.
    afterNextRender(() => {
      for (const [selector, key] of Object.entries(LABELS)) {
        const label = transloco.translate(key);
        calendar.querySelector(selector)?.setAttribute('aria-label', label);
        calendar.querySelector(selector)?.setAttribute('title', label);
      }
    });
  }
}
