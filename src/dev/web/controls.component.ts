/*
 * Holds the state behind the web kit's controls in two ways: a reactive form group, and separate
 * signals that the form knows nothing of.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { UiKitWebModule } from '@marlo/ui-kit-web/ui-kit-web.module';

@Component({
  selector: 'kit-web-controls',
  imports: [JsonPipe, ReactiveFormsModule, UiKitWebModule],
  templateUrl: './controls.component.html',
  styleUrl: './web.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WebControlsComponent {
  /**
   * A reset() takes place back to 'home', as it is nonNullable, and the other controls to null.
   * guests holds the text '8', while discount holds the number 10.
   */
  protected readonly form = new FormGroup({
    name: new FormControl('', Validators.required),
    guests: new FormControl('8'),
    reminder: new FormControl(false),
    isPublic: new FormControl(false),
    discount: new FormControl(10),
    day: new FormControl('Thursday'),
    place: new FormControl('home', { nonNullable: true }),
  });
  /**
   * Value and label are the same word, so the form's initial 'Thursday' matches the first option.
   */
  protected readonly days = ['Thursday', 'Friday', 'Saturday', 'Sunday'].map(day => ({ value: day, label: day }));
  protected readonly lists = ['Customers', 'Archive', 'Hidden', 'Prospects', 'Team', 'Hostesses', 'Family'];
  protected readonly list = signal('Customers');
  /**
   * Months count from 0, so the 2 stands for March.
   */
  protected readonly date = signal<Date | undefined>(new Date(2026, 2, 12));
  protected readonly selected = signal(3);
}
