import {
  Directive,
  ElementRef,
  OnChanges,
  afterEveryRender,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import {
  Placement,
  Size,
  TooltipPosition,
  UNPLACED,
  calculateTooltipProperties,
  positionTooltipRelationally,
  toPixels,
} from './tooltip-placement';

function sizeOf(element: HTMLElement | null): Size {
  return { width: element?.offsetWidth ?? 0, height: element?.offsetHeight ?? 0 };
}

/** Places the bubble of a tour: at a point of the element around it, which must be positioned, or beside its host. */
@Directive()
export abstract class TooltipBaseComponent implements OnChanges {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly step = input<number | null>();
  readonly title = input<string | null>();
  readonly copy = input<string | null>();
  readonly position = input<TooltipPosition | null>();
  /** Marks a step that waits for the user; the bubble looks the same. */
  readonly interactive = input(false, { transform: booleanAttribute });
  readonly isPositionedExactly = input(false, { transform: booleanAttribute });
  readonly positionX = input<number | null | undefined>(0);
  readonly positionY = input<number | null | undefined>(0);
  /** "px" or "%". */
  readonly unitsX = input<string | null | undefined>('px');
  readonly unitsY = input<string | null | undefined>('px');
  /** A side, "center", or "auto-v" and "auto-h" for the side with more room. */
  readonly tooltipAlignment = input<string | null | undefined>('auto-v');
  readonly nextStepNumber = output<{ step: number; manual: true }>();

  protected readonly stepDisplay = this.step;
  protected readonly titleDisplay = this.title;
  protected readonly copyDisplay = this.copy;

  private readonly elementRef = viewChild<ElementRef<HTMLElement>>('tooltip');
  private readonly placement = signal<Placement>(UNPLACED, {
    // a box without a size is placed after every render, which must not cause the next one
    equal: (a, b) => JSON.stringify(a) === JSON.stringify(b),
  });
  private isPositioned = false;

  protected readonly tooltipStyles = computed(() => this.placement().box);
  protected readonly arrowStyles = computed(() => ({ transformOrigin: 'right', ...this.placement().arrow }));
  protected readonly positionClass = computed(() => (this.position() ? `component--${this.position()}` : ''));

  constructor() {
    afterEveryRender(() => {
      if (!this.isPositioned) {
        this.positionTooltip();
      }
    });
  }

  ngOnChanges(): void {
    this.isPositioned = false;
  }

  /** For a control that moves the tour on. */
  updateStep(step: number): void {
    this.nextStepNumber.emit({ step: step + 1, manual: true });
  }

  private positionTooltip(): void {
    const box = sizeOf(this.elementRef()?.nativeElement ?? null);
    this.isPositioned = box.width > 0 && box.height > 0;
    if (this.isPositionedExactly()) {
      this.positionTooltipExactly(box);
    } else {
      this.placement.set(positionTooltipRelationally(this.position(), box));
    }
  }

  private positionTooltipExactly(box: Size): void {
    const frame = sizeOf(this.host.parentElement);
    if (!frame.width || !frame.height) {
      this.isPositioned = false;
      return;
    }
    const x = toPixels(this.positionX(), this.unitsX(), frame.width);
    const y = toPixels(this.positionY(), this.unitsY(), frame.height);
    this.placement.set(calculateTooltipProperties(this.tooltipAlignment(), x, y, box, frame));
  }
}
