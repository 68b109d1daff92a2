/*
 * Feeds the template of the web kit's buttons and spinners with lists read from the kit's enums. A
 * member added to one of these enums joins its list without a change here.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { ButtonSize, ButtonType } from '@marlo/ui-kit-web/marlo-button-new/marlo-button-new.enums';
import { ButtonType as OldButtonType } from '@marlo/ui-kit-web/marlo-button/marlo-button.enums';
import { SpinnerSize, SpinnerType } from '@marlo/ui-kit-web/marlo-loader-spinner/marlo-loader-spinner.enums';
import { UiKitWebModule } from '@marlo/ui-kit-web/ui-kit-web.module';

@Component({
  selector: 'kit-web-buttons',
  imports: [UiKitWebModule],
  templateUrl: './buttons.component.html',
  styleUrl: './web.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WebButtonsComponent {
  /**
   * Both button generations call their enum ButtonType; this one is the older button's, imported
   * under an alias.
   */
  protected readonly oldTypes = Object.values(OldButtonType);
  protected readonly types = Object.values(ButtonType);
  protected readonly sizes = Object.values(ButtonSize);
  protected readonly spinnerSizes = Object.values(SpinnerSize);
  /**
   * The enum itself, as a template cannot read an import.
   */
  protected readonly SpinnerType = SpinnerType;
  protected readonly tab = signal('Customers');
}
