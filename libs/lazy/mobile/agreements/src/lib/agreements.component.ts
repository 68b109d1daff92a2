import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { translate } from '@jsverse/transloco';
import { AgreementsBaseComponent } from '@marlo/core/components/onboarding/agreements.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { MarloCheckboxComponent } from '@marlo/ui-kit/marlo-checkbox/marlo-checkbox.component';

const LOGOS: Partial<Record<string, string>> = {
  aubrel: '/assets/img/third_party/mlms/aubrel_square.svg',
  vq: '/assets/img/third_party/mlms/vq-crest-logo-blue.svg',
};

/** The firm's agreements, each with its box and a link to its text. */
@Component({
  selector: 'marlo-agreements',
  imports: [FormsModule, MarloCheckboxComponent, PrimaryButtonComponent, TranslationRootModule],
  templateUrl: './agreements.component.html',
  styleUrl: './agreements.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', role: 'main' },
})
export class AgreementsComponent extends AgreementsBaseComponent {
  private readonly openLinksService = inject(OpenLinksService);
  private readonly toast = inject(ToastService);
  protected readonly contactService = inject(ContactService);

  protected readonly logo = computed(() => LOGOS[this.partnerMLM()?.id ?? '']);

  openAgreement(url: string): void {
    void this.openLinksService.openLink(url);
  }

  protected notifyOfRefusal(): void {
    this.toast.show(translate('global.error.generic'));
  }
}
