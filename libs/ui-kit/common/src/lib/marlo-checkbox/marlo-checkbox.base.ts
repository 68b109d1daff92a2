import { Directive, computed, input } from '@angular/core';
import { LabelledControl } from '../abstracts/labelled-control';

/** A whole number from 0 up to, but without, `max`. */
const getRandomInt = (max: number) => Math.floor(Math.random() * max);

/** A check box; over a list, it shows whether all, some or none of the items are selected. */
@Directive()
export abstract class CheckboxBase extends LabelledControl<boolean> {
  readonly selectAll = input(false);
  readonly totalItems = input<number>();
  readonly selectedItems = input<number>();
  readonly alignLabelCenter = input(true);
  readonly required = input(false);
  readonly disabled = input(false);

  readonly randomNum = getRandomInt(1000);
  readonly allSelected = computed(() => this.selectedItems() === this.totalItems());
}
