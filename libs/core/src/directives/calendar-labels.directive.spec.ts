/*
 * Checks that the directive replaces the labels on the controls of a real calendar. A small host
 * component renders the date picker, and the test reads the labels in document order.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { NgbDatepicker } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { CalendarLabelsDirective } from './calendar-labels.directive';

@Component({
  imports: [CalendarLabelsDirective, NgbDatepicker],
  template: '<ngb-datepicker />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class CalendarComponent {}

describe('CalendarLabelsDirective', () => {
  it("leaves none of the library's English labels", async () => {
    // Translating each key to itself lets the test compare keys, without loading any texts.
    vi.spyOn(TestBed.inject(TranslocoService), 'translate').mockImplementation(key => key);
    const fixture = TestBed.createComponent(CalendarComponent);
    fixture.detectChanges();
    // The labels are set only after rendering, so the test waits before it reads them.
    await fixture.whenStable();

    const controls = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button, select')];
    expect(controls.map(control => control.getAttribute('aria-label'))).toEqual([
      'calendar.previous_month',
      'calendar.select_month',
      'calendar.select_year',
      'calendar.next_month',
    ]);
  });
});
