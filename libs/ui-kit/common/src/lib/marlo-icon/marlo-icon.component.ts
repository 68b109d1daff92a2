import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** One glyph of the icon font, with a caption where it has one. */
@Component({
  selector: 'marlo-icon',
  template: `
    <span class="component">
      <i [class]="'icon icon-' + icon()" aria-hidden="true"></i>
      @if (label()) {
        <span class="component__label">{{ label() }}</span>
      }
    </span>
  `,
  styleUrl: './marlo-icon.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[style.font-size]': 'size() / 16 + "rem"', '[style.color]': 'cssColor()' },
})
export class MarloIconComponent {
  readonly icon = input<string>();
  readonly label = input<string>();
  /** In pixels at the phone's normal text size. */
  readonly size = input(24);
  /** A colour of CSS, or the name of one of the theme's, such as "text-primary". */
  readonly color = input('inherit');

  protected readonly cssColor = computed(() => {
    const color = this.color();
    if (color === 'inherit') {
      return null;
    }
    return /^[a-z-]+$/.test(color) ? `var(--${color}, ${color})` : color;
  });
}
