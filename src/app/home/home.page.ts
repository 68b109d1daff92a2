import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { HomeBaseComponent } from '@marlo/core/components/home/home.base';
import { AssignedOrderFacade } from '@marlo/core/store/facades/assigned-order.facade';
import { InventoryProductsFacade } from '@marlo/core/store/facades/inventory-products.facade';
import { BottomNavMenuComponent } from '@marlo/shared/common/bottom-nav-menu/bottom-nav-menu.component';
import { SkeletonTaskListComponent } from '@marlo/shared/common/skeleton-task-type-list/skeleton-task-type-list.component';
import { AbMobileAppGuard } from '../ab-mobile-app.guard';
import { preload, preloadPages } from '../preload-pages';

/** What every morning begins with: the news, a group of tasks, one of them, and how it went. */
const DAILY_MODALS = [
  () => import('@marlo/shared/notifications/notification-modal/notification-modal.component'),
  () => import('@marlo/shared/tasks/list/task-list-modal/task-list-modal.component'),
  () => import('@marlo/shared/tasks/doing/task-actions-modal/task-actions-modal.component'),
  () => import('@marlo/shared/tasks/doing/marlo-complete-task-modal/marlo-complete-task-modal.component'),
];

/** The host of the tab pages. */
@Component({
  selector: 'home-page',
  imports: [BottomNavMenuComponent, SkeletonTaskListComponent],
  template: `
    <bottom-nav-menu [class.waiting]="!initialInformationLoaded()" />
    <!-- the guard's loader covers only the first start, not a return from another page -->
    @if (!initialInformationLoaded() && !appGuard.loading()) {
      <skeleton-task-type-list />
    }
  `,
  styles: `
    .waiting {
      visibility: hidden;
    }
    skeleton-task-type-list {
      padding-top: calc(var(--space-7) + env(safe-area-inset-top));
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class HomePage extends HomeBaseComponent {
  protected readonly appGuard = inject(AbMobileAppGuard);
  private readonly inventoryProductsFacade = inject(InventoryProductsFacade);
  private readonly assignedOrderFacade = inject(AssignedOrderFacade);

  constructor() {
    super();
    preloadPages(inject(ActivatedRoute).routeConfig?.children ?? []);
    preload(DAILY_MODALS);
  }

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
