import { Directive, input, signal } from '@angular/core';
import { Content } from '../../../classes/content/content';

@Directive()
export abstract class ContentsAvatarStackerBaseComponent {
  readonly contents = input<readonly Content[] | null>();

  /** The items whose picture does not load, by their `key`. */
  readonly missingImages = signal<Readonly<Record<string, true>>>({});

  protected markMissing({ key }: Content): void {
    this.missingImages.update(keys => ({ ...keys, [key]: true }));
  }
}
