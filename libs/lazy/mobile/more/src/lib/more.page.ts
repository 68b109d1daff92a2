/*
 * Turns the menu of the user's firm into rows that can be tapped. The menu comes from the store as
 * a signal; addClickHandlers joins each entry with its action and its visibility, and the template
 * gets the result split into pages and the sign-out row. As all of this is computed from signals,
 * a change of user, flag or permission rebuilds the rows. Most actions open a modal, others
 * navigate. The firm's own links form a separate section that folds open.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Injector, afterNextRender, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { canAssignOrders } from '@marlo/core/components/assign-to-orders/can-assign-orders';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { MobileMenu, MobileMenuItem, MobileMorePageKeys } from '@marlo/core/constants/mobile-menus';
import { CoreModule } from '@marlo/core/modules/core.module';
import { FeatureFlagsQuery } from '@marlo/core/store/queries/feature-flags.query';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { openAssignToOrders } from '@marlo/shared/assign-to-orders/assign-to-orders-modal/open-assign-to-orders';
import { openMyBusiness } from '@marlo/shared/business/open-my-business';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { openContactsModal } from '@marlo/shared/contacts/list/contacts-modal/open-contacts-modal';
import { openContentCategoriesModal, openContentModal } from '@marlo/shared/content/library/open-library';
import { openPrograms } from '@marlo/shared/programs/programs-list-modal/open-programs';
import { openReportSelector } from '@marlo/shared/reporting/open-report-selector';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { openHelpModal } from '@marlo/shared/settings/help-modal/open-help-modal';
import { MoreLinksComponent } from '@marlo/shared/settings/more-links/more-links.component';
import { Support } from '@marlo/shared/settings/support';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';

/**
 * These two keep their action although the firm's table disables them; whether they show is
 * decided in isHidden.
 */
const OPEN_WHEN_DISABLED: readonly string[] = [MobileMorePageKeys.AssignToOrder, MobileMorePageKeys.Programs];

