/*
 * Offers a button for each kind of record and sends the matching request through the facade in
 * charge of it. A tap passes the button's name to create(), which looks up the function under that
 * name, waits for its Outcome and writes the result below the buttons. The small helpers build the
 * parts that several records share, such as a contact's id or a reach-out task. Many of the
 * records hang on contacts already in the store, so those must have loaded before the first tap.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { ContactNote } from '@marlo/core/classes/contacts/contact-note';
import { SentSample } from '@marlo/core/classes/contacts/sent-sample';
import { Content } from '@marlo/core/classes/content/content';
import { SurveyAnswer } from '@marlo/core/classes/onboarding/survey';
import { AssignOrder, AssignOrderLineItem } from '@marlo/core/classes/orders/assign-order';
import { UserOrder, UserProduct } from '@marlo/core/classes/orders/user-order';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { Task } from '@marlo/core/classes/tasks/task';
import { Agreement } from '@marlo/core/classes/user/agreement';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { ContentCategory, ContentType } from '@marlo/core/constants/content-types';
import { SurveyType } from '@marlo/core/constants/onboarding/survey-enums';
import { OrderFrequencyType } from '@marlo/core/constants/orders/order-frequency-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { AgreementsFacade } from '@marlo/core/store/facades/agreements.facade';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { ContentFoldersFacade } from '@marlo/core/store/facades/content-folders.facade';
import { ContentFacade } from '@marlo/core/store/facades/content.facade';
import { CustomListsFacade } from '@marlo/core/store/facades/custom-lists.facade';
import { InventoryProductsFacade } from '@marlo/core/store/facades/inventory-products.facade';
import { InvitesFacade } from '@marlo/core/store/facades/invites.facade';
import { OnboardingFacade } from '@marlo/core/store/facades/onboarding.facade';
import { SentSamplesFacade } from '@marlo/core/store/facades/sent-samples.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { TutorialsFacade } from '@marlo/core/store/facades/tutorials.facade';
import { UserOrdersFacade } from '@marlo/core/store/facades/user-orders.facade';
import { UserProductsFacade } from '@marlo/core/store/facades/user-products.facade';
import { selectAllContacts } from '@marlo/core/store/selectors/contacts.selectors';
import { Outcome } from '@marlo/core/utils/outcome';
import { Store } from '@ngrx/store';

/**
 * One item for the heart, the share and the folder, so that the three act on the same piece of
 * content.
 */
const ITEM = { id: 3, content_type: ContentType.PartnerContent };

