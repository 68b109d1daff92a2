import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { AddContactModalBaseComponent } from '@marlo/core/components/contacts/add-contact-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { loadReachoutScheduler } from '../../../tasks/scheduling/reachout-scheduler-modal/load-reachout-scheduler';
import { ContactBasicInfoFormComponent } from '../../editing/contact-basic-info-form/contact-basic-info-form.component';

@Component({
  selector: 'add-contact-modal',
  imports: [ContactBasicInfoFormComponent, ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout
      [theme]="modalTheme.Default"
      [title]="title() | transloco"
      [text]="getButtonText() | transloco"
      [disabled]="isDisabled()"
      [busy]="isSaving()"
      (callback)="contactChanged(form.typed()); save()"
    >
      <div class="screen" [inert]="isSaving()">
        <contact-basic-info-form
          #form
          [contact]="newContact()"
          (contactChange)="contactChanged($event)"
          (validChange)="validChanged($event)"
        />
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddContactModalComponent extends AddContactModalBaseComponent {
  private readonly modalService = inject(MarloModalService);

  protected readonly modalTheme = ModalColourTheme;

  dismissModal(): void {
    this.modalService.dismissAll();
  }

  goToCategorise(contact: Contact): void {
    this.dismissModal();
    void this.modalService.open(
      () =>
        import('../../editing/categorise-contact-modal/categorise-contact-modal.component').then(
          m => m.CategoriseContactModalComponent,
        ),
      { contact },
    );
  }

  goToScheduleReachout(contact: Contact): void {
    this.dismissModal();
    void this.modalService.open(loadReachoutScheduler, { contact });
  }
}
