/*
 * Drives the app in a browser through sign-in, sign-up and the connection of a back office, up to
 * the point where the app's tabs appear. The small helpers at the top find elements by role and
 * name, and the longer ones fill in a whole form, so a test reads as the steps of one user. Server
 * and test share a process: `order` arranges a special answer and has to come before the step that
 * sends the request. Results are then read from the page, from the browser's storage, from the
 * server's log of calls or straight from `marlo.accounts`.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { PASSWORD } from '../back-end/accounts.ts';
import { storedState } from './stored-state.ts';
import { Marlo, closeBrowser, eventually, startMarlo } from './support.ts';

/**
 * The `pk` is compared twice below: a replaced account must no longer have 30, and a sign-in to
 * the existing one must store "30" as the owner of the token.
 */
const LENA = { pk: 30, email: 'lena@ardley.example' };
const TOMAS = 31;
const AMARA = 32;

describe('the ways in and out', () => {
  let marlo: Marlo;

  // A fresh start for each test keeps accounts, logged calls and stored state apart, which the
  // exact call counts below rely on. Blocked service workers leave the requests to the page, where
  // Playwright can see them.
  beforeEach(async () => {
    marlo = await startMarlo({ browser: { reducedMotion: 'reduce', serviceWorkers: 'block' } });
  });

  afterEach(() => marlo.close());
  after(closeBrowser);

  // `exact` matters for string names: without it, 'Sign in' would also match 'Sign in with your
  // account'. Playwright ignores it for a regular expression.
  const button = (name: string | RegExp) => marlo.page.getByRole('button', { name, exact: true });
  const link = (name: string | RegExp) => marlo.page.getByRole('link', { name });
  const field = (name: string | RegExp) => marlo.page.getByRole('textbox', { name });
  // The same text can be in the page several times, hidden or in an older notice. Taking the last
  // visible one avoids Playwright's error for a locator that matches more than one element.
  const shown = (text: string) => marlo.page.getByText(text).filter({ visible: true }).last().waitFor();
  const inTheApp = () => marlo.page.getByRole('tab', { name: 'More' }).waitFor();
  const order = (payload: object) => marlo.app.inject({ method: 'POST', url: '/__control/next', payload });
  // Looks in the server's own records, not in the page. It throws if no account has this address,
  // so call it once the sign-up has gone through, or inside `eventually`.
  const userOf = (email: string) => [...marlo.accounts.values()].find(({ user }) => user['email'] === email)!.user;
  const callsTo = async (path: string) =>
    (await marlo.app.inject('/__control/calls'))
      .json<{ url: string; body: unknown }[]>()
      .filter(({ url }) => url.includes(path));

  async function begin(provider: string): Promise<void> {
    await marlo.page.goto(`${marlo.url}/__provider/${provider}`);
    await button('Sign in with your account').click();
  }

  async function signIn(email: string, password: string): Promise<void> {
    await field('E-mail address').fill(email);
    await field('Password').fill(password);
    await field('Password').press('Enter');
  }

  // The names hold markup, non-Latin letters and an apostrophe, so a later comparison with the
  // account shows whether they came through unchanged.
  async function signUp(email: string, password: string): Promise<void> {
    await field('First name').fill('<b>山田');
    await field('Last name').fill("O'Neil");
    await field('E-mail address').fill(email);
    await field('Password').fill(password);
    await button('Create account').click();
  }

  async function chooseFirm(name: string): Promise<void> {
    // as a phone's keyboard completes a word
    await field('Search for your firm').fill(`${name} `);
    await button(name).click();
  }

  for (const provider of ['corbell', 'gigya']) {
    it(`lead through the provider ${provider}, and out again`, async () => {
      await begin(provider);
      await link(/Haruka/).click();
      await inTheApp();
      await marlo.page.goto(`${marlo.url}/logout`);
      await button('Sign in with your account').waitFor();
      // The comparison is with the complete list of keys, so a token or any other entry left
      // behind by the sign-out fails here.
      assert.deepEqual(await marlo.page.evaluate(() => Object.keys(localStorage)), ['marlo_last_owner']);
      assert.doesNotMatch(await storedState(marlo.page), /Haruka/);
      assert.deepEqual(marlo.errors, []);
    });
  }

  it('take the right password after a wrong one and a request for a new one', async () => {
    const { page } = marlo;
    await begin('marlo');
    await signIn(LENA.email, 'not-the-one');
    await shown("We couldn't sign you in");

    await link('Forgot your password?').click();
    await field('Your e-mail address').fill(LENA.email);
    await button('Send me the link').click();
    await shown('Password reset instructions have been sent to your email :)');
    assert.deepEqual((await callsTo('request-reset-password'))[0].body, { email: LENA.email });

    await link('Back to sign-in').click();
    await button('Sign in with your account').click();
    await signIn(LENA.email, PASSWORD);
    await inTheApp();

    // Someone already signed in who opens the sign-up page must land in the app and not on the
    // form.
    await page.goto(`${marlo.url}/signup`);
    await inTheApp();
    assert.deepEqual(marlo.errors, []);
  });

  it('open an account, after a failure too, for a seller of a firm that is not listed', async () => {
    await marlo.page.goto(`${marlo.url}/__provider/marlo`);
    await button('New here? Create an account').click();
    // The form is still empty, so this press has to end at the message for the first name. The
    // count of two registrations at the end shows that it sent nothing.
    await button('Create account').click();
    await shown('Enter your first name.');

    await order({ path: '/registration/', status: 500 });
    await signUp('new@mail.example', 'a-good-password');
    await shown("That didn't work");
    // the name comes with the firm
    await order({ path: '/auth/user/', method: 'PATCH', status: 503 });
    // Both clicks of the double click must lead to one request. With the one refused by status 500
    // before, that makes the two calls counted below.
    await button('Create account').dblclick();

    await field('Search for your firm').fill('Home & Hearth');
    // The wait is set up before the press, or a quick answer could be missed. It looks for
    // 'Hearth' alone, which is found however the '&' is encoded, and it must be over before the
    // account is read.
    const saved = marlo.page.waitForResponse(answer => !!answer.request().postData()?.includes('Hearth'));
    await button('Continue').click();
    await inTheApp();
    await saved;
    const { first_name, last_name, partner_mlm, partner_mlm_other } = userOf('new@mail.example');
    assert.deepEqual(
      [first_name, last_name, partner_mlm, partner_mlm_other],
      ['<b>山田', "O'Neil", 'other', 'Home & Hearth'],
    );
    assert.equal((await callsTo('/registration/')).length, 2);
    assert.deepEqual(marlo.errors, []);
  });

  it('keep the name of a new seller whose sign-up got no answer', async () => {
    // The registration takes effect on the server but its answer is lost. The second try therefore
    // collides with the user's own new account, and 'Sign in' is the way on.
    await order({ path: '/registration/', isLost: true });
    await marlo.page.goto(`${marlo.url}/signup`);
    await signUp('new@mail.example', 'a-good-password');
    await shown("That didn't work");
    await button('Create account').click();
    await button('Sign in').click();
    await chooseFirm('Vessaline');
    await inTheApp();
    // Nothing here waits for the request that carries the name, so the account is polled until the
    // name has arrived.
    await eventually(() => userOf('new@mail.example')['last_name'], "O'Neil");
  });

  it('replace an account that a sign-up collides with, for whoever knows its password', async () => {
    const { page } = marlo;
    await begin('marlo');
    await signIn(LENA.email, 'not-the-one');
    // Closes the notice of the failed sign-in. Otherwise the count of zero further down, which
    // does not wait, would find this old text.
    await page.locator('toasts').getByRole('button').click();
    await link('No account yet?').click();
    await signUp(LENA.email, 'not-the-one');
    await button('Open a new account').click();
    // The first press must only lead to the question for the password, without trying the one from
    // the sign-up form and reporting a failure.
    assert.equal(await page.getByText("We couldn't sign you in").count(), 0);

    await field('Password').fill('not-the-one');
    await button('Open a new account').click();
    await shown("We couldn't sign you in. Please try again.");
    await field('Password').fill(PASSWORD);
    await button('Open a new account').click();
    await chooseFirm('Vessaline');
    await inTheApp();
    // The address is the same but the key differs from 30, which shows that a new account took the
    // place of the old one.
    assert.notEqual(userOf(LENA.email)['pk'], LENA.pk);
    assert.deepEqual(marlo.errors, []);
  });

  it('sign in to the account that a sign-up collides with, only with its password', async () => {
    await marlo.page.goto(`${marlo.url}/signup`);
    await signUp(LENA.email, 'not-the-one');
    await button('Sign in').click();
    await button('Sign in with your account').waitFor();

    await marlo.page.goto(`${marlo.url}/signup`);
    await signUp(LENA.email, PASSWORD);
    await button('Use a different e-mail address').click();
    // Pressed without filling in anything again: the form must have kept its entries on the way
    // back from the collision.
    await button('Create account').click();
    await button('Sign in').click();
    await inTheApp();
    assert.equal(await marlo.page.evaluate(() => localStorage.getItem('marlo_token_owner')), String(LENA.pk));
  });

  it('connect a back office by credentials, after a refusal and its maintenance', async () => {
    const { page } = marlo;
    await marlo.open('/app/daily', TOMAS);
    for (const [name, password] of [
      ['D-77', 'wrong'],
      ['maintenance', 'office-secret'],
    ]) {
      await field('IBO number').fill(name);
      await field(/password/).fill(password);
      await button('Connect to Back Office').click();
      const notice = page.getByText("We couldn't sign you in").first();
      await notice.waitFor();
      // The notice has to go before the next round, which would otherwise take the old one for its
      // own.
      await notice.waitFor({ state: 'hidden' });
      assert.equal(await field('IBO number').inputValue(), name);
    }
    await field('IBO number').fill('D-77');
    // The password is not typed again: 'office-secret' must still be there from the maintenance
    // round. The double click must start a single sync, and the refused tries none, hence the
    // count of one.
    await button('Connect to Back Office').dblclick();
    await inTheApp();
    assert.equal((await callsTo('/partner/sync/')).length, 1);
    // Signals to the app that it goes to the background. The reload then shows that the connection
    // lasts, and the stored state must not contain the password.
    await page.evaluate(() => document.dispatchEvent(new Event('pause')));
    await page.reload();
    await inTheApp();
    assert.doesNotMatch(await storedState(page), /office-secret/);
    assert.deepEqual(marlo.errors, []);
  });

  it('lead from an empty day back to the back office whose password was refused', async () => {
    await marlo.open('/app/daily', TOMAS);
    await field('IBO number').fill('D-77');
    await field(/password/).fill('wrong');
    await button('Connect to Back Office').click();
    await marlo.page.getByText("We couldn't sign you in").first().waitFor();

    // Leaves the form with the refusal unresolved. The app must open all the same and offer the
    // way back from the empty day.
    await marlo.page.goto(marlo.url);
    await inTheApp();
    await button('Sign in again').click();
    await field('User name').fill('D-77');
    await field('Password').fill('office-secret');
    await button('Update').click();
    await marlo.page.locator('daily-container .component__banner').waitFor({ state: 'detached' });
    assert.equal((await callsTo('/partner/sync/')).length, 1);
  });

  it('open the form of the user’s own firm where the picker doesn’t list it', async () => {
    // Changed before the app opens, so that the first load of the user already names the firm.
    marlo.accounts.get(TOMAS)!.user['partner_mlm'] = 'lumbrook';
    await marlo.open('/app/daily', TOMAS);
    await marlo.page.getByRole('img', { name: 'Lumbrook' }).waitFor();
    await button('Back').click();
    await field('Search for your firm').waitFor();
  });

  it('bring a new user of a firm with a back office to their day', async () => {
    await marlo.page.goto(`${marlo.url}/signup`);
    await signUp('new@mail.example', 'a-good-password');
    await chooseFirm('Dravik');
    await field('IBO number').fill('D-78');
    await field(/password/).fill('office-secret');
    await button('Connect to Back Office').click();
    await inTheApp();
    await marlo.page.locator('daily-container').waitFor();
  });

  it('connect a back office on its own page, after a refusal and its maintenance', async () => {
    await marlo.open('/app/daily', AMARA);
    await button('Back').click();
    await chooseFirm('Rosmere');
    await button('Connect').click();
    await link(/Allow/).waitFor();
    // Comes back from the back office's page without having answered it. 'Connect' must still work
    // after that.
    await marlo.page.goBack();
    for (const answer of [/Refuse/, /Maintenance/]) {
      await button('Connect').click();
      await link(answer).click();
      await shown("Your back office didn't confirm the sign-in");
    }
    await button('Connect').click();
    await link(/Allow/).click();
    await inTheApp();
    const { partner_mlm, partner_system_username } = marlo.accounts.get(AMARA)!.user;
    assert.deepEqual([partner_mlm, partner_system_username], ['rosmere', 'RM-4410']);
    // 'Connect' was pressed four times: left without an answer, refused, under maintenance and
    // allowed. Only the last may start a sync.
    assert.equal((await callsTo('/partner/sync/')).length, 1);
    assert.deepEqual(marlo.errors, []);
  });
});
