import { ChangeDetectionStrategy, Component, ElementRef, inject, input, model, signal } from '@angular/core';
import { uniqueId } from '@marlo/ui-kit-web/abstracts/unique-id';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';

/** A glyph that explains something while it has the pointer or the focus, on the side with more room. */
@Component({
  selector: 'marlo-info-tooltip',
  imports: [MarloIconComponent],
  templateUrl: './marlo-info-tooltip.component.html',
  styleUrl: './marlo-info-tooltip.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '(window:load)': 'place()',
    '(window:resize)': 'place()',
    '(window:scroll)': 'place()',
    '(pointerenter)': 'show()',
    '(focusin)': 'show()',
    '(document:keydown.escape)': 'isDismissed.set(true)',
  },
})
export class MarloInfoTooltipComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly tooltipText = input<string>();
  readonly icon = input('vq-info-outline');
  /** In pixels. */
  readonly iconSize = input(16);
  readonly iconColor = input('brand-primary');
  /** The bubble's top in the window. */
  readonly tooltipYPos = model<number>();

  readonly tooltipPos = signal<'left' | 'right'>('right');
  readonly maxTooltipWidth = signal(320);

  /** Escape hides the bubble until it is asked for again. */
  protected readonly isDismissed = signal(false);
  protected readonly bubbleId = uniqueId('tooltip');

  /** The window tells nothing of a list that scrolls inside it, so each showing measures too. */
  protected show(): void {
    this.isDismissed.set(false);
    this.place();
  }

  protected place(): void {
    const { left, top } = this.host.getBoundingClientRect();
    const middle = left + this.iconSize() / 2;
    const opensLeft = middle > window.innerWidth / 2;
    this.tooltipYPos.set(top);
    this.tooltipPos.set(opensLeft ? 'left' : 'right');
    this.maxTooltipWidth.set((opensLeft ? middle : window.innerWidth - middle) - this.iconSize());
  }
}
