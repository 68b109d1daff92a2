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
  private readonly modalService = inject(MarloModalService);
  private readonly nylasService = inject(NylasService);
  private readonly route = inject(ActivatedRoute);
  private readonly router = inject(Router);

  ionViewWillEnter(): void {
    this.route.queryParams
      .pipe(this.untilLeft())
      .subscribe(({ code }) => void this.openEmailContactsImportingModalComponent(code));
  }

  /** Who declines comes back without a code. */
  async openEmailContactsImportingModalComponent(code?: string): Promise<void> {
    if (code && this.nylasService.redeemConsent()) {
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

  /** Not by the history: a step back to another tab closes all that is open, also the list that the import began in. */
  private goBack(): void {
    const previous = String(this.router.lastSuccessfulNavigation()?.previousNavigation?.finalUrl);
    const isPage = previous.startsWith('/app/') && !previous.includes(PATH);
    void this.router.navigateByUrl(isPage ? previous : '/app/daily', { replaceUrl: true });
  }
}
