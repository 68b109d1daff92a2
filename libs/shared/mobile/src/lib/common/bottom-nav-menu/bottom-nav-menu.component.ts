import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { IonTabBar, IonTabButton, IonTabs } from '@ionic/angular/standalone';
import { MobileMenu, MobileMenuItem, MobileNavPageKeys } from '@marlo/core/constants/mobile-menus';
import { FeatureFlagHideDirective } from '@marlo/core/directives/feature-flag-hide.directive';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';

/** Pages inside the home host that take the whole screen. */
const FULL_SCREEN_PAGES = ['/app/survey', '/app/tutorial'];

/** The tab pages, and under them the tabs of the user's firm. */
@Component({
  selector: 'bottom-nav-menu',
  imports: [
    FeatureFlagDirective,
    FeatureFlagHideDirective,
    IonTabBar,
    IonTabButton,
    IonTabs,
    TrackEventDirective,
    TranslationRootModule,
  ],
  templateUrl: './bottom-nav-menu.component.html',
  styleUrl: './bottom-nav-menu.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BottomNavMenuComponent {
  private readonly router = inject(Router);
  private readonly pages = inject(ActivatedRoute).routeConfig?.children?.map(({ path }) => path);
  private readonly menu = toSignal(inject(MarloUserQuery).getMarloUserMobileMainMenu());

  protected readonly mainMenu = computed(() => this.addClickHandlers(this.menu() ?? {}));

  addClickHandlers(menu: MobileMenu): MobileMenuItem[] {
    return Object.entries(menu).map(([key, item]) => {
      const disabled = item.disabled || !this.pages?.includes(item.tab);
      const click = key === MobileNavPageKeys.TeamCare ? () => !disabled && this.goToTeamCare() : item.click;
      return { ...item, disabled, click };
    });
  }

  isFullScreenMode(): boolean {
    return FULL_SCREEN_PAGES.includes(this.router.url);
  }

  goToTeamCare(): void {
    void this.router.navigate(['/app/team-care']);
  }
}
