import { CdkVirtualScrollViewport, ScrollingModule } from '@angular/cdk/scrolling';
import { ChangeDetectionStrategy, Component, computed, inject, input, model, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { obstacleToText } from '@marlo/core/components/sharing/recipients';
import { EventNames } from '@marlo/core/constants/event-names';
import {
  BRAND_PARTNER_CUSTOMER_EMAIL,
  BRAND_PARTNER_EMAIL,
  isWithheld,
} from '@marlo/core/constants/contacts/withheld-contacts';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { splitArrays } from '@marlo/core/utils/split-arrays';
import { DisabledContactListItemComponent } from '@marlo/ui-kit/disabled-contact-list-item/disabled-contact-list-item.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ContactListItemComponent } from '../../../contacts/list/contact-list-item/contact-list-item.component';
import { openEditContact } from '../../../contacts/editing/edit-contact/open-edit-contact';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TeamCareTaskComponent } from '../../../team/team-care-task/team-care-task.component';
import { TASK_ROW_HEIGHT } from '../task/task-row-height';
import { TaskComponent } from '../task/task.component';

const CONTACT_ROW_HEIGHT = 203;

/** What stands in place of a contact whose details the back end withholds. */
const WITHHELD = new Map<string | undefined, string>([
  [BRAND_PARTNER_EMAIL, 'brand_partner'],
  [BRAND_PARTNER_CUSTOMER_EMAIL, 'brand_partner_customer'],
]);

/** A long list of tasks, or of contacts in two columns, with a selection of the contacts to send content to. */
@Component({
  selector: 'task-list-scroll',
  imports: [
    ContactListItemComponent,
    DisabledContactListItemComponent,
    ScrollingModule,
    TaskComponent,
    TeamCareTaskComponent,
    TrackEventDirective,
    TranslationRootModule,
    ViewportSizeDirective,
  ],
  templateUrl: './task-list-scroll.component.html',
  styleUrl: './task-list-scroll.component.scss',
  host: { '[style.--row-height.px]': 'rowHeight()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskListScrollComponent {
  /** Tasks; contacts in two columns. */
  readonly items = input<readonly Task[] | readonly Contact[]>([]);
  readonly twoColumn = input(false);
  readonly contentSenderActive = input(false);
  /** Their ids. */
  readonly selectedContacts = model<readonly string[]>([]);
  readonly allSelected = model(false);
  readonly multiSelect = input(false);
  readonly teamCare = input(false);
  readonly invitable = input(false);
  /** Changes nothing: the screen sorts. */
  readonly itemsSort = input<unknown>();

  private readonly modalService = inject(MarloModalService);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly viewport = viewChild(CdkVirtualScrollViewport);
  private readonly storedContacts = inject(Store).selectSignal(selectEntitiesContact);
  private readonly selection = computed(() => new Set(this.selectedContacts()));

  private readonly contacts = computed(() => (this.twoColumn() ? (this.items() as readonly Contact[]) : []));
  protected readonly tasks = computed(() => (this.twoColumn() ? [] : (this.items() as readonly Task[])));
  protected readonly itemPairs = computed(() => splitArrays(this.contacts(), 2));
  protected readonly EventNames = EventNames;
  protected readonly rowHeight = computed(() => (this.twoColumn() ? CONTACT_ROW_HEIGHT : TASK_ROW_HEIGHT));
  protected readonly withheld = WITHHELD;

  /** Selects all who can be texted, or nobody. */
  toggleAll(): void {
    this.allSelected.update(allSelected => !allSelected);
    const contacts = this.twoColumn() ? this.contacts() : this.tasks().map(task => this.getContact(task.contact_id));
    const reachable = contacts.flatMap(contact =>
      contact && !isWithheld(contact) && !obstacleToText(contact, this.tasksQuery) ? contact.id : [],
    );
    this.selectedContacts.set(this.allSelected() ? [...new Set(reachable)] : []);
  }

  toggleSelectedContact({ id }: Pick<Contact, 'id'>): void {
    this.selectedContacts.update(ids => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]));
  }

  toggleSelectedTask({ contact_id: id }: Task): void {
    if (id) {
      this.toggleSelectedContact({ id });
    }
  }

  isSelected(id: string | undefined): boolean {
    return !!id && this.selection().has(id);
  }

  getContact(contactId: string | undefined): Contact | undefined {
    return this.storedContacts()[contactId ?? ''];
  }

  addPhoneNumber(contactId: string | undefined): void {
    openEditContact(this.modalService, this.getContact(contactId));
  }

  scrollToTop(): void {
    const list = this.viewport()?.elementRef.nativeElement;
    if (list) {
      list.scrollTop = 0;
    }
  }

  /** Why the contact can't be picked to get content. */
  protected obstacleTo(contact: Contact | undefined) {
    return this.contentSenderActive() ? obstacleToText(contact, this.tasksQuery) : undefined;
  }

  protected trackTask(index: number, task: Task): string | number {
    return task.id || task.contact_id || index;
  }

  protected trackPair(index: number): number {
    return index;
  }
}
