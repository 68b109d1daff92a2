import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HomeBaseComponent } from '@marlo/core/components/home/home.base';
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

  protected disableGuardLoader(): void {
    this.appGuard.stopLoading();
  }
}
