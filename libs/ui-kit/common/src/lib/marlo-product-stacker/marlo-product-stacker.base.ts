import { Directive, computed, input, signal } from '@angular/core';

const MOST_PRODUCTS = 5;

/** What the stacker needs of a product, whichever kind of record it is. */
interface PicturedProduct {
  id: string;
  picture?: string;
  image_url?: string;
}

/** The first few of a group of products, and how many they are. */
@Directive()
export abstract class ProductStackerBase {
  readonly products = input<readonly PicturedProduct[] | undefined>([]);
  readonly medium = input(false);

  /** The ids of the products whose picture does not load. */
  readonly missingImages = signal<Readonly<Record<string, true>>>({});

  protected readonly shown = computed(() => (this.products() ?? []).slice(0, MOST_PRODUCTS));

  protected markMissing(id: string): void {
    this.missingImages.update(ids => ({ ...ids, [id]: true }));
  }
}
