import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { CustomerCareComponent } from '../customer-care/customer-care.component';

/** Customer care in the modal frame, whose label, colour and close control follow the screen. */
@Component({
  selector: 'customer-care-modal',
  imports: [CustomerCareComponent, ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout [text]="modalText() | transloco" [theme]="modalTheme()" [showCloseButton]="!isUserSearching()">
      <customer-care
        (titleTextChange)="modalText.set($event)"
        (modalThemeChange)="modalTheme.set($event)"
        (userIsSearching)="isUserSearching.set($event)"
      />
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomerCareModalComponent {
  protected readonly modalText = signal('customer_care');
  protected readonly modalTheme = signal(ModalColourTheme.CustomerCare);
  protected readonly isUserSearching = signal(false);
}
