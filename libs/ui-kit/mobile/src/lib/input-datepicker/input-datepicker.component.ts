import { CdkConnectedOverlay, CdkOverlayOrigin } from '@angular/cdk/overlay';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';
import { FormsModule } from '@angular/forms';
import { DateNativeAdapter, DatePickerDateFormatter, DatePickerI18n } from '@marlo/core/services/locale/date-picker';
import { NgbDateAdapter, NgbDateStruct, NgbDatepicker, NgbDatepickerI18n } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { MarloIconComponent } from '../marlo-icon/marlo-icon.component';

/** A date, picked from a calendar that opens at a tap. */
@Component({
  selector: 'input-datepicker',
  imports: [CdkConnectedOverlay, CdkOverlayOrigin, FormsModule, MarloIconComponent, NgbDatepicker],
  providers: [
    { provide: NgbDateAdapter, useExisting: DateNativeAdapter },
    { provide: NgbDatepickerI18n, useExisting: DatePickerI18n },
  ],
  templateUrl: './input-datepicker.component.html',
  styleUrl: './input-datepicker.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // a tap in the calendar is none on what lies around the field
  host: { '(click)': '$event.stopPropagation()' },
})
export class InputDatepickerComponent {
  private readonly adapter = inject(DateNativeAdapter);
  private readonly formatter = inject(DatePickerDateFormatter);

  readonly dateModel = model<Date>();
  readonly placeholder = input('');
  /** Names the field; without it, the placeholder does. */
  readonly ariaLabel = input<string>();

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
