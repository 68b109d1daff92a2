/*
 * Joins a text field to a calendar in an overlay, both working on the date model inherited from
 * the base class. A picked day and a typed text each end in that model first, and the event is
 * then emitted from it.
 */
import { CdkConnectedOverlay, CdkOverlayOrigin } from '@angular/cdk/overlay';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  inject,
  output,
  viewChild,
} from '@angular/core';
import { FormsModule } from '@angular/forms';
import { DateNativeAdapter, DatePickerI18n } from '@marlo/core/services/locale/date-picker';
import { CalendarLabelsDirective } from '@marlo/core/directives/calendar-labels.directive';
import { DatepickerBase } from '@marlo/ui-kit-web/input-datepicker/input-datepicker.base';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';
import { NgbDateAdapter, NgbDateStruct, NgbDatepicker, NgbDatepickerI18n } from '@ng-bootstrap/ng-bootstrap/datepicker';

/** A date, typed or picked from a calendar that opens at a click or by the down arrow. */
@Component({
  selector: 'input-datepicker',
  imports: [
    CalendarLabelsDirective,
    CdkConnectedOverlay,
    CdkOverlayOrigin,
    FormsModule,
    MarloIconComponent,
    NgbDatepicker,
  ],
  templateUrl: './input-datepicker.component.html',
  styleUrls: ['../../../../common/src/lib/input-datepicker/input-datepicker.scss', './input-datepicker.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: NgbDateAdapter, useExisting: DateNativeAdapter },
    { provide: NgbDatepickerI18n, useExisting: DatePickerI18n },
  ],
  host: { '(focusout)': 'closeBehind($event)' },
})
export class InputDatepickerComponent extends DatepickerBase {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  /** Nothing, where the typed text is no date. */
  readonly datePickerSelect = output<Date | undefined>();

  private readonly calendar = viewChild(NgbDatepicker);

  /**
   * The base class goes first, so that the event carries the model as it stands after the pick.
   */
  protected override pick(day: NgbDateStruct): void {
    super.pick(day);
    this.datePickerSelect.emit(this.dateModel());
  }

  protected read(field: HTMLInputElement): void {
    // An adapter result of null becomes undefined, the model's only form of "no date".
    this.dateModel.set(this.adapter.toModel(this.formatter.parse(field.value)) ?? undefined);
    // Set by hand, so the field shows the model's text in place of what was typed.
    field.value = this.text();
    this.datePickerSelect.emit(this.dateModel());
  }

  /**
   * Keeps the key from its usual effect, such as scrolling the page.
   */
  protected enterCalendar(event: Event): void {
    event.preventDefault();
    this.isOpen.set(true);
    // The calendar exists only once the opened overlay has rendered. The injector is passed
    // because an event handler has no injection context.
    afterNextRender(() => this.calendar()?.focus(), { injector: this.injector });
  }

  protected closeBehind({ relatedTarget }: FocusEvent): void {
    // Without a `relatedTarget`, as when the whole window loses the focus, the calendar stays
    // open.
    if (relatedTarget && !this.host.contains(relatedTarget as Node)) {
      this.isOpen.set(false);
    }
  }
}