/** Makes one of everything that the app creates, each time anew, to try what becomes of it on a poor network. */
@Component({
  selector: 'kit-creations',
  template: `
    <section id="creations">
      <h2>Create</h2>
      <div class="chips">
        @for (name of names; track name) {
          <button type="button" class="chip" (click)="create(name)">{{ name }}</button>
        }
      </div>
      <output>{{ outcome() }}</output>
    </section>
  `,
  styles: `
    @use 'chip';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class CreationsSection {
  private readonly agreements = inject(AgreementsFacade);
  private readonly contacts = inject(ContactsFacade);
  private readonly content = inject(ContentFacade);
  private readonly folders = inject(ContentFoldersFacade);
  private readonly invites = inject(InvitesFacade);
  private readonly lists = inject(CustomListsFacade);
  private readonly onboarding = inject(OnboardingFacade);
  private readonly orders = inject(UserOrdersFacade);
  private readonly products = inject(UserProductsFacade);
  private readonly samples = inject(SentSamplesFacade);
  private readonly stock = inject(InventoryProductsFacade);
  private readonly tasks = inject(TasksFacade);
  private readonly tutorials = inject(TutorialsFacade);

  /**
   * Read by position on each tap, never copied. The entries below reach up to index 4, so they
   * need five contacts, and the invitation needs a prospect among them. With too few, reading the
   * id of a missing contact throws.
   */
  private readonly people = inject(Store).selectSignal(selectAllContacts);

  /**
   * The keys are both the labels of the buttons and the way to find the function. Each value is a
   * function, so the records and their dates are made on the tap and not when the section is
   * created. Different entries take different contacts: index 0 for the single task, 1 and 2 for
   * the pair, 3 and 4 for the change of types. There slice(3, 5) and the two tasks must name the
   * same people in the same order.
   */
  private readonly creations: Record<string, () => Promise<Outcome<unknown>>> = {
    'A task': () => this.tasks.addTask(this.reachOutTo(0)),
    'Two tasks': () => this.tasks.bulkAddTasks([this.reachOutTo(1), this.reachOutTo(2)]),
    'A contact': () => this.contacts.addContact(new Contact({ first_name: 'Nora' })),
    'A prospect': () => this.contacts.addProspectAndReachout(new Contact({ first_name: 'Piet' }), this.reachOutTo()),
    'An import': () => this.contacts.importContacts([new Contact({ first_name: 'Ines', phone: '+1 512 555 0177' })]),
    'A note': () => this.contacts.addContactNote(this.noteOn(0)),
    'Two notes': () => this.contacts.bulkAddNoteTags(null, [this.noteOn(1), this.noteOn(2)]),
    'Two types': () =>
      this.contacts.bulkCategorizeContacts(this.people().slice(3, 5), [this.reachOutTo(3), this.reachOutTo(4)]),
    'An invitation': () => this.invites.createDirectInviteForContact(this.people().find(isProspect)!),
    'A list': () =>
      this.lists.createCustomListAndTasks(
        new Campaign({ name: 'Spring', date_expired: new Date(), contact_types_include: [ContactType.Prospect] }),
      ),
    'A script': () => this.content.addContent(new Content({ name: 'Hello', category: ContentCategory.UserScript })),
    'A team script': () => this.content.addTeamContent(new Content({ name: 'Hello, all', text: 'Hello' })),
    'A heart': () => this.content.favouriteContent(new Content(ITEM), true),
    'A share': () =>
      this.content.selectContactContent(new ContactContent({ ...ITEM, contact_id: this.people()[0].id })),
    'A folder': () => this.folders.addFolder('Spring'),
    'A folder item': () => this.folders.addContentToFolder(ITEM.id, ITEM.content_type, 1),
    'A sample': () =>
      this.samples.addSentSample(new SentSample({ ...this.today('sample_sent_date'), sample_ids: ['a'] })),
    'An order': () =>
      this.orders.addUserOrder(
        new UserOrder({
          ...this.today('order_date'),
          estimated_next_order: OrderFrequencyType.Monthly,
          user_products: [],
          partner_products: [],
        }),
      ),
    'A product': () => this.products.addUserProduct(new UserProduct({ name: 'Soap' })),
    'An assignment': () => {
      // The total is text with two decimals, while the quantity is a number. The line item is made
      // first because the order takes it in a list.
      const line = { assign_order_product_id: 'product-1', quantity: 1, total: '48.00' };
      const assign_order_line_items = [new AssignOrderLineItem(line)];
      return this.stock.addAssignOrder(new AssignOrder({ ...this.today('order_date'), assign_order_line_items }));
    },
    'An agreement': () => this.agreements.addManyAgreement([new Agreement({ partner_agreement_id: 1, version: 1 })]),
    'A survey': () => this.onboarding.startSurvey(SurveyType.Onboarding),
    'A survey answer': () =>
      this.onboarding.saveOnboardingSurveyAnswer(
        new SurveyAnswer({ survey_question_id: 1, survey_answer_option_id: 2 }),
      ),
    'A tutorial': () => this.tutorials.startTutorial(1),
  };

  /**
   * Has to stay below the creations, as fields are set from top to bottom. Object.keys gives these
   * names in the order they are written, which is the order of the buttons.
   */
  protected readonly names = Object.keys(this.creations);
  protected readonly outcome = signal('');

  /**
   * Expects a failure to arrive as an Outcome whose ok is false, which shows as 'A task: failed'.
   * A function that throws or rejects ends the method before the last line, and the output stays
   * blank.
   */
  protected async create(name: string): Promise<void> {
    // Clears the last result first, so that an old 'done' is not taken for the answer to the
    // request now under way.
    this.outcome.set('');
    const { ok } = await this.creations[name]();
    this.outcome.set(`${name}: ${ok ? 'done' : 'failed'}`);
  }

  /**
   * Gives the first contact's id and the present time under the name asked for:
   * today('order_date') returns contact_id and order_date, the latter as ISO text in UTC. The cast
   * is needed because TypeScript widens a computed key of a generic type to any string.
   */
  private today<K extends string>(field: K) {
    return { contact_id: this.people()[0].id, [field]: new Date().toISOString() } as { contact_id: string } & Record<
      K,
      string
    >;
  }

  /**
   * Without an index the task has no contact, which suits a prospect who is only being added along
   * with it. The check is against undefined because 0 is a valid index and would fail a plain
   * truth test.
   */
  private reachOutTo(index?: number): Task {
    const contact_id = index === undefined ? undefined : this.people()[index].id;
    return new Task({ contact_id, task_type: TaskType.Reachout, date_assigned: new Date() });
  }

  /**
   * The note carries both the contact and its id, taken from the same person so that the two
   * agree.
   */
  private noteOn(index: number): ContactNote {
    const contact = this.people()[index];
    return new ContactNote({ contact, contact_id: contact.id, notes: 'Loves tea' });
  }
}

/**
 * Declared after the class, which works because it is first read on a tap, when the whole module
 * has run.
 */
const isProspect = (contact: Contact) => contact.contact_type === ContactType.Prospect;
