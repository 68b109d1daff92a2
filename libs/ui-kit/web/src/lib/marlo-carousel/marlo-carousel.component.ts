import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, ElementRef, inject, input } from '@angular/core';
import { CarouselBase } from '@marlo/ui-kit-web/marlo-carousel/marlo-carousel.base';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';
import { MarloLoaderSpinnerComponent } from '../marlo-loader-spinner/marlo-loader-spinner.component';

/** Pixels that the mouse may slip during a click. */
const CLICK_SLACK = 3;

/** A row of slides, moved by its arrows, the arrow keys, the wheel or by dragging. */
@Component({
  selector: 'marlo-carousel',
  imports: [MarloIconComponent, MarloLoaderSpinnerComponent, NgTemplateOutlet],
  templateUrl: '../../../../common/src/lib/marlo-carousel/marlo-carousel.html',
  styleUrls: ['../../../../common/src/lib/marlo-carousel/marlo-carousel.scss', './marlo-carousel.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '(pointerdown)': 'grab($event)',
    '(pointermove)': 'drag($event)',
    '(pointerup)': 'release($event)',
    '(pointercancel)': 'release($event)',
    '(dragstart)': '$event.preventDefault()',
  },
})
export class MarloCarouselComponent extends CarouselBase {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly showArrowsOnHover = input(false);

  /** Where the mouse took hold of the row. */
  private grip?: { x: number; scrollLeft: number; slide: number };
  private wasDragged = false;

  constructor() {
    super();
    // letting go of a slide is no click on it
    this.host.addEventListener(
      'click',
      event => {
        if (this.wasDragged && event.detail) {
          event.stopPropagation();
          event.preventDefault();
        }
      },
      true,
    );
  }

  protected override modifier(): string {
    return this.showArrowsOnHover() ? 'component--arrows-on-hover' : '';
  }

  /** Fingers scroll the row by themselves. */
  protected grab({ pointerType, button, clientX, target }: PointerEvent): void {
    const row = this.row()?.nativeElement;
    const element = target as Element;
    this.wasDragged = false;
    if (pointerType === 'mouse' && button === 0 && row?.contains(element) && !element.closest('input, textarea')) {
      this.grip = { x: clientX, scrollLeft: row.scrollLeft, slide: this.current() };
    }
  }

  protected drag({ clientX, pointerId, buttons }: PointerEvent): void {
    const row = this.row()?.nativeElement;
    if (!row || !this.grip || !buttons) {
      this.grip = undefined;
      return;
    }
    if (!this.wasDragged && Math.abs(clientX - this.grip.x) > CLICK_SLACK) {
      this.wasDragged = true;
      this.host.setPointerCapture(pointerId);
      // a move like any other: the row doesn't snap meanwhile
      this.moving.set(new AbortController());
    }
    if (this.wasDragged) {
      row.scrollLeft = this.grip.scrollLeft + this.grip.x - clientX;
    }
  }

  /** However short the drag was, it brings the next slide. */
  protected release({ clientX }: PointerEvent): void {
    if (this.grip && this.wasDragged) {
      const nearest = this.current();
      this.moving.set(undefined);
      if (nearest !== this.grip.slide) {
        this.select(nearest);
      } else if (clientX < this.grip.x) {
        this.next();
      } else {
        this.prev();
      }
    }
    this.grip = undefined;
  }
}
