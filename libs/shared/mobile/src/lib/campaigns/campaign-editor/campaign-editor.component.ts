import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { prospectStatusLabel } from '@marlo/core/classes/contacts/contact-type-label';
import { ACCOUNT_STATUSES, AddCampaignBaseComponent } from '@marlo/core/components/campaigns/add-campaign.base';
import { ContactTypeLabelComponent } from '@marlo/core/components/common/contact-type-label.component';
import { ProspectStatus } from '@marlo/core/constants/contacts/contact-types';
import { ShortTextDirective } from '@marlo/core/directives/short-text.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { timeOf } from '@marlo/core/utils/calendar-day';
import { formatDay } from '@marlo/core/utils/dates';
import { InputDatepickerComponent } from '@marlo/ui-kit/input-datepicker/input-datepicker.component';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';
import { STATUS_CHOICES } from '../../prospects/status-selector/status-choices';
import { OwnModal } from '../../services/own-modal';
import { CampaignFilterEditorComponent } from '../campaign-filter-editor/campaign-filter-editor.component';

/** A campaign's form, and the question that follows a change of its filters. Its host has the save button. */
@Component({
  selector: 'campaign-editor',
  imports: [
    CampaignFilterEditorComponent,
    ContactTypeLabelComponent,
    FormsModule,
    InputDatepickerComponent,
    PrimaryButtonComponent,
    ShortTextDirective,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './campaign-editor.component.html',
  styleUrl: './campaign-editor.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CampaignEditorComponent extends AddCampaignBaseComponent {
  private readonly ownModal = inject(OwnModal);
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);

  readonly disabled = this.buttonDisabled;

  private readonly endTime = computed(() => timeOf(this.editingCampaign().date_expired ?? null));
  protected readonly endDate = computed(() => (this.endTime() ? new Date(this.endTime()) : undefined));
  protected readonly endText = computed(() => formatDay(this.endDate(), 'LL'));
  protected readonly consultantLabel = computed(() => this.marloUser()?.getConsultantLabel(true) ?? '');
  protected readonly accountStatuses = ACCOUNT_STATUSES;
  /** Who has said no is no prospect any more. An older list may still ask for them. */
  protected readonly prospectStatuses = computed(() =>
    STATUS_CHOICES.filter(
      ({ status }) =>
        status !== ProspectStatus.NOT_INTERESTED || this.baseCampaign?.prospect_status_include.includes(status),
    ),
  );
  protected readonly statusLabel = prospectStatusLabel;

  close(): void {
    this.ownModal.dismiss();
  }
}
