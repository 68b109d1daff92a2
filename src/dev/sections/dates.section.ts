/*
 * Shows the scheduler with today as its earliest date and again as its latest, then Ionic's date
 * wheel with the directive for the app's language. The wheel is a custom element, so it has to be
 * registered by hand, and the schema lets Angular accept a tag that it does not know.
 */
import { CUSTOM_ELEMENTS_SCHEMA, ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { defineCustomElement } from '@ionic/core/components/ion-datetime.js';
import { DateNativeAdapter } from '@marlo/core/services/locale/date-picker';
import { DatepickerI18nDirective } from '@marlo/shared/common/datepicker-i18n/datepicker-i18n.directive';
import { SchedulerComponent } from '@marlo/shared/common/scheduler/scheduler.component';

@Component({
  selector: 'kit-dates',
  imports: [DatepickerI18nDirective, SchedulerComponent],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <section id="from-today">
      <h2>Today or later</h2>
      <scheduler [minDate]="today" (datePickerSelect)="picked.set($event)" />
      <p>Picked: {{ picked()?.toString() }}</p>
    </section>
    <section id="until-today">
      <h2>Today or earlier</h2>
      <scheduler class="surface" [maxDate]="today" />
    </section>
    <section id="wheel">
      <h2>The phone's picker, in the app's language</h2>
      <ion-datetime i18nDatetime presentation="date" [preferWheel]="true" [showDefaultButtons]="true" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class DatesSection {
  /**
   * The date passes through the adapter, so both calendars get their bound in the form it works
   * with. It is taken once, and the two share it.
   */
  protected readonly today = inject(DateNativeAdapter).fromModel(new Date());
  /**
   * Holds the first calendar's choice only; the line below that calendar stays empty after
   * 'Picked:' until there is one.
   */
  protected readonly picked = signal<Date | undefined>(undefined);

  constructor() {
    // Ionic's wrapper for Angular would bring it into the first load
    defineCustomElement();
  }
}
