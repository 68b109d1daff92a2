import { ElementRef, Injectable, inject } from '@angular/core';
import { MarloModalService } from './marlo-modal.service';

/**
 * Closes the modal that a component is shown in, and no other, however often it is asked.
 * Components provide it for themselves. As a public `ownModal`, it tells openers the type of the answer.
 */
@Injectable()
export class OwnModal<Result = unknown> {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modalService = inject(MarloModalService);

  /** Tells those who can't see it which modal has opened, and which step takes the place of the one that they tapped. */
  name(text: string): void {
    const dialog = this.element.closest('ion-modal')?.shadowRoot?.querySelector<HTMLElement>('[role=dialog]');
    const isNextStep = !!dialog?.ariaLabel && dialog.ariaLabel !== text;
    dialog?.setAttribute('aria-label', text);
    if (isNextStep && document.activeElement === document.body) {
      dialog.focus({ preventScroll: true });
    }
  }

  dismiss(data?: Result): void {
    const modal = this.element.closest('ion-modal');
    // a later modal may bear the id of one that has closed
    if (modal?.isConnected) {
      void this.modalService.dismiss(data, modal.id);
    }
  }
}
