import { AuthenticationProvider } from '../../constants/authentication';
import { OAuthConfig, SamlConfig } from './auth-config';

describe('the address of a provider’s page', () => {
  const open = (provider?: AuthenticationProvider, params?: string) => {
    const config = new OAuthConfig('firm', 'https://id.test', 'client', 'key', 'https://me.test/a?b', provider);
    return config.getFullUrl(params).replace(config.state, 'STATE');
  };
  const back = 'https%3A%2F%2Fme.test%2Fa%3Fb';

  it.each([
    [
      AuthenticationProvider.Okta,
      `https://id.test/oauth2/default/v1/authorize?response_type=code&response_mode=query&client_id=client&redirect_uri=${back}&state=STATE&scope=openid%20email%20profile`,
    ],
    [
      AuthenticationProvider.Corbell,
      `https://id.test?response_type=code&client_id=client&redirect_uri=${back}&state=STATE&scope=cb%20openid%20profile%20email`,
    ],
    [AuthenticationProvider.Ylvane, `https://id.test?secretkey=key&callbackurl=${back}`],
    [undefined, `https://id.test?response_type=code&client_id=client&redirect_uri=${back}&state=STATE`],
  ])('of %s', (provider, url) => {
    expect(open(provider)).toBe(url);
  });

  it('takes more parameters for one of them', () => {
    expect(open(AuthenticationProvider.Corbell, '&user=7')).toMatch(/%20email%20spoof&user=7$/);
  });

  it('has a new state for every sign-in', () => {
    const states = [1, 2].map(() => new OAuthConfig('', '', '', '', '').state);
    expect(states[0]).toMatch(/^[\da-f]{12}(-[\da-f]{4}){2}-[\da-f]{12}$/);
    expect(states[0]).not.toBe(states[1]);
  });

  it('leads back into the app after a sign-out, where the page does not close itself', () => {
    const config = new SamlConfig('firm', 'https://id.test/login/mobile', 'app://x/login/gigya');
    expect(config.getLogoutUrl(true)).toBe('https://id.test/logout');
    expect(config.getLogoutUrl(false)).toBe('https://id.test/logout?returnUrl=app%3A%2F%2Fx%2Flogout');
  });
});
