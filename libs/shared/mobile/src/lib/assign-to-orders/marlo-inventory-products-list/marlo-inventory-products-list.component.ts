import { ScrollingModule } from '@angular/cdk/scrolling';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { InventoryProducts } from '@marlo/core/classes/orders/assign-order';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { InventoryProductsFilterPipe } from '@marlo/core/pipes/inventory-products-filter.pipe';
import { InventoryProductsFacade } from '@marlo/core/store/facades/inventory-products.facade';
import { follow } from '@marlo/core/utils/follow';
import { Observable } from 'rxjs';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { NoFilterResultsComponent } from '../../common/no-filter-results/no-filter-results.component';
import { ROW_HEIGHT } from '../product-row/product-row.component';
import { UntilLoadedComponent } from '../../common/until-loaded/until-loaded.component';
import { Store } from '@ngrx/store';
import { getInventoryProductsStatus } from '@marlo/core/store/selectors/inventory-products.selectors';
import { ProductComponent } from '../product/product.component';

/** The user's stock, as far as it matches the search. */
@Component({
  selector: 'marlo-inventory-products-list',
  imports: [
    EmptyStateComponent,
    InventoryProductsFilterPipe,
    NoFilterResultsComponent,
    ProductComponent,
    ScrollingModule,
    TranslationRootModule,
    UntilLoadedComponent,
    ViewportSizeDirective,
  ],
  template: `
    @let shown = products() | inventoryProductsFilter: searchPiece();
    @if (shown.length) {
      <cdk-virtual-scroll-viewport #list class="ion-content-scroll-host" [itemSize]="itemHeightFn()">
        <product
          *cdkVirtualFor="let product of shown; trackBy: trackByFunction"
          [product]="product"
          [currentProduct]="product.id === currentProduct()?.id && !!selection().length"
          [multiSelect]="multiSelect()"
          (selectProduct)="selectProductHandler($event)"
        />
      </cdk-virtual-scroll-viewport>
    } @else if (products()?.length) {
      <no-filter-results />
    } @else {
      <until-loaded
        [status]="status()"
        [failure]="'stock.not_here_yet' | transloco"
        (tryAgain)="inventoryFacade.loadLatestInventoryProductsOrAll()"
      >
        <empty-state icon="box-open" [text]="'assign_orders_empty_state' | transloco" />
      </until-loaded>
    }
  `,
  styles: `
    @use '../stock-list';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InventoryProductsListComponent {
  protected readonly inventoryFacade = inject(InventoryProductsFacade);

  readonly products$ = input.required<Observable<InventoryProducts[]>>();
  /** Only its change counts. */
  readonly tabSwitch = input(false);
  readonly multiSelect = input(false);
  readonly searchPiece = input('');

  readonly productSelected = output<InventoryProducts>();

  /** The single choice; forgotten when an input changes. */
  readonly currentProduct = linkedSignal<unknown, InventoryProducts | undefined>({
    source: () => [this.products$(), this.tabSwitch(), this.multiSelect(), this.searchPiece()],
    computation: () => undefined,
  });

  protected readonly products = follow(this.products$, products$ => products$);
  protected readonly selection = toSignal(this.inventoryFacade.selectedInventoryProducts$, { requireSync: true });
  protected readonly status = inject(Store).selectSignal(getInventoryProductsStatus);
  private readonly list = viewChild<unknown, ElementRef<HTMLElement>>('list', { read: ElementRef });

  constructor() {
    // a new search begins at the top
    effect(() => {
      this.searchPiece();
      untracked(this.list)?.nativeElement.scrollTo({ top: 0 });
    });
  }

  selectProductHandler(product: InventoryProducts): void {
    this.currentProduct.set(product);
    this.inventoryFacade.toggleSelectedInventoryProduct(product.id);
    this.productSelected.emit(product);
  }

  trackByFunction(index: number, product?: InventoryProducts): string | number {
    return product?.id ?? index;
  }

  itemHeightFn(): number {
    return ROW_HEIGHT;
  }
}
