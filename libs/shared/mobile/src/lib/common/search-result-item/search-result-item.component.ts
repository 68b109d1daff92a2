import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { AutoCompleteItem } from '@marlo/core/classes/auto-complete-item';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { isShownByKey } from '@marlo/core/components/search/chip-matching';
import { AutoCompleteItemType } from '@marlo/core/constants/auto-complete-item-type';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AvatarComponent } from '../avatar/avatar.component';
import { measureHeader, openContactProfile } from '../../contacts/profile/contact-profile/open-contact-profile';
import { MarloModalService } from '../../services/marlo-modal.service';

/** One suggestion under a search box. */
@Component({
  selector: 'search-result-item',
  imports: [AvatarComponent, TranslationRootModule],
  template: `
    <button #wrapper type="button" class="list-row" (click)="onSelect(result())">
      @if (isContact()) {
        <avatar #avatar small aria-hidden="true" [contact]="result().contact" />
      } @else {
        <i class="list-row__icon" aria-hidden="true" [class]="result().icon ? 'icon-' + result().icon : 'empty'"></i>
      }
      <span class="list-row__text">
        <span #name class="list-row__title">{{ isKey() ? (result().display | transloco) : result().display }}</span>
      </span>
    </button>
  `,
  styles: `
    @use 'list-row';

    :host {
      display: block;
    }

    .empty {
      visibility: hidden;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchResultItemComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly wrapper = viewChild.required<ElementRef<Element>>('wrapper');
  private readonly avatar = viewChild('avatar', { read: ElementRef<Element> });
  private readonly name = viewChild.required<ElementRef<Element>>('name');

  readonly result = input.required<AutoCompleteItem>();
  /** Whether a tap on a contact opens the profile, rather than handing the contact to the host. */
  readonly openContactModal = input(true, { transform: booleanAttribute });
  readonly selectSearchResult = output<AutoCompleteItem>();
  /** Without a contact where the row has opened the profile itself. */
  readonly selectContactSearchResult = output<Contact | undefined>();

  protected readonly isContact = computed(() => this.result().type === AutoCompleteItemType.CONTACT);
  protected readonly isKey = computed(() => isShownByKey(this.result()));

  onSelect(result: AutoCompleteItem): void {
    if (result.type !== AutoCompleteItemType.CONTACT) {
      this.selectSearchResult.emit(result);
    } else if (this.openContactModal()) {
      this.goToContactProfile(result.contact);
    } else {
      this.selectContactSearchResult.emit(result.contact);
    }
  }

  private goToContactProfile(contact: Contact | undefined): void {
    const contactID = contact?.id;
    void openContactProfile(
      this.modalService,
      { contactID, headerCoords: measureHeader(this.wrapper(), this.avatar()!, this.name()) },
      { contactId: contactID, closeFirst: () => this.selectContactSearchResult.emit(undefined) },
    );
  }
}
