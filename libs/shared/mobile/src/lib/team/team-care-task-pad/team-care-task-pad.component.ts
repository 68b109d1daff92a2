/*
 * Shows one team-care task with its contact, the member's graph and the user's own figures. The
 * task handed in is matched with the store, its contact_id leads to the contact, and the name and
 * the modals opened from here follow from that. The user's figures come separately from the
 * trending users facade. Completing the task sends the change to the store and dismisses the pad.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Task } from '@marlo/core/classes/tasks/task';
import { newestRecord } from '@marlo/core/components/common/newest-record';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { TasksService } from '@marlo/core/services/tasks/tasks.service';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { TrendingUsersFacade } from '@marlo/core/store/facades/trending-users.facade';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { selectEntitiesTask } from '@marlo/core/store/selectors/tasks.selectors';
import { prefersReducedMotion } from '@marlo/core/utils/display-settings';
import { follow } from '@marlo/core/utils/follow';
import { getPercentage } from '@marlo/core/utils/percentage';
import { ModalButtonComponent } from '../../common/modal-button/modal-button.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { openContactProfile } from '../../contacts/profile/contact-profile/open-contact-profile';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { Box, enterBackgroundTransition, enterTransition } from '../../tasks/doing/task-actions-modal/enter-transition';
import { TaskCommunicationLabelMobileComponent } from '../../tasks/list/task-communication-label-mobile/task-communication-label-mobile.component';
import { TaskProfileCardComponent } from '../../tasks/doing/task-profile-card/task-profile-card.component';
import { PerformanceGraphComponent } from '../performance-graph/performance-graph.component';
import { PerformanceStatComponent } from '../performance-stat/performance-stat.component';

/** These titles are English in every language. */
const COUNTS = [
  { title: 'New Customers', field: 'customers_added' },
  { title: 'New Consultants', field: 'consultant_added' },
  { title: 'New Orders', field: 'customer_order' },
  { title: 'Tasks Completed', field: 'tasks_completed' },
] as const;

/** A team-care task with the member's graph, and beside it the user's own week. */
@Component({
  selector: 'team-care-task-pad',
  imports: [
    ModalButtonComponent,
    ModalLayoutComponent,
    PerformanceGraphComponent,
    PerformanceStatComponent,
    TaskCommunicationLabelMobileComponent,
    TaskProfileCardComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './team-care-task-pad.component.html',
  styleUrl: './team-care-task-pad.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TeamCareTaskPadComponent {
  private readonly contactService = inject(ContactService);
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly tasksService = inject(TasksService);

  readonly task = input.required<Task>();
  /** What was tapped; it grows into this pad. */
  readonly first = input<Box>();

  private readonly background = viewChild.required<ElementRef<HTMLElement>>('background');
  /**
   * The same child is queried twice: here for its element, which the transition moves, and below
   * for the instance, which knows where its header lies.
   */
  private readonly taskProfile = viewChild.required(TaskProfileCardComponent, { read: ElementRef<HTMLElement> });
  private readonly profileCard = viewChild.required(TaskProfileCardComponent);

  /**
   * Combines the task from the input with the tasks in the store. The rest of the class reads this
   * one, so that changes made while the pad is open are not missed.
   */
  protected readonly currentTask = newestRecord(selectEntitiesTask, this.task);
  /**
   * Follows the contact_id, so a task that moves to another contact brings that contact in.
   */
  readonly contact = follow(
    () => this.currentTask().contact_id,
    id => this.tasksQuery.getContactForTask(id),
  );
  protected readonly contactName = computed(() => this.contactService.firstNameInText(this.contact()));

  /**
   * The earlier month comes first and the later one second, and both must be there once a value
   * has arrived.
   */
  private readonly months = toSignal(inject(TrendingUsersFacade).getTrendingUsersPerformance$);
  /**
   * The last week of the earlier month, set against the last week of the later one. With four
   * weeks in each, these are weeks 4 and 8. An empty series gives undefined.
   */
  readonly prevWeek = computed(() => this.months()?.[0].series.at(-1));
  readonly currentWeek = computed(() => this.months()?.[1].series.at(-1));

  readonly modalTheme = ModalColourTheme.TeamCare;
  /**
   * Held as a field because the template cannot call an imported function.
   */
  readonly getPercentage = getPercentage;
  protected readonly counts = COUNTS;

  constructor() {
    // The required queries have their elements only after the first render, and the transition
    // needs elements that are laid out. It runs once; a later change of first starts nothing.
    afterNextRender(() => {
      const first = this.first();
      // Without a box there is nothing to grow from, and users who prefer less motion see the pad
      // at once.
      if (first && !prefersReducedMotion()) {
        enterTransition(this.taskProfile().nativeElement, first);
        enterBackgroundTransition(this.background().nativeElement, first);
      }
    });
  }

  /**
   * The modal's code is loaded on the first opening. It gets the contact and the task as they are
   * at the time of the tap.
   */
  openContactModal(): void {
    void this.modalService.open(
      () => import('../../contacts/profile/contact-modal/contact-modal.component').then(m => m.ContactModalComponent),
      { contact: this.contact(), task: this.currentTask() },
      { cssClass: 'mini-pad-modal' },
    );
  }

  /**
   * The default is worked out at each call, so it is the contact shown at that moment. The
   * header's place is read before the profile opens, while the card still lies where the user sees
   * it.
   */
  openProfile(contactID = this.contact()?.id): void {
    const headerCoords = this.profileCard().headerCoords();
    void openContactProfile(this.modalService, { contactID, headerCoords }, { contactId: contactID });
  }

  updateTask(task: Task): void {
    void this.tasksFacade.updateTask(task);
  }

  close(): void {
    this.ownModal.dismiss();
  }

  /**
   * completeTask returns the task to be stored, and updateTask passes it to the facade. The pad
   * closes straight away and does not wait for the saving to end.
   */
  protected complete(): void {
    this.updateTask(this.tasksService.completeTask(this.currentTask()));
    this.close();
  }
}
