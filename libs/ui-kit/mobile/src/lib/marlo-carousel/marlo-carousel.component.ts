import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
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
import { MarloCarouselSlideComponent } from '../marlo-carousel-slide/marlo-carousel-slide.component';
import { MarloIconComponent } from '../marlo-icon/marlo-icon.component';
import { MarloLoaderSpinnerComponent } from '../marlo-loader-spinner/marlo-loader-spinner.component';
import { SpinnerSize, SpinnerType } from '../marlo-loader-spinner/marlo-loader-spinner.enums';
import { glide } from './glide';

/** What holds from a width of the screen on. */
export interface CarouselBreakpoint {
  width: number;
  slidesToShow: number;
  slideGap?: number;
}

/** A row of slides that follows the finger and comes to rest on a slide. */
@Component({
  selector: 'marlo-carousel',
  imports: [MarloIconComponent, MarloLoaderSpinnerComponent, NgTemplateOutlet],
  templateUrl: './marlo-carousel.component.html',
  styleUrl: './marlo-carousel.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloCarouselComponent {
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
  private readonly row = viewChild<ElementRef<HTMLElement>>('row');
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

  /** The widest breakpoint that the screen reaches; of two with the same width, the later one. */
  private readonly breakpoint = computed(() =>
    (this.carouselBreakpoints() ?? [])
      .filter(({ width }) => width <= this.screenWidth())
      .reduce<CarouselBreakpoint | undefined>(
        (best, next) => (best && best.width > next.width ? best : next),
        undefined,
      ),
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
      void this.moveTo(this.restingPlace(slide));
    }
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
    const duration = matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : this.transitionDuration();
    await runOutsideZone(() => glide(this.row()!.nativeElement, left, duration, moving.signal));
    if (this.moving() === moving) {
      this.moving.set(undefined);
    }
  }

  private step(by: 1 | -1): void {
    const current = this.current();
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
  private current(): number {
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
