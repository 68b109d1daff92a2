import { ChangeDetectionStrategy, Component, computed, viewChild } from '@angular/core';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { CampaignEditorComponent } from '../campaign-editor/campaign-editor.component';

@Component({
  selector: 'add-campaign-modal',
  imports: [CampaignEditorComponent, ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout
      [text]="'create' | transloco"
      [disabled]="disabled()"
      [eventName]="EventNames.CustomLists"
      [eventProperties]="{ action: 'save_campaign' }"
      (callback)="create()"
    >
      <campaign-editor><h1 [innerHTML]="'a_new_list' | translocoHtml"></h1></campaign-editor>
    </modal-layout>
  `,
  styles: `
    @use 'mixins';

    h1 {
      @include mixins.modal-heading;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddCampaignModalComponent {
  private readonly campaignEditor = viewChild(CampaignEditorComponent);

  readonly disabled = computed(() => this.campaignEditor()?.disabled() ?? true);
  protected readonly EventNames = EventNames;

  create(): void {
    this.campaignEditor()?.saveCampaign();
  }
}
