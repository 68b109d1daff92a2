/*
 * Lists the notifications and decides what a tap does: a day or a contact is navigated to
 * directly, and anything else opens as a detail on the same page. The list, the selection and the
 * marking come from NotificationsBaseComponent; this class adds the routing and the external link.
 * While the page is shown, a subscription keeps marking notifications as seen. It is tied to
 * entering and leaving the view, not to the component's lifetime.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Notification } from '@marlo/core/classes/user/notification';
import { NotificationSubject, subjectOf } from '@marlo/core/components/notifications/notification-types';
import { NotificationsBaseComponent } from '@marlo/core/components/notifications/notifications.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { isWebAddress } from '@marlo/core/utils/web-address';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { NotificationDetailComponent } from '@marlo/shared/notifications/notification-detail/notification-detail.component';
import { NotificationListComponent } from '@marlo/shared/notifications/notification-list/notification-list.component';
import { Subscription } from 'rxjs';

/** The notifications as a page of their own. A tap leads straight to what one is about. */
@Component({
  selector: 'notification-hub-page',
  imports: [HeaderComponent, NotificationDetailComponent, NotificationListComponent, TranslationRootModule],
  template: `
    <header showGoBack></header>
    <notification-list [notifications]="notificationData()" (selected)="selectNotification($event)" />
    @if (selectedNotification(); as notification) {
      <notification-detail
        buttonIcon="icon-external-link"
        [notification]="notification"
        [buttonText]="link() ? ('more_details' | transloco) : null"
        (action)="openLink()"
        (closed)="closeNotification()"
      />
    }
  `,
  styles: `
    :host {
      background: var(--background-primary);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class NotificationHubPage extends NotificationsBaseComponent {
  private readonly openLinksService = inject(OpenLinksService);
  private readonly router = inject(Router);

  /**
   * Held so that leaving can stop it; at most one is running at a time.
   */
  private marking?: Subscription;

  /**
   * The link of the selected notification, provided it passes isWebAddress. The template uses it
   * as a condition too: for javascript:alert(1) the detail gets no button text, and no button is
   * offered.
   */
  protected readonly link = computed(() => {
    const address = this.selectedNotification()?.link_url;
    return isWebAddress(address) ? address : '';
  });

  ionViewWillEnter(): void {
    // Entering twice without leaving in between would otherwise keep two subscriptions marking
    // side by side.
    this.marking?.unsubscribe();
    this.marking = this.keepMarkingSeen();
  }

  /** The page lives on, and what arrives from here on has not been seen. */
  ionViewWillLeave(): void {
    this.marking?.unsubscribe();
  }

  selectNotification(notification: Notification): void {
    // Comes before the switch because two of the branches leave the page; this way a notification
    // counts as viewed wherever it leads.
    this.markViewed(notification);
    switch (subjectOf(notification)) {
      case NotificationSubject.Day:
        return void this.router.navigate(['/app/daily']);
      case NotificationSubject.Contact:
        // The id is passed as a path segment of its own, so the router encodes it: "ann" gives
        // /contact/ann.
        return void this.router.navigate(['/contact', notification.related_id]);
      default:
        // Setting the signal is what makes the template render the detail.
        this.selectedNotification.set(notification);
    }
  }

  protected openLink(): void {
    // Takes the checked link() and not the raw link_url, so what is opened is what the button was
    // offered for.
    void this.openLinksService.openLink(this.link());
  }
}
