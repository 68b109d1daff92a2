import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { IonTabBar, IonTabs } from '@ionic/angular/standalone';
import { MobileMenu, MobileMenuItem, MobileNavPageKeys } from '@marlo/core/constants/mobile-menus';
import { FeatureFlagHideDirective } from '@marlo/core/directives/feature-flag-hide.directive';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { map } from 'rxjs';

/** Pages inside the home host that take the whole screen. */
const FULL_SCREEN_PAGES = ['/app/survey', '/app/tutorial'];

/** The tab pages, and under them the tabs of the user's firm. */
@Component({
  selector: 'bottom-nav-menu',
  imports: [
    FeatureFlagDirective,
    FeatureFlagHideDirective,
    IonTabBar,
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
  private readonly url = toSignal(this.router.events.pipe(map(() => this.router.url)), {
    initialValue: this.router.url,
  });
  private readonly menu = toSignal(inject(MarloUserQuery).getMarloUserMobileMainMenu());

  protected readonly selectedTab = signal<string | undefined>(undefined);
  protected readonly mainMenu = computed(() => this.addClickHandlers(this.menu() ?? {}));

  /** Leaves out the tabs for which the host has no page. */
  addClickHandlers(menu: MobileMenu): MobileMenuItem[] {
    return Object.entries(menu)
      .filter(([, { tab }]) => this.pages?.includes(tab))
      .map(([key, item]) =>
        key === MobileNavPageKeys.TeamCare ? { ...item, click: () => !item.disabled && this.goToTeamCare() } : item,
      );
  }

  /** The tab lights up at once: its page may have to be fetched first. */
  async select({ tab, click }: MobileMenuItem, tabs: IonTabs): Promise<void> {
    const before = this.selectedTab();
    this.selectedTab.set(tab);
    if (tab === tabs.getSelected()) {
      // the user has thought better of another tab, whose page is still on its way
      this.router.currentNavigation()?.abort();
    }
    const opening = tabs.select(tab!);
    click?.();
    try {
      await opening;
    } catch (error) {
      this.selectedTab.set(before);
      throw error;
    }
  }

  isFullScreenMode(): boolean {
    return FULL_SCREEN_PAGES.includes(this.url());
  }

  goToTeamCare(): void {
    void this.router.navigate(['/app/team-care']);
  }
}
