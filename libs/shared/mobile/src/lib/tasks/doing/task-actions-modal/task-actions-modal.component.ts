import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  viewChild,
  viewChildren,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Content } from '@marlo/core/classes/content/content';
import { mayUseSamples } from '@marlo/core/components/contacts/samples/may-use-samples';
import { canReschedule } from '@marlo/core/components/tasks/completion-step';
import { TaskOrders } from '@marlo/core/components/tasks/task-orders';
import { TaskSuggestions } from '@marlo/core/components/tasks/task-suggestions';
import { SAMPLES_SENT_TAG } from '@marlo/core/constants/contacts/contact-types';
import { ProfileTabs } from '@marlo/core/constants/contacts/profile-tabs';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { DoNotContactExceptions } from '@marlo/core/constants/firms/do-not-contact-exceptions';
import { TeamCareTaskType } from '@marlo/core/constants/task-types';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TrendingUsersService } from '@marlo/core/services/team/trending-users.service';
import { TrendingUsersFacade } from '@marlo/core/store/facades/trending-users.facade';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { prefersReducedMotion } from '@marlo/core/utils/display-settings';
import { follow } from '@marlo/core/utils/follow';
import { getPercentage } from '@marlo/core/utils/percentage';
import { of } from 'rxjs';
import { MarloDisclaimerComponent } from '@marlo/ui-kit/marlo-disclaimer/marlo-disclaimer.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ModalButtonComponent } from '../../../common/modal-button/modal-button.component';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { modalEnterAnimation } from '../../../common/modal-layout/modal-enter-animation';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { PrimaryButtonComponent } from '../../../common/primary-button/primary-button.component';
import { openContactProfile } from '../../../contacts/profile/contact-profile/open-contact-profile';
import { LastCommunicatedButtonComponent } from '../../../contacts/profile/last-communicated-button/last-communicated-button.component';
import { openShareContent, openShareContentDirect } from '../../../content/sharing/open-sharing';
import { SuggestedContentItemComponent } from '../../../content/sharing/suggested-content-item/suggested-content-item.component';
import { OwnModal } from '../../../services/own-modal';
import { LazyPerformanceComponent } from '../../../team/performance/lazy-performance.component';
import { TaskOrdersCardComponent } from '../task-orders-card/task-orders-card.component';
import { TaskProfileCardComponent } from '../task-profile-card/task-profile-card.component';
import { Box, enterBackgroundTransition, enterTransition, fadeIn } from './enter-transition';
import { TaskActionsBase } from './task-actions.base';

/** What can be done with one task, and with its contact. */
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
export class TaskActionsModalComponent extends TaskActionsBase {
  private readonly tasksQuery = inject(TasksQuery);
  private readonly trendingUsersFacade = inject(TrendingUsersFacade);
  private readonly trendingUsersService = inject(TrendingUsersService);

  private readonly background = viewChild.required<ElementRef<HTMLElement>>('background');
  private readonly card = viewChild.required('card', { read: ElementRef<HTMLElement> });
  private readonly profileCard = viewChild.required(TaskProfileCardComponent);
  private readonly latecomers = viewChildren('latecomer', { read: ElementRef<HTMLElement> });

  /** The row that was tapped; it grows into this modal. */
  readonly first = input<Box>();
  readonly noTransition = input(false);

  protected readonly disclaimerLink = toSignal(inject(MarloUserQuery).getProspectingDisclaimerLink());
  protected readonly modalTheme = ModalColourTheme.Task;

  readonly orders = new TaskOrders(this.currentTask);
  readonly suggestions = new TaskSuggestions(this.currentTask, this.currentContact, this.orders.tagsSet);
  readonly showPerfGraph = computed(() => TeamCareTaskType.includes(this.currentTask().task_type));

  private readonly performance = follow(
    () => (this.showPerfGraph() ? this.currentContact()?.user_id : undefined),
    userId => (userId ? this.trendingUsersFacade.getTrendingUsersPerformanceByUserId$(userId) : of(undefined)),
  );
  /** A team member's latest week, and the one four weeks before. */
  readonly currentWeek = computed(() => this.performance()?.[1].series.at(-1) ?? []);
  readonly prevWeek = computed(() => this.performance()?.[0].series.at(-1) ?? []);
  readonly getPercentage = getPercentage;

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

  getAvgOrderSize(...figures: Parameters<TrendingUsersService['averageOrderSize']>): number | string {
    return this.trendingUsersService.averageOrderSize(...figures);
  }

  getFloor(value: number): string {
    return value.toFixed(2);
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

  openProfile(): void {
    this.showProfile(this.currentContact()?.id);
  }

  /** The details say whether the contact may be contacted. */
  openDetails(): void {
    this.showProfile(this.currentContact()?.id, ProfileTabs.DETAILS);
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

  private shareDirectly(content: Content | undefined): void {
    if (content) {
      const look = { cssClass: 'share-solution-tool-modal', enterAnimation: modalEnterAnimation, showBackdrop: false };
      void openShareContentDirect(this.modalService, content, this.currentContact(), look);
    }
  }

  private showProfile(contactID: string | undefined, defaultTab?: ProfileTabs): void {
    if (contactID) {
      const inputs = { contactID, defaultTab, headerCoords: this.profileCard().headerCoords() };
      void openContactProfile(this.modalService, inputs, { isMilestone: true, contactId: contactID });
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
