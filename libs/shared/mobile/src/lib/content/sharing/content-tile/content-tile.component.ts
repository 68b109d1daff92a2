import { ChangeDetectionStrategy, Component, computed, input, linkedSignal } from '@angular/core';
import { Content } from '@marlo/core/classes/content/content';

/** An item's picture, or a glyph where it has none or the picture doesn't load. Who places it gives it its size. */
@Component({
  selector: 'content-tile',
  template: `
    @if (picture(); as address) {
      <img alt="" loading="lazy" [src]="address" (error)="picture.set('')" />
    } @else {
      <i aria-hidden="true" [class]="icon() ?? (content()?.url ? 'icon-chain' : 'icon-note')"></i>
    }
  `,
  styles: `
    @use 'mixins';

    :host {
      @include mixins.icon-tile(2.75rem);

      position: relative;
      overflow: hidden;
    }

    img {
      position: absolute;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentTileComponent {
  readonly content = input<Content>();
  /** The glyph's class, in place of the one for the item's kind. */
  readonly icon = input<string>();

  private readonly address = computed(() => this.content()?.getImageURL());
  protected readonly picture = linkedSignal(this.address);
}
