import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { tagLabel } from '@marlo/core/services/contacts/tag-label';
import { MarloModalService } from '../../services/marlo-modal.service';

/** One tag filter of a campaign: what is chosen, and the way to change it. */
@Component({
  selector: 'campaign-autocompleter',
  imports: [TranslationRootModule],
  template: `
    <button type="button" class="list-row" (click)="presentTagsSelectModal()">
      <span class="list-row__text">
        <span>{{ label() }}</span>
        @if (preselectedItems().length) {
          <span class="list-row__title">{{ chosenText() }}</span>
        }
      </span>
      <span class="component__action">{{ (preselectedItems().length ? 'change' : 'select') | transloco }}</span>
    </button>
  `,
  styles: `
    @use 'list-row';

    :host {
      display: block;
    }

    .component__action {
      color: var(--link);
      font-weight: var(--font-weight-medium);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CampaignAutoCompleterComponent {
  private readonly modalService = inject(MarloModalService);

  readonly label = input('');
  /** Heads the selector. */
  readonly placeholder = input('');
  readonly items = input<readonly string[]>([]);
  readonly preselectedItems = input<readonly string[]>([]);

  /** At every tap in the selector: the choice counts however that is closed. */
  readonly onUpdated = output<string[]>();

  protected readonly chosenText = computed(() => this.preselectedItems().map(tagLabel).join(', '));

  presentTagsSelectModal(): void {
    void this.modalService.open(
      () =>
        import('../../contacts/editing/tag-selector-modal/tag-selector-modal.component').then(
          m => m.TagSelectorModalComponent,
        ),
      {
        heading: this.placeholder(),
        tags: this.items(),
        selectedTags: this.preselectedItems(),
        onToggle: tags => this.onUpdated.emit(tags),
      },
    );
  }
}
