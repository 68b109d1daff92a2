import { ChangeDetectionStrategy, Component, ElementRef, Injector, afterNextRender, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ContactTypeLabelComponent } from '@marlo/core/components/common/contact-type-label.component';
import { EditContactBaseComponent } from '@marlo/core/components/contacts/edit-contact.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { dayjs, formatDay } from '@marlo/core/utils/dates';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { TextFieldComponent } from '../../../common/text-field/text-field.component';
import { ToastService } from '../../../common/toast/toast.service';
import { OwnModal } from '../../../services/own-modal';
import { UploadProfilePictureComponent } from '../upload-profile-picture/upload-profile-picture.component';
import { SocialFieldsComponent } from '../social-fields/social-fields.component';

@Component({
  selector: 'edit-contact',
  imports: [
    ContactTypeLabelComponent,
    ModalLayoutComponent,
    ReactiveFormsModule,
    SocialFieldsComponent,
    TextFieldComponent,
    TranslationRootModule,
    UploadProfilePictureComponent,
  ],
  providers: [OwnModal],
  templateUrl: './edit-contact.component.html',
  styles: `
    @use 'form';

    [readonly] {
      border-color: transparent;
      background-color: var(--divider);
    }

    .birthday {
      --least-width: 4.5rem;

      > :first-child {
        flex-basis: 8.5rem;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EditContactComponent extends EditContactBaseComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly toastService = inject(ToastService);

  readonly ownModal = inject<OwnModal<{ cancelled: true }>>(OwnModal);

  protected readonly months = Array.from({ length: 12 }, (_, index) => ({
    value: String(index + 1),
    label: formatDay(dayjs().startOf('year').month(index), 'MMMM'),
  }));

  close(): void {
    this.ownModal.dismiss({ cancelled: true });
  }

  protected hasOfferedStatus(): boolean {
    return this.prospectStatuses().some(({ value }) => value === this.form.controls.prospect_status.value);
  }

  protected dismissModal(): void {
    this.ownModal.dismiss();
  }

  /** It may lie far outside the part of the form that is in view. */
  protected showFirstError(): void {
    const show = () => {
      const field = this.element.querySelector<HTMLElement>('[aria-invalid=true]');
      field?.focus();
      // its message stands below it
      field?.scrollIntoView?.({ block: 'center' });
    };
    afterNextRender(show, { injector: this.injector });
  }

  protected announceSaved(): void {
    this.toastService.show(this.transloco.translate('contact_updated!'), [{ text: this.transloco.translate('ok!') }]);
  }
}
