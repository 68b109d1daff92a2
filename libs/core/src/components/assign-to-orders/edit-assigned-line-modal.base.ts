import { DestroyRef, Directive, OnInit, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { startWith } from 'rxjs';
import { AssignedOrder } from '../../classes/assign-order';
import { AssignedOrderFacade } from '../../store/facades/assigned-order.facade';
import { InventoryProductsFacade } from '../../store/facades/inventory-products.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { Outcome } from '../../utils/outcome';
import { Saving } from '../../utils/saving';
import { LineForm, lineForm } from './line-form';

/** Corrects or takes back one assigned line. It stays until the back end has agreed. */
@Directive()
export abstract class EditAssignedLineModalBaseComponent implements OnInit {
  private readonly assignedOrderFacade = inject(AssignedOrderFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly userFacade = inject(UserFacade);
  protected readonly transloco = inject(TranslocoService);

  readonly line = input.required<AssignedOrder>();

  form!: LineForm;
  /** What the line holds, and what is left in stock. */
  protected most = 0;
  protected readonly isValid = signal(false);
  protected readonly saving = new Saving();

  private readonly stock = toSignal(inject(InventoryProductsFacade).products$, { requireSync: true });

  /** Once: a refresh of the store leaves the fields alone. */
  ngOnInit(): void {
    const { assign_order_product_id, quantity, total } = this.line();
    const records = this.stock().filter(({ partner_product }) => partner_product.id === assign_order_product_id);
    const unitPrice = records.length ? parseFloat(records[0].unit_price) : Number(total) / Number(quantity);
    this.most = records.reduce((sum, { remaining_quantity }) => sum + Number(remaining_quantity), Number(quantity));
    this.form = lineForm({ quantity: String(quantity), total: String(total) }, unitPrice, this.most);
    this.form.statusChanges
      .pipe(startWith(null), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.isValid.set(this.form.valid));
  }

  protected abstract dismissModal(): void;

  save(): void {
    const { quantity, total } = this.form.getRawValue();
    const line = new AssignedOrder({ ...this.line(), quantity: Number(quantity), total: total.trim() });
    this.send(() => this.assignedOrderFacade.updateLineItem(line), 'stock.line_saved');
  }

  remove(): void {
    this.send(() => this.assignedOrderFacade.deleteLineItem(this.line()), 'stock.line_removed');
  }

  private send(write: () => Promise<Outcome<unknown>>, notice: string): void {
    this.saving.once(
      write,
      () => {
        this.userFacade.notifyUser(this.transloco.translate(notice));
        this.dismissModal();
      },
      () => this.userFacade.notifyUser(this.transloco.translate('global.error.generic'), true),
    );
  }
}
