/*
 * Turns a country code into the address of an SVG and shows that picture at a set width. Without a
 * code, or once loading has failed, the template renders no image.
 */
import { ChangeDetectionStrategy, Component, computed, input, signal } from '@angular/core';

export const FLAG_SRC_BASE = '/assets/img/flags/';

/** A country's flag; nothing where there is no picture of it. */
@Component({
  selector: 'marlo-flag',
  template: `
    @if (flagSrc() && !imageError()) {
      <img [alt]="isoCountryCode()" [src]="flagSrc()" (error)="imageError.set(true)" />
    }
  `,
  styles: `
    :host {
      display: inline-block;
      line-height: 0;
    }

    img {
      width: 100%;
      border-radius: 0.125rem;
      box-shadow: 0 0 0 1px var(--item-border-light);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[style.width.px]': 'size()' },
})
export class MarloFlagComponent {
  readonly isoCountryCode = input<string>();
  /** Its width, in pixels. */
  readonly size = input(20);

  readonly imageError = signal(false);
  /**
   * Lowercases the code, so "DE" gives "/assets/img/flags/de.svg". The empty string for a missing
   * code is falsy and keeps the img out.
   */
  readonly flagSrc = computed(() => {
    const code = this.isoCountryCode();
    return code ? `${FLAG_SRC_BASE}${code.toLowerCase()}.svg` : '';
  });
}
