import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { ContactTypeLabel } from '../../classes/contacts/contact-type-label';
import { ContactType } from '../../constants/contacts/contact-types';
import { languageArrivals } from '../../services/locale/message-transpiler';
import { getMarloUser } from '../../store/selectors/user.selectors';
import { withCapitals } from '../../utils/capitalize';

/** What the user's firm calls a type of contact. Every card of a long list has one, so it subscribes to nothing. */
@Component({
  selector: 'contact-type-label',
  template: `{{ title() }}`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactTypeLabelComponent {
  readonly contactType = input<ContactType | null>();
  readonly plural = input(false);

  private readonly marloUser = inject(Store).selectSignal(getMarloUser);

  protected readonly title = computed(() => {
    languageArrivals();
    const label = ContactTypeLabel.getContactTypeLabel(this.contactType(), this.marloUser()?.getPartnerMLM());
    return withCapitals(label + (this.plural() ? 's' : ''));
  });
}
