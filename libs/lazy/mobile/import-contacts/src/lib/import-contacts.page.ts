import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { SlicesService } from '@marlo/core/store/slices/slices.service';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { openPhoneImport } from '@marlo/shared/contacts/adding/open-import';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';

/** Offers to bring the phone's contacts in. */
@Component({
  selector: 'import-contacts',
  imports: [PrimaryButtonComponent, TranslationRootModule],
  template: `
    @let appName = mlm()?.appName ?? 'marlo' | transloco;
    <div class="first-day">
      <div class="first-day__subject">
        <i class="first-day__badge icon-contact-import" aria-hidden="true"></i>
        <h1>{{ 'add_contacts' | transloco }}</h1>
        <p [innerHTML]="'import-contacts.message.explanation' | translocoHtml: { appName }"></p>
      </div>
      <div class="first-day__actions">
        <primary-button [text]="'import_phone_contacts' | transloco" (onClick)="presentSyncContactsModal()" />
        <button type="button" class="first-day__link" (click)="moveOn()">{{ 'not_right_now' | transloco }}</button>
      </div>
    </div>
  `,
  styles: `
    @use 'first-day';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', role: 'main' },
})
export class ImportContactsPage {
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);

  constructor() {
    // after a start at this address, no tab host has asked for them
    inject(SlicesService).loadLate();
  }

  presentSyncContactsModal(): void {
    openPhoneImport(this.modalService, {}, { onboarding: true });
  }

  moveOn(): void {
    void this.router.navigate(['/notifications'], { replaceUrl: true });
  }
}
