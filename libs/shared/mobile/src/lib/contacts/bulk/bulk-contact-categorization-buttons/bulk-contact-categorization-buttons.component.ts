/*
 * Shows one button for each contact type that a whole selection may be moved to, and emits the
 * type of the tapped one. Nothing is stored here: the parent listens to `onCategorize` and does
 * the move. Which buttons appear depends on the user's MLM, read as a signal from the user facade,
 * so the list is worked out anew when that changes.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { ContactTypeLabel } from '@marlo/core/classes/contacts/contact-type-label';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';

/**
 * The order here is the order on screen. An entry with a `key` is labelled by that translation,
 * the others by what `ContactTypeLabel` gives for the type and the user's MLM.
 */
const BUTTONS = [
  { type: ContactType.Prospect, icon: 'icon-prospects-outline' },
  { type: ContactType.Maybe_Later, icon: 'icon-snoozed' },
  { type: ContactType.Upline, icon: 'icon-upline' },
  { type: ContactType.Downline, icon: 'icon-downline', key: 'downline' },
  { type: ContactType.Sideline, icon: 'icon-sideline' },
  { type: ContactType.Not_Interested, icon: 'icon-cross' },
  { type: ContactType.Another_Persons_Customer, icon: 'icon-another-person-customer' },
  { type: ContactType.Non_Integrated_Customer, icon: 'icon-dollar', key: 'customer' },
];

/** The types that many contacts can be given at once. */
@Component({
  selector: 'bulk-contact-categorization-buttons',
  imports: [ActionSheetModule, TrackEventDirective, TranslationRootModule],
  template: `
    <h2>{{ 'move_to' | transloco }}</h2>
    @if (disabled()) {
      <p>{{ 'bulk-contact-categorization.message.warning' | transloco }}</p>
    }
    <action-sheet-block>
      @for (button of buttons(); track button.type) {
        <action-sheet-button
          trackEvent
          [icon]="button.icon"
          [text]="button.label | escapeHtml"
          [disabled]="disabled()"
          [eventName]="EventNames.BulkActions"
          [eventProperties]="{ action: 'categorize_contacts' }"
          (click)="onCategorize.emit(button.type); $event.stopPropagation()"
        />
      }
    </action-sheet-block>
  `,
  styleUrl: './bulk-contact-categorization-buttons.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkContactCategorizationButtonsComponent {
  readonly disabled = input(false);
  readonly onCategorize = output<ContactType>();

  /**
   * Undefined as long as the facade has emitted nothing; until then neither Downline nor
   * Non_Integrated_Customer is offered.
   */
  private readonly mlm$ = toSignal(inject(UserFacade).marloUserMLM$);

  protected readonly EventNames = EventNames;
  protected readonly buttons = computed(() =>
    BUTTONS.filter(({ type }) => this.isOffered(type)).map(({ type, icon, key }) => ({
      type,
      icon,
      label: key ? translate<string>(key) : ContactTypeLabel.getContactTypeLabel(type, this.mlm$()),
    })),
  );

  /**
   * Only Downline and Non_Integrated_Customer depend on the MLM; the other types in the list are
   * offered to everyone.
   */
  private isOffered(type: ContactType): boolean {
    const mlm = this.mlm$();
    if (type === ContactType.Downline) {
      // elsewhere this type counts as nobody's team
      return !!mlm?.downlineContactTypes?.includes(type);
    }
    // The customer button needs an MLM that is known and has no integration: an undefined MLM
    // gives false, one without an integration gives true, one with an integration gives false.
    return type !== ContactType.Non_Integrated_Customer || (!!mlm && !mlm.integration);
  }
}
