import { DestroyRef, Directive, OnInit, computed, effect, inject, input, output, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { startWith } from 'rxjs';
import { AssignOrderLineItem, InventoryProducts } from '../../classes/orders/assign-order';
import { LineForm, lineForm, round, startingLine } from './line-form';

export interface validProductInputs {
  /** The catalogue's id of the product. */
  productId: string;
  valid: boolean;
}

/** One product of an assignment. It reports its line and whether that is valid at the start and with each key. */
@Directive()
export abstract class ProductItemBaseComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);

  readonly product = input.required<InventoryProducts>();

  readonly lineItemChange = output<AssignOrderLineItem>();
  readonly isValid = output<validProductInputs>();
  readonly deselectProduct = output<InventoryProducts>();

  protected readonly most = computed(() => this.product().remaining_quantity);

  form!: LineForm;
  readonly round = round;

  constructor() {
    effect(() => {
      this.most();
      untracked(() => this.form.controls.quantity.updateValueAndValidity());
    });
  }

  /** Once: a refresh of the stock leaves the entries alone. */
  ngOnInit(): void {
    this.form = lineForm(this.product(), this.most);
    this.form.valueChanges.pipe(startWith(null), takeUntilDestroyed(this.destroyRef)).subscribe(() => this.report());
  }

  removeSelectedProduct(): void {
    this.deselectProduct.emit(this.product());
  }

  private report(): void {
    const { quantity, total } = this.form.controls;
    const line = new AssignOrderLineItem({
      ...startingLine(this.product()),
      quantity: quantity.value ?? 0,
      total: round(total.value ?? 0),
    });
    this.lineItemChange.emit(line);
    this.isValid.emit({ productId: line.assign_order_product_id, valid: this.form.valid });
  }
}
