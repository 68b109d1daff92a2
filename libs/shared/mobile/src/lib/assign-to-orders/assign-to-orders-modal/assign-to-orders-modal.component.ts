import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { InventoryProducts } from '@marlo/core/classes/orders/assign-order';
import { InventoryContactInfo } from '@marlo/core/components/assign-to-orders/assigned-groups';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { InventoryProductsFilterPipe } from '@marlo/core/pipes/inventory-products-filter.pipe';
import { InventoryProductsFacade } from '@marlo/core/store/facades/inventory-products.facade';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
import { Observable, debounceTime, distinctUntilChanged, map } from 'rxjs';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { SelectableListComponent } from '../../common/selectable-list/selectable-list.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { AssignedOrdersComponent } from '../assigned-orders/assigned-orders.component';
import { InventoryProductsListComponent } from '../marlo-inventory-products-list/marlo-inventory-products-list.component';

export enum AssignOrdersTab {
  INVENTORY = 'INVENTORY',
  ASSIGNED_ORDERS = 'ASSIGNED_ORDERS',
}

const SUGGESTION_PAUSE_MS = 200;
const MOST_SUGGESTIONS = 10;

/** The user's own stock, from which an assignment begins, and what has been assigned so far. */
@Component({
  selector: 'assign-to-orders-modal',
  imports: [
    AssignedOrdersComponent,
    InventoryProductsListComponent,
    MarloTabComponent,
    MarloTabsComponent,
    ModalLayoutComponent,
    SelectableListComponent,
    TranslationRootModule,
  ],
  templateUrl: './assign-to-orders-modal.component.html',
  styleUrl: './assign-to-orders-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignToOrdersModalComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly inventoryFacade = inject(InventoryProductsFacade);
  private readonly productsFilter = inject(InventoryProductsFilterPipe);

  readonly tabs = AssignOrdersTab;
  readonly activeTab = signal(AssignOrdersTab.INVENTORY);
  /** Flips with each change of the tab, which makes the lists forget their choice. */
  readonly tabSwitch = signal(false);
  readonly searchPiece = signal('');
  readonly multiSelect = signal(false);
  /** The single choice, or an empty list. The later steps read the store's selection. */
  readonly selectedProducts = signal<InventoryProducts | []>([]);
  /** A single choice has been made, whatever has become of it. */
  readonly isItemSelected = signal(false);
  readonly isAssignedOrderSelected = signal(false);
  readonly inventoryContactInfo = signal<InventoryContactInfo | undefined>(undefined);
  /** The tabs that have the colour of finished work. */
  readonly showToAssignOrders = signal({
    [AssignOrdersTab.INVENTORY]: false,
    [AssignOrdersTab.ASSIGNED_ORDERS]: false,
  });
  readonly modalTheme = computed(() =>
    this.showToAssignOrders()[this.activeTab()] ? ModalColourTheme.Completed : ModalColourTheme.AssignToOrders,
  );

  readonly products$ = this.inventoryFacade.products$;
  readonly currentInventoryProducts$ = this.products$;
  readonly selectedInventoryProducts$ = this.inventoryFacade.selectedInventoryProducts$;
  readonly products = toSignal(this.products$, { requireSync: true });
  readonly productsGreaterThanZeroRemainingProducts$ = this.products$.pipe(
    map(products => products.filter(product => product.remaining_quantity > 0)),
  );
  protected readonly productsInStock = toSignal(this.productsGreaterThanZeroRemainingProducts$, { requireSync: true });
  protected readonly selection = toSignal(this.selectedInventoryProducts$, { requireSync: true });
  /** The single choice as it is stored now, while the selection still holds it. */
  protected readonly chosenProduct = computed(() => {
    const chosen = this.selectedProducts();
    return this.selection().find(({ id }) => 'id' in chosen && id === chosen.id);
  });
  protected readonly canGoOn = computed(() => {
    if (this.activeTab() === AssignOrdersTab.ASSIGNED_ORDERS) {
      return this.isAssignedOrderSelected();
    }
    return this.multiSelect() ? this.selection().length > 0 : !!this.chosenProduct();
  });

  /** Suggestions for what is being typed. */
  readonly search = (texts: Observable<string>): Observable<InventoryProducts[]> =>
    texts.pipe(
      debounceTime(SUGGESTION_PAUSE_MS),
      distinctUntilChanged(),
      map(text => (text ? this.productsFilter.transform(this.products(), text).slice(0, MOST_SUGGESTIONS) : [])),
    );

  setActiveTab(tab: AssignOrdersTab): void {
    this.activeTab.set(tab);
    this.tabSwitch.update(value => !value);
    this.inventoryFacade.clearSelectedInventoryProducts();
    this.isAssignedOrderSelected.set(false);
  }

  toggleSelectionType(): void {
    this.inventoryFacade.clearSelectedInventoryProducts();
    this.multiSelect.update(value => !value);
    this.selectedProducts.set([]);
  }

  productSelectedHandler(product: InventoryProducts): void {
    this.isItemSelected.set(true);
    this.selectedProducts.set(product);
  }

  selectAll(isTicked: boolean): void {
    this.inventoryFacade.setSelectedInventoryProducts(isTicked ? this.productsInStock() : []);
  }

  assignedOrderProductSelected(event: InventoryContactInfo | 'refresh'): void {
    this.isAssignedOrderSelected.set(event !== 'refresh');
    if (event !== 'refresh') {
      this.inventoryContactInfo.set(event);
    }
  }

  nextCallback(): void {
    if (this.activeTab() === AssignOrdersTab.ASSIGNED_ORDERS) {
      this.openAssignedProductPadModal();
    } else if (this.multiSelect()) {
      this.openBulkActionsSheet();
    } else {
      this.openProductPadModal();
    }
  }

  openBulkActionsSheet(): void {
    void this.modalService.open(
      () =>
        import('../bulk-products-action-sheet/bulk-products-action-sheet.component').then(
          m => m.BulkProductsActionSheetComponent,
        ),
      { selectedInventoryProducts$: this.selectedInventoryProducts$ },
      { cssClass: 'mini-pad-modal' },
    );
  }

  openAssignedProductPadModal(): void {
    const inventoryContactInfo = this.inventoryContactInfo();
    if (inventoryContactInfo) {
      void this.modalService.open(
        () =>
          import('../assigned-product-pad-modal/assigned-product-pad-modal.component').then(
            m => m.AssignedProductPadModalComponent,
          ),
        { inventoryContactInfo },
        { cssClass: 'mini-pad-modal' },
      );
    }
  }

  private openProductPadModal(): void {
    const product = this.chosenProduct();
    if (product) {
      void this.modalService.open(
        () => import('../product-pad-modal/product-pad-modal.component').then(m => m.ProductPadModalComponent),
        { product },
      );
    }
  }
}
