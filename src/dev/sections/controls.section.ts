/*
 * Holds the starting values and the state for the samples of form controls: two reactive form
 * controls, and signals for the values that the rest work with.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, FormsModule, ReactiveFormsModule } from '@angular/forms';
import { InputDatepickerComponent } from '@marlo/ui-kit/input-datepicker/input-datepicker.component';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { LONG_TEXT } from '../kit-samples';

@Component({
  selector: 'kit-controls',
  imports: [FormsModule, InputDatepickerComponent, ReactiveFormsModule, UiKitMobileModule],
  templateUrl: './controls.section.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ControlsSection {
  protected readonly longText = LONG_TEXT;
  protected readonly agreed = new FormControl(true);
  protected readonly everyone = new FormControl(false);
  protected readonly selected = signal(3);
  protected readonly zoom = signal(0.75);
  protected readonly text = signal('');
  /**
   * Undefined stands for no date chosen yet.
   */
  protected readonly date = signal<Date | undefined>(undefined);
  /**
   * The starting value has to be spelled as in the list of tabs below.
   */
  protected readonly tab = signal('Today');
  protected readonly tabs = ['Today', 'Later', 'Recommended'];
  /**
   * Taken once, when the section is created, so it does not move on at midnight.
   */
  protected readonly today = new Date();
}
