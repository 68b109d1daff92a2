import { ElementRef, Injectable, inject } from '@angular/core';
import { MarloModalService } from './marlo-modal.service';

/**
 * Closes the modal that a component is shown in, and no other, however often it is asked.
 * Components provide it for themselves.
 */
@Injectable()
export class OwnModal {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modalService = inject(MarloModalService);

  /** Tells those who can't see it which modal has opened. */
  name(text: string): void {
    this.element.closest('ion-modal')?.shadowRoot?.querySelector('[role=dialog]')?.setAttribute('aria-label', text);
  }

  dismiss(data?: unknown): void {
    const id = this.element.closest('ion-modal')?.id;
    if (id) {
      void this.modalService.dismiss(data, id);
    }
  }
}
