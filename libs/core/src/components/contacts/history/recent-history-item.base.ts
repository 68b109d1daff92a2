import { Directive, Signal, computed, inject, input, model } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { EMPTY, Observable, switchMap } from 'rxjs';
import { Contact } from '../../../classes/contacts/contact';
import { ContactContent } from '../../../classes/contacts/contact-content';
import { ContactHistoryItem } from '../../../classes/contacts/contact-history-item';
import { PartnerOrder } from '../../../classes/orders/partner-order';
import { SentSample } from '../../../classes/contacts/sent-sample';
import { SolutionToolResult } from '../../../classes/contacts/solution-tool-result';
import { Task } from '../../../classes/tasks/task';
import { TaskLabel } from '../../../classes/tasks/task-label';
import { UserOrder } from '../../../classes/orders/user-order';
import { EventNames } from '../../../constants/event-names';
import { TaskType } from '../../../constants/task-types';
import { contentName } from '../../../pipes/content-name.pipe';
import { UserFacade } from '../../../store/facades/user.facade';
import { ContentQuery } from '../../../store/queries/content.query';
import { RecommendedCartsQuery } from '../../../store/queries/recommended-carts.query';
import { TasksQuery } from '../../../store/queries/tasks.query';
import { getCampaignsLoaded } from '../../../store/selectors/campaigns.selectors';
import { formatDay } from '../../../utils/dates';
import { follow } from '../../../utils/follow';
import { RefusedNotes } from '../refused-notes';
import { fieldsOf, getIcon, getType, historyKey, kindOf, noteOf } from './history-kinds';
import { historyTime, isScheduled } from './history-order';
import { HistoryWrites } from './history-writes';

const REFUND_TITLE = 'Refund';
const DELETED_LIST_TITLE = 'Custom List - Deleted';

/** One entry of a contact's timeline, with the records that it is linked to. */
@Directive()
export abstract class RecentHistoryItemBaseComponent {
  private readonly contentQuery = inject(ContentQuery);
  private readonly historyWrites = inject(HistoryWrites);
  private readonly recommendedCartsQuery = inject(RecommendedCartsQuery);
  private readonly refusedNotes = inject(RefusedNotes);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly transloco = inject(TranslocoService);

  readonly contactHistoryItem = input.required<ContactHistoryItem>();
  readonly contact = input<Contact>();
  readonly detailsVisible = model(false);
  readonly smallVersion = input(false);

  protected readonly EventNames = EventNames;
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  private readonly areCampaignsLoaded = inject(Store).selectSignal(getCampaignsLoaded);

  // The record, by its kind

  protected readonly kind = computed(() => kindOf(this.contactHistoryItem()));
  protected readonly task = this.recordOf(Task);
  protected readonly ownPartnerOrder = this.recordOf(PartnerOrder);
  protected readonly ownUserOrder = this.recordOf(UserOrder);
  protected readonly share = this.recordOf(ContactContent);
  protected readonly sample = this.recordOf(SentSample);
  protected readonly solutionToolResult = this.recordOf(SolutionToolResult);
  protected readonly isContactContent = computed(() => this.kind() === 'content');
  protected readonly isSharedCart = computed(() => this.kind() === 'cart');
  protected readonly isUpcomingOrderTask = computed(() => this.task()?.task_type === TaskType.UpcomingOrder);
  protected readonly isRefunded = computed(() => this.ownPartnerOrder()?.status === 'returned');
  /** Neither a refund nor an autoship. */
  protected readonly isPlainOrder = computed(
    () => this.kind().endsWith('-order') && !this.isRefunded() && !fieldsOf(this.contactHistoryItem()).is_autoship,
  );

  // What it is linked to

  protected readonly partnerOrder = linked(
    () => this.task()?.partner_order_id,
    id => this.tasksQuery.getPartnerOrder(id),
  );
  protected readonly userOrder = linked(
    () => this.task()?.user_order_id,
    id => this.tasksQuery.getUserOrder(id),
  );
  private readonly campaign = linked(
    () => this.task()?.campaign_id,
    id => this.tasksQuery.getCampaignByCampaignID(id),
  );
  private readonly content = linked(
    () => (this.isContactContent() ? this.share() : undefined),
    share => this.contentQuery.getContentByContentID(share.getContentId(), share.content_type),
  );
  private readonly cart = linked(
    () => (this.isSharedCart() ? this.share()?.shared_cart_content_id : undefined),
    id =>
      this.recommendedCartsQuery
        .getSharedRecommendedCartByID(id)
        .pipe(
          switchMap(shared => this.recommendedCartsQuery.getRecommendedCartByID(shared?.recommended_cart_id ?? '')),
        ),
  );
  private readonly orderedProducts = linked(this.ownPartnerOrder, order =>
    this.tasksQuery.getPartnerProductsForPartnerOrder(order),
  );
  protected readonly products = computed(() => (this.orderedProducts() ?? []).filter(product => !!product));
  protected readonly sampleProducts = computed(() =>
    (this.sample()?.sample_products ?? []).filter(product => !!product),
  );

