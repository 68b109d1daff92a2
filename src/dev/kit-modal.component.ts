import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';

/** A modal keeps the focus to itself, but not from what opens out of it. */
@Component({
  selector: 'kit-modal',
  imports: [UiKitMobileModule],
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
