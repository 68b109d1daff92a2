import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HomeBaseComponent } from '@marlo/core/components/home/home.base';
import { AssignedOrderFacade } from '@marlo/core/store/facades/assigned-order.facade';
import { InventoryProductsFacade } from '@marlo/core/store/facades/inventory-products.facade';
import { BottomNavMenuComponent } from '@marlo/shared/common/bottom-nav-menu/bottom-nav-menu.component';
import { AbMobileAppGuard } from '../ab-mobile-app.guard';

/** The host of the tab pages. */
@Component({
  selector: 'home-page',
  imports: [BottomNavMenuComponent],
  template: `<bottom-nav-menu [class.waiting]="!initialInformationLoaded()" />`,
  styles: `
    .waiting {
      visibility: hidden;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class HomePage extends HomeBaseComponent {
  private readonly appGuard = inject(AbMobileAppGuard);
  private readonly inventoryProductsFacade = inject(InventoryProductsFacade);
  private readonly assignedOrderFacade = inject(AssignedOrderFacade);

  /** The stock is refreshed every time, also when all else was a moment ago. */
  override getLatestInformation(): void {
    super.getLatestInformation();
    this.inventoryProductsFacade.loadLatestInventoryProductsOrAll();
    this.assignedOrderFacade.loadLatestAssignedOrdersOrAll();
  }

  protected disableGuardLoader(): void {
    this.appGuard.stopLoading();
  }
}
