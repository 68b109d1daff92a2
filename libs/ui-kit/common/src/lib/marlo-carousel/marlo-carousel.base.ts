import {
  ChangeDetectorRef,
  Directive,
  ElementRef,
  afterRenderEffect,
  computed,
  contentChildren,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { runOutsideZone } from '@marlo/core/utils/run-outside-zone';
import { fromEvent, map, startWith } from 'rxjs';
import { prefersReducedMotion } from '@marlo/core/utils/display-settings';
import { MarloCarouselSlideComponent } from '../marlo-carousel-slide/marlo-carousel-slide.component';
import { SpinnerSize, SpinnerType } from '../marlo-loader-spinner/marlo-loader-spinner.enums';
import { glide } from './glide';

/** What holds from a width of the screen on. */
export interface CarouselBreakpoint {
  width: number;
  slidesToShow: number;
  slideGap?: number;
}

/** A row of slides that follows the finger and comes to rest on a slide. */
@Directive()
export abstract class CarouselBase {
  private readonly changeDetector = inject(ChangeDetectorRef);

  /** A fraction shows a part of the next slide. */
  readonly slidesToShow = input(1);
  readonly slideGap = input(8);
  readonly slidesOffsetBefore = input(0);
  readonly slidesOffsetAfter = input(0);
  readonly transitionDuration = input(500);
  /** After the last slide comes the first. */
  readonly loop = input(false);
  readonly showArrows = input(true);
  readonly showArrowsGradient = input(true);
  readonly centerSlides = input(false);
  readonly height = input<number>();
  readonly carouselBreakpoints = input<readonly CarouselBreakpoint[]>();
  readonly emptyMessage = input<string>();

  private readonly content = contentChildren(MarloCarouselSlideComponent);
  protected readonly row = viewChild<ElementRef<HTMLElement>>('row');
  private readonly screenWidth = toSignal(
    fromEvent(window, 'resize').pipe(
      startWith(null),
      map(() => window.innerWidth),
    ),
    { requireSync: true },
  );

  readonly slides = signal<readonly MarloCarouselSlideComponent[] | undefined>(undefined);
  readonly numSlides = computed(() => this.slides()?.length ?? 0);
  readonly loading = computed(() => !this.slides());
  readonly empty = computed(() => !this.loading() && !this.numSlides());

  /** By their width; of two with the same width, the later one. */
  readonly breakpoints = computed(() => new Map(this.carouselBreakpoints()?.map(entry => [entry.width, entry])));
  /** The widest one that the screen reaches. */
  private readonly breakpoint = computed(() =>
    this.breakpoints().get(Math.max(...[...this.breakpoints().keys()].filter(width => width <= this.screenWidth()))),
  );
  /** How the slides stand at the screen's present width. */
  readonly swipeConfig = computed(() => ({
    slidesPerView: this.breakpoint()?.slidesToShow ?? this.slidesToShow(),
    spaceBetween: this.breakpoint()?.slideGap || this.slideGap(),
  }));

  /** In an endless row, the slide at its left end. */
  private readonly first = signal(0);
  /** Ends the move that is under way. */
  protected readonly moving = signal<AbortController | undefined>(undefined);

  /** The slide that this move goes to, if the row can rest on it. */
  private target?: number;

  protected readonly spinnerSize = SpinnerSize.Small;
  protected readonly spinnerType = SpinnerType.Blank;

  constructor() {
    afterRenderEffect(() => this.refreshSlides());
  }

  refreshSlides(): void {
    this.slides.set(this.content());
  }

  next(): void {
    this.step(1);
  }

  prev(): void {
    this.step(-1);
  }

  select(index: number): void {
    const slide = this.slideElements()[index];
    if (slide) {
      const { scrollWidth, clientWidth } = this.row()!.nativeElement;
      const left = this.restingPlace(slide);
      this.target = left <= scrollWidth - clientWidth + 1 || this.loop() ? index : undefined;
      void this.moveTo(left);
    }
  }

  /** A further class of the root. */
  protected modifier(): string {
    return '';
  }

  /** The slide's place in the row. */
  protected order(index: number): number {
    return (index - this.first() + this.numSlides()) % this.numSlides();
  }

  /** An endless row keeps slides on both sides of the one that it rests on. */
  protected settle(): void {
    if (this.loop() && !this.moving()) {
      this.turn(this.current(), Math.floor(this.numSlides() / 2));
    }
  }

  private async moveTo(left: number): Promise<void> {
    this.moving()?.abort();
    const moving = new AbortController();
    this.moving.set(moving);
    const duration = prefersReducedMotion() ? 0 : this.transitionDuration();
    await runOutsideZone(() => glide(this.row()!.nativeElement, left, duration, moving.signal));
    if (this.moving() === moving) {
      this.moving.set(undefined);
    }
  }

  private step(by: 1 | -1): void {
    if (!this.slideElements().length) {
      return;
    }
    // quick clicks add up
    const current =
      this.moving() && this.target !== undefined ? Math.min(this.target, this.numSlides() - 1) : this.current();
    if (this.loop()) {
      this.turn(current, by > 0 ? 0 : this.numSlides() - 1);
    }
    this.select(this.loop() ? (current + by + this.numSlides()) % this.numSlides() : current + by);
  }

  /** Moves the ring of slides on until a slide has the given place; on the screen, that slide stays where it is. */
  private turn(index: number, place: number): void {
    const row = this.row()!.nativeElement;
    const slide = this.slideElements()[index];
    const before = slide.offsetLeft - row.scrollLeft;
    this.first.set((index - place + this.numSlides()) % this.numSlides());
    this.changeDetector.detectChanges();
    row.scrollLeft = slide.offsetLeft - before;
  }

  /** The slide that the row rests on. */
  protected current(): number {
    const { scrollLeft } = this.row()!.nativeElement;
    const distances = this.slideElements().map(slide => Math.abs(this.restingPlace(slide) - scrollLeft));
    return distances.indexOf(Math.min(...distances));
  }

  private restingPlace(slide: HTMLElement): number {
    return slide.offsetLeft - this.slidesOffsetBefore();
  }

  private slideElements(): HTMLElement[] {
    return [...(this.row()?.nativeElement.children ?? [])] as HTMLElement[];
  }
}
