import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { InputDatepickerComponent } from '@marlo/ui-kit/input-datepicker/input-datepicker.component';

/** A modal keeps the focus to itself, but not from what opens out of it. */
@Component({
  selector: 'kit-modal',
  imports: [InputDatepickerComponent],
  template: `<input-datepicker ariaLabel="Date in a modal" [(dateModel)]="date" />`,
  styles: `
    :host {
      display: block;
      padding: var(--space-4);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitModalComponent {
  protected readonly date = signal<Date | undefined>(new Date(2026, 2, 5));
}
