/*
 * Keeps its dialog in a template that is drawn only while it is attached to a CDK overlay. The
 * overlay is created once the view is ready, then attached and detached for each showing, and
 * disposed of with the component. Backdrop, Escape and the close button all end in the same
 * dismissal.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import { OverlayRef, createGlobalPositionStrategy, createOverlayRef } from '@angular/cdk/overlay';
import { TemplatePortal } from '@angular/cdk/portal';
import {
  AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  Injector,
  OnDestroy,
  TemplateRef,
  ViewContainerRef,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { uniqueId } from '@marlo/ui-kit-web/abstracts/unique-id';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';

/** A dialog in the middle of the window. Its backdrop and widths are read once, when its view is ready. */
@Component({
  selector: 'marlo-center-modal',
  imports: [CdkTrapFocus, MarloIconComponent],
  template: `
    <ng-template #frame>
      <div
        class="component"
        role="dialog"
        cdkTrapFocus
        [cdkTrapFocusAutoCapture]="true"
        [attr.aria-modal]="attachBackdrop()"
        [attr.aria-labelledby]="titleId"
      >
        <div class="component__header">
          <h2 class="component__title" tabindex="-1" cdkFocusInitial [id]="titleId">{{ title() }}</h2>
          @if (showCloseButton()) {
            <button type="button" class="component__close" [attr.aria-label]="closeLabel()" (click)="dismissModal()">
              <marlo-icon icon="cross" [size]="20" />
            </button>
          }
        </div>
        <ng-content />
      </div>
    </ng-template>
  `,
  styleUrl: './marlo-center-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloCenterModalComponent implements AfterViewInit, OnDestroy {
  private readonly injector = inject(Injector);
  private readonly viewContainer = inject(ViewContainerRef);

  readonly title = input<string>();
  readonly attachBackdrop = input(true);
  readonly backdropTransparent = input(false);
  readonly showCloseButton = input(true);
  /** Names the close button for those who can't see its cross. */
  readonly closeLabel = input<string>();
  /**
   * The CDK takes a number as pixels. With the default maximum of 100%, a window 360 pixels wide
   * narrows the 500 to 360.
   */
  readonly width = input<number | string>(500);
  readonly minWidth = input<number | string>();
  readonly maxWidth = input<number | string>('100%');

  readonly isDismissed = output<boolean>();

  protected readonly titleId = uniqueId('title');
  /**
   * A required query throws when read too early; `openModal` reads it only once the overlay
   * exists.
   */
  private readonly frame = viewChild.required<TemplateRef<unknown>>('frame');
  private overlay?: OverlayRef;

  ngAfterViewInit(): void {
    const hasBackdrop = this.attachBackdrop();
    this.overlay = createOverlayRef(this.injector, {
      positionStrategy: createGlobalPositionStrategy(this.injector).centerHorizontally().centerVertically(),
      hasBackdrop,
      backdropClass: ['modal-backdrop', ...(this.backdropTransparent() ? ['modal-backdrop--transparent'] : [])],
      width: this.width(),
      minWidth: this.minWidth(),
      maxWidth: this.maxWidth(),
    });
    // both streams end with the overlay
    this.overlay.backdropClick().subscribe(({ detail }) => {
      // not the second half of a double click that has opened it
      if (detail < 2) {
        // The browser counts quick clicks in `detail`: a single click has 1 and dismisses, the
        // second of a pair has 2 and is passed over.
        this.dismissModal();
      }
    });
    this.overlay.keydownEvents().subscribe(({ key }) => {
      // the keyboard may do what the pointer may
      if (key === 'Escape' && (hasBackdrop || this.showCloseButton())) {
        // With neither backdrop nor close button, Escape does nothing, and the owner has to call
        // `dismissModal`.
        this.dismissModal();
      }
    });
  }

  ngOnDestroy(): void {
    // Takes an open dialog away too, but without emitting `isDismissed`.
    this.overlay?.dispose();
  }

  /**
   * Does nothing before the view is ready or while the dialog is open; attaching twice would
   * throw.
   */
  openModal(): void {
    if (this.overlay && !this.overlay.hasAttached()) {
      this.overlay.attach(new TemplatePortal(this.frame(), this.viewContainer));
    }
  }

  /**
   * Emits before it detaches, so listeners run while the dialog is still attached. It emits on a
   * closed dialog too. The overlay is kept for the next opening.
   */
  dismissModal(): void {
    this.isDismissed.emit(true);
    this.overlay?.detach();
  }
}
