import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Toast, ToastButton, ToastService } from './toast.service';

/** Stands once in the app's frame. */
@Component({
  selector: 'toasts',
  templateUrl: './toasts.component.html',
  styleUrl: './toasts.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'status' },
})
export class ToastsComponent {
  private readonly toastService = inject(ToastService);

  protected readonly toasts = this.toastService.toasts;

  /** It may lie over what the user needs next. One that asks something stays. */
  protected putAway(toast: Toast): void {
    if (!toast.buttons.length) {
      this.toastService.close(toast);
    }
  }

  protected press(toast: Toast, { handler }: ToastButton): void {
    this.toastService.close(toast);
    handler?.();
  }
}
