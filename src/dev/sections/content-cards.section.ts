/*
 * Shows content cards built from the library in the store, with one item for each category. The
 * same reduced list feeds both layouts: its first two items over the full width, then the whole of
 * it in a grid. The user and the folders come from the store too and are undefined until it emits.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ContentFoldersFacade } from '@marlo/core/store/facades/content-folders.facade';
import { ContentFacade } from '@marlo/core/store/facades/content.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { ContentItemComponent } from '@marlo/shared/content/items/content-item/content-item.component';
import { CountriesSelectorBreakoutComponent } from '@marlo/shared/content/items/countries-selector-breakout/countries-selector-breakout.component';

@Component({
  selector: 'kit-content-cards',
  imports: [ContentItemComponent, CountriesSelectorBreakoutComponent],
  template: `
    <section id="content-cards">
      <h2>Choosing countries</h2>
      <countries-selector-breakout label="Countries" placeholder="Type a country" [preselectedItems]="['All']" />
      <h2>Cards over the full width</h2>
      @for (content of contents().slice(0, 2); track content.key) {
        <content-item [content]="content" [marloUser]="user()" [fullWidthCard]="true" [isFeatured]="$first" />
      }
      <h2>One card of each kind, the first two in a folder</h2>
      <div class="grid">
        @for (content of contents(); track content.key) {
          <content-item [content]="content" [marloUser]="user()" [currentFolder]="$index < 2 ? folders()?.[0] : null" />
        }
      </div>
    </section>
  `,
  styles: `
    .grid {
      display: grid;
      gap: var(--space-4);
      grid-template-columns: 1fr 1fr;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ContentCardsSection {
  /**
   * Starts as an empty list, so the computed below can map it before the store has answered.
   */
  private readonly library = toSignal(inject(ContentFacade).content$, { initialValue: [] });

  protected readonly user = toSignal(inject(UserFacade).marloUser$);
  /**
   * The first two cards of the grid get the first folder, or undefined while there is none; the
   * others get null.
   */
  protected readonly folders = toSignal(inject(ContentFoldersFacade).userFolders$);
  /**
   * A Map keeps one value for each key, so the last item of a category wins, yet it stays where
   * the category first appeared. Items a, b and c with the categories 1, 2 and 1 give c, b.
   */
  protected readonly contents = computed(() => [
    ...new Map(this.library().map(content => [content.category, content])).values(),
  ]);
}
