import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  signal,
  viewChild,
  viewChildren,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Content } from '@marlo/core/classes/content/content';
import { Task } from '@marlo/core/classes/tasks/task';
import { mayUseSamples } from '@marlo/core/components/contacts/samples/may-use-samples';
import { canReschedule, completionStep } from '@marlo/core/components/tasks/completion-step';
import { newestRecord } from '@marlo/core/components/tasks/newest-record';
import { TaskOrders } from '@marlo/core/components/tasks/task-orders';
import { TaskPerformance } from '@marlo/core/components/tasks/task-performance';
import { TaskSuggestions } from '@marlo/core/components/tasks/task-suggestions';
import {
  ContactType,
  NonCategorizableContactTypes,
  SAMPLES_SENT_TAG,
} from '@marlo/core/constants/contacts/contact-types';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { DoNotContactExceptions } from '@marlo/core/constants/firms/do-not-contact-exceptions';
import { TaskType } from '@marlo/core/constants/task-types';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TasksService } from '@marlo/core/services/tasks/tasks.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { FillFunnelQuery } from '@marlo/core/store/queries/fill-funnel.query';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { selectEntitiesTask } from '@marlo/core/store/selectors/tasks.selectors';
import { getMarloUser } from '@marlo/core/store/selectors/user.selectors';
import { prefersReducedMotion } from '@marlo/core/utils/display-settings';
import { MarloDisclaimerComponent } from '@marlo/ui-kit/marlo-disclaimer/marlo-disclaimer.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ModalButtonComponent } from '../../../common/modal-button/modal-button.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { modalEnterAnimation } from '../../../common/modal-layout/modal-enter-animation';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { PrimaryButtonComponent } from '../../../common/primary-button/primary-button.component';
import { ContactListItemBaseComponent } from '../../../contacts/list/contact-list-item/contact-list-item.base';
import { openContactProfile } from '../../../contacts/profile/contact-profile/open-contact-profile';
import { openEditContact } from '../../../contacts/editing/edit-contact/open-edit-contact';
import { LastCommunicatedButtonComponent } from '../../../contacts/profile/last-communicated-button/last-communicated-button.component';
import { openShareContent, openShareContentDirect } from '../../../content/sharing/open-sharing';
import { SuggestedContentItemComponent } from '../../../content/sharing/suggested-content-item/suggested-content-item.component';
import { DOUBLE_TAP_MS } from '../../../services/double-tap';
import { OwnModal } from '../../../services/own-modal';
import { LazyPerformanceComponent } from '../../../team/performance/lazy-performance.component';
import { TaskOrdersCardComponent } from '../task-orders-card/task-orders-card.component';
import { TaskProfileCardComponent } from '../task-profile-card/task-profile-card.component';
import { Box, enterBackgroundTransition, enterTransition, fadeIn } from './enter-transition';

/**
 * What can be done with one task. It waits for no answer of the server: the store shows each change at once, and
 * takes it back with a notice if it is refused.
 */
