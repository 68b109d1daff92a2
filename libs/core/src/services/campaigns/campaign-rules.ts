import { Campaign } from '../../classes/tasks/campaign';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { dayStart, isSameDay, timeOf } from '../../utils/calendar-day';
import { unskipTask } from '../tasks/task-rules';

/** Whom a campaign takes, which tasks follow from that, and what an edit of it changed. */

/** A contact's words of one kind, of which a campaign may ask for some. */
type Words = (contact: Contact) => readonly (string | undefined)[];

const productTagsOf: Words = contact => contact.system_tags;
const tagsOf: Words = contact => contact.tags;
const placesOf: Words = ({ city, region, country }) => [city, region, country].filter(place => !!place);

/** The contacts that pass the campaign's filters, each once. Exclusions win over inclusions. */
export function selectContacts(
  campaign: Campaign,
  contacts: readonly Contact[],
  isBarred: (contact: Contact) => boolean,
): Contact[] {
  const { partner_products_tags_include, tags_include, geo_tags_include } = campaign;
  let selected = contacts.filter(contact => hasTypeAndStatus(campaign, contact));
  if (partner_products_tags_include.length || tags_include.length) {
    selected = once([
      ...carrying(partner_products_tags_include, productTagsOf, selected),
      ...carrying(tags_include, tagsOf, selected),
    ]);
  }
  if (geo_tags_include.length) {
    selected = once(carrying(geo_tags_include, placesOf, selected));
  }
  return selected.filter(contact => !isExcluded(campaign, contact) && !isBarred(contact));
}

/** Prospects are judged by their stage, everybody else by the back office's account status. */
function hasTypeAndStatus(campaign: Campaign, contact: Contact): boolean {
  const { contact_types_include, prospect_status_include, contact_account_status_include } = campaign;
  const { contact_type, prospect_status, account_status } = contact;
  if (!contact_type || !contact_types_include.includes(contact_type)) {
    return false;
  }
  if (contact_type === ContactType.Prospect) {
    return !prospect_status_include.length || (!!prospect_status && prospect_status_include.includes(prospect_status));
  }
  return (
    !contact_account_status_include.length ||
    !account_status ||
    account_status === 'unknown' ||
    contact_account_status_include.includes(account_status)
  );
}

function isExcluded(campaign: Campaign, contact: Contact): boolean {
  const { partner_products_tags_exclude, tags_exclude, geo_tags_exclude } = campaign;
  return (
    hasAny(partner_products_tags_exclude, productTagsOf, contact) ||
    hasAny(tags_exclude, tagsOf, contact) ||
    hasAny(geo_tags_exclude, placesOf, contact)
  );
}

function hasAny(wanted: readonly string[], wordsOf: Words, contact: Contact): boolean {
  return wanted.some(word => wordsOf(contact).includes(word));
}

/** For each word in its order, the contacts that carry it. */
function carrying(wanted: readonly string[], wordsOf: Words, contacts: readonly Contact[]): Contact[] {
  return wanted.flatMap(word => contacts.filter(contact => wordsOf(contact).includes(word)));
}

function once<T>(items: readonly T[]): T[] {
  return [...new Set(items)];
}

export function createReachoutTasksForCampaignContact(campaign: Campaign, contact: Contact): Task {
  return new Task({
    task_type: TaskType.CampaignReachout,
    campaign_id: campaign.id,
    contact_id: contact.id,
    date_assigned: new Date(),
    date_expired: campaign.date_expired,
  });
}

/** How a campaign's tasks compare with the contacts that it takes now. */
export interface CampaignTasks {
  /** Reach-outs to make. */
  created: Task[];
  /** Reach-outs whose contact is still taken, done and skipped ones too. */
  kept: Task[];
  /** Open reach-outs whose contact is not taken any more. */
  removed: Task[];
}

export function compareTasks(campaign: Campaign, selected: readonly Contact[], tasks: readonly Task[]): CampaignTasks {
  const selectedIds = new Set<string | undefined>(selected.map(contact => contact.id));
  const contactsWithTask = new Set(tasks.map(task => task.contact_id));
  const reachouts = tasks.filter(task => task.task_type === TaskType.CampaignReachout);
  return {
    created: selected
      .filter(contact => !contactsWithTask.has(contact.id))
      .map(contact => createReachoutTasksForCampaignContact(campaign, contact)),
    kept: reachouts.filter(task => selectedIds.has(task.contact_id)),
    removed: reachouts.filter(task => !task.completed && !selectedIds.has(task.contact_id)),
  };
}

/** Copies of those tasks that must be saved again: with the campaign's new last day, or brought back. */
export function updateTasksForCampaign(campaign: Campaign, tasks: readonly Task[], unskipTasks: boolean): Task[] {
  return tasks.flatMap(task => {
    // one without a last day was put off until after the list's end
    const isMoved = !!task.date_expired && !isSameDay(task.dateExpired, campaign.date_expired);
    const isBroughtBack = !!task.skipped && unskipTasks;
    const { date_expired } = campaign;
    const moved = isMoved ? new Task({ ...task, date_expired, date_expired_timestamp: null }) : task;
    return isMoved || isBroughtBack ? [isBroughtBack ? unskipTask(moved) : moved] : [];
  });
}

export function hasCampaignUpdatedName(base: Campaign, test: Campaign): boolean {
  return base.name !== test.name;
}

export function hasCampaignUpdatedDate(base: Campaign, test: Campaign): boolean {
  return !isSameDay(base.date_expired, test.date_expired);
}

export function hasCampaignUpdatedContactTypes(base: Campaign, test: Campaign): boolean {
  return differsIn(['contact_types_include'], base, test);
}

export function hasCampaignUpdatedContactAccountStatus(base: Campaign, test: Campaign): boolean {
  return differsIn(['contact_account_status_include'], base, test);
}

export function hasCampaignUpdatedProspectStatus(base: Campaign, test: Campaign): boolean {
  return differsIn(['prospect_status_include'], base, test);
}

export function hasCampaignUpdatedFilters(base: Campaign, test: Campaign): boolean {
  return differsIn(
    [
      'partner_products_tags_include',
      'tags_include',
      'geo_tags_include',
      'partner_products_tags_exclude',
      'tags_exclude',
      'geo_tags_exclude',
    ],
    base,
    test,
  );
}

export function hasCampaignUpdated(base: Campaign, test: Campaign): boolean {
  return [
    hasCampaignUpdatedName,
    hasCampaignUpdatedDate,
    hasCampaignUpdatedContactTypes,
    hasCampaignUpdatedContactAccountStatus,
    hasCampaignUpdatedProspectStatus,
    hasCampaignUpdatedFilters,
  ].some(hasChanged => hasChanged(base, test));
}

/** It ends today, or has ended. */
export function isCampaignExpiring(campaign: Campaign): boolean {
  return timeOf(campaign.date_expired ?? null) < dayStart(1);
}

/** Its last day is over. */
export function isCampaignExpired(campaign: Campaign): boolean {
  return timeOf(campaign.date_expired ?? null) < dayStart();
}

type FilterList = Extract<keyof Campaign, `${string}_include` | `${string}_exclude`>;

/** Order and repeats don't count. */
function differsIn(lists: readonly FilterList[], base: Campaign, test: Campaign): boolean {
  return lists.some(list => {
    const [first, second] = [new Set<string>(base[list]), new Set<string>(test[list])];
    return first.size !== second.size || [...first].some(value => !second.has(value));
  });
}
