import { AuthenticationProvider } from '../../constants/authentication';

/** What an identity provider handed back. */
export type ExternalAuthPayload = Record<string, string | null | undefined>;

/** What leads to an identity provider's page and back. */
export abstract class AuthConfigBase {
  /** Comes back with the provider's answer and proves that the answer is ours. */
  readonly state = this.generateState();

  constructor(
    readonly partner_mlm: string,
    readonly endpoint: string,
    readonly returnUrl: string,
    readonly authProvider?: AuthenticationProvider,
  ) {}

  abstract getFullUrl(additionalParams?: string): string;

  abstract getLogoutUrl(isIOS: boolean): string | undefined;

  generateState(): string {
    return crypto.randomUUID().replace('-', '');
  }
}

export class OAuthConfig extends AuthConfigBase {
  constructor(
    partner_mlm: string,
    endpoint: string,
    readonly clientID: string,
    readonly secretKey: string,
    returnUrl: string,
    authProvider?: AuthenticationProvider,
  ) {
    super(partner_mlm, endpoint, returnUrl, authProvider);
  }

  getFullUrl(additionalParams = ''): string {
    const returnUrl = encodeURIComponent(this.returnUrl);
    const common = `client_id=${this.clientID}&redirect_uri=${returnUrl}`;
    switch (this.authProvider) {
      case AuthenticationProvider.Okta: {
        const scope = encodeURIComponent('openid email profile');
        const state = encodeURIComponent(this.state);
        return (
          `${this.endpoint}/oauth2/default/v1/authorize` +
          `?response_type=code&response_mode=query&${common}&state=${state}&scope=${scope}`
        );
      }
      case AuthenticationProvider.Corbell: {
        const scope = encodeURIComponent(`cb openid profile email${additionalParams ? ' spoof' : ''}`);
        return `${this.endpoint}?response_type=code&${common}&state=${this.state}&scope=${scope}${additionalParams}`;
      }
      case AuthenticationProvider.Ylvane:
        return `${this.endpoint}?secretkey=${this.secretKey}&callbackurl=${returnUrl}`;
      default:
        return `${this.endpoint}?response_type=code&${common}&state=${this.state}`;
    }
  }

  getLogoutUrl(): undefined {
    return undefined;
  }
}

export class SamlConfig extends AuthConfigBase {
  getFullUrl(): string {
    return this.endpoint;
  }

  /** Off iOS the provider's page leads back into the app, which then finishes the sign-out. */
  getLogoutUrl(isIOS: boolean): string {
    const page = this.endpoint.replace('login/mobile', 'logout');
    const returnUrl = this.returnUrl.replace('login/gigya', 'logout');
    return isIOS ? page : `${page}?returnUrl=${encodeURIComponent(returnUrl)}`;
  }
}
