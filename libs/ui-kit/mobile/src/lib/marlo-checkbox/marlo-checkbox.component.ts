import { ChangeDetectionStrategy, Component, computed, linkedSignal } from '@angular/core';
import { MarkupDirective } from '@marlo/core/directives/markup.directive';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { CheckboxBase } from '@marlo/ui-kit/marlo-checkbox/marlo-checkbox.base';

/** A check box; over a list, it shows whether all, some or none of the items are selected. */
@Component({
  selector: 'marlo-checkbox',
  imports: [MarkupDirective],
  templateUrl: '../../../../common/src/lib/marlo-checkbox/marlo-checkbox.html',
  styleUrl: '../../../../common/src/lib/marlo-checkbox/marlo-checkbox.scss',
  providers: [MakeProvider(MarloCheckboxComponent)],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloCheckboxComponent extends CheckboxBase {
  readonly someSelected = computed(() => !!this.selectedItems() && !this.allSelected());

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
