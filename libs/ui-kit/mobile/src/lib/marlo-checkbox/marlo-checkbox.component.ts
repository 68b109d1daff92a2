import { ChangeDetectionStrategy, Component, computed, input, linkedSignal } from '@angular/core';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { LabelledControl } from '../abstracts/labelled-control';

/** A check box; over a list, it shows whether all, some or none of the items are selected. */
@Component({
  selector: 'marlo-checkbox',
  templateUrl: './marlo-checkbox.component.html',
  styleUrl: './marlo-checkbox.component.scss',
  providers: [MakeProvider(MarloCheckboxComponent)],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloCheckboxComponent extends LabelledControl<boolean> {
  readonly selectAll = input(false);
  readonly totalItems = input<number>();
  readonly selectedItems = input<number>();
  readonly alignLabelCenter = input(true);
  readonly required = input(false);
  readonly disabled = input(false);

  readonly randomNum = Math.floor(Math.random() * 1000);
  readonly allSelected = computed(() => this.selectedItems() === this.totalItems());
  readonly someSelected = computed(() => this.selectAll() && !!this.selectedItems() && !this.allSelected());

  /** Over a list, both the form and the counts say what the box shows: the one that spoke last. */
  protected readonly isChecked = linkedSignal(() => (this.selectAll() ? this.allSelected() : !!this.value));

  override writeValue(value: boolean | ''): void {
    super.writeValue(value);
    this.isChecked.set(!!value);
  }

  protected change(box: HTMLInputElement): void {
    this.isChecked.set(box.checked);
    this.value = box.checked;
    this.valueChanged.emit(box.checked);
    // the listener may have decided otherwise
    box.checked = this.isChecked();
  }
}
