/*
 * Loads one campaign by its ID and shows it in an editor inside a modal layout. The layout owns
 * the save button and the editor owns the saving: a press calls saveCampaign on the child editor,
 * whose signals in turn decide whether the button is shown and enabled. The editor exists only
 * once the campaign has arrived, so everything read from it has to cope with its absence.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, viewChild } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { selectEntitiesCampaign } from '@marlo/core/store/selectors/campaigns.selectors';
import { follow } from '@marlo/core/utils/follow';
import { filter } from 'rxjs';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { closeWithRecord } from '../../services/close-with-record';
import { OwnModal } from '../../services/own-modal';
import { CampaignEditorComponent } from '../campaign-editor/campaign-editor.component';

@Component({
  selector: 'edit-campaign-modal',
  imports: [CampaignEditorComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [title]="'edit_custom_list' | transloco"
      [text]="title()"
      [showButton]="!isAsking()"
      [disabled]="disabled()"
      [eventName]="EventNames.CustomLists"
      [eventProperties]="{ action: 'save_campaign' }"
      (callback)="campaignEditor()?.saveCampaign()"
    >
      @if (campaign(); as campaign) {
        <campaign-editor [campaign]="campaign" [editing]="true" />
      }
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EditCampaignModalComponent {
  private readonly tasksQuery = inject(TasksQuery);

  /**
   * The filter in the lookup below drops empty results, so a campaign that vanishes from the store
   * does not blank the editor.
   */
  readonly customListId = input.required<string>();

  /** A deleted one stays while the screen closes. */
  protected readonly campaign = follow(this.customListId, id =>
    this.tasksQuery.getCampaignByCampaignID(id).pipe(filter(Boolean)),
  );
  protected readonly campaignEditor = viewChild(CampaignEditorComponent);

  /**
   * With no editor yet the fallback keeps saving disabled; a false from the editor passes through,
   * as ?? replaces only null and undefined.
   */
  readonly disabled = computed(() => this.campaignEditor()?.disabled() ?? true);
  /** The editor's question has buttons of its own. */
  protected readonly isAsking = computed(() => !!this.campaignEditor()?.showFiltersUpdate());
  /** Of the save button. */
  readonly title = computed(() => (this.isAsking() ? '' : translate('save')));
  protected readonly EventNames = EventNames;

  constructor() {
    // Taken here because inject needs an injection context, which the dismiss callback cannot
    // count on when it runs.
    const ownModal = inject(OwnModal);
    closeWithRecord(selectEntitiesCampaign, this.campaign, () => ownModal.dismiss());
  }
}
