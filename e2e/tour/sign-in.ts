/*
 * Lists the screens before and around signing in: welcome, password, sign-up, the choice and
 * connection of a firm, changing the user and signing out. Rows with a null account open their
 * address without a session. Those for Tomas are signed in and start at the firm's connection
 * form, from where they fill it in or go back to the picker.
 */
import { createToken } from '../../back-end/tokens.ts';
import { Preparation, Step, Stop, failing, fill, goTo, hanging, text, until } from './runner/stop.ts';

const OWEN = 2;
const TOMAS = 31;
const SUBMIT = 'primary-button button';

/**
 * The cookie is tied to the address of the server started for this visit, so it can only be made
 * here, from the running instance. It is set before the first page loads.
 */
const byPassword: Preparation = ({ context, url }) =>
  context.addCookies([{ name: 'marlo_provider', value: 'marlo', url }]);

/**
 * A null account makes the walk go straight to the address instead of opening it for somebody. The
 * preparation is still handed Maya's account, which it ignores.
 */
const signedOut = (path: string) => ({ account: null, path, prepare: byPassword });

/**
 * The same entries serve two rows. With the registration failing they end in the general error;
 * without that they lead to the offer to open a new account.
 */
const signUp: Step[] = [
  fill('[name=firstName]', 'Lena'),
  fill('[name=lastName]', 'Fischer'),
  fill('[name=email]', 'lena@ardley.example'),
  fill('[name=password]', 'a-good-password'),
];

/**
 * Goes back first, because the walk begins one screen past the picker.
 */
const search = (start: string): Step[] => [text('back'), fill('mlm-picker input', start)];
const choose = (firm: string): Step[] => [...search(firm), 'mlm-picker .list-row'];
/**
 * Fills in the form the walk begins on, so it needs no search before it. The rows differ in what
 * answers: one call is left hanging, the other is refused.
 */
const connect = (password: string): Step[] => [
  fill('[name=partner_system_username]', 'D-77'),
  fill('[name=partner_system_password]', password),
  SUBMIT,
];

/**
 * A finding that matches one of a row's tolerated patterns is dropped, wherever it came from, so
 * keep the patterns narrow. In change-user Maya is signed in first and then meets a token for
 * account 2, which brings up the confirmation. That token is made when this list loads, not when
 * the row is visited.
 */
export default [
  { name: 'welcome', account: null, path: '/login', shows: text('i_have_an_account') },
  { name: 'welcome-own-accounts', ...signedOut('/login'), shows: text('login.get_started') },
  { name: 'provider', account: null, path: '/login?method=auth_code', shows: 'provider-wait' },
  {
    name: 'password',
    ...signedOut('/login'),
    steps: [text('i_have_an_account')],
    shows: 'login-marlo',
    largeTexts: true,
  },
  {
    name: 'password-refused',
    ...signedOut('/login'),
    steps: [text('i_have_an_account'), SUBMIT],
    shows: text('login.message.error'),
  },
  { name: 'forgotten-password', ...signedOut('/forget-password'), shows: text('recover_password') },
  { name: 'sign-up', ...signedOut('/signup'), shows: text('signup.create_account'), largeTexts: true },
  { name: 'sign-up-incomplete', ...signedOut('/signup'), steps: [SUBMIT], shows: text('signup.error.email') },
  {
    name: 'sign-up-failing',
    ...signedOut('/signup'),
    steps: [failing('/registration/'), ...signUp, SUBMIT],
    shows: text('global.error.generic'),
  },
  { name: 'sign-up-complete', account: null, path: '/signup/complete', shows: text('jump_right_in') },
  { name: 'collision', ...signedOut('/signup'), steps: [...signUp, SUBMIT], shows: text('open_new_account') },
  {
    name: 'account-reset',
    ...signedOut('/account-reset'),
    steps: [text('open_new_account')],
    shows: text('are_you_sure'),
  },
  { name: 'firms', account: TOMAS, steps: search('t'), shows: 'mlm-picker .list-row' },
  { name: 'firms-none', account: TOMAS, steps: search('Home & Hearth'), shows: text('continue') },
  {
    name: 'firm-name',
    account: TOMAS,
    steps: [...search('Home & Hearth'), text('continue'), until('daily-container'), goTo('/connect')],
    shows: text('connect-step.message.name'),
  },
  {
    name: 'connect-credentials',
    account: TOMAS,
    steps: choose('Orvitta'),
    shows: text('why_connect?'),
    largeTexts: true,
  },
  { name: 'connect-own-page', account: TOMAS, steps: choose('Rosmere'), shows: text('connect') },
  {
    name: 'connect-waiting',
    account: TOMAS,
    prepare: hanging('/partner/auth/'),
    steps: connect('secret'),
    shows: text('authenticating_your_account'),
  },
  {
    name: 'connect-refused',
    account: TOMAS,
    steps: connect('wrong'),
    shows: text('global.error.authentication'),
    // the client logs the back office's refusal
    tolerates: [/Error: fail/, /Backend returned code/],
  },
  {
    name: 'change-user',
    steps: [until('daily-container'), goTo(`/login?method=jwt&jwt=${createToken(OWEN)}`)],
    shows: 'confirmation-modal',
    largeTexts: true,
  },
  {
    name: 'sign-out',
    // a browser stays on its page when the next one has no content
    prepare: ({ page }) => page.route('**/login', route => route.fulfill({ status: 204 })),
    path: '/logout',
    shows: 'logout skeleton-task-type-list',
  },
] satisfies Stop[];