  readonly historyItem = computed(() => {
    const record = this.contactHistoryItem();
    const { order_number, is_pending, last_communication_method } = fieldsOf(record);
    const time = historyTime(record);
    const isOpenTask = !!this.task() && !this.task()?.completed;
    const scheduled = isScheduled(record, Date.now());
    return {
      title: this.getTitle(),
      extraTitle: this.getExtraTitle(),
      note: noteOf(record),
      type: getType(record),
      icon: this.isRefunded() ? 'icon-refund' : getIcon(record),
      date: Number.isNaN(time) ? null : formatDay(time),
      scheduled,
      overdue: isOpenTask && scheduled && time < Date.now(),
      isNotDone: isOpenTask && !scheduled,
      order_number,
      is_pending: scheduled && is_pending,
      last_communication_method,
    };
  });

  protected readonly canHaveNote = computed(() => !this.sample() && !this.solutionToolResult());
  /** The entry is still open to change. */
  private readonly allowReschedule = computed(() => !!this.task() && !this.task()?.completed);
  protected readonly canDelete = computed(
    () => this.allowReschedule() || ['note', 'content', 'user-order', 'sample'].includes(this.kind()),
  );
  protected readonly shouldShowDetailsToggle = computed(() => {
    const partnerOrder = this.ownPartnerOrder() ?? this.partnerOrder();
    const userOrder = this.ownUserOrder() ?? this.userOrder();
    if (partnerOrder) {
      return !!partnerOrder.partnerproductorders?.length;
    }
    if (userOrder) {
      return !!(userOrder.user_products?.length || userOrder.partner_products?.length);
    }
    return (
      this.isContactContent() ||
      this.isSharedCart() ||
      !!this.solutionToolResult()?.product_recommendations?.length ||
      !!this.sample()?.sample_ids?.length
    );
  });

  protected readonly refusedNote = () => this.refusedNotes.of(historyKey(this.contactHistoryItem()));

  /** `item` is the entry as the editor was opened on it: a note that was left alone there stays as it is by now. */
  async saveNote(note: string, item = this.contactHistoryItem()): Promise<void> {
    // a refusal that came meanwhile has brought the old note back
    const before = this.refusedNote() === undefined ? item : this.contactHistoryItem();
    await this.refusedNotes.until(historyKey(item), note, this.historyWrites.saveNotes(note, before));
  }

  deleteHistoryItem(): void {
    this.historyWrites.delete(this.contactHistoryItem());
  }

  private getTitle(): string {
    const firm = this.marloUser()?.partner_mlm;
    const task = this.task();
    if (task) {
      const list = this.campaign();
      // a list is not deleted while the lists are still on their way
      return task.campaign_id && !list && this.areCampaignsLoaded()
        ? DELETED_LIST_TITLE
        : list?.name || TaskLabel.getTaskActivityTitle(task.task_type, firm) || this.transloco.translate('task');
    }
    if (this.isRefunded()) {
      return REFUND_TITLE;
    }
    switch (this.kind()) {
      case 'partner-order':
      case 'user-order':
        return fieldsOf(this.contactHistoryItem()).is_autoship
          ? TaskLabel.getUpcomingOrderTitle(firm)
          : this.transloco.translate('order');
      case 'note':
        return this.transloco.translate('note');
      case 'content':
        return this.content()?.hidden
          ? this.transloco.translate('Content cannot be found')
          : contentName(this.content()?.name) || this.transloco.translate('content');
      case 'cart':
        return this.cart()?.name || this.transloco.translate('shared_recommended_cart');
      case 'solution-tool':
        return `${this.transloco.translate('solution_tool_results')}:`;
      case 'sample':
        return `${this.transloco.translate('samples')}:`;
      default:
        return this.transloco.translate('task');
    }
  }

  /** Only what has a link or a picture can be viewed. */
  private getExtraTitle(): string {
    const clicks = this.share()?.num_clicks ?? 0;
    return this.content()?.url || this.content()?.image_url ? `${clicks} ${clicks === 1 ? 'view' : 'views'}` : '';
  }

  private recordOf<T>(type: abstract new (...args: never[]) => T): Signal<T | undefined> {
    return computed(() => {
      const record = this.contactHistoryItem();
      return record instanceof type ? (record as T) : undefined;
    });
  }
}

/** A timeline has hundreds of entries, and most have no link: those don't listen to the store. */
function linked<K, T>(key: () => K | null | undefined, streamOf: (key: K) => Observable<T>): Signal<T | undefined> {
  return follow(key, current => (current ? streamOf(current) : EMPTY));
}
