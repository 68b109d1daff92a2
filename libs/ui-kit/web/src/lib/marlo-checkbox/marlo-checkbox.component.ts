import { ChangeDetectionStrategy, Component, Input, computed } from '@angular/core';
import { MarkupDirective } from '@marlo/core/directives/markup.directive';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { CheckboxBase } from '@marlo/ui-kit-web/marlo-checkbox/marlo-checkbox.base';

/** A check box; over a list, it shows whether all, some or none of the items are selected. */
@Component({
  selector: 'marlo-checkbox',
  imports: [MarkupDirective],
  templateUrl: '../../../../common/src/lib/marlo-checkbox/marlo-checkbox.html',
  styleUrls: ['../../../../common/src/lib/marlo-checkbox/marlo-checkbox.scss', './marlo-checkbox.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [MakeProvider(MarloCheckboxComponent)],
})
export class MarloCheckboxComponent extends CheckboxBase {
  /** The value, for screens without a form. */
  @Input()
  get checked(): boolean {
    return !!this.value;
  }

  set checked(checked: boolean) {
    this.writeValue(checked);
  }

  readonly someSelected = computed(() => !!this.selectedItems() && !this.allSelected());
  protected readonly isChecked = computed(() => this.checked || (this.selectAll() && this.allSelected()));

  protected change(box: HTMLInputElement): void {
    this.value = box.checked;
    this.valueChanged.emit(box.checked);
    // the click has changed the box, also where the counts stay as they are
    box.checked = this.isChecked();
    box.indeterminate = this.someSelected();
  }
}