/** What the tab bar has no room for, and the firm's own sites. */
@Component({
  selector: 'more-page',
  imports: [CoreModule, HeaderComponent, IonContent, MoreLinksComponent, NgTemplateOutlet, TrackEventDirective],
  templateUrl: './more.page.html',
  styleUrl: './more.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class MorePage {
  private readonly injector = inject(Injector);
  private readonly marloUserQuery = inject(MarloUserQuery);
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);
  private readonly support = inject(Support);

  private readonly mlm = toSignal(this.marloUserQuery.getMarloUserMLM());
  /**
   * Undefined until the store has answered, which moreMenu treats as an empty menu.
   */
  private readonly menu = toSignal(this.marloUserQuery.getMarloUserMobileMoreMenu());
  private readonly canAssignOrders = canAssignOrders();
  /**
   * Undefined at first as well, so the programmes stay hidden until their flag is known to be on.
   */
  private readonly hasPrograms = toSignal(inject(FeatureFlagsQuery).getFeatureFlag$(FeatureFlagType.isWayfarer_mobile));

  /**
   * Keyed like the menu tables. An entry whose key is missing here is left out of the page
   * altogether, so a new kind of row needs its action added.
   */
  private readonly actions: Partial<Record<string, () => unknown>> = {
    [MobileMorePageKeys.Add]: () => this.goToPage('/app/add'),
    [MobileMorePageKeys.AssignToOrder]: () => this.openAssignToOrders(),
    [MobileMorePageKeys.Contacts]: () => this.openContactsModal(),
    [MobileMorePageKeys.ContentCategories]: () => this.openContentCategoriesModal(),
    [MobileMorePageKeys.Content]: () => this.openContentModal(),
    [MobileMorePageKeys.HelpAndLearning]: () => this.openHelpModal(),
    [MobileMorePageKeys.Invite]: () => this.openInvitesModal(),
    [MobileMorePageKeys.Lists]: () => this.goToPage('/app/lists'),
    [MobileMorePageKeys.MyBusiness]: () => this.goToMyBusiness(),
    [MobileMorePageKeys.Profile]: () => this.openSettings(),
    [MobileMorePageKeys.Programs]: () => this.openPrograms(),
    [MobileMorePageKeys.Reporting]: () => this.goToReporting(),
    [MobileMorePageKeys.Signout]: () => this.logout(),
    [MobileMorePageKeys.SupportChat]: () => this.openIntercom(),
    [MobileMorePageKeys.TeamCare]: () => this.router.navigate(['/app/team-care']),
  };

  /**
   * isHidden reads signals while this is computed, so a change of the flag or of the right to
   * assign orders makes new rows too.
   */
  protected readonly moreMenu = computed(() => this.addClickHandlers(this.menu() ?? {}));
  /** The only row that leads to no page. */
  protected readonly signOut = computed(() => this.moreMenu().find(({ label }) => label === 'sign_out'));
  /**
   * Comparing by identity works because both sides read the same computed array; a second call of
   * addClickHandlers would make other copies. Without a sign-out entry, signOut is undefined and
   * every row counts as a page.
   */
  protected readonly pages = computed(() => this.moreMenu().filter(item => item !== this.signOut()));
  protected readonly moreLinks = toSignal(this.marloUserQuery.getMarloUserMoreLinks(), { initialValue: [] });
  /**
   * Until the firm is known, the links alone decide.
   */
  protected readonly showsLinks = computed(() => !!this.moreLinks().length && !this.mlm()?.hideMoreLinksSection);
  protected readonly linksOpen = signal(false);

  /** Copies of the entries that lead somewhere: the firms' tables are shared. */
  addClickHandlers(menu: MobileMenu): MobileMenuItem[] {
    // flatMap lets an entry vanish by returning an empty array.
    return Object.entries(menu).flatMap(([key, item]) => {
      const action = this.actions[key];
      // Disabled entries stay in the list but lose their click: a disabled Lists row gets
      // undefined, a disabled Programs row keeps its action.
      const isOff = item.disabled && !OPEN_WHEN_DISABLED.includes(key);
      return action ? [{ ...item, hide: this.isHidden(key, item), click: isOff ? undefined : action }] : [];
    });
  }

  goToPage(target: string): void {
    // returnRoute names this page as the place to come back to; merging keeps the parameters that
    // the address already has.
    void this.router.navigate([target], { queryParams: { returnRoute: '/app/more' }, queryParamsHandling: 'merge' });
  }

  openAssignToOrders(): void {
    // Without "this" the name means the imported function, so the method does not call itself. The
    // same holds for the other openers that share a name with their import.
    void openAssignToOrders(this.modalService);
  }

  openContentModal(): void {
    void openContentModal(this.modalService);
  }

  openContentCategoriesModal(): void {
    void openContentCategoriesModal(this.modalService);
  }

  goToMyBusiness(): void {
    // The firm may still be undefined here if the store has not answered.
    openMyBusiness(this.modalService, this.mlm());
  }

  openContactsModal(): void {
    void openContactsModal(this.modalService);
  }

  openPrograms(): void {
    void openPrograms(this.modalService);
  }

  openInvitesModal(): void {
    // The modal's code is loaded when it is opened and not together with this page; openSettings
    // does the same.
    void this.modalService.open(() =>
      import('@marlo/shared/contacts/adding/invite-contacts-modal/invite-contacts-modal.component').then(
        m => m.InviteContactsModalComponent,
      ),
    );
  }

  goToReporting(): void {
    void openReportSelector(this.modalService);
  }

  openIntercom(): void {
    void this.support.show(chat => chat.displayMessenger());
  }

  openHelpModal(): void {
    void openHelpModal(this.modalService);
  }

  openSettings(): void {
    void this.modalService.open(() =>
      import('@marlo/shared/settings/settings-modal/settings-modal.component').then(m => m.SettingsModalComponent),
    );
  }

  logout(): void {
    // Merely navigates: the page at this address does the signing out.
    void this.router.navigate(['/logout']);
  }

  protected toggleLinks(section: HTMLElement): void {
    this.linksOpen.update(isOpen => !isOpen);
    // under a long menu they open below the screen's edge
    afterNextRender(() => section.scrollIntoView({ block: 'nearest' }), { injector: this.injector });
  }

  /**
   * For two keys the answer comes from the user's rights and flags, and the entry's own hide is
   * ignored; every other entry keeps what its table says, which may be undefined.
   */
  private isHidden(key: string, { hide }: MobileMenuItem): boolean | undefined {
    switch (key) {
      case MobileMorePageKeys.AssignToOrder:
        return !this.canAssignOrders();
      case MobileMorePageKeys.Programs:
        return !this.hasPrograms();
      default:
        return hide;
    }
  }
}
