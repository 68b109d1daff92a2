import { Location } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { NylasService } from '@marlo/core/services/contact-import/nylas.service';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';

const PATH = '/email-contacts-importing';

/** Where the e-mail provider sends the user back to. */
@Component({
  selector: 'email-contacts-importing',
  imports: [IonContent],
  template: '<ion-content />',
  host: { class: 'ion-page' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmailContactsImportingPage extends ShownPageBase {
  private readonly location = inject(Location);
  private readonly modalService = inject(MarloModalService);
  private readonly nylasService = inject(NylasService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);

  ionViewWillEnter(): void {
    this.route.queryParams
      .pipe(this.untilLeft())
      .subscribe(({ code }) => code && this.openEmailContactsImportingModalComponent(code));
  }

  async openEmailContactsImportingModalComponent(code: string): Promise<void> {
    if (this.nylasService.redeemConsent()) {
      await this.modalService.open(
        () =>
          import('@marlo/shared/contacts/adding/email-contacts-importing-modal/email-contacts-importing-modal.component').then(
            m => m.EmailContactsImportingModalComponent,
          ),
        { code },
      );
    }
    if (this.router.url.includes(PATH)) {
      this.goBack();
    }
  }

  /** Where the return has started the app anew, the step back would leave it. */
  private goBack(): void {
    const previous = this.router.lastSuccessfulNavigation()?.previousNavigation?.finalUrl;
    if (String(previous).startsWith('/app/') && !String(previous).includes(PATH)) {
      this.location.back();
    } else {
      void this.router.navigateByUrl('/app/daily', { replaceUrl: true });
    }
  }
}
