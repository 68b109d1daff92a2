import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { Notification } from '@marlo/core/classes/user/notification';
import { sendTime } from '@marlo/core/components/notifications/notification-dates';
import { NotificationSubject, contactIdOf, subjectOf } from '@marlo/core/components/notifications/notification-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { follow } from '@marlo/core/utils/follow';
import { AvatarComponent } from '../../common/avatar/avatar.component';

const ICONS: Partial<Record<NotificationSubject, string>> = {
  [NotificationSubject.Day]: 'icon-daily-outline',
  [NotificationSubject.Campaign]: 'icon-task-list-outline',
};

/** One notification in a list. */
@Component({
  selector: 'notification-row',
  imports: [AvatarComponent, TranslationRootModule, TranslocoDatePipe],
  template: `
    <button type="button" class="list-row" [class.component--unviewed]="!notification().viewed">
      @if (contact(); as contact) {
        <avatar hideIcon [contact]="contact" />
      } @else {
        <i class="list-row__icon" aria-hidden="true" [class]="icon()"></i>
      }
      <span class="list-row__text">
        <span class="list-row__title">{{ notification().title }}</span>
        <span class="list-row__sub component__message">{{ notification().message_body }}</span>
        @if (sentAt(); as time) {
          <span class="component__date">{{ time | translocoDate: { dateStyle: 'medium', timeStyle: 'short' } }}</span>
        }
      </span>
      @if (!notification().viewed) {
        <span class="component__dot" role="img" [attr.aria-label]="'notifications.unread' | transloco"></span>
      }
    </button>
  `,
  styleUrl: './notification-row.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotificationRowComponent {
  private readonly tasksQuery = inject(TasksQuery);

  readonly notification = input.required<Notification>();

  protected readonly contact = follow(
    () => contactIdOf(this.notification()),
    id => this.tasksQuery.getContact(id),
  );
  protected readonly icon = computed(() => ICONS[subjectOf(this.notification())] ?? 'icon-bell-outline');
  protected readonly sentAt = computed(() => sendTime(this.notification()));
}
