import { ScrollingModule } from '@angular/cdk/scrolling';
import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { tagLabel } from '@marlo/core/services/contacts/tag-label';
import { searchText } from '@marlo/core/utils/texts';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { NoFilterResultsComponent } from '../../../common/no-filter-results/no-filter-results.component';
import { OwnModal } from '../../../services/own-modal';

/** Picks any number of tags out of a list. */
@Component({
  selector: 'tag-selector-modal',
  imports: [
    ModalLayoutComponent,
    NoFilterResultsComponent,
    ScrollingModule,
    TranslationRootModule,
    ViewportSizeDirective,
  ],
  providers: [OwnModal],
  templateUrl: './tag-selector-modal.component.html',
  styleUrl: './tag-selector-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TagSelectorModalComponent {
  readonly ownModal = inject<OwnModal<{ selectedTags: string[] }>>(OwnModal);

  readonly tags = input<readonly string[]>([]);
  readonly selectedTags = input<readonly string[]>([]);
  /** For a choice that is not of tags to add. */
  readonly heading = input<string>();
  /** Told of every tap, so that the choice also counts where the modal closes without an answer. */
  readonly onToggle = input<(selectedTags: string[]) => void>();

  private readonly chosen = linkedSignal(() => this.selectedTags());
  protected readonly tagLabel = tagLabel;
  protected readonly searchTerm = signal('');
  protected readonly filteredTags = computed(() => {
    const text = searchText(this.searchTerm());
    return this.tags().filter(tag => searchText(tagLabel(tag)).includes(text));
  });

  protected onSearch(event: Event): void {
    this.searchTerm.set((event.target as HTMLInputElement).value);
  }

  protected selectTag(tag: string): void {
    this.chosen.update(chosen => (chosen.includes(tag) ? chosen.filter(other => other !== tag) : [...chosen, tag]));
    this.onToggle()?.([...this.chosen()]);
  }

  protected isSelected(tag: string): boolean {
    return this.chosen().includes(tag);
  }

  protected close(): void {
    this.ownModal.dismiss({ selectedTags: [...this.chosen()] });
  }
}
