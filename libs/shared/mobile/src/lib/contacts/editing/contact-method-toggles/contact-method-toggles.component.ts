/*
 * Shows a labelled group of toggle buttons, one for each contact method, and reports the one
 * tapped. The base class holds the state; a tap only emits the method, and a button shows as
 * active once `selectedItems()` contains it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ContactMethodTogglesBaseComponent } from '@marlo/core/components/contacts/contact-method-toggles.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloButtonComponent } from '@marlo/ui-kit/marlo-button/marlo-button.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';

/**
 * `includes` compares objects by identity, so the selected items must be the same objects as in
 * `contactMethods`; an equal copy would not light up its button. The message is both visible text
 * and the group's accessible name.
 */
@Component({
  selector: 'contact-method-toggles',
  imports: [MarloButtonComponent, TrackEventDirective, TranslationRootModule],
  template: `
    <p>{{ message() }}</p>
    @for (method of contactMethods; track method) {
      @let isActive = selectedItems().includes(method);
      <marlo-button
        trackEvent
        type="TOGGLE"
        [class.active]="isActive"
        [pressed]="isActive"
        [text]="method.display | transloco"
        [icon]="'icon-' + method.icon"
        [disabled]="disabled()"
        [eventName]="EventNames.ContactMethodToggle"
        [eventProperties]="{ action: 'toggle_contact_method_' + method.display, method: method.display }"
        (onClick)="itemSelected.emit(method)"
      />
    }
  `,
  styleUrl: './contact-method-toggles.component.scss',
  host: { role: 'group', '[attr.aria-label]': 'message()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactMethodTogglesComponent extends ContactMethodTogglesBaseComponent {}
