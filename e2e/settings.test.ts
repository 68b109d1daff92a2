/*
 * Goes through the app's settings as users of several accounts: profile, language, appearance,
 * rewards, password, notifications, back office and the deletion of the account. A typical test
 * opens a modal, orders the back end to refuse the next request, checks that nothing typed is
 * lost, and tries again with success. What counts is then read from the back end's own records,
 * not from the page. Some tests also change those records directly, as another device would, to
 * see that the app doesn't write over them. Each starts with a fresh Marlo and must end without
 * errors on the page.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { ACCOUNTS } from '../back-end/accounts.ts';
import { startOnPhone } from './phone.ts';
import { storedState } from './stored-state.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';

const OWEN = 2;
const HARUKA = 3;
const CARLOS = 4;
const LENA = 30;
/**
 * Anchored at both ends, so that a longer notice containing these words doesn't pass for a plain
 * refusal.
 */
const REFUSED = /^That didn't work\. Please try again\.$/;
const SAVED = 'Your profile is saved.';

describe('settings', () => {
  let marlo: Marlo;
  const account = (pk: number) => marlo.accounts.get(pk)!;
  const within = (tag: string) => marlo.page.locator(tag);
  const button = (tag: string, name: string | RegExp) => within(tag).getByRole('button', { name, exact: true });
  const field = (tag: string, label: string | RegExp) => within(tag).getByLabel(label, { exact: true });
  const gone = (tag: string) => within(tag).waitFor({ state: 'detached' });
  const notice = (text: string | RegExp) => within('toasts').getByText(text);
  const order = (body: object) => marlo.app.inject({ method: 'POST', url: '/__control/next', body });
  const refuse = (method: string, path: string) => order({ method, path, status: 400 });

  /** The user's record changes on the server, and the app comes to the front. */
  async function refresh(pk: number, changes: object): Promise<void> {
    // Changes the record in place, past the API, so the app learns of it only by the fetch that
    // `resume` sets off. The listener is set before the event, or a quick answer could be missed.
    Object.assign(account(pk).user, changes);
    const loaded = marlo.page.waitForResponse(/auth\/user/);
    await marlo.page.evaluate(() => document.dispatchEvent(new Event('resume')));
    await loaded;
  }

  async function openProfile(pk: number): Promise<void> {
    await marlo.open('/app/more', pk);
    await button('more-page', 'Profile').click();
  }

  async function openFromSheet(name: string): Promise<void> {
    await button('settings-modal', 'Settings').click();
    await button('extended-settings-modal', name).click();
  }

  async function pick(label: string, choice: string): Promise<void> {
    await within('ion-select').filter({ hasText: label }).click();
    await within('ion-action-sheet').getByText(choice, { exact: true }).click();
    // A sheet on its way out would still match the next `pick`, so it has to be gone first.
    await gone('ion-action-sheet');
  }

  /** What the phone holds once the app has gone to the background. */
  async function storedWith(text: string): Promise<string> {
    await marlo.page.evaluate(() => document.dispatchEvent(new Event('pause')));
    // Reads again for up to 10 seconds until `text` appears. That text proves that a save has
    // taken place; without it, finding no password in the state would mean nothing.
    for (const end = Date.now() + 10_000; Date.now() < end;) {
      const state = await storedState(marlo.page);
      if (state.includes(text)) {
        // Both web storages are added to the saved state, so a check for a secret covers them too.
        return state + (await marlo.page.evaluate(() => JSON.stringify([localStorage, sessionStorage])));
      }
    }
    throw new Error(`"${text}" was never stored.`);
  }

  // the service worker would answer in place of the stand-in texts
  beforeEach(async () => (marlo = await startMarlo({ browser: { reducedMotion: 'reduce', serviceWorkers: 'block' } })));
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  // one account for each menu, and for each business screen
  for (const { pk, description } of ACCOUNTS.filter(({ pk }) => pk <= 5)) {
    it(`leads somewhere from every row of the more page: ${description}`, async () => {
      const { page } = marlo;
      await marlo.open('/app/more', pk);
      await button('more-page', 'Sign out').waitFor();
      if (pk === MAYA) {
        // it waits for the countries
        await button('more-page', 'Assign to order').waitFor();
      }
      // Reads the names at once without waiting, hence the waits above for rows that come late.
      // The list is fixed before the first click, as each round may leave and re-enter the page.
      // "Sign out" has to be the last row, because no row is left to press after it.
      const names = await page.locator('more-page .list > button').allInnerTexts();
      for (const name of names.map(text => text.trim())) {
        await button('more-page', name).click();
        if (name === 'Sign out') {
          await page.waitForURL(/login/);
        } else if (name === 'Support chat') {
          await notice("Support can't be reached").waitFor();
        } else if (name === 'Lists') {
          await page.waitForURL(/lists\?.*returnRoute/);
          await page.goBack();
        } else {
          // Several buttons may bear this name within a modal, and a click on more than one match
          // would throw, so the last is taken.
          await topModal(page).getByRole('button', { name: 'Close', exact: true }).last().click();
          await gone('ion-modal');
        }
      }
    });
  }

  it('saves the profile, and keeps what is typed through a refresh and a refusal', async () => {
    await openProfile(OWEN);
    const [firstName, lastName] = [field('profile', /First name/), field('profile', /Last name/)];
    await firstName.fill('');
    // An empty first name can't be saved: the button has to be there, but disabled.
    await button('settings-modal', 'Update').and(within(':disabled')).waitFor();
    await firstName.fill("山田 O'Neil <b>");
    await within('profile').getByText('E-mail me about my activity').click();
    await pick('Country', 'CANADA');
    // Both names change on the server, but only the first was edited here. The typed one has to
    // stay, while the untouched last name takes the new value, "Parker".
    await refresh(OWEN, { first_name: 'Other', last_name: 'Parker' });
    await marlo.page.waitForFunction(
      input => (input as HTMLInputElement).value === 'Parker',
      await lastName.elementHandle(),
    );

    await refuse('PATCH', 'auth/user');
    await button('settings-modal', 'Update').click();
    await notice(REFUSED).waitFor();
    // Exactly one request is refused, so the same button can succeed next, with the input still in
    // place.
    assert.equal(await notice(SAVED).count(), 0);
    assert.equal(await firstName.inputValue(), "山田 O'Neil <b>");

    await button('settings-modal', 'Update').click();
    await notice(SAVED).waitFor();
    const { first_name, last_name, country, activity_email_notification } = account(OWEN).user;
    // The first name is what was typed, the last name what the server had sent, and the country is
    // stored as "Canada" although the list shows capitals.
    assert.deepEqual(
      [first_name, last_name, country, activity_email_notification],
      ["山田 O'Neil <b>", 'Parker', 'Canada', true],
    );

    await refuse('PATCH', 'auth/user');
    await pick('Appearance', 'Dark');
    await notice(REFUSED).waitFor();
    // The refused choice must not stick: the page is light again before "Dark" is picked a second
    // time. No "Update" is pressed for it, since the appearance is saved as soon as it is picked.
    await within('body.light').waitFor();
    await pick('Appearance', 'Dark');
    await eventually(() => account(OWEN).user['mobile_colour_mode'], 'dark');
    await within('body.dark').waitFor();
  });

  it('speaks another language at once, also on a page that was left', async () => {
    const german = { more: 'Mehr', update: 'Speichern', close: 'Zu', lists: 'Listen', customer_care: 'Kundenpflege' };
    // Only these few texts are given, and each is looked for below. They are in place before the
    // app opens, as the file is fetched when the language is picked.
    await marlo.context.route('**/i18n/de.json*', route => route.fulfill({ json: german }));
    await marlo.open('/app/lists', OWEN);
    // The lists page is left by its tab and not closed, so that it still exists when the language
    // changes.
    await within('ion-tab-bar').getByText('More').click();
    await button('more-page', 'Profile').click();
    await field('profile', /First name/).fill('Typed');
    await pick('Language', 'Deutsche');
    await button('settings-modal', 'Speichern').waitFor();
    assert.equal(await field('profile', /First name/).inputValue(), 'Typed');
    assert.equal(await within('html').getAttribute('lang'), 'de');
    await button('settings-modal', 'Zu').click();
    await within('more-page').getByText('Mehr').waitFor();
    await within('ion-tab-bar').getByText('Listen').click();
    await marlo.page.getByText('Kundenpflege').waitFor();
    // Reached without pressing "Speichern": the choice of a language is stored by itself, and as a
    // locale, `de-DE`.
    await eventually(() => account(OWEN).user['locale'], 'de-DE');
  });

  it("opens a firm's own site from its links tab", async () => {
    // Answers for the site with an empty page, so the test depends on no network.
    await marlo.context.route('https://www.quenby.example/**', route => route.fulfill({ body: '' }));
    await marlo.open('/app/more', CARLOS);
    await within('ion-tab-bar').getByText('Links').click();
    const opened = marlo.context.waitForEvent('page');
    await button('links-page', 'Shop now').click();
    await (await opened).waitForURL('**/shop-all');
  });

  it('saves recognition and rewards, and tells when only the user got through', async () => {
    // Reads the profile anew at each call, so that later checks see the changes made since.
    const stored = () => account(HARUKA).collection('recognition-profiles').list()[0];
    await openProfile(HARUKA);
    await button('vq-profile', /How you appear/).waitFor();
    await pick('Language for rewards', '日本語');
    // The switch is already on, and it is turning it on that brings up the modal with the details.
    // Hence off first, then on.
    await field('vq-profile', 'Take part in recognition').uncheck();
    await field('vq-profile', 'Take part in recognition').check();
    await field('recognition-settings-modal', /Name to show/).fill('Haru');
    await field('recognition-settings-modal', 'My city').check();
    // Two refusals are ordered: the modal's "Save" uses up the first, the profile's "Update" the
    // second. The third attempt goes through.
    await order({ method: 'PATCH', path: 'recognition-profile', status: 400, times: 2 });
    await button('recognition-settings-modal', 'Save').click();
    await notice(REFUSED).waitFor();
    // Both refusals have the same text. If the first notice were still there, the wait for the
    // second would be over at once.
    await notice(REFUSED).waitFor({ state: 'detached' });

    await button('settings-modal', 'Update').click();
    await notice(REFUSED).waitFor();
    // The user's record was accepted this time and only the recognition profile refused, which
    // must not be reported as saved.
    assert.equal(await notice(SAVED).count(), 0);
    await button('settings-modal', 'Update').click();
    await notice(SAVED).waitFor();
    const { recognition_name, reward_language, recognition_share_city, recognition_share_image } = stored();
    assert.deepEqual(
      [recognition_name, reward_language, recognition_share_city, recognition_share_image],
      ['Haru', 'jp', true, false],
    );

    // opted out on another device, of which this page doesn't know
    account(HARUKA).collection('recognition-profiles').change(stored().id, { recognition_opt_in: false });
    // The earlier notice has to go first, or it would be taken for the answer to the new "Update".
    // After that the opt-out must still stand, so the app may not send back its old value for a
    // switch nobody touched.
    await notice(SAVED).waitFor({ state: 'detached' });
    await button('settings-modal', 'Update').click();
    await notice(SAVED).waitFor();
    assert.equal(stored()['recognition_opt_in'], false);
  });

  it('changes the password and the notifications, each after a refusal', async () => {
    await openProfile(LENA);
    await openFromSheet('Change password');
    const password = field('change-password-modal', 'New password');
    // Seven characters are too few, so the button stays disabled.
    await password.fill('7 chars');
    await button('change-password-modal', 'Update').and(within(':disabled')).waitFor();
    await password.fill('a new secret');
    await field('change-password-modal', 'Show password').check();
    await refuse('POST', 'password/change');
    await button('change-password-modal', 'Update').click();
    await notice("Sorry, that didn't work").waitFor();
    // A refusal leaves the form as it was, with the password still filled in and readable. The
    // second attempt is sent with Enter instead of the button.
    assert.deepEqual([await password.inputValue(), await password.getAttribute('type')], ['a new secret', 'text']);
    await password.press('Enter');
    await notice('Your password is changed.').waitFor();
    // Lena's name shows that the state was saved after the change, so the missing password means
    // something.
    assert.doesNotMatch(await storedWith('Lena'), /a new secret/);
    await button('change-password-modal', 'Close').click();

    const modal = 'notification-settings-modal';
    await openFromSheet('Notifications');
    await field(modal, 'Push notifications').uncheck();
    await field(modal, 'Push notifications').check();
    // Each kind of notification has a box of this name. Until the second is there, `first()` could
    // be the box for e-mail; once both are shown, it is the one for push, as the result below
    // confirms.
    await field(modal, 'Encouragement').nth(1).waitFor();
    await field(modal, 'Encouragement').first().check();
    await refuse('POST', 'notification-preferences');
    await button(modal, 'Update').click();
    await notice(REFUSED).waitFor();
    const settings = account(LENA).collection('notification-settings');
    // Looks for an e-mail setting that is still off, to turn it on behind the page's back after
    // the refusal.
    const setElsewhere = settings
      .list()
      .find(setting => setting['notification_type'] === 'email' && !setting['receive_notification'])!;
    settings.change(setElsewhere.id, { receive_notification: true });
    await button(modal, 'Update').click();
    await notice('Your notification settings are saved.').waitFor();
    await gone('settings-modal');
    const wanted = settings.list().filter(setting => setting['receive_notification']);
    // The setting turned on elsewhere survives the update, next to the one chosen here. An app
    // that sent the whole form would have turned it off again.
    assert.deepEqual(
      wanted.map(setting => `${setting['notification_type']}: ${setting['category_display']}`),
      ['email: Daily summary', `email: ${setElsewhere['category_display']}`, 'push_notification: Encouragement'],
    );
  });

  it('leaves the last of many choices, and the way out, within reach', async () => {
    await openProfile(OWEN);
    await pick('Country', 'ZIMBABWE');
    await within('ion-select').filter({ hasText: 'Country' }).click();
    await button('ion-action-sheet', 'Cancel').click();
    await gone('ion-action-sheet');
  });

  it('signs in to the back office again, and stores no password', async () => {
    const modal = 'backoffice-credentials-modal';
    // With this failure on the record, the daily page shows the banner with "Sign in again".
    account(MAYA).user['last_partner_auth_failure'] = '2024-05-01T08:00:00Z';
    await marlo.open('/app/daily');
    await button('daily-container', 'Sign in again').click();
    // The back end has a different answer for each of these attempts. After either one the
    // password has to stay in its field for another try.
    for (const [name, password, answer] of [
      ['maintenance', 'first secret', 'closed for maintenance'],
      ['AB-1', 'wrong', "We couldn't sign in to your back office"],
    ]) {
      await field(modal, 'User name').fill(name);
      await field(modal, 'Password').fill(password);
      await button(modal, 'Update').click();
      await notice(answer).waitFor();
      assert.equal(await field(modal, 'Password').inputValue(), password);
    }
    await field(modal, 'User name').fill('AB-77');
    await field(modal, 'Password').fill('second secret');
    // The server names another user name while the form is filled in. The typed one has to win, as
    // the comparison with `AB-77` shows.
    await refresh(MAYA, { partner_system_username: 'other' });
    await button(modal, 'Update').click();
    await gone('daily-container .component__banner');
    const { partner_system_username, partner_system_password } = account(MAYA).user;
    assert.deepEqual([partner_system_username, partner_system_password], ['AB-77', 'second secret']);
    // Passwords that were refused count as well as the accepted one, and not even the name of the
    // field may be stored.
    assert.doesNotMatch(await storedWith('AB-77'), /(first|second) secret|partner_system_password/);
  });

  it('deletes the account and takes that back, each after a refusal', async () => {
    // Reads the flag from the record at each call, so it can be asked before and after every step.
    const isMarked = () => !!account(LENA).user['marked_for_deletion'];
    async function confirmDeletion(): Promise<void> {
      await within('delete-account-modal').getByRole('checkbox').check();
      await button('delete-account-modal', /^Delete /).click();
    }
    await openProfile(LENA);
    await openFromSheet('Delete account');
    await refuse('POST', 'delete-account');
    await confirmDeletion();
    await notice(REFUSED).waitFor();
    // Unlike the password form, this one closes on a refusal, so the next try has to open it again
    // from the settings and tick its box anew.
    await gone('delete-account-modal');
    assert.equal(isMarked(), false);
    await button('extended-settings-modal', 'Delete account').click();
    await confirmDeletion();
    await button('goodbye-modal', 'Continue').click();
    await marlo.page.waitForURL(/login/);
    assert.equal(isMarked(), true);

    // The deletion has signed Lena out but only marked her account, so she can sign in once more
    // and find "Keep my account".
    await openProfile(LENA);
    await refuse('PATCH', 'delete-account/cancel');
    // The same steps twice: the first round meets the refusal ordered above, the second succeeds.
    for (const answer of [REFUSED, 'Your account stays.']) {
      await openFromSheet('Keep my account');
      await button('cancel-account-deletion-modal', 'Keep my account').click();
      await notice(answer).waitFor();
      await gone('cancel-account-deletion-modal');
    }
    assert.equal(isMarked(), false);

    await openFromSheet('Delete account');
    await confirmDeletion();
    // Closing the farewell has to sign out just as "Continue" did before.
    await button('goodbye-modal', 'Close').click();
    await marlo.page.waitForURL(/login/);
  });

  it('ticks a tutorial once its article is open, and plays a video', async () => {
    // Runs twice, first in a browser and then on the simulated phone, always as far as the press
    // on "Read article".
    const read = async () => {
      await marlo.open('/app/more');
      await button('more-page', 'Help & learning').click();
      await button('help-modal', 'Words to know').click();
      await button('articles-videos-modal', 'Read article').click();
    };
    await read();
    await notice("Support can't be reached right now. Please try again later.").waitFor();
    await button('articles-videos-modal', 'Close').click();
    // Names are compared as a whole, so this doesn't match "Done Words to know": an article that
    // couldn't be opened leaves its tutorial without a tick.
    await button('help-modal', 'Words to know').waitFor();

    await button('help-modal', /Find new customers/).click();
    const opened = marlo.context.waitForEvent('page');
    await button('articles-videos-modal', 'Play video').click();
    await (await opened).waitForURL('**/embed/medias/m4prospect2');

    await marlo.close();
    // Takes the place of the Marlo closed above, so that `afterEach` closes the phone. `account`
    // then reads from its back end too.
    marlo = await startOnPhone();
    await read();
    await eventually(() => account(MAYA).user['tutorials_seen'], ['marlo_glossary']);
    await button('articles-videos-modal', 'Close').click();
    await button('help-modal', 'Done Words to know').waitFor();
  });
});
