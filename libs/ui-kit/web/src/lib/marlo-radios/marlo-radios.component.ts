/*
 * Draws one native radio for each item and holds the value of the picked one. A user's pick goes
 * through pick, a value from outside through the inherited writeValue. An input is checked only if
 * its item's value is strictly equal to the held one: the number 1 doesn't pick the item '1'.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { LabelledControl } from '@marlo/ui-kit-web/abstracts/labelled-control';
import { uniqueId } from '@marlo/ui-kit-web/abstracts/unique-id';

export interface RadioItem<T> {
  value: T;
  label: string;
}

/** A group of radio buttons, one for each item. */
@Component({
  selector: 'marlo-radios',
  template: `
    <div
      class="component"
      role="radiogroup"
      [class.two-columns]="columns() === 2"
      [attr.aria-label]="ariaLabel() || label()"
    >
      @for (item of items(); track item.value) {
        <div class="component__item">
          <label class="component__label" [class.component__label--disabled]="disabled()">
            <input
              type="radio"
              class="component__radio"
              [id]="item.value"
              [name]="name()"
              [checked]="value === item.value"
              [disabled]="disabled()"
              (change)="pick(item.value)"
            />
            {{ item.label }}
          </label>
        </div>
      }
    </div>
  `,
  styleUrl: './marlo-radios.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [MakeProvider(MarloRadiosComponent)],
})
export class MarloRadiosComponent<T> extends LabelledControl<T> {
  /**
   * The values must differ, since each tracks its row and becomes the id of its input.
   */
  readonly items = input<readonly RadioItem<T>[]>();
  /** Two, or else one. */
  readonly columns = input(2);
  readonly disabled = input(false);
  /** Names the group too. */
  readonly formControlName = input<string>();

  /**
   * The browser lets only one radio of a name be picked, so groups without a control name need
   * names of their own.
   */
  private readonly ownName = uniqueId('radios');
  protected readonly name = computed(() => this.formControlName() ?? this.ownName);

  constructor() {
    super();
    // an item may stand for the empty text
    this.writeValue(undefined as T);
  }

  /**
   * Stores before it emits, so a listener that reads the value finds the new one.
   */
  protected pick(value: T): void {
    this.value = value;
    this.valueChanged.emit(value);
  }
}
