import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { from } from 'rxjs';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { openContactsModal } from '@marlo/shared/contacts/list/contacts-modal/open-contacts-modal';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';

const MODAL_ID = 'contacts-page';

/** The address of the contacts list, which is a modal. */
@Component({
  selector: 'marlo-contacts',
  template: '<ng-content />',
  host: { class: 'ion-page' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactsPage extends ShownPageBase {
  private readonly location = inject(Location);
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);

  ionViewWillEnter(): void {
    from(openContactsModal(this.modalService, { id: MODAL_ID }))
      .pipe(this.untilLeft())
      .subscribe(() => this.goBack());
  }

  override ionViewWillLeave(): void {
    super.ionViewWillLeave();
    void this.modalService.dismiss(undefined, MODAL_ID);
  }

  private goBack(): void {
    // whatever closed the list may be leading elsewhere
    if (this.router.currentNavigation() || !/^\/app\/contacts(\?|#|$)/.test(this.router.url)) {
      return;
    }
    const arrival = this.router.lastSuccessfulNavigation();
    if (arrival?.previousNavigation && !arrival.extras.replaceUrl) {
      this.location.back();
    } else {
      // the app began here: a step back would leave it
      void this.router.navigate(['/app/more'], { replaceUrl: true });
    }
  }
}
