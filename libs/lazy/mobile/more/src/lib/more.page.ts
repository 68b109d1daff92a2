import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { canAssignOrders } from '@marlo/core/components/assign-to-orders/can-assign-orders';
import { MobileMorePageKeys } from '@marlo/core/constants/mobile-menus';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { openAssignToOrders } from '@marlo/shared/assign-to-orders/assign-to-orders-modal/open-assign-to-orders';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { openContactsModal } from '@marlo/shared/contacts/contacts-modal/open-contacts-modal';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';

/** What the tab bar has no room for. */
@Component({
  selector: 'more-page',
  imports: [HeaderComponent, IonContent, TrackEventDirective, TranslationRootModule],
  templateUrl: './more.page.html',
  styleUrl: './more.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class MorePage {
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);
  private readonly menu = toSignal(inject(MarloUserQuery).getMarloUserMobileMoreMenu());
  private readonly canAssignOrders = canAssignOrders();

  private readonly actions: Partial<Record<string, () => void>> = {
    [MobileMorePageKeys.AssignToOrder]: () => void openAssignToOrders(this.modalService),
    [MobileMorePageKeys.Contacts]: () => void openContactsModal(this.modalService),
    [MobileMorePageKeys.Invite]: () =>
      void this.modalService.open(() =>
        import('@marlo/shared/contacts/invite-contacts-modal/invite-contacts-modal.component').then(
          m => m.InviteContactsModalComponent,
        ),
      ),
    [MobileMorePageKeys.Signout]: () => void this.router.navigate(['/logout']),
  };

  /** The entries that lead somewhere. */
  protected readonly items = computed(() =>
    Object.entries(this.menu() ?? {}).flatMap(([key, item]) => {
      const click = this.actions[key];
      const hide = key === MobileMorePageKeys.AssignToOrder ? !this.canAssignOrders() : item.hide;
      return click && !hide ? [{ ...item, click }] : [];
    }),
  );
}
