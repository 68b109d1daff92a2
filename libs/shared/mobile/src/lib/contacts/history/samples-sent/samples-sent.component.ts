import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SamplesSentBaseComponent } from '@marlo/core/components/contacts/samples/samples-sent.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { RecentHistoryItemComponent } from '../recent-history-item/recent-history-item.component';

@Component({
  selector: 'samples-sent',
  imports: [RecentHistoryItemComponent, TranslationRootModule],
  template: `
    @if (sentSamples()?.length) {
      <section class="section">
        <h2 class="section-heading">{{ 'samples_sent' | transloco }}</h2>
        <ul class="list">
          @for (sample of sentSamples(); track sample.id) {
            @if (sample.sample_ids?.length) {
              <li>
                <recent-history-item
                  [contact]="contact()"
                  [contactHistoryItem]="sample"
                  [smallVersion]="smallVersion()"
                  [detailsVisible]="detailsVisible()"
                />
              </li>
            }
          }
        </ul>
      </section>
    }
  `,
  styles: `
    @use 'list-row';
    @use 'screen';

    :host {
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SamplesSentComponent extends SamplesSentBaseComponent {
  /** Changes nothing here. */
  readonly showActions = input(true);
}
