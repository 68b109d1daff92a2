/*
 * Answers questions about tasks and the contacts, campaigns, orders and products around them. A
 * method hands out a selector's stream as it is, or goes through the private helpers: pick and
 * pickList map a slice and hold back repeats, and byId, first and listOf build on them for lookups
 * by key. The grouped maps and joined lists are shared selectors from task-joins, so subscribers
 * do not each compute their own. Two answers work differently: the contact ban is a plain call
 * that reads a signal, and today's learning tasks also follow the change of day.
 */
import { Injectable, computed, inject } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Store, createSelector } from '@ngrx/store';
import { Observable, distinctUntilChanged, map, merge, of, switchMap } from 'rxjs';
import { Campaign } from '../../classes/tasks/campaign';
import { Contact } from '../../classes/contacts/contact';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { PartnerProduct } from '../../classes/orders/partner-product';
import { Task } from '../../classes/tasks/task';
import { TaskLabel } from '../../classes/tasks/task-label';
import { UserOrder, UserProduct } from '../../classes/orders/user-order';
import { SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import { TaskType } from '../../constants/task-types';
import { TodayService } from '../../services/common/today.service';
import { dayStart, isToday, timeOf } from '../../utils/calendar-day';
import { earliestFirst, latestOf } from '../../utils/date-order';
import { sameItems } from '../../utils/same-items';
import { selectEntitiesCampaign } from '../selectors/campaigns.selectors';
import { selectAllContacts, selectEntitiesContact } from '../selectors/contacts.selectors';
import { selectEntitiesPartnerOrders, selectPartnerOrdersByContact } from '../selectors/partner-orders.selectors';
import { selectAllPartnerProducts, selectEntitiesPartnerProducts } from '../selectors/partner-products.selectors';
import { selectEntitiesTask } from '../selectors/tasks.selectors';
import { selectEntitiesUserOrders } from '../selectors/user-orders.selectors';
import { getLastCreatedUserProduct, selectEntitiesUserProducts } from '../selectors/user-products.selectors';
import { getMarloUser } from '../selectors/user.selectors';
import * as joins from './task-joins';

/**
 * Leaves the root state open as a plain object, so the helpers accept selectors of different
 * slices and care only about the result.
 */
type Selector<T> = (root: object) => T;
/**
 * Callers may pass an id that they do not have yet. The helpers treat null, undefined and the
 * empty string alike, as nothing to look up.
 */
type Id = string | null | undefined;

/**
 * Joins the tasks with whom and what they are about. Every stream emits at once, and again when its own
 * answer changes.
 */
@Injectable({ providedIn: 'root' })
export class TasksQuery {
  /**
   * Has to stay above marloUser, whose initializer already uses the store.
   */
  private readonly store = inject(Store);
  private readonly marloUser = this.store.selectSignal(getMarloUser);
  /**
   * toObservable needs an injection context, which a field initializer has. Its first value comes
   * from an effect and so not during construction.
   */
  private readonly day$ = toObservable(inject(TodayService).today);
  /** The user's firm, where their country forbids contacting prospects. Thousands of contacts ask for it at once. */
  private readonly restrictedFirmId = computed(() => {
    const user = this.marloUser();
    // Undefined covers both no user and a country without the ban; isContactDoNotContact takes
    // either as no restriction.
    return user?.isProspectContactingDisabled() ? user.getPartnerMLM().id : undefined;
  });

  /**
   * Whether the user must not contact somebody. Where a country forbids contacting prospects, that holds for
   * everybody who is not the firm's customer or downline yet, except in the firms given.
   */
  isContactDoNotContact(contact: Contact, mlmExceptions: readonly string[] = []): boolean {
    // Checked first, since neither the country nor an excepted firm can lift the contact's own
    // flag.
    if (contact.do_not_contact) {
      return true;
    }
    const id = this.restrictedFirmId();
    // The country bars only where a restricted firm is known and not excepted. Being a customer or
    // downline is then enough at other firms, but at SORVANE_WHITELABEL the contact needs an id
    // from the back office as well.
    return (
      id !== undefined &&
      !mlmExceptions.includes(id) &&
      (!contact.isCustomerOrDownline() || (!contact.hasPartnerSystemId() && id === SORVANE_WHITELABEL.id))
    );
  }

  // Contacts

  getContact(id: Id): Observable<Contact | undefined> {
    return this.byId(selectEntitiesContact, id);
  }

  getContactForTask(contactId: Id): Observable<Contact | undefined> {
    return this.getContact(contactId);
  }

  getContactByPartnerSystemId(partnerSystemId: string | number | null | undefined): Observable<Contact | undefined> {
    // The map's keys are text, so 5 and '5' both find the key '5'. A missing id becomes the empty
    // key, under which contacts without an account id are filed and which `first` refuses.
    return this.first(joins.selectContactsByPartnerSystemId, String(partnerSystemId ?? ''));
  }

  getContactByEmail(email: Id): Observable<Contact | undefined> {
    // Lowered in the same way as the map's keys; without this, an address typed with capitals
    // would find nobody.
    return this.first(joins.selectContactsByEmail, (email ?? '').toLowerCase());
  }

  getLastCreatedContact(): Observable<Contact | undefined> {
    return this.pick(selectAllContacts, contacts => latestOf(contacts, contact => contact.created));
  }

  /** One entry for each id, empty where there is no such contact. */
  getContactsByID(contactIds: readonly string[]): Observable<(Contact | undefined)[]> {
    // Compared entry by entry, so a change to a contact outside these ids emits nothing.
    return this.pickList(selectEntitiesContact, contacts => contactIds.map(id => contacts[id]));
  }

  getContactsWithTasks(): Observable<joins.ContactWithTasks[]> {
    return this.store.select(joins.selectContactsWithTasks);
  }

  // Tasks

  getTask(taskID: Id): Observable<Task | undefined> {
    return this.byId(selectEntitiesTask, taskID);
  }

  /** Every task that has a contact. */
  getTasksForUser(): Observable<Task[]> {
    return this.store.select(joins.selectTasksOfContacts);
  }

  getTasksWithContacts(): Observable<Task[]> {
    return this.store.select(joins.selectTasksWithContacts);
  }

  /**
   * In the order of the slice, whereas getTasksWithContacts puts the latest assigned first. Each
   * contact here also brings its own tasks.
   */
  getTasksWithContactsWithTasks(): Observable<Task[]> {
    return this.store.select(joins.selectTasksWithContactsWithTasks);
  }

  getTasksForContact(contactId: Id): Observable<Task[]> {
    return this.listOf(joins.selectTasksByContact, contactId);
  }

  getTasksForContacts(contactIDs: readonly string[]): Observable<Task[]> {
    // Follows the order of the ids, so an id given twice brings its tasks twice, and one without
    // tasks adds nothing.
    return this.pickList(joins.selectTasksByContact, tasks => contactIDs.flatMap(id => tasks.get(id) ?? []));
  }

  getCompletedTasksForContact(contactId: Id): Observable<Task[]> {
    return this.getTasksForContact(contactId).pipe(map(tasks => tasks.filter(task => task.completed)));
  }

  getLastCompletedTasksForContact(contactId: Id): Observable<Task | undefined> {
    // Another of the contact's tasks may change while the latest completed one stays the same, so
    // the chosen task is compared by identity before it goes out.
    return this.getCompletedTasksForContact(contactId).pipe(
      map(tasks => latestOf(tasks, task => task.dateCompleted)),
      distinctUntilChanged(),
    );
  }

  getNextUpcomingTaskForContact(contactId: Id): Observable<Task | undefined> {
    return this.getTasksForContact(contactId).pipe(
      map(tasks => {
        // The start of the day rather than the present moment, so that a task assigned for this
        // morning still counts as upcoming in the evening.
        const today = dayStart();
        const upcoming = tasks.filter(
          task => !task.completed && !task.skipped && !task.removed_completed && timeOf(task.dateAssigned) >= today,
        );
        // Gives undefined when nothing is upcoming.
        return earliestFirst(upcoming, task => task.dateAssigned).at(0);
      }),
      distinctUntilChanged(),
    );
  }

  getLastCreatedTaskForContact(contactId: Id): Observable<Task | undefined> {
    return this.getTasksForContact(contactId).pipe(
      map(tasks => latestOf(tasks, task => task.created)),
      distinctUntilChanged(),
    );
  }

  getTasksForUserOrderID(id: Id): Observable<Task[]> {
    return this.listOf(joins.selectTasksByUserOrder, id);
  }

  getTaskTypeLabel(taskType: TaskType): Observable<string> {
    // Until a user is loaded the title is asked for without a firm. Titles are compared as text,
    // so a change to the user that leaves the title alone emits nothing.
    return this.pick(getMarloUser, user => TaskLabel.getTaskActivityTitle(taskType, user?.partner_mlm));
  }

  getLearningTasksForUser(): Observable<Task[]> {
    return this.store.select(joins.selectLearningTasks);
  }

  /** Today's, and what earlier days have left to do; what of it was done today can still be undone. */
  getTodaysLearningTasksForUser(): Observable<Task[]> {
    // The leading null makes the stream answer at once, even if day$ has not emitted yet. A new
    // day then selects again and reruns the filter against the new date, though no task has
    // changed. When both starts give the same tasks, sameItems holds the second list back.
    return merge(of(null), this.day$).pipe(
      switchMap(() => this.store.select(joins.selectLearningTasks)),
      map(tasks => tasks.filter(task => isToday(task.dateAssigned) || isLeftToday(task))),
      distinctUntilChanged(sameItems),
    );
  }

  getUncompletedLearningTasksForUser(): Observable<Task[]> {
    return this.store.select(joins.selectUncompletedLearningTasks);
  }

  // Campaigns

  getCampaignByCampaignID(id: Id): Observable<Campaign | undefined> {
    return this.byId(selectEntitiesCampaign, id);
  }

  getTasksForCampaign(campaignId: Id): Observable<Task[]> {
    return this.listOf(joins.selectTasksByCampaign, campaignId);
  }

  getNonSkippedTasksForCampaign(campaignId: Id): Observable<Task[]> {
    return this.getTasksForCampaign(campaignId).pipe(map(tasks => tasks.filter(task => !task.skipped)));
  }

  /** Those with a task of the campaign that was not taken back. */
  getContactsForCampaign(campaignId: string): Observable<Contact[]> {
    // Built for each call because it closes over the campaign's id. A task whose contact is not in
    // the slice drops out through the empty array, and the set keeps a contact once: tasks of ann,
    // bob (skipped) and ann again give [ann].
    const selectContacts = createSelector(joins.selectTasksByCampaign, selectEntitiesContact, (tasks, contacts) => {
      const included = (tasks.get(campaignId) ?? []).filter(task => !task.skipped);
      return [...new Set(included.flatMap(task => contacts[task.contact_id ?? ''] ?? []))];
    });
    // The selector makes a new array on any change to tasks or contacts; pickList lets it through
    // only when its items differ.
    return this.pickList(selectContacts, contacts => contacts);
  }

  // Orders that the user wrote down

  getUserOrder(id: Id): Observable<UserOrder | undefined> {
    return this.byId(selectEntitiesUserOrders, id);
  }

  getUserOrdersForContact(contact: Contact): Observable<UserOrder[]> {
    return this.listOf(joins.selectUserOrdersByContact, contact.id);
  }

  getLastUserOrderForContact(contact: Contact): Observable<UserOrder | undefined> {
    return this.getUserOrdersForContact(contact).pipe(
      map(orders => latestOf(orders, order => order.created)),
      distinctUntilChanged(),
    );
  }

  getUserProduct(id: Id): Observable<UserProduct | undefined> {
    return this.byId(selectEntitiesUserProducts, id);
  }

  getLastCreatedUserProduct(): Observable<UserProduct | undefined> {
    return this.store.select(getLastCreatedUserProduct);
  }

  /** The user's own products, then those of the firm's catalogue. */
  getUserProductsForUserOrder(order: UserOrder): Observable<(UserProduct | PartnerProduct | undefined)[]> {
    // The order is read as it was handed in, so the stream follows changes to the products but not
    // later ones to the order.
    const selectProducts = createSelector(selectEntitiesUserProducts, selectEntitiesPartnerProducts, (own, ofFirm) => [
      ...lookUp(order.user_products, own),
      ...lookUp(order.partner_products, ofFirm),
    ]);
    return this.pickList(selectProducts, products => products);
  }

  // Orders from the firm's back office

  getPartnerOrder(id: Id): Observable<PartnerOrder | undefined> {
    return this.byId(selectEntitiesPartnerOrders, id);
  }

  getPartnerOrderForContact(contact: Contact): Observable<PartnerOrder[]> {
    return this.listOf(selectPartnerOrdersByContact, contact.id);
  }

  getPartnerProduct(id: Id): Observable<PartnerProduct | undefined> {
    return this.byId(selectEntitiesPartnerProducts, id);
  }

  /**
   * One entry for each line of the order, so a product on two lines appears twice.
   */
  getPartnerProductsForPartnerOrder(partnerOrder: PartnerOrder): Observable<(PartnerProduct | undefined)[]> {
    return this.pickList(selectEntitiesPartnerProducts, products => lookUp(productIds(partnerOrder), products));
  }

  /** Each product once, however often the contact has ordered it. */
  getPartnerProductsForContact(contact: Contact): Observable<(PartnerProduct | undefined)[]> {
    // Repeats are removed among the ids, not among the products found: two different ids without a
    // product would otherwise merge into one empty place.
    const selectProducts = createSelector(
      selectPartnerOrdersByContact,
      selectEntitiesPartnerProducts,
      (orders, products) => lookUp([...new Set((orders.get(contact.id) ?? []).flatMap(productIds))], products),
    );
    return this.pickList(selectProducts, products => products);
  }

  /** An empty product when the catalogue has none with that code. */
  getPartnerProductBySku(sku: Id): Observable<PartnerProduct> {
    // Repeats are held back on the record found, before the copy is made; each copy is a new
    // object, so a comparison after it would let every change to the catalogue through. An empty
    // code is not searched for, as it would match a product whose code is empty too.
    return this.pick(selectAllPartnerProducts, products =>
      sku ? products.find(product => product.sku === sku) : undefined,
    ).pipe(map(product => new PartnerProduct(product)));
  }

  /**
   * Compares by identity, which suits single records and plain values. An answer that builds a new
   * array each time belongs in pickList, or it would emit on every change of the slice.
   */
  private pick<S, T>(selector: Selector<S>, answer: (slice: S) => T): Observable<T> {
    return this.store.select(selector).pipe(map(answer), distinctUntilChanged());
  }

  /**
   * Compares the items, because the answer may be a new array with the same records in it.
   */
  private pickList<S, T>(selector: Selector<S>, answer: (slice: S) => T[]): Observable<T[]> {
    return this.store.select(selector).pipe(map(answer), distinctUntilChanged(sameItems));
  }

  private byId<T>(selector: Selector<Partial<Record<string, T>>>, id: Id): Observable<T | undefined> {
    // A missing id still emits undefined, so the stream answers and does not stay silent.
    return this.pick(selector, records => (id ? records[id] : undefined));
  }

  /** The first record under a key; nothing under an empty one. */
  private first<T>(selector: Selector<ReadonlyMap<string, T[]>>, key: string): Observable<T | undefined> {
    // The empty key is where records lacking the value collect, and without the check a blank
    // search would return one of them.
    return this.pick(selector, records => (key ? records.get(key)?.[0] : undefined));
  }

  /** The records under an id; none for an empty one. */
  private listOf<T>(selector: Selector<ReadonlyMap<string | undefined, T[]>>, id: Id): Observable<T[]> {
    // The fallback is `||` because an empty id makes the left side an empty string, which `??`
    // would let through. A new empty array is no change to sameItems.
    return this.pickList(selector, records => (id && records.get(id)) || []);
  }
}

/** The records with these ids, in their order; an id without a record leaves its place empty. */
function lookUp<T>(ids: readonly Id[] | null | undefined, records: Partial<Record<string, T>>): (T | undefined)[] {
  // A null id is looked up under the empty string, so it takes up a place as well. No list at all
  // counts as an empty one.
  return (ids ?? []).map(id => records[id ?? '']);
}

/**
 * In the order of the lines and with repeats; an order without lines gives none.
 */
function productIds(order: PartnerOrder): Id[] {
  return (order.partnerproductorders ?? []).map(line => line.partner_product_id);
}

/**
 * Concerns earlier days only. Assigned two days ago, a task stays while it is open or was
 * completed today, and goes if it was completed yesterday.
 */
function isLeftToday({ dateAssigned, completed, dateCompleted }: Task): boolean {
  return timeOf(dateAssigned) < dayStart() && (!completed || isToday(dateCompleted ?? null));
}
