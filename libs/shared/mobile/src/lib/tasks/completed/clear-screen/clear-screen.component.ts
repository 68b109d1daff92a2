import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

const anyOf = (items: readonly string[]) => items[Math.floor(Math.random() * items.length)];

/** A picture and a word of praise, both picked by chance. */
@Component({
  selector: 'clear-screen',
  imports: [TranslationRootModule],
  template: `
    <img alt="" width="200" height="160" [src]="'/assets/img/' + image" />
    <p>{{ message | transloco }}</p>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 200px);
      gap: var(--space-3);
      height: 100%;
      place-content: center;
      font-size: var(--font-size-xl);
      font-weight: var(--font-weight-bold);
      line-height: 1.25;
      text-align: center;
    }

    img {
      width: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ClearScreenComponent {
  private readonly allImages = ['clear_screen_1.svg', 'clear_screen_2.svg', 'clear_screen_3.svg'];
  private readonly allMessages = ['youre_a_rockstar', 'on_a_scale_from_1_to_awesome'];

  readonly message = anyOf(this.allMessages);
  readonly image = anyOf(this.allImages);
}
