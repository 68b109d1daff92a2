import { ChangeDetectionStrategy, Component, ElementRef, computed, effect, inject, viewChild } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { BadgeService } from '@marlo/core/services/platform/badge.service';
import { getSeenNotifications } from '@marlo/core/store/selectors/notifications.selectors';
import { Store } from '@ngrx/store';
import { modalEnterAnimation } from '../../common/modal-layout/modal-enter-animation';
import { MarloModalService } from '../../services/marlo-modal.service';

/** The header's bell: it counts the notifications not yet seen, and opens them. */
@Component({
  selector: 'notification-icon',
  imports: [TranslationRootModule],
  template: `
    <button
      #bell
      type="button"
      aria-haspopup="dialog"
      [attr.aria-label]="'notifications.bell' | transloco: { count: notificationCount() }"
      (click)="openNotificationsModal()"
    >
      <i class="icon icon-bell-outline" aria-hidden="true"></i>
      @if (notificationCount(); as count) {
        <span class="component__count" aria-hidden="true">{{ count }}</span>
      }
    </button>
  `,
  styleUrl: './notification-icon.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotificationIconComponent {
  private readonly badge = inject(BadgeService);
  private readonly modalService = inject(MarloModalService);

  private readonly bell = viewChild.required<ElementRef<HTMLElement>>('bell');
  private readonly unseen = inject(Store).selectSignal(getSeenNotifications);

  protected readonly notificationCount = computed(() => this.unseen().length);

  constructor() {
    effect(() => {
      if (this.notificationCount()) {
        void this.badge.set(this.notificationCount());
      }
    });
  }

  openNotificationsModal(): void {
    void this.modalService.open(
      () => import('../notification-modal/notification-modal.component').then(m => m.NotificationModalComponent),
      { initialBell: this.bell().nativeElement.getBoundingClientRect() },
      { cssClass: 'notifications-modal', enterAnimation: modalEnterAnimation },
    );
  }
}
