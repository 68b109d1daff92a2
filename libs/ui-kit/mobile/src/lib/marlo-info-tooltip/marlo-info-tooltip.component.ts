import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  OnDestroy,
  computed,
  inject,
  input,
  signal,
} from '@angular/core';

/** The one that is open: a second one closes the first. */
const opened = signal<MarloInfoTooltipComponent | undefined>(undefined);

/** An icon that explains something at a tap. */
@Component({
  selector: 'marlo-info-tooltip',
  templateUrl: './marlo-info-tooltip.component.html',
  styleUrl: './marlo-info-tooltip.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloInfoTooltipComponent implements OnDestroy {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly tooltipTitle = input<string>();
  readonly tooltipText = input<string>();
  readonly icon = input('vq-info-outline');
  /** In pixels. */
  readonly iconSize = input(16);

  readonly tooltipPos = signal<'bottom' | 'top'>('bottom');
  readonly tooltipXPos = signal(0);
  readonly tooltipArrowXPos = signal(0);
  protected readonly isOpen = computed(() => opened() === this);

  ngOnDestroy(): void {
    if (this.isOpen()) {
      opened.set(undefined);
    }
  }

  iconClick(event: Event): void {
    event.stopPropagation();
    this.place();
    opened.set(this);
  }

  msgClick(event: Event): void {
    event.stopPropagation();
    opened.set(undefined);
  }

  /** On the side with more room; from an icon further right, the box begins halfway to it. */
  private place(): void {
    const { left, top } = this.host.getBoundingClientRect();
    const shift = left >= window.innerWidth / 3 ? left / 2 : 0;
    this.tooltipXPos.set(0 - shift);
    this.tooltipArrowXPos.set(shift + this.iconSize() / 2);
    this.tooltipPos.set(top + this.iconSize() / 2 > window.innerHeight / 2 ? 'top' : 'bottom');
  }
}
