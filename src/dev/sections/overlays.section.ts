/*
 * Shows what floats above the page: a popover, two tooltips and a modal with a date picker. The
 * popover is steered by a signal on this page, while the modal is handed to the service and not
 * tracked here.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { ArrowPosition } from '@marlo/ui-kit/marlo-popover/marlo-popover.enums';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { LONG_TEXT } from '../kit-samples';

/**
 * The relative position makes the anchor the reference box for absolutely positioned content
 * inside it, and justify-self keeps it from stretching across a grid cell.
 */
@Component({
  selector: 'kit-overlays',
  imports: [UiKitMobileModule],
  template: `
    <section id="overlays">
      <h2>marlo-popover and marlo-info-tooltip</h2>
      <div class="anchor">
        <marlo-button type="STANDARD" text="Open the popover" (onClick)="isOpen.set(true)" />
        <marlo-popover
          closeLabel="Close"
          [maxWidth]="280"
          [open]="isOpen()"
          [arrowPosition]="ArrowPosition.Top"
          [showCloseButton]="true"
          (hasClosed)="isOpen.set(false)"
        >
          <p class="panel">{{ longText }}</p>
        </marlo-popover>
      </div>
      <div class="row surface">
        On the left
        <marlo-info-tooltip tooltipTitle="Reach-outs" tooltipText="People who would love to hear from you." />
        and far on the right
        <marlo-info-tooltip icon="tooltip" tooltipText="Without a title, above or below the icon." [iconSize]="24" />
      </div>
      <marlo-button type="STANDARD" text="Open a modal" (onClick)="openModal()" />
    </section>
  `,
  styles: `
    .anchor {
      position: relative;
      justify-self: start;
    }

    .panel {
      padding: var(--space-4);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class OverlaysSection {
  private readonly modalService = inject(MarloModalService);

  /**
   * A template can read only members of its class, so the imported enum needs a field to be usable
   * there.
   */
  protected readonly ArrowPosition = ArrowPosition;
  /**
   * The button sets it to true and the popover's closing event sets it back. Without that second
   * step it would stay true, and the next tap would set the same value and change nothing.
   */
  protected readonly isOpen = signal(false);
  protected readonly longText = LONG_TEXT;

  /**
   * Loads the modal's code on demand. The returned promise is dropped on purpose, as no answer is
   * used.
   */
  protected openModal(): void {
    void this.modalService.open(() => import('./overlays-modal.component').then(m => m.KitModalComponent));
  }
}
