/*
 * Lets the user pick what a contact is from a group of buttons and marks the chosen one. The
 * chosen type and the user's MLM come from the base class, which also takes the tap through
 * `setSelectedContactType`. This class decides which options suit the MLM and draws them.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { ContactTypeLabelComponent } from '@marlo/core/components/common/contact-type-label.component';
import { ContactTypeSelectorBaseComponent } from '@marlo/core/components/contacts/contact-type-selector.base';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** `integrated` limits an option to the firms with, or without, a back office. */
const OPTIONS = [
  { type: ContactType.Prospect, icon: 'icon-prospects' },
  { type: ContactType.Non_Integrated_Customer, icon: 'icon-dollar', integrated: false },
  { type: ContactType.Non_Integrated_Downline, icon: 'icon-downline', integrated: false },
  { type: ContactType.Upline, icon: 'icon-upline' },
  { type: ContactType.Sideline, icon: 'icon-sideline' },
  { type: ContactType.Maybe_Later, icon: 'icon-snoozed', integrated: true },
  { type: ContactType.Not_Interested, icon: 'icon-cross', integrated: true },
  { type: ContactType.No_Contact_Type, icon: 'icon-uncategorized', integrated: false },
];

/**
 * Only the Prospect button carries `data-tour`; for the others the value is null, which makes
 * Angular leave the attribute out.
 */
@Component({
  selector: 'contact-type-selector',
  imports: [ContactTypeLabelComponent, TranslationRootModule],
  template: `
    @let prompt = 'add-prospect.message.how' | transloco;
    <p class="prompt">{{ prompt }}</p>
    <div class="options" role="group" [attr.aria-label]="prompt">
      @for (option of options(); track option.type) {
        @let isActive = option.type === selectedContactType();
        <button
          type="button"
          [class.active]="isActive"
          [attr.aria-pressed]="isActive"
          [attr.data-tour]="option.type === contactTypes.Prospect ? 'add_contact_contacttype_prospect' : null"
          (click)="setSelectedContactType(option.type)"
        >
          <i aria-hidden="true" [class]="option.icon"></i>
          <contact-type-label [contactType]="option.type" />
        </button>
      }
    </div>
  `,
  styleUrl: './contact-type-selector.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactTypeSelectorComponent extends ContactTypeSelectorBaseComponent {
  /**
   * The negation turns the MLM into true or false, and an option is hidden when its flag equals
   * that. With an integration it is false, so options marked `false` go; without one, or with no
   * MLM known yet, it is true, so options marked `true` go. An option without a flag is undefined,
   * equals neither, and stays.
   */
  protected readonly options = computed(() =>
    OPTIONS.filter(({ integrated }) => integrated !== !this.mlm()?.integration),
  );
}
