import { Directive, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '../../../classes/contacts/contact';
import { DEFAULT_CURRENCY, PartnerOrder } from '../../../classes/orders/partner-order';
import { ContactCommunicationPlatform } from '../../../constants/contacts/contact-methods';
import { ContactType } from '../../../constants/contacts/contact-types';
import { AUBREL } from '../../../constants/firms/white-labeled-mlms';
import { ContactService } from '../../../services/contacts/contact.service';
import { OrdersService } from '../../../services/orders/orders.service';
import { SocialService } from '../../../services/social/social.service';
import { ContactContactFacade } from '../../../store/facades/contact-contact.facade';
import { ContactsFacade } from '../../../store/facades/contacts.facade';
import { PartnerOrdersFacade } from '../../../store/facades/partner-orders.facade';
import { TasksFacade } from '../../../store/facades/tasks.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { TasksQuery } from '../../../store/queries/tasks.query';
import { dayjs, formatDay } from '../../../utils/dates';
import { follow } from '../../../utils/follow';
import { ChannelOpener } from '../channel-opener';
import { RefusedNotes } from '../refused-notes';
import { Figure, backOfficeFigures, sponsorOf } from './back-office-figures';

/** What the app knows about one contact. */
@Directive()
export abstract class ContactDetailsBaseComponent {
  private readonly channelOpener = inject(ChannelOpener);
  private readonly contactContactFacade = inject(ContactContactFacade);
  private readonly contactService = inject(ContactService);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly ordersService = inject(OrdersService);
  private readonly partnerOrdersFacade = inject(PartnerOrdersFacade);
  private readonly refusedNotes = inject(RefusedNotes);
  private readonly socialService = inject(SocialService);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly transloco = inject(TranslocoService);

  readonly contact = input.required<Contact>();
  /** Tells the app whenever one of the contact's social profiles is opened. */
  readonly trackContact = input(false);

  readonly openContact = output<void>();
  readonly openEditProfile = output<void>();
  readonly openShareContent = output<void>();
  readonly openMergeContact = output<void>();
  readonly openDeleteContact = output<void>();

  protected readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  protected readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  protected readonly showPartnerDataDisplayTitle = computed(() => this.mlm()?.id === AUBREL.id);
  protected readonly firstName = computed(() => this.contactService.displayFirstName(this.contact()));
  protected readonly birthDate = computed(() => this.contactService.getBirthdateDisplay(this.contact()));
  protected readonly enrollmentDate = computed(() => {
    const date = dayjs(this.contact().enrollment_date ?? null);
    return date.isValid() ? formatDay(date) : '';
  });
  protected readonly doNotContact = computed(() => this.tasksQuery.isContactDoNotContact(this.contact()));
  protected readonly refusedNote = () => this.refusedNotes.of(this.contact().id);

  // The back office

  private readonly enroller = follow(
    () => this.contact().enroller_contact_id,
    id => this.tasksQuery.getContact(id),
  );
  protected readonly enrolledBy = computed(() => {
    const level = this.contact().level ?? Infinity;
    if (level === 1) {
      return this.transloco.translate<string>('You');
    }
    return level > 0 ? this.contactService.displayFullName(this.enroller()) : '';
  });
  protected readonly canOpenEnroller = computed(() => (this.contact().level ?? 0) > 1);
  private readonly enrollmentSponsorName = computed(() =>
    this.contactService.displayFullName(sponsorOf(this.contact(), 'enroller')),
  );
  private readonly placementSponsorName = computed(() =>
    this.contactService.displayFullName(sponsorOf(this.contact(), 'sponsor')),
  );
  protected readonly figures = computed((): Figure[] => [
    ...[
      { label: 'enrollment_sponsor', value: this.enrollmentSponsorName() },
      { label: 'placement_sponsor', value: this.placementSponsorName() },
    ].filter(({ value }) => value),
    ...backOfficeFigures(this.contact()),
  ]);

  // Orders: those of the back office where the firm has one, else those that the user wrote down

  private readonly partnerOrders = follow(
    () => this.contact().id,
    id => this.partnerOrdersFacade.partnerOrdersForContactById(id),
  );
  private readonly lastUserOrder = follow(this.contact, contact => this.tasksQuery.getLastUserOrderForContact(contact));
  private readonly topProduct = follow(
    () => this.contact().id,
    id => this.partnerOrdersFacade.topOrderedProduct$(id),
  );
  protected readonly showDownlineDetails = computed(() => !!this.mlm()?.integration && !!this.partnerOrders()?.length);
  protected readonly showUserOrderDetails = computed(() => !this.mlm()?.integration && !!this.lastUserOrder());
  private readonly oneTimeOrders = computed(
    () => (this.showDownlineDetails() && this.partnerOrders()?.filter(order => !order.is_autoship)) || [],
  );
  protected readonly lastOrderDate = computed(() => {
    if (this.showUserOrderDetails()) {
      const date = this.lastUserOrder()?.order_date;
      return date ? formatDay(date, 'MMM D, YYYY') : '';
    }
    const date = this.ordersService.getLastOrderDate(this.oneTimeOrders());
    return date ? dayjs(date).fromNow() : '';
  });
  protected readonly lifetimeValues = computed(() => this.byCurrency(this.ordersService.getLifetimeValue));
  protected readonly averageOrderSizes = computed(() => this.byCurrency(this.ordersService.getAverageOrderSize));
  protected readonly topOrderedProduct = computed(() => (this.oneTimeOrders().length ? this.topProduct() : undefined));

  goToFacebook(): void {
    this.socialService.goToFacebookProfileMobile(this.reached());
  }

  goToInstagram(): void {
    this.socialService.goToInstagramMobile(this.reached());
  }

  goToLinkedIn(): void {
    this.channelOpener.open(this.reached(), ContactCommunicationPlatform.LinkedIn);
  }

  /** A refusal leaves the follow-ups, too. */
  async toggleDoNotContact(do_not_contact: boolean): Promise<void> {
    const contact = new Contact({ ...this.contact(), do_not_contact });
    const { ok } = await this.contactsFacade.updateContact(contact);
    if (ok && contact.contact_type === ContactType.Prospect) {
      this.tasksFacade.skipFutureFollowups(contact.id);
    }
  }

  /** `before` is the contact as the editor was opened on it. An empty text leaves their notes as they are. */
  async addNoteToProfile(notes: string, before = this.contact()): Promise<void> {
    // a refusal that came meanwhile has brought the old notes back
    const contact = this.refusedNote() === undefined ? before : this.contact();
    const saving = notes ? this.contactsFacade.updateContact(new Contact({ ...contact, notes })) : undefined;
    await this.refusedNotes.until(contact.id, notes, saving);
  }

  private reached(): Contact {
    if (this.trackContact()) {
      this.contactContactFacade.contactContacted(this.contact());
    }
    return this.contact();
  }

  private byCurrency(valueOf: (orders: PartnerOrder[]) => number | undefined) {
    return this.ordersService
      .groupOrdersByCurrency(this.oneTimeOrders())
      .map(([currency, orders]) => ({ currency: currency || DEFAULT_CURRENCY, value: valueOf(orders) }));
  }
}
