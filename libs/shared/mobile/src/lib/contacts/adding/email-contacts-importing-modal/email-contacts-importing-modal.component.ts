import { ChangeDetectionStrategy, Component, OnInit, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { OwnModal } from '../../../services/own-modal';

/** Starts the import that the user has consented to; nobody needs to wait for its end. */
@Component({
  selector: 'email-contacts-importing-modal',
  imports: [EmptyStateComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    @let appName = mlm()?.appName ?? '' | transloco;
    @let email = address() || ('your_email_account' | transloco);
    <modal-layout [text]="'import_email_contacts' | transloco">
      @if (hasFailed()) {
        <empty-state
          role="alert"
          icon="cross"
          [title]="'email_contacts_import.error.header' | transloco: { email }"
          [text]="'email_contacts_import.error.message' | transloco"
        />
      } @else {
        <empty-state
          icon="tick"
          [title]="'email_contacts.importing.gmail.header' | transloco: { email }"
          [text]="'email_contacts_importing.gmail.message' | transloco: { appName }"
          [buttonText]="'fantastic' | transloco"
          (action)="goToContacts()"
        />
      }
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmailContactsImportingModalComponent implements OnInit {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly ownModal = inject(OwnModal);
  private readonly userFacade = inject(UserFacade);

  /** Stands for the user's consent. */
  readonly code = input.required<string>();

  protected readonly mlm = toSignal(this.userFacade.marloUserMLM$);
  protected readonly address = toSignal(this.userFacade.nylasImportedEmail$);
  protected readonly hasFailed = signal(false);

  ngOnInit(): void {
    void this.contactsFacade.importEmailContacts(this.code()).then(({ ok }) => this.hasFailed.set(!ok));
  }

  goToContacts(): void {
    this.ownModal.dismiss();
  }
}
