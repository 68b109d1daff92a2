import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { translate } from '@jsverse/transloco';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { ContactType, becomesProspect } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { createReachoutTasksForCampaignContact } from '@marlo/core/services/campaigns/campaign-rules';
import { ReachOutsUnderWay } from '@marlo/core/services/campaigns/reach-outs-under-way';
import { unskipTask } from '@marlo/core/services/tasks/task-rules';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { CustomListsFacade } from '@marlo/core/store/facades/custom-lists.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { selectEntitiesCampaign } from '@marlo/core/store/selectors/campaigns.selectors';
import { firstValueFrom } from 'rxjs';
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
  private readonly reachOutsUnderWay = inject(ReachOutsUnderWay);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly customListsFacade = inject(CustomListsFacade);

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

  /** Whether or not the filters take them. */
  async addTaskForContact(contact: Contact): Promise<void> {
    const campaign = this.campaign();
    const tasks = await firstValueFrom(this.tasksQuery.getTasksForCampaign(campaign.id));
    const existingContactIDS = tasks.filter(task => !task.skipped).map(task => task.contact_id);
    if (existingContactIDS.includes(contact.id) || this.reachOutsUnderWay.contactIdsFor(campaign.id).has(contact.id)) {
      return;
    }
    const skippedTask = tasks.find(task => task.skipped && task.contact_id === contact.id);
    const task = new Task({ ...createReachoutTasksForCampaignContact(campaign, contact), created_by_marlo: false });
    void this.reachOutsUnderWay.during(
      [task],
      skippedTask ? this.tasksFacade.updateTask(unskipTask(skippedTask)) : this.tasksFacade.addTask(task),
    );
    if (becomesProspect(contact)) {
      void this.contactsFacade.updateContact(new Contact({ ...contact, contact_type: ContactType.Prospect }));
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
