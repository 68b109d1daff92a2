/*
 * Turns links opened on the app's URL schemes into router navigation. Each link is split into
 * scheme, path and query, and its path is checked against the known ones. A known path is
 * translated first by rules that ignore the scheme, then by those of its scheme. Without a rule on
 * its scheme it still navigates, to the empty route, while an unknown path is only logged.
 */
import { Injectable, NgZone, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AuthenticationMethod } from '../../constants/authentication';
import { AUBREL, CORBELL_WHITELABEL, SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import { AppLinksService } from '../platform/app-links.service';

export interface Deeplink {
  scheme: string;
  path: string;
  /** What follows the question mark. */
  queryString: string;
}

const LINK = /^([^:]+):\/\/[^/?#]*([^?#]*)\??([^#]*)/;

const EMAIL_CONTACTS = '/app/contacts/email-contacts-importing';

const PATHS = [
  EMAIL_CONTACTS,
  '/connect/oauth',
  '/contacts',
  '/login',
  '/login/okta',
  '/login/gigya',
  '/login/corbell',
  '/logout',
  '/marlo-login',
];
const CONTACT_PATH = /^\/contact\/[^/]+$/;

/**
 * Only undefined leaves the query out, so a caller that passes none drops what the link carried.
 */
const signInPath = (method: AuthenticationMethod, queryString?: string): string =>
  `/login?method=${method}${queryString === undefined ? '' : `&${queryString}`}`;

/** Leads from links on the app's URL schemes to the screens that they mean. */
@Injectable({ providedIn: 'root' })
export class DeeplinksService {
  private readonly appLinks = inject(AppLinksService);
  private readonly router = inject(Router);
  private readonly zone = inject(NgZone);

  initializeDeeplinks(): void {
    // Nothing here ends this subscription, so a second call of the method would navigate twice for
    // each link.
    this.appLinks.opened$.subscribe(url => {
      // Text that doesn't match leaves all three parts empty, and the empty path then fails both
      // checks below.
      const [, scheme = '', path = '', queryString = ''] = LINK.exec(url) ?? [];
      if (PATHS.includes(path) || CONTACT_PATH.test(path)) {
        // Angular's zone makes change detection follow the navigation, whichever zone the event
        // arrives in.
        this.zone.run(() => void this.router.navigateByUrl(this.getAppPath({ scheme, path, queryString })));
      } else {
        // what follows the path may be a sign-in code
        console.log('No Deeplink Match :>> ', `${scheme}:${path}`);
      }
    });
  }

  /** Empty, the app's start, for a link that means nothing on its scheme. */
  getAppPath(link: Deeplink): string {
    return this.universalPath(link) || this.schemePath(link);
  }

  /** For links that mean the same in every edition of the app. */
  universalPath({ path, queryString }: Deeplink): string {
    switch (path) {
      case EMAIL_CONTACTS:
        return `${path}?${queryString}`;
      case '/marlo-login':
        return signInPath(AuthenticationMethod.JWT, queryString);
      default:
        return '';
    }
  }

  private schemePath({ scheme, path, queryString }: Deeplink): string {
    switch (scheme) {
      case AUBREL.deeplinkSchemeName:
        if (path === '/login') {
          return signInPath(AuthenticationMethod.Auto);
        }
        return path === '/login/okta' ? signInPath(AuthenticationMethod.AuthCode, queryString) : '';
      case SORVANE_WHITELABEL.deeplinkSchemeName:
        if (path === '/login/gigya') {
          return signInPath(AuthenticationMethod.SAML, queryString);
        }
        return path === '/logout' ? '/logout?finalizeLogout=true' : '';
      case CORBELL_WHITELABEL.deeplinkSchemeName:
        return path === '/login' ? signInPath(AuthenticationMethod.AuthCode, queryString) : '';
      default:
        if (path.startsWith('/connect/oauth')) {
          return `/connect?${queryString}`;
        }
        // Takes /contacts and /contact/12 alike, to /deeplink/contacts and /deeplink/contact/12,
        // without their query.
        return path.startsWith('/contact') ? `/deeplink${path}` : '';
    }
  }
}
