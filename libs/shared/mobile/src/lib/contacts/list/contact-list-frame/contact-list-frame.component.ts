import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { ContactListBase } from '@marlo/core/components/contacts/contact-list.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { NoFilterResultsComponent } from '../../../common/no-filter-results/no-filter-results.component';
import { SearchResultItemComponent } from '../../../common/search-result-item/search-result-item.component';
import { ContactMethodTogglesComponent } from '../../editing/contact-method-toggles/contact-method-toggles.component';

/**
 * What stands around a list of contacts: the buttons beside its search, and the suggestions that cover it.
 * The search box, the sender and the controls for selecting go to their places; the rest is the list.
 */
@Component({
  selector: 'contact-list-frame',
  imports: [ContactMethodTogglesComponent, NoFilterResultsComponent, SearchResultItemComponent, TranslationRootModule],
  templateUrl: './contact-list-frame.component.html',
  styleUrl: './contact-list-frame.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactListFrameComponent {
  readonly list = input.required<ContactListBase>();
  /** People are being picked to be sent content. */
  readonly isSending = input.required<boolean>();
  readonly toggleSending = output<void>();
  readonly openMenu = output<void>();
}
