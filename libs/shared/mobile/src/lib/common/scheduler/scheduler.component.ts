/*
 * Shows a calendar and turns the picked day from the datepicker's year, month and day into a
 * `Date`, which is both kept and emitted. The month headings and spoken day labels come from
 * `SchedulerI18n`, provided on the component so that it applies to this calendar only.
 */
import { ChangeDetectionStrategy, Component, Injectable, inject, input, output, signal } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { TaskType } from '@marlo/core/constants/task-types';
import { DateNativeAdapter, DatePickerI18n, firstDayOfWeek } from '@marlo/core/services/locale/date-picker';
import { formatDay } from '@marlo/core/utils/dates';
import { CalendarLabelsDirective } from '@marlo/core/directives/calendar-labels.directive';
import { NgbDateStruct, NgbDatepicker, NgbDatepickerI18n } from '@ng-bootstrap/ng-bootstrap/datepicker';

/** Without lists of months and years there is room for the month's whole name. */
@Injectable()
class SchedulerI18n extends DatePickerI18n {
  override getMonthLabel({ year, month }: NgbDateStruct): string {
    // The datepicker counts months from 1, `Date` from 0: month 3 of 2024 becomes `new Date(2024,
    // 2)`, the first of March.
    return formatDay(new Date(year, month - 1), 'MMMM YYYY');
  }

  override getDayAriaLabel({ year, month, day }: NgbDateStruct): string {
    // Built from local parts, so no time zone can shift the day.
    return formatDay(new Date(year, month - 1, day), 'dddd, LL');
  }
}

/** A month's calendar on which the user picks a day. */
@Component({
  selector: 'scheduler',
  imports: [CalendarLabelsDirective, NgbDatepicker],
  providers: [{ provide: NgbDatepickerI18n, useClass: SchedulerI18n }],
  template: `
    <ngb-datepicker
      navigation="arrows"
      outsideDays="hidden"
      [firstDayOfWeek]="firstDayOfWeek"
      [minDate]="minDate()!"
      [maxDate]="maxDate()!"
      (dateSelect)="onDateSelect($event)"
    />
  `,
  styles: `
    @use 'calendar';

    ngb-datepicker {
      display: block;
      max-width: 28rem;
      margin-inline: auto;
      border: 0;
      color: var(--text-primary);

      @include calendar.looks;
    }
  `,
  host: { style: 'display: block' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SchedulerComponent {
  private readonly adapter = inject(DateNativeAdapter);

  readonly contact = input<Contact | null>();
  readonly taskType = input<TaskType | null>();
  /**
   * May be empty: the `!` in the template only satisfies the type checker. The same holds for
   * `maxDate`.
   */
  readonly minDate = input<NgbDateStruct | null>();
  readonly maxDate = input<NgbDateStruct | null>();
  /** Local midnight of the picked day, at every tap. */
  readonly datePickerSelect = output<Date>();

  /**
   * Null until the first pick. It is not bound to the datepicker, so setting it from outside does
   * not move the selection.
   */
  readonly dateModel = signal<Date | null>(null);

  /**
   * Read once, when the component is created.
   */
  protected readonly firstDayOfWeek = firstDayOfWeek();

  protected onDateSelect(day: NgbDateStruct): void {
    const date = this.adapter.toModel(day)!;
    // Set before the event goes out, so that a listener reading `dateModel` finds the new day.
    this.dateModel.set(date);
    this.datePickerSelect.emit(date);
  }
}
