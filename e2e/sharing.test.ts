/*
 * Runs the ways of sharing content through a browser, from a task, a profile, the content list and
 * the contacts list, and compares the outcome with what the back end has stored. Before each test
 * the app is started anew, and account, startedAt and opened are set, which the helpers read when
 * they are called. Choosing an item makes the back end prepare a share, and choosing a channel
 * gives that share its destination. The tests therefore look at the stored shares, at the links
 * that the page tried to open and, where text was copied, at the clipboard. Page errors gathered
 * on the way fail a test after its own checks.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import type { Account } from '../back-end/accounts.ts';
import type { Stored } from '../back-end/collection.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';
import { oneReachOut } from './tour/sharing.ts';
import { failing } from './tour/runner/stop.ts';

describe('sharing content', () => {
  let marlo: Marlo;
  let account: Account;
  /** What the app has asked the phone to open. */
  let opened: string[];
  let startedAt: string;

  // Playwright looks a locator up again each time it is used, so these helpers can name elements
  // that are not on the page yet.
  const within = (tag: string) => marlo.page.locator(tag);
  // Without exact, a name also matches as part of a longer one: 'Share' would find 'Share content'
  // too, and 'Copy' would find 'Copy link'.
  const button = (tag: string, name: string) => within(tag).getByRole('button', { name, exact: true });
  // Resolves at once if the element is not there, so call it only after something has shown that
  // the element was open.
  const gone = (tag: string) => within(tag).waitFor({ state: 'detached' });
  const item = async (tag: string, name: string) => {
    // the last search is forgotten a moment after its item was chosen
    const emptyField = marlo.page.locator('input:placeholder-shown');
    // An empty field is part of the locator, so fill waits until the previous search has been
    // cleared. The capitals check that the search ignores case: 'Summer set' is typed as 'SUMMER
    // SET', while the button is still looked for under its exact name.
    await within(tag).getByRole('searchbox').and(emptyField).fill(name.toUpperCase());
    return button(tag, name);
  };
  const nameOf = (contact: Stored) => `${contact['first_name']} ${contact['last_name']}`;
  // Both times are compared as text, which gives the right order as long as created is an ISO
  // string like startedAt. A share from before the test is left out.
  const shares = () =>
    account
      .collection('contact-content')
      .list()
      .filter(({ created }) => String(created) >= startedAt);
  const recorded = () => shares().map(share => [share['contact_id'], share['destination']]);
  // Only spaces are taken out of the number. The text is percent-encoded, so 'Tea & cake? #1'
  // becomes 'Tea%20%26%20cake%3F%20%231' and its '&' and '#' cannot end the body early.
  const smsTo = (contact: Stored, text: unknown) =>
    `sms:${String(contact['phone']).replaceAll(' ', '')}?body=${encodeURIComponent(String(text))}`;

  /** The back end prepares the next share at once, and its answer waits for the function that this yields. */
  async function holdNextAnswer(): Promise<() => void> {
    // The promise runs its callback at once, so release is set before anything can use it; the '!'
    // tells the type checker so.
    let release!: () => void;
    const released = new Promise<void>(resolve => (release = resolve));
    let isTaken = false;
    await marlo.page.route('**/contact-content', async route => {
      // Only the first POST is held. Other requests go on to the handlers registered earlier, or
      // to the network, so later shares are answered without delay.
      if (route.request().method() !== 'POST' || isTaken) {
        return route.fallback();
      }
      // Set before the first await, so that a second POST arriving meanwhile is not held as well.
      isTaken = true;
      const response = await route.fetch();
      await released;
      await route.fulfill({ response });
    });
    return release;
  }

  beforeEach(async () => {
    // Requests that a service worker handles can slip past page.route, which holdNextAnswer relies
    // on. The clipboard permissions let the tests read back what was copied.
    marlo = await startMarlo({
      browser: { serviceWorkers: 'block', permissions: ['clipboard-read', 'clipboard-write'] },
    });
    account = [...marlo.accounts.values()].find(({ settings }) => settings.pk === MAYA)!;
    // Taken once the app has started and before the test does anything, so it marks where the
    // test's own shares begin.
    startedAt = new Date().toISOString();
    opened = [];
    // The callback looks opened up at the time of the call. The page reaches it asynchronously, so
    // a link may arrive a little after the tap, and the tests wait for it with eventually.
    await marlo.page.exposeFunction('noteOpened', (link: string) => opened.push(link));
    // An init script runs before the page's own scripts at every navigation, so it has to be added
    // before marlo.open. The replacement returns null and opens nothing, which keeps the test on
    // its page.
    await marlo.page.addInitScript('window.open = link => (noteOpened(link), null)');
  });
  afterEach(async () => {
    // Closing comes first, so that a failed check of the errors doesn't leave the app running.
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('texts an item from a task as it was typed last, once, and the task waits for the answer', async () => {
    await oneReachOut()(marlo, account);
    await marlo.open('/app/daily');
    await within('task-type-list button').first().click();
    await within('task button').first().click();
    await button('task-actions-modal', 'Share').click();
    await button('share-modal', 'Content').click();
    // A double tap must still prepare one share only; the single entry expected from recorded
    // below checks that.
    await (await item('share-content-modal', 'Summer set')).dblclick();
    await within('message-editor textarea').fill('Tea & cake? #1');
    await button('share-content-modal', 'Share content').click();
    // The second tap must not open the link again: opened is expected to hold exactly one address.
    await button('share-contact-content-modal', 'Text').dblclick();
    await gone('task-actions-modal');

    const [share] = shares();
    // The test doesn't choose the contact itself, so it learns from the share whom the task was
    // about.
    const contact = account.contacts.get(String(share['contact_id']))!;
    await eventually(recorded, [[contact.id, 'sms']]);
    await eventually(() => opened, [smsTo(contact, 'Tea & cake? #1')]);
    // Finds tasks through the id of the share, so the list stays empty until the back end has
    // linked the two. The task must then still be pending, with 'sms' as its last way of contact.
    const marked = () => account.tasks.list().filter(task => task['last_content_shared_id'] === share.id);
    await eventually(
      () => marked().map(task => [task['contact_id'], task['is_pending'], task['last_communication_method']]),
      [[contact.id, true, 'sms']],
    );
  });

  it('keeps the share when Back is tapped while the channels are still on their way', async () => {
    await oneReachOut()(marlo, account);
    await marlo.open('/app/daily');
    await within('task-type-list button').first().click();
    await within('task button').first().click();
    await button('task-actions-modal', 'Share').click();
    await button('share-modal', 'Content').click();
    await (await item('share-content-modal', 'Summer set')).click();
    // the tapped item has gone, and who can't see the next step hears of it
    await marlo.page.locator('[role=dialog][aria-label^="Share with"]:focus').waitFor();
    await within('message-editor textarea').waitFor();
    // Looked up beforehand, because evaluate can hand an element handle to the page but not a
    // locator.
    const back = await button('share-content-modal', 'Back').elementHandle();
    // Both clicks happen in one script run, so no answer from the back end can be handled between
    // them. Back thus arrives after the share was sent on its way and before the channels are in.
    await button('share-content-modal', 'Share content').evaluate(
      (share: HTMLElement, back) => [share, back as HTMLElement].forEach(control => control.click()),
      back,
    );
    await button('share-contact-content-modal', 'Text').click();
    await eventually(() => shares().map(share => share['destination']), ['sms']);
  });

  for (const from of ['a task', 'a profile']) {
    it(`reaches the contact from ${from} over every channel of a phone's browser, and the timeline shows it`, async () => {
      // Each row holds the button's name, the destination to be recorded and the start of the link
      // to be opened. An empty link means that nothing may be opened.
      const channels = [
        ['Text', 'sms', 'sms:+15125550142?body=Hi%20Mei'],
        ['E-mail', 'email_mobile', 'mailto:mei@mail.example?body=Hi%20Mei'],
        ['WhatsApp', 'whatsapp_android', 'https://api.whatsapp.com/send?phone=+15125550142&text=Hi+Mei'],
        ['Messenger', 'messenger_mobile', 'https://m.me/mei'],
        ['Instagram', 'instagram_mobile', 'https://instagram.com/mei'],
        ['LinkedIn', 'linkedin_mobile', 'https://www.linkedin.com/in/mei'],
        ['Copy', 'copy_mobile', ''],
      ];
      const mei = { first_name: 'Mei', phone: '+15125550142', email: 'mei@mail.example', linkedin_id: 'mei' };
      await oneReachOut(mei)(marlo, account);
      const { id } = account.contacts.list().find(({ email }) => email === mei.email)!;
      const openTask = () => within('task button').first().click();
      const openProfile = () => within('task-profile-card button').first().click();
      // Has to be in place before the app loads, as the destinations expected here, such as
      // 'whatsapp_android' and 'copy_mobile', are those of a phone's browser.
      await marlo.page.addInitScript("Object.defineProperty(navigator, 'userAgent', { value: 'Android Mobile' })");
      // Installed before the app loads, so that the app's timers run on this clock and runFor can
      // push them ahead.
      await marlo.page.clock.install();
      await marlo.open('/app/daily');
      await within('task-type-list button').first().click();
      // The profile stays open from one channel to the next, so it is opened once here, whereas
      // the way through a task starts again for each channel.
      if (from === 'a profile') {
        await openTask();
        await openProfile();
      }

      for (const [name, destination, link] of channels) {
        if (from === 'a task') {
          await openTask();
          await button('task-actions-modal', 'Share').click();
          await button('share-modal', 'Content').click();
        } else {
          await button('contact-details', 'Share').click();
        }
        await (await item('share-content-modal', 'Summer set')).click();
        await button('share-content-modal', 'Share content').click();
        await button('share-contact-content-modal', name).click();
        // True for the text, e-mail and WhatsApp links, which carry 'Hi'. The links for Messenger,
        // Instagram and LinkedIn can't hold a message, so it goes through the clipboard, as it
        // does for Copy.
        const takesText = link.includes('Hi');
        // Copy has an empty link and so no countdown to wait for. For the others the countdown
        // must be showing before the clock is moved, or its timer might not have been set yet.
        if (link && !takesText) {
          await within('.countdown').waitFor();
          await marlo.page.clock.runFor(7000);
        }
        await eventually(() => recorded().at(-1), [id, destination]);
        await gone('share-content-modal');
        // Compares only as many characters as the row gives, so a link may go on after them. For
        // Copy the expected list is empty, and any opened address would fail the check.
        await eventually(() => opened.map(address => address.slice(0, link.length)), link ? [link] : []);
        // Emptied for the next channel, so that each round sees its own link alone.
        opened.length = 0;
        if (!takesText) {
          assert.equal(await marlo.page.evaluate('navigator.clipboard.readText()'), shares().at(-1)!['text']);
        }
      }

      if (from === 'a task') {
        await openTask();
        await openProfile();
      }
      await within('contact-profile').getByRole('tab', { name: 'Activity' }).click();
      // The index starts at 0, so with seven channels this is nth(6): it waits until the seventh
      // entry for the item is there.
      await within('recent-history-item')
        .filter({ hasText: 'Summer set' })
        .nth(channels.length - 1)
        .waitFor();
    });
  }

  it('drops a share that the user goes back from, keeps one that was copied, and shows what went out', async () => {
    const contact = account.contacts.change(account.contacts.list()[45].id, { facebook_id: 'mei' })!;
    const picker = 'share-content-modal';
    await marlo.open(`/contact/${contact.id}/`);
    await button('contact-details', 'Share').click();

    await (await item(picker, 'Price list')).click();
    await button(picker, 'Back').click();
    await eventually(recorded, []);

    // The same item again, but this time the editor is awaited, so the share is ready when Close
    // is tapped. Going back and closing must both leave nothing behind.
    await (await item(picker, 'Price list')).click();
    await within('message-editor').waitFor();
    await button(picker, 'Close').click();
    await gone(picker);
    await eventually(recorded, []);
    await button('contact-details', 'Share').click();

    await (await item(picker, 'Summer set')).click();
    // Gathers the addresses of all PATCH requests from here on, after the two dropped shares, so
    // that the number of saves can be checked at the end.
    const saves: string[] = [];
    marlo.page.on('request', request => request.method() === 'PATCH' && saves.push(request.url()));
    // Tapped twice, yet it must save once. Copying already counts as sharing, so the Back that
    // follows must not drop this share.
    await button(picker, 'Copy link').dblclick();
    await within('toasts').getByText(nameOf(contact)).first().waitFor();
    assert.equal(await marlo.page.evaluate('navigator.clipboard.readText()'), shares()[0]['url']);
    await button(picker, 'Back').click();

    // whoever opens Messenger by themselves has the message to paste
    await (await item(picker, 'Price list')).click();
    await button(picker, 'Share content').click();
    await button('share-contact-content-modal', 'Messenger').click();
    // Closing during the countdown opens no Messenger link, but the share still has to count as
    // sent by Messenger.
    await within('.countdown').waitFor();
    await button('share-contact-content-modal', 'Close').click();
    await gone('share-contact-content-modal');
    await button(picker, 'Back').click();

    await (await item(picker, 'Questions and answers: Q&A #1')).click();
    await button(picker, 'Share content').click();
    await button('share-contact-content-modal', 'E-mail').click();
    await gone(picker);
    await eventually(recorded, [
      [contact.id, 'copy_mobile'],
      [contact.id, 'messenger_mobile'],
      [contact.id, 'email_mobile'],
    ]);
    // One save for each of the three shares; a second one from the double tap on 'Copy link' would
    // make it four.
    assert.equal(saves.filter(url => url.includes('/contact-content/')).length, 3);
    // The e-mail link is the first one opened, as copying opens none and Messenger was closed in
    // time. An unencoded '&' would cut the subject off after 'Questions and answers: Q'.
    assert.equal(new URL(opened[0]).searchParams.get('subject'), 'Questions and answers: Q&A #1');

    await marlo.open(`/contact/${contact.id}/`);
    await within('contact-profile').getByRole('tab', { name: 'Activity' }).click();
    await within('recent-history-item').getByText('Summer set').waitFor();
    await within('recent-history-item').getByText('Q&A #1').waitFor();
  });

  it('opens on a suggested item, and takes up one that is added on the spot', async () => {
    await oneReachOut()(marlo, account);
    await marlo.open('/app/daily');
    await within('task-type-list button').first().click();
    await within('task button').first().click();
    await within('suggested-content-item button').click();
    // A suggested item opens the modal with that item already chosen, so Back leads to the list,
    // where content can be added.
    await button('share-content-modal', 'Back').click();

    await button('share-content-modal', 'Add content').click();
    await button('add-content-modal', 'Skip').click();
    await within('add-content-modal').getByLabel('Name').fill('Hello');
    await within('add-content-modal').getByLabel('Message').fill('Long time no see');
    await button('add-content-modal', 'Save').click();
    await gone('add-content-modal');
    // No item is picked from the list in between: the one just saved must already be the chosen
    // one.
    await button('share-content-modal', 'Share content').click();
    await button('share-contact-content-modal', 'Copy').click();
    await gone('share-content-modal');

    assert.match(await marlo.page.evaluate('navigator.clipboard.readText()'), /Long time no see/);
    await eventually(() => shares().map(({ destination }) => destination), ['copy_mobile']);
  });

  it("never gives the second person the first one's late message", async () => {
    const [first, second] = account.contacts.list().slice(45);
    const direct = 'share-content-direct-modal';
    const pick = async (contact: Stored) => {
      await within('recipient-field button').click();
      await within('contact-select input').fill(nameOf(contact));
      await within('contact-select').getByText(nameOf(contact)).first().click();
      // Waits for the list of contacts to close, so that the next pick doesn't click in one that
      // is on its way out.
      await gone('contact-select');
    };
    // Set up before the first person is picked, so the answer held back is theirs; the second
    // person's comes through at once.
    const release = await holdNextAnswer();
    await marlo.open('/app/more');
    await marlo.page.getByRole('button', { name: 'Content', exact: true }).click();
    await topModal(marlo.page).locator('content-item .component__send').first().click();

    await pick(first);
    await pick(second);
    await within('message-editor').waitFor();
    // The editor already shows the second person's message when the first answer arrives. That
    // late answer must neither replace the message nor leave a share behind, so only the second
    // share remains, still without a destination.
    release();
    await eventually(recorded, [[second.id, undefined]]);
    const [share] = shares();

    await button(direct, 'Share').click();
    await button('share-contact-content-modal', 'Text').click();
    await eventually(() => opened, [smsTo(second, share['text'])]);
    await eventually(recorded, [[second.id, 'sms']]);
  });

  it('texts several people one by one, each with their own link, however slow or unwilling the back end is', async () => {
    const run = 'send-contact-content-modal';
    const contacts = account.contacts.list().slice(45, 49);
    // Removes everyone but the four recipients, so that picking by first name below has only these
    // to choose from.
    account.contacts.list().forEach(({ id }) => contacts.some(kept => kept.id === id) || account.contacts.remove(id));
    const upNext = (contact: Stored) =>
      within(run)
        .getByRole('heading', { name: nameOf(contact) })
        .waitFor();

    await marlo.open('/app/contacts');
    await button('contacts-modal', 'Send content to several people').click();
    for (const contact of contacts) {
      await within('contact-list-item')
        .filter({ hasText: String(contact['first_name']) })
        .locator('button')
        .first()
        .click();
    }
    await button('content-sender', 'Attach content').click();
    await (await item('attach-content-modal', 'Summer set')).click();
    await gone('attach-content-modal');
    await button('contacts-modal', 'Send').click();

    // The first person's message must be in before the next answer is held, or the hold would
    // catch the first share instead of the second.
    await within('message-editor').waitFor();
    const release = await holdNextAnswer();
    // The second tap falls when the next person is already up, and must not send to them.
    await button(run, 'Send').dblclick();

    // nothing of the first is left on the screen, and nothing can be sent
    await upNext(contacts[1]);
    await within(`${run} loader`).waitFor();
    // With force, Playwright clicks without checking that the button is enabled, so this tries to
    // send while the second message is still loading.
    await button(run, 'Send').click({ force: true });
    release();
    await within('message-editor').waitFor();
    // Set after the second share has been answered and before Skip asks for the third, so the
    // failure hits the third person. It happens once, which lets 'Try again' succeed.
    await failing('/contact-content', { method: 'POST', times: 1 })(marlo);
    await button(run, 'Skip').click();

    await upNext(contacts[2]);
    await button(run, 'Try again').click();
    await within('message-editor').waitFor();
    await button(run, 'Send').click();
    await upNext(contacts[3]);
    await button(run, 'Send').click();
    await within(run).getByText('1 person was skipped.').waitFor();

    // The second person was skipped, so their prepared share must be gone from the back end too.
    const reached = [contacts[0], contacts[2], contacts[3]];
    await eventually(
      recorded,
      reached.map(({ id }) => [id, 'sms']),
    );
    // Order matters here: the link at each position must carry the text of the share at the same
    // position.
    assert.deepEqual(
      opened,
      reached.map((contact, index) => smsTo(contact, shares()[index]['text'])),
    );
    // Three different addresses show that no two people were given the same link.
    assert.equal(new Set(shares().map(({ url }) => url)).size, 3);

    await button(run, 'Finish').click();
    await gone(run);
    await within('content-sender').waitFor({ state: 'hidden' });
  });
});