@Component({
  selector: 'task-actions-modal',
  imports: [
    FeatureFlagDirective,
    LastCommunicatedButtonComponent,
    LazyPerformanceComponent,
    MarloDisclaimerComponent,
    ModalButtonComponent,
    ModalLayoutComponent,
    PrimaryButtonComponent,
    SuggestedContentItemComponent,
    TaskOrdersCardComponent,
    TaskProfileCardComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './task-actions-modal.component.html',
  styleUrl: './task-actions-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskActionsModalComponent extends ContactListItemBaseComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly fillFunnelQuery = inject(FillFunnelQuery);
  private readonly ownModal = inject(OwnModal);
  private readonly store = inject(Store);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly tasksService = inject(TasksService);
  private readonly transloco = inject(TranslocoService);

  private readonly background = viewChild.required<ElementRef<HTMLElement>>('background');
  private readonly card = viewChild.required('card', { read: ElementRef<HTMLElement> });
  private readonly profileCard = viewChild.required(TaskProfileCardComponent);
  private readonly latecomers = viewChildren('latecomer', { read: ElementRef<HTMLElement> });

  readonly task = input.required<Task>();
  /** The row that was tapped; it grows into this modal. */
  readonly first = input<Box>();
  readonly noTransition = input(false);

  private readonly contacts = this.store.selectSignal(selectEntitiesContact);
  private readonly currentTask = newestRecord(selectEntitiesTask, this.task);
  /** The task as it was when the modal began to close: its buttons don't change on the way out. */
  protected readonly leftTask = signal<Task | undefined>(undefined);
  protected readonly shownTask = computed(() => this.leftTask() ?? this.currentTask());
  protected override readonly currentContact = computed(
    () => this.contacts()[this.currentTask().contact_id ?? ''] ?? this.contact(),
  );
  /** "Complete" takes the place of "undo", and the second tap of a double tap must not reach it. */
  private wasJustUndone = false;

  protected readonly marloUser = this.store.selectSignal(getMarloUser);
  protected readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  protected readonly disclaimerLink = toSignal(inject(MarloUserQuery).getProspectingDisclaimerLink());
  protected readonly modalTheme = ModalColourTheme.Task;

  readonly orders = new TaskOrders(this.currentTask);
  readonly suggestions = new TaskSuggestions(this.currentTask, this.currentContact, this.orders.tagsSet);
  readonly performance = new TaskPerformance(this.currentTask, this.currentContact);

  protected readonly isMovable = computed(() => canReschedule(this.shownTask()));
  protected readonly allowReschedule = computed(() => this.isMovable() && !this.shownTask().completed);
  protected readonly firstName = computed(() => this.contactService.firstNameInText(this.currentContact()));
  protected readonly eventProperties = computed(() => ({ task_type: this.shownTask().task_type }));
  protected readonly sampleFlag = FeatureFlagType.isSentASample_mobile;
  protected readonly userIsNotJP = computed(() => mayUseSamples(this.marloUser()));
  protected readonly haveSentASample = computed(() => !!this.currentContact()?.system_tags.includes(SAMPLES_SENT_TAG));
  protected readonly isDoNotContact = computed(() => {
    const contact = this.currentContact();
    return !!contact && this.tasksQuery.isContactDoNotContact(contact, DoNotContactExceptions);
  });

  constructor() {
    super();
    afterNextRender(() => this.enter());
  }

  toggleTaskComplete(): void {
    if (this.leftTask() || this.wasJustUndone) {
      return;
    }
    const task = this.currentTask();
    if (task.completed) {
      this.wasJustUndone = true;
      setTimeout(() => (this.wasJustUndone = false), DOUBLE_TAP_MS);
      this.updateTask(this.tasksService.unCompleteTask(task));
    } else {
      const completed = this.tasksService.completeTask(task);
      this.leftTask.set(task);
      this.updateTask(completed);
      // where no step follows, or it can't be loaded, nothing takes this modal's place
      void this.openCompleteModal(completed).then(() => this.close());
    }
  }

  showSnoozeScheduler(): void {
    void this.modalService.open(
      () =>
        import('../../scheduling/snooze-task-modal/snooze-task-modal.component').then(m => m.SnoozeTaskModalComponent),
      { taskID: this.task().id },
      { cssClass: 'mini-pad-modal' },
    );
  }

  openContactModal(): void {
    void this.modalService.open(
      () =>
        import('../../../contacts/profile/contact-modal/contact-modal.component').then(m => m.ContactModalComponent),
      { contact: this.currentContact(), task: this.currentTask() },
      { cssClass: 'mini-pad-modal' },
    );
  }

  shareContent(contact: Contact): void {
    void openShareContent(this.modalService, { contactID: contact.id, taskID: this.task().id });
  }

  openShareModal(contact: Contact): void {
    void this.modalService.open(
      () => import('../../../content/sharing/share-modal/share-modal.component').then(m => m.ShareModalComponent),
      { contact, task: this.currentTask() },
      { cssClass: 'mini-pad-modal' },
    );
  }

  openShareSolutionToolModal(): void {
    this.shareDirectly(this.suggestions.solutionToolContent());
  }

  openSharePersonalWebsiteModal(): void {
    this.shareDirectly(this.suggestions.personalWebsiteContent());
  }

  presentEditContactModal(): void {
    openEditContact(this.modalService, this.currentContact());
  }

  openProfile(): void {
    this.showProfile(this.currentContact()?.id);
  }

  openEnrolledByProfile(): void {
    this.showProfile(this.currentContact()?.enroller_contact_id);
  }

  openSentSampleModal(contact: Contact): void {
    void this.modalService.open(
      () =>
        import('../../../contacts/history/sent-sample-modal/sent-sample-modal.component').then(
          m => m.SentSampleModalComponent,
        ),
      { contact },
    );
  }

  async presentRemoveConfirm(): Promise<void> {
    const name = this.contactService.displayFullName(this.currentContact());
    const isSure = await this.modalService.confirm({
      modalText: name
        ? this.transloco.translate('are_you_sure_you_want_to_remove_the_task_for_contact_name', { name })
        : this.transloco.translate('bulk-remove-tasks.prompt', { numTasks: 1 }),
      confirmationText: this.transloco.translate('remove_task'),
      danger: true,
    });
    if (isSure) {
      this.deleteTask();
    }
  }

  deleteTask(): void {
    const task = this.currentTask();
    const skipping = this.tasksFacade.updateTask(this.tasksService.skipTask(task));
    this.modalService.dismissUntilMilestone();
    if (task.task_type === TaskType.Reachout) {
      void this.presentSkipReachoutActionSheet();
      this.fillFunnelQuery.fillFunnelWithReachoutsForUserIfSet();
      // a reach-out that comes back makes the day one too full
      void skipping.then(({ ok }) => ok || this.fillFunnelQuery.fillFunnelWithReachoutsForUserIfSet());
    }
  }

  removeCompleted(): void {
    if (!this.leftTask()) {
      this.leftTask.set(this.currentTask());
      this.updateTask(this.tasksService.removeCompleteTask(this.currentTask()));
      this.close();
    }
  }

  close(): void {
    this.ownModal.dismiss();
  }

  private shareDirectly(content: Content | undefined): void {
    if (content) {
      const look = { cssClass: 'share-solution-tool-modal', enterAnimation: modalEnterAnimation, showBackdrop: false };
      void openShareContentDirect(this.modalService, content, this.currentContact(), look);
    }
  }

  private showProfile(contactID: string | undefined): void {
    if (contactID) {
      const inputs = { contactID, headerCoords: this.profileCard().headerCoords() };
      void openContactProfile(this.modalService, inputs, { isMilestone: true, contactId: contactID });
    }
  }

  private updateTask(task: Task): void {
    void this.tasksFacade.updateTask(task);
  }

  private async openCompleteModal(task: Task): Promise<unknown> {
    const contact = this.currentContact();
    if (!contact) {
      return;
    }
    const close = () => this.close();
    const next = completionStep(task, !!this.mlm()?.integration);
    switch (next.step) {
      case 'prospect-status':
        return this.goToCompleteTask(task, contact, close);
      case 'schedule':
        return this.goToFollowupScheduler(task, contact, next.taskType, next.campaignId, close);
      case 'note-and-tags':
        return this.goToAddNoteTags(task, contact, close);
      case 'next-order':
        return this.goToCompleteCustomerCareTask(task, contact, close);
      case 'none':
        return;
    }
  }

  /** Asks who the contact is, if not somebody to reach out to. The answer comes after this modal has closed. */
  private async presentSkipReachoutActionSheet(): Promise<void> {
    const contact = this.currentContact();
    if (!contact || NonCategorizableContactTypes.includes(contact.contact_type!)) {
      return;
    }
    const contact_type = await this.modalService.open(
      () =>
        import('../skip-reachout-action-sheet/skip-reachout-action-sheet.component').then(
          m => m.SkipReachoutActionSheetComponent,
        ),
      { contact },
      { cssClass: 'mini-pad-modal', contactId: contact.id },
    );
    if (contact_type === ContactType.Prospect) {
      await this.labelProspect();
    } else if (contact_type === ContactType.Customer || contact_type === ContactType.Downline) {
      this.presentMergeContactModal(contact, contact_type);
    } else if (contact_type) {
      const changed = new Contact({ ...this.currentContact(), contact_type });
      void this.contactsFacade.updateContact(changed);
      this.updateTaskWithContactType(changed);
    }
  }

  /** The task tells why it was removed. */
  private updateTaskWithContactType({ contact_type }: Contact): void {
    const task = this.currentTask();
    if (task.skipped) {
      const notes = `${task.notes ?? ''} ${this.transloco.translate('skipped')}: ${contact_type}`;
      this.updateTask(new Task({ ...task, notes }));
    }
  }

  private enter(): void {
    const row = this.first();
    if (row && !this.noTransition() && !prefersReducedMotion()) {
      enterBackgroundTransition(this.background().nativeElement, row);
      enterTransition(this.card().nativeElement, row);
      this.latecomers().forEach(({ nativeElement }) => fadeIn(nativeElement));
    }
  }
}
