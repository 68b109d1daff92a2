/*
 * Shows a connection error and leaves by itself as soon as the network service reports a
 * connection. Entering the page starts two independent streams: one waits for the connection and
 * calls leave(), the other waits a moment and then looks for a logo that can still be displayed.
 * Both pass through untilLeft(), so neither acts on a page that is no longer shown. The logo
 * signal stays undefined until a picture has been decoded, and the message shows without one until
 * then.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonRouterOutlet, NavController } from '@ionic/angular/standalone';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { NetworkService } from '@marlo/core/services/platform/network.service';
import { MarloUserService } from '@marlo/core/services/session/marlo-user.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { MarloMessageComponent } from '@marlo/ui-kit/marlo-message/marlo-message.component';
import { filter, startWith, switchMap, take, timer } from 'rxjs';

const LOGO_DELAY_MS = 500;

interface Logo {
  image?: string;
  imageAlt?: string;
}

const PRODUCT_LOGO: Logo = { image: '/assets/img/logo/Marlo_FullColour.png', imageAlt: 'Marlo' };

/** Stands in for the app until the connection is back. */
@Component({
  selector: 'no-network',
  imports: [MarloMessageComponent, TranslationRootModule],
  template: `
    <marlo-message
      role="alert"
      [body]="'global.error.connection-subheading' | transloco"
      [image]="logo()?.image"
      [imageAlt]="logo()?.imageAlt"
      [title]="'global.error.connection' | transloco"
    />
  `,
  styles: `
    :host {
      background: var(--background-primary);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', role: 'main' },
})
export class NoNetworkPage extends ShownPageBase {
  private readonly marloUserService = inject(MarloUserService);
  private readonly navController = inject(NavController);
  private readonly network = inject(NetworkService);
  /**
   * Null when no outlet surrounds the page; leave() then takes the route to /app/daily.
   */
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly router = inject(Router);
  private readonly userFacade = inject(UserFacade);

  protected readonly logo = signal<Logo | undefined>(undefined);

  ionViewWillEnter(): void {
    // The current state comes first, so a connection that returned before the page was entered
    // still leads away at once.
    this.network.connect$
      .pipe(startWith(this.network.isOnline), filter(Boolean), this.untilLeft())
      .subscribe(() => this.leave());
    // A connection that is back within 500 ms ends the stream before any logo is looked up.
    // take(1) settles on one user record, so later store changes don't swap the picture.
    timer(LOGO_DELAY_MS)
      .pipe(
        switchMap(() => this.userFacade.marloUserMLM$.pipe(take(1))),
        switchMap(mlm => firstAtHand([{ image: mlm?.logoSquare, imageAlt: mlm?.name }, PRODUCT_LOGO])),
        this.untilLeft(),
      )
      .subscribe(logo => this.logo.set(logo));
  }

  /**
   * Without a token and with a page to go back to, the former page is shown again. In the other
   * cases /app/daily replaces this page in the history, so going back doesn't return to the error.
   */
  private leave(): void {
    if (!this.marloUserService.getToken() && this.outlet?.canGoBack()) {
      // the form of somebody who isn't signed in yet still holds what has been typed
      this.navController.back({ animated: false });
    } else {
      void this.router.navigate(['/app/daily'], { replaceUrl: true });
    }
  }
}

/** Without a network, a browser has only the pictures that it has kept. */
async function firstAtHand(logos: Logo[]): Promise<Logo | undefined> {
  // Entries without an image are dropped first: with no mlm, only PRODUCT_LOGO is tried.
  for (const logo of logos.filter(({ image }) => image)) {
    try {
      // decode() rejects when the picture can't be loaded, which moves the loop on to the next
      // logo. If both fail, the result is undefined.
      await Object.assign(new Image(), { src: logo.image }).decode();
      return logo;
    } catch {
      continue;
    }
  }
  return undefined;
}
