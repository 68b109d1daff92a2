import { ConnectedPosition } from '@angular/cdk/overlay';
import { Directive, computed, input, model, output } from '@angular/core';
import { ArrowPosition, HorizontalPosition, VerticalPosition } from './marlo-popover.enums';

export interface PopoverOrigin {
  vertical: VerticalPosition;
  horizontal: HorizontalPosition;
}

const ARROW_DEPTH = 12;

/** A panel that floats at the box of the positioned element around it. */
@Directive({
  // a tap in the panel is none on what lies around the anchor
  host: { '(click)': '$event.stopPropagation()' },
})
export abstract class PopoverBase {
  readonly open = model(false);
  /** The point of the anchor at which the panel hangs. */
  readonly anchorOrigin = input<PopoverOrigin>({
    vertical: VerticalPosition.Bottom,
    horizontal: HorizontalPosition.Left,
  });
  /** The point of the panel that lies there. */
  readonly transformOrigin = input<PopoverOrigin>({
    vertical: VerticalPosition.Top,
    horizontal: HorizontalPosition.Left,
  });
  readonly minWidth = input<number | string>('');
  /** The panel's width. */
  readonly maxWidth = input<number | string>('');
  readonly attachBackdrop = input(true);
  readonly showCloseButton = input(false);
  /** Names the close button for those who can't see its cross. */
  readonly closeLabel = input<string>();
  readonly arrowPosition = input(ArrowPosition.None);

  readonly hasClosed = output<void>();

  readonly arrowOffsetX = computed(
    () =>
      ({ [ArrowPosition.Left as string]: ARROW_DEPTH, [ArrowPosition.Right]: -ARROW_DEPTH })[this.arrowPosition()] ?? 0,
  );
  readonly arrowOffsetY = computed(
    () =>
      ({ [ArrowPosition.Top as string]: ARROW_DEPTH, [ArrowPosition.Bottom]: -ARROW_DEPTH })[this.arrowPosition()] ?? 0,
  );
  /** Where along its side the arrow sits. */
  readonly arrowAnchor = computed(() => {
    switch (this.arrowPosition()) {
      case ArrowPosition.None:
        return 'none';
      case ArrowPosition.Left:
      case ArrowPosition.Right:
        return this.transformOrigin().vertical;
      default:
        return this.transformOrigin().horizontal;
    }
  });
  readonly preferredPosition = computed<ConnectedPosition>(() => ({
    offsetX: this.arrowOffsetX(),
    offsetY: this.arrowOffsetY(),
    originX: this.anchorOrigin().horizontal,
    originY: this.anchorOrigin().vertical,
    overlayX: this.transformOrigin().horizontal,
    overlayY: this.transformOrigin().vertical,
  }));
  protected readonly positions = computed(() => [this.preferredPosition()]);

  toggle(): void {
    this.open.update(open => !open);
  }

  /** A modal around the popover must not close with it. */
  protected keydown(event: KeyboardEvent): void {
    if (event.key === 'Escape') {
      event.stopPropagation();
      this.close();
    }
  }

  close(): void {
    this.open.set(false);
    this.hasClosed.emit();
  }
}
