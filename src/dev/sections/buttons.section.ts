/*
 * Feeds the button samples' template with lists of enum values, the spinner enums, a long text and
 * a log of taps. The log is the only state that changes.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ButtonSize, ButtonType } from '@marlo/ui-kit/marlo-button-new/marlo-button-new.enums';
import { ButtonType as FirstButtonType } from '@marlo/ui-kit/marlo-button/marlo-button.enums';
import { SpinnerColor, SpinnerSize, SpinnerType } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.enums';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { LONG_TEXT } from '../kit-samples';

@Component({
  selector: 'kit-buttons',
  imports: [FormsModule, UiKitMobileModule],
  templateUrl: './buttons.section.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ButtonsSection {
  /**
   * 'TEXT' is added by hand after the values of the enum, so it comes last in the list.
   */
  protected readonly firstTypes = [...Object.values(FirstButtonType), 'TEXT'];
  protected readonly types = Object.values(ButtonType);
  protected readonly sizes = Object.values(ButtonSize);
  protected readonly spinnerSizes = Object.values(SpinnerSize);
  /**
   * A template resolves names against its class, so the enums it needs have to be fields here.
   */
  protected readonly SpinnerColor = SpinnerColor;
  protected readonly SpinnerSize = SpinnerSize;
  protected readonly SpinnerType = SpinnerType;
  protected readonly longText = LONG_TEXT;

  /** What a tap in the clickable row has set off. */
  protected readonly events = signal<readonly string[]>([]);

  protected note(event: string): void {
    // Builds a new array, because a signal compares by identity and would not notice a push into
    // the old one.
    this.events.update(events => [...events, event]);
  }
}
