import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { translate } from '@jsverse/transloco';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ListWrites } from '@marlo/core/components/campaigns/list-writes';
import { ContactType, becomesProspect } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { CustomListsFacade } from '@marlo/core/store/facades/custom-lists.facade';
import { selectEntitiesCampaign } from '@marlo/core/store/selectors/campaigns.selectors';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { Store } from '@ngrx/store';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { closeWithRecord } from '../../services/close-with-record';
import { MarloModalIDs, MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { openEditCampaign } from '../edit-campaign-modal/open-edit-campaign';

/** What can be done with one custom list. Each action takes the sheet's place above the list. */
@Component({
  selector: 'campaign-actions-modal',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block custom [text]="title">
        <action-sheet-button
          icon="icon-plus-thin"
          [text]="'add_a_contact' | transloco"
          (click)="presentContactSelectModal(); $event.stopPropagation()"
        />
        <action-sheet-button
          icon="icon-edit-outline"
          [text]="'edit' | transloco"
          (click)="presentEditCampaign(); $event.stopPropagation()"
        />
        <action-sheet-button
          warning
          icon="icon-trashcan-outline"
          [text]="'delete' | transloco"
          (click)="presentDeleteConfirm(); $event.stopPropagation()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CampaignActionsModalComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly router = inject(Router);
  private readonly listWrites = inject(ListWrites);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly customListsFacade = inject(CustomListsFacade);
  private readonly contacts = inject(Store).selectSignal(selectEntitiesContact);

  readonly campaign = input.required<Campaign>();

  /** The same in every language. */
  protected readonly title = 'Actions';
  private readonly handOver = { closeFirst: () => this.modalService.dismissUntilMilestone() };

  constructor() {
    closeWithRecord(selectEntitiesCampaign, this.campaign, () => this.close());
  }

  async presentContactSelectModal(): Promise<void> {
    const picked = await this.modalService.open(
      () => import('../../contacts/list/contact-select/contact-select.component').then(m => m.ContactSelectComponent),
      {},
      this.handOver,
    );
    if (picked?.contact) {
      await this.addTaskForContact(picked.contact);
    }
  }

  async addTaskForContact(contact: Contact): Promise<void> {
    const added = await this.listWrites.add(this.campaign(), contact);
    // the user may have sorted them meanwhile
    const newest = this.contacts()[contact.id];
    if (added && newest && newest.contact_type === contact.contact_type && becomesProspect(newest)) {
      void this.contactsFacade.updateContact(newest.withType(ContactType.Prospect));
    }
  }

  presentEditCampaign(): void {
    openEditCampaign(this.modalService, this.campaign().id, this.handOver);
  }

  async presentDeleteConfirm(): Promise<void> {
    const campaign = this.campaign();
    this.modalService.dismissUntilMilestone();
    const isSure = await this.modalService.confirm({
      heading: translate('delete_permanently'),
      modalText: translate('global.message.deletePrompt', { name: campaign.name }),
      confirmationText: translate('delete'),
      danger: true,
    });
    if (isSure) {
      void this.customListsFacade.deleteCustomList(campaign);
      void this.router.navigate(['/app/lists']);
      void this.modalService.dismiss({ didDelete: true }, MarloModalIDs.CustomList);
    }
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
