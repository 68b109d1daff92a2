import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';

/** The frame of the modals that give many contacts a type. Lists placed in it share the room that is left. */
@Component({
  selector: 'bulk-categorize-layout',
  imports: [ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout
      [text]="isSaving() ? ('processing_ellipsis' | transloco) : text()"
      [disabled]="isSaving() || disabled()"
      (callback)="callback.emit()"
    >
      <div class="screen">
        <h1 [innerHTML]="'bold_categorize_contacts' | translocoHtml"></h1>
        @if (hasFailed()) {
          <p class="component__refusal" role="alert">{{ 'contacts_not_moved' | transloco }}</p>
        }
        <ng-content />
      </div>
    </modal-layout>
  `,
  styleUrl: './bulk-categorize-layout.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkCategorizeLayoutComponent {
  /** The action button's text. */
  readonly text = input.required<string>();
  readonly isSaving = input(false);
  readonly disabled = input(false);
  readonly hasFailed = input(false);
  readonly callback = output<void>();
}
