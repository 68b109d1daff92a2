import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { ContactTypeLabel } from '../../classes/contacts/contact-type-label';
import { ContactType } from '../../constants/contacts/contact-types';
import { asTitle } from '../../utils/capitalize';
import { MarloUserQuery } from '../../store/queries/marlo-user.query';

/** What the user's firm calls a type of contact. */
@Component({
  selector: 'contact-type-label',
  template: `{{ title() }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactTypeLabelComponent {
  readonly contactType = input<ContactType | null>();
  readonly plural = input(false);

  private readonly texts = toSignal(inject(TranslocoService).selectTranslation());
  private readonly mlm = toSignal(inject(MarloUserQuery).getMarloUserMLM());

  protected readonly title = computed(() => {
    this.texts();
    return asTitle(ContactTypeLabel.getContactTypeLabel(this.contactType(), this.mlm()) + (this.plural() ? 's' : ''));
  });
}
