/*
 * Offers the e-mail providers as buttons, shown behind a feature flag, and moves on to the import
 * modal when one is pressed. The buttons are drawn from the `providers` array, and the click
 * passes no provider along. This modal hands over its own dismissal when it opens the next one, so
 * the second step takes the place of the first.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { MarloButtonComponent } from '@marlo/ui-kit/marlo-button/marlo-button.component';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';

/** The first step of importing from an e-mail account. Both providers lead on alike: the address tells which it is. */
@Component({
  selector: 'select-email-contacts-import',
  imports: [
    EmptyStateComponent,
    FeatureFlagDirective,
    MarloButtonComponent,
    ModalLayoutComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  template: `
    @let appName = mlm()?.appName ?? '' | transloco;
    <modal-layout [text]="'import_email_contacts' | transloco">
      <div class="screen question">
        <empty-state icon="email-outline" [title]="'email_contacts_import.selection.header' | transloco: { appName }" />
        <p [innerHTML]="'email_contacts_import.selection.message' | translocoHtml: { appName }"></p>
        <div *featureFlag="featureFlagType.isNylasEmailImportOutlook_web" class="providers">
          @for (provider of providers; track provider.text) {
            <marlo-button
              type="STANDARD"
              [text]="provider.text | transloco"
              [pictureIcon]="provider.picture"
              (onClick)="goToEmailContactsImport()"
            />
          }
        </div>
        <p
          class="disclaimer"
          [innerHTML]="'email_contacts_import.selection.disclaimer' | translocoHtml: { appName }"
        ></p>
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'mixins';
    @use 'question';

    p {
      text-align: center;
    }

    .providers {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 15rem), 1fr));
      gap: var(--space-3);
    }

    .disclaimer {
      @include mixins.sub-line;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SelectEmailContactsImportComponent {
  private readonly modalService = inject(MarloModalService);
  /**
   * Provided by this component itself, so the instance belongs to this modal and is not shared
   * with others.
   */
  private readonly ownModal = inject(OwnModal);

  /**
   * Undefined until the store emits, which is why the template reads the app name with a fallback.
   */
  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  /**
   * Templates reach only members of the class, so the enum is exposed as one.
   */
  protected readonly featureFlagType = FeatureFlagType;
  /**
   * `text` is a translation key and also the key by which the template's loop tracks the buttons,
   * so it must differ between entries.
   */
  protected readonly providers = [
    { text: 'continue_with_outlook', picture: '/assets/img/outlook.png' },
    { text: 'continue_with_google', picture: '/assets/img/google/google.png' },
  ];

  goToEmailContactsImport(): void {
    // The dismissal is passed as a callback instead of being called here, which leaves its moment
    // to the modal service. Nothing waits for the opening, hence `void`.
    void this.modalService.open(
      () =>
        import('../email-contacts-import/email-contacts-import.component').then(m => m.EmailContactsImportComponent),
      {},
      { showBackdrop: false, closeFirst: () => this.ownModal.dismiss() },
    );
  }
}
