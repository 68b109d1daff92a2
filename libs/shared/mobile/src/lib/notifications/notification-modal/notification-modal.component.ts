import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Notification } from '@marlo/core/classes/user/notification';
import { NotificationFilter, filterByDate, rangeStarts } from '@marlo/core/components/notifications/notification-dates';
import { NotificationSubject, subjectOf } from '@marlo/core/components/notifications/notification-types';
import { NotificationsBaseComponent } from '@marlo/core/components/notifications/notifications.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactContactFacade } from '@marlo/core/store/facades/contact-contact.facade';
import { NotificationsFacade } from '@marlo/core/store/facades/notifications.facade';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { follow } from '@marlo/core/utils/follow';
import { Observable, filter } from 'rxjs';
import { prefersReducedMotion } from '@marlo/core/utils/display-settings';
import { openCustomList } from '../../campaigns/campaign-detail-modal/open-custom-list';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { openContactProfile } from '../../contacts/profile/contact-profile/open-contact-profile';
import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { NotificationDetailComponent } from '../notification-detail/notification-detail.component';
import { NotificationListComponent } from '../notification-list/notification-list.component';
import { enterBackgroundTransition, enterBellTransition } from './opening';

const DAILY_PAGE = '/app/daily';

const BUTTON_TEXTS: Record<NotificationSubject, string> = {
  [NotificationSubject.Day]: 'daily',
  [NotificationSubject.Contact]: 'more_details',
  [NotificationSubject.Campaign]: 'more_details',
  [NotificationSubject.PartnerEvent]: 'get_in_touch',
  [NotificationSubject.Other]: 'done',
};

/** The notification centre, behind the header's bell. */
@Component({
  selector: 'notification-modal',
  imports: [
    ModalLayoutComponent,
    NotificationDetailComponent,
    NotificationListComponent,
    TranslationRootModule,
    TranslocoDatePipe,
  ],
  providers: [OwnModal],
  templateUrl: './notification-modal.component.html',
  styleUrl: './notification-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.component--opening]': 'isOpening()' },
})
export class NotificationModalComponent extends NotificationsBaseComponent {
  private readonly contactContactFacade = inject(ContactContactFacade);
  private readonly modalService = inject(MarloModalService);
  private readonly notificationsFacade = inject(NotificationsFacade);
  private readonly ownModal = inject(OwnModal);
  private readonly router = inject(Router);
  private readonly tasksQuery = inject(TasksQuery);

  /** Where the header's bell stands. */
  readonly initialBell = input<DOMRect>();

  private readonly bell = viewChild.required<ElementRef<HTMLElement>>('bell');
  private readonly background = viewChild<ElementRef<HTMLElement>>('background');
  protected readonly dateRangeObj = rangeStarts();
  private readonly filter = signal<NotificationFilter | undefined>(undefined);
  private readonly relatedContact = follow(
    () => this.selectedNotification()?.related_id,
    id => this.getContact(id),
  );

  protected readonly theme = ModalColourTheme.Notifications;
  protected readonly isOpening = signal(true);
  /** The range to which the list is narrowed, if any. */
  protected readonly filtering = computed(() => {
    const key = this.filter();
    return key === 'all_notifications' ? undefined : key;
  });
  protected readonly notifications = computed(() => {
    const range = this.filtering();
    return range ? filterByDate(this.notificationData(), this.dateRangeObj[range]) : this.notificationData();
  });
  protected readonly buttonText = computed(() => {
    const notification = this.selectedNotification();
    const subject = notification && subjectOf(notification);
    const lacksContact = subject === NotificationSubject.PartnerEvent && !this.relatedContact();
    return subject && !lacksContact ? BUTTON_TEXTS[subject] : undefined;
  });

  /** Only now does the modal stand where it can be measured, and no row waits for the marking of thousands. */
  ionViewDidEnter(): void {
    void this.enter();
    this.keepMarkingSeen();
  }

  selectNotification(notification: Notification): void {
    this.markViewed(notification);
    this.selectedNotification.set(notification);
  }

  ctaButtonFunction(notification: Notification): void {
    switch (subjectOf(notification)) {
      case NotificationSubject.Day:
        return this.goToDaily();
      case NotificationSubject.Contact:
        return void this.openProfile(notification, { closeFirst: () => this.close() });
      case NotificationSubject.PartnerEvent:
        return void this.openPartnerEvent(notification);
      case NotificationSubject.Campaign:
        return openCustomList(this.modalService, String(notification.related_id), { closeFirst: () => this.close() });
      case NotificationSubject.Other:
        return this.closeNotification();
    }
  }

  async openNotificationsFilterModal(): Promise<void> {
    const answer = await this.modalService.open(
      () =>
        import('../notifications-filter-modal/notifications-filter-modal.component').then(
          m => m.NotificationsFilterModalComponent,
        ),
      { filter: this.filter() },
      { cssClass: 'mini-pad-modal', answersEarly: true },
    );
    if (answer) {
      this.selectDateRange(answer.filter);
    }
  }

  selectDateRange(key: NotificationFilter): void {
    this.filter.set(key);
  }

  close(): void {
    this.ownModal.dismiss();
  }

  private getContact(id: string | undefined): Observable<Contact | undefined> {
    return this.tasksQuery.getContact(id);
  }

  private goToDaily(): void {
    this.close();
    if (this.router.url !== DAILY_PAGE) {
      void this.router.navigateByUrl(DAILY_PAGE);
    }
  }

  private openProfile({ related_id }: Notification, options: OpenOptions): Promise<void> {
    return openContactProfile(this.modalService, { contactID: related_id, trackContact: true }, options);
  }

  /** Each reach-out counts for as long as the profile shows, also if the centre closes first. */
  private async openPartnerEvent(notification: Notification): Promise<void> {
    const listening = this.actionNotificationOnContact$(notification).subscribe(
      () => void this.notificationsFacade.actionNotification(notification),
    );
    await this.openProfile(notification, {}).finally(() => listening.unsubscribe());
  }

  private actionNotificationOnContact$({ related_id }: Notification): Observable<Contact> {
    return this.contactContactFacade.contactContact$.pipe(filter(({ id }) => String(id) === String(related_id)));
  }

  private async enter(): Promise<void> {
    const start = this.initialBell();
    const background = this.background()?.nativeElement;
    if (start && background && !prefersReducedMotion()) {
      enterBellTransition(this.bell().nativeElement, start);
      await enterBackgroundTransition(background, start).finished;
    }
    this.isOpening.set(false);
  }
}
