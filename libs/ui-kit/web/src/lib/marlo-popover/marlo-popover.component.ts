/*
 * Shows a panel in a CDK overlay and, when it has a backdrop, traps the focus inside it. An effect
 * that runs after rendering waits until the panel's element exists. It then calls holdFocus and
 * registers the function it gets back as cleanup, so the trap ends when the panel goes or the
 * effect runs again.
 */
import { FocusTrapFactory } from '@angular/cdk/a11y';
import { CdkConnectedOverlay, CdkOverlayOrigin } from '@angular/cdk/overlay';
import { ChangeDetectionStrategy, Component, ElementRef, afterRenderEffect, inject, viewChild } from '@angular/core';
import { PopoverBase } from '@marlo/ui-kit-web/marlo-popover/marlo-popover.base';

/** A panel at the box of the positioned element around it. Behind a backdrop, it holds the focus while it is open. */
@Component({
  selector: 'marlo-popover',
  imports: [CdkConnectedOverlay, CdkOverlayOrigin],
  templateUrl: '../../../../common/src/lib/marlo-popover/marlo-popover.html',
  styleUrl: '../../../../common/src/lib/marlo-popover/marlo-popover.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloPopoverComponent extends PopoverBase {
  private readonly focusTraps = inject(FocusTrapFactory);
  private readonly panel = viewChild<ElementRef<HTMLElement>>('panel');

  constructor() {
    super();
    afterRenderEffect(onCleanup => {
      const panel = this.panel()?.nativeElement;
      if (panel && this.attachBackdrop()) {
        onCleanup(this.holdFocus(panel));
      }
    });
  }

  /** Yields what gives the focus back. */
  private holdFocus(panel: HTMLElement): () => void {
    // Read before the trap moves the focus; later, the active element would be one in the panel.
    const opener = document.activeElement as HTMLElement | null;
    const trap = this.focusTraps.create(panel);
    // False means that nothing inside can take the focus, so the panel takes it itself.
    if (!trap.focusFirstTabbableElement({ preventScroll: true })) {
      panel.tabIndex = 0;
      panel.focus({ preventScroll: true });
    }
    return () => {
      trap.destroy();
      opener?.focus();
    };
  }
}
