import { Directive, ElementRef, computed, inject, input, model, signal, viewChild } from '@angular/core';
import { DateNativeAdapter, DatePickerDateFormatter, firstDayOfWeek } from '@marlo/core/services/locale/date-picker';
import { NgbDateStruct } from '@ng-bootstrap/ng-bootstrap/datepicker';

/** A date, picked from a calendar that opens at a tap. */
@Directive({
  // a tap in the calendar is none on what lies around the field
  host: { '(click)': '$event.stopPropagation()' },
})
export abstract class DatepickerBase {
  protected readonly adapter = inject(DateNativeAdapter);
  protected readonly formatter = inject(DatePickerDateFormatter);

  readonly dateModel = model<Date>();
  readonly placeholder = input('');
  /** Names the field; without it, the placeholder does. */
  readonly ariaLabel = input<string>();

  protected readonly firstDayOfWeek = firstDayOfWeek();
  protected readonly isOpen = signal(false);
  protected readonly day = computed(() => this.adapter.fromModel(this.dateModel()));
  protected readonly text = computed(() => this.formatter.format(this.day()));

  private readonly field = viewChild.required<ElementRef<HTMLElement>>('field');

  protected toggle(event: Event): void {
    event.preventDefault();
    this.isOpen.update(isOpen => !isOpen);
  }

  protected pick(day: NgbDateStruct): void {
    this.dateModel.set(this.adapter.toModel(day) ?? undefined);
    this.close();
  }

  /** A modal around the field must not close with it. */
  protected keydown(event: KeyboardEvent): void {
    if (event.key === 'Escape') {
      event.stopPropagation();
      this.close();
    }
  }

  private close(): void {
    this.isOpen.set(false);
    this.field().nativeElement.focus();
  }
}
