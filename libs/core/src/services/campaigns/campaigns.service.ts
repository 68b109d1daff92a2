import { Injectable, inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import { Campaign } from '../../classes/tasks/campaign';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { TasksQuery } from '../../store/queries/tasks.query';
import * as rules from './campaign-rules';
import { MarloBaseService } from '../rest/marlo-base.service';
import { longCall } from '../rest/request-context';
import { writeEachIfAny } from '../rest/bulk-write';

interface CampaignWithTasks {
  campaign: Values<Campaign>;
  tasks: Values<Task>[];
}

/** The user's campaigns in the back end, and the rules that go with them. */
@Injectable({ providedIn: 'root' })
export class CampaignsService extends MarloBaseService {
  private readonly tasksQuery = inject(TasksQuery);

  readonly endPoints = {
    campaigns: '/api/v1/{user_pk}/campaigns',
    campaignsSinceDate: '/api/v1/{user_pk}/campaigns?since_date_timestamp={since_date_timestamp}',
    campaignsAutoTasks: '/api/v1/{user_pk}/campaigns-auto-tasks',
    campaignByID: '/api/v1/{user_pk}/campaigns/{campaign_id}',
  };

  listCampaigns(user: MarloUser): Observable<Campaign[]> {
    return this.list(Campaign, this.url(this.endPoints.campaigns, { user_pk: user.pk }));
  }

  listCampaignsSinceDate(user: MarloUser, sinceDate: string): Observable<Campaign[]> {
    return this.list(
      Campaign,
      this.url(this.endPoints.campaignsSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate }),
    );
  }

  createCampaign(campaign: Campaign, user: MarloUser): Observable<Campaign> {
    return this.create(campaign, {
      url: this.url(this.endPoints.campaigns, { user_pk: user.pk }),
      read: values => new Campaign(values),
      latest: since => this.listCampaignsSinceDate(user, since),
    });
  }

  /** The campaign, and the tasks that the back end made for it, as it sent them: none where its answer got lost. */
  createCampaignWithTasks(campaign: Campaign, user: MarloUser): Observable<[Campaign, Values<Task>[]?]> {
    let tasks: Values<Task>[] | undefined;
    return this.create(campaign, {
      url: this.url(this.endPoints.campaignsAutoTasks, { user_pk: user.pk }),
      options: longCall(),
      read: (answer: CampaignWithTasks) => {
        tasks = answer.tasks;
        return new Campaign(answer.campaign);
      },
      latest: since => this.listCampaignsSinceDate(user, since),
    }).pipe(map(created => [created, tasks]));
  }

  updateCampaign(campaign: Campaign, user: MarloUser): Observable<Campaign> {
    return this.patch<Values<Campaign>>(this.campaignUrl(campaign, user), campaign).pipe(
      map(values => new Campaign(values)),
    );
  }

  deleteCampaign(campaign: Campaign, user: MarloUser): Observable<Campaign> {
    return this.http.delete(this.campaignUrl(campaign, user)).pipe(this.answerDeleted(campaign));
  }

  createMultipleCampaigns(campaigns: readonly Campaign[], user: MarloUser): Observable<Campaign[]> {
    return writeEachIfAny(campaigns, campaign => this.createCampaign(campaign, user));
  }

  updateMultipleCampaigns(campaigns: readonly Campaign[], user: MarloUser): Observable<Campaign[]> {
    return writeEachIfAny(campaigns, campaign => this.updateCampaign(campaign, user));
  }

  deleteMultipleCampaigns(campaigns: readonly Campaign[], user: MarloUser): Observable<Campaign[]> {
    return writeEachIfAny(campaigns, campaign => this.deleteCampaign(campaign, user));
  }

  getContactsForCampaignFilters(campaign: Campaign, contacts: readonly Contact[]): Contact[] {
    return rules.selectContacts(campaign, contacts, contact => this.tasksQuery.isContactDoNotContact(contact));
  }

  createReachoutTasksForCampaign(campaign: Campaign, contacts: readonly Contact[]): Task[] {
    return this.getNewTasksForCampaign(campaign, contacts, []);
  }

  getNewTasksForCampaign(campaign: Campaign, contacts: readonly Contact[], existingTasks: readonly Task[]): Task[] {
    return this.compareTasks(campaign, contacts, existingTasks).created;
  }

  getUpdatableTasksForCampaign(
    campaign: Campaign,
    contacts: readonly Contact[],
    existingTasks: readonly Task[],
  ): Task[] {
    return this.compareTasks(campaign, contacts, existingTasks).kept;
  }

  getDeletedTasksForCampaign(campaign: Campaign, contacts: readonly Contact[], existingTasks: readonly Task[]): Task[] {
    return this.compareTasks(campaign, contacts, existingTasks).removed;
  }

  readonly createReachoutTasksForCampaignContact = rules.createReachoutTasksForCampaignContact;
  readonly updateTasksForCampaign = rules.updateTasksForCampaign;
  readonly hasCampaignUpdated = rules.hasCampaignUpdated;
  readonly hasCampaignUpdatedName = rules.hasCampaignUpdatedName;
  readonly hasCampaignUpdatedDate = rules.hasCampaignUpdatedDate;
  readonly hasCampaignUpdatedContactTypes = rules.hasCampaignUpdatedContactTypes;
  readonly hasCampaignUpdatedContactAccountStatus = rules.hasCampaignUpdatedContactAccountStatus;
  readonly hasCampaignUpdatedProspectStatus = rules.hasCampaignUpdatedProspectStatus;
  readonly hasCampaignUpdatedFilters = rules.hasCampaignUpdatedFilters;
  readonly isCampaignExpiring = rules.isCampaignExpiring;
  readonly isCampaignExpired = rules.isCampaignExpired;

  compareTasks(campaign: Campaign, contacts: readonly Contact[], existingTasks: readonly Task[]): rules.CampaignTasks {
    return rules.compareTasks(campaign, this.getContactsForCampaignFilters(campaign, contacts), existingTasks);
  }

  private campaignUrl(campaign: Campaign, user: MarloUser): string {
    return this.url(this.endPoints.campaignByID, { user_pk: user.pk, campaign_id: campaign.id });
  }
}
