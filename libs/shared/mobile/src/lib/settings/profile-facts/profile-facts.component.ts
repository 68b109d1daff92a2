import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** What a profile shows and the user can't change here. */
@Component({
  selector: 'profile-facts',
  imports: [TranslationRootModule],
  template: `
    <dl class="list">
      @for (fact of facts(); track fact.label) {
        @if (fact.value) {
          <div class="list-row">
            <dt>{{ fact.label | transloco }}</dt>
            <dd class="option">{{ fact.value }}</dd>
          </div>
        }
      }
    </dl>
  `,
  styles: `
    @use '../options';

    /* a long address takes a line of its own rather than break */
    .list-row {
      flex-wrap: wrap;
      row-gap: 0;
    }

    .option {
      flex-basis: auto;
    }

    dt {
      max-width: 45%;
      padding-block: var(--space-1);
      color: var(--text-secondary);
    }

    dd {
      margin: 0;
      text-align: end;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProfileFactsComponent {
  /** Labels are keys. A fact without a value is left out. */
  readonly facts = input.required<readonly { label: string; value: string | undefined }[]>();
}
