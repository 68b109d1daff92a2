import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { Subject } from 'rxjs';
import { PhoneContactsService } from '../contact-import/phone-contacts.service';
import { BrowserService } from './browser.service';
import { EmailComposerService } from './email-composer.service';
import { OutsideAppsService } from './outside-apps.service';
import { PHONEBOOK_PERMISSION_DENIED, PhonebookService } from './phonebook.service';
import { PlatformService } from './platform.service';

const METHODS = {
  Browser: ['open', 'close'],
  Contacts: ['requestPermissions', 'getContacts', 'pickContact'],
  EmailComposer: ['hasAccount', 'open'],
};

/** The plugins' own scripts run, and talk to a fake of the shell. */
describe('On a phone', () => {
  let answers: Record<string, unknown>;
  let calls: { name: string; options: unknown }[];
  let pause$: Subject<void>;
  let resume$: Subject<void>;

  const callsOf = (name: string) => calls.filter(call => call.name === name).map(({ options }) => options);

  function on(system: 'ios' | 'android'): void {
    const platform = { isNative: true, isIOS: system === 'ios', isAndroid: system === 'android', pause$, resume$ };
    TestBed.configureTestingModule({ providers: [{ provide: PlatformService, useValue: platform }] });
  }

  beforeEach(() => {
    calls = [];
    pause$ = new Subject();
    resume$ = new Subject();
    answers = {
      'Contacts.requestPermissions': { contacts: 'granted' },
      'Contacts.getContacts': { contacts: [{ name: { given: 'Ann' } }] },
    };
    Object.assign(Capacitor, {
      PluginHeaders: Object.entries(METHODS).map(([name, methods]) => ({
        name,
        methods: [{ name: 'addListener' }, ...methods.map(name => ({ name, rtype: 'promise' }))],
      })),
      nativePromise: async (plugin: string, method: string, options: unknown) => {
        const name = `${plugin}.${method}`;
        calls.push({ name, options });
        return answers[name];
      },
      nativeCallback: async () => '',
    });
  });

  it.each([
    ['ios', false],
    ['android', true],
  ] as const)("reads the address book, on %s with people's notes: %s", async (system, note) => {
    on(system);
    answers['Contacts.requestPermissions'] = { contacts: system === 'ios' ? 'limited' : 'granted' };
    expect(await TestBed.inject(PhonebookService).readAll()).toMatchObject([{ name: { givenName: 'Ann' } }]);
    expect(callsOf('Contacts.getContacts')).toMatchObject([{ projection: { phones: true, note } }]);
  });

  it.each([
    [{ year: 1990, month: 5, day: 31 }, { birth_date: '1990-05-31' }],
    [
      { month: 2, day: 29 },
      { birth_date: null, birthdate_month: 2, birthdate_day: 29 },
    ],
    [{ day: 29 }, { birth_date: null }],
  ])("a person's birthday %j arrives as %j", async (birthday, known) => {
    on('ios');
    answers['Contacts.getContacts'] = { contacts: [{ name: { given: 'Ann' }, birthday }] };
    const [entry] = await TestBed.inject(PhonebookService).readAll();
    const { birth_date, birthdate_month, birthdate_day } =
      await TestBed.inject(PhoneContactsService).getContactFromPhoneContact(entry);
    expect({ birth_date, birthdate_month, birthdate_day }).toEqual(known);
  });

  it.each(['denied', 'prompt-with-rationale'])('takes the answer "%s" for a refusal', async contacts => {
    on('android');
    answers['Contacts.requestPermissions'] = { contacts };
    await expect(TestBed.inject(PhonebookService).readAll()).rejects.toMatchObject({
      code: PHONEBOOK_PERMISSION_DENIED,
    });
    expect(callsOf('Contacts.getContacts')).toEqual([]);
  });

  it("fails when the user leaves Android's address book without a choice", async () => {
    on('android');
    answers['Contacts.pickContact'] = new Promise(() => undefined);
    const picked = TestBed.inject(PhonebookService).pickOne();
    const failed = vi.fn();
    picked.catch(failed);
    await vi.waitFor(() => expect(callsOf('Contacts.pickContact')).toHaveLength(1));
    // the app comes back from the question for the permission
    resume$.next();
    pause$.next();
    await new Promise(resolve => setTimeout(resolve, 1200));
    expect(failed).not.toHaveBeenCalled();
    resume$.next();
    await expect(picked).rejects.toThrow('Nobody was picked');
  });

  it.each([true, false])('writes an e-mail over the app only with an account for it: %s', async hasAccount => {
    on('ios');
    const open = vi.spyOn(TestBed.inject(OutsideAppsService), 'open').mockReturnValue();
    answers['EmailComposer.hasAccount'] = { hasAccount };
    await TestBed.inject(EmailComposerService).open({ to: 'ann@hart.example' });
    expect(callsOf('EmailComposer.open')).toEqual(hasAccount ? [{ to: ['ann@hart.example'] }] : []);
    expect(open.mock.calls).toEqual(hasAccount ? [] : [['mailto:ann@hart.example']]);
  });

  it.each([
    ['ios', 1],
    ['android', 0],
  ] as const)('closes a page on %s %s times, and then opens the next', async (system, times) => {
    on(system);
    const browser = TestBed.inject(BrowserService);
    await browser.openPageThatReturns('https://login.example/1');
    await browser.openPageThatReturns('https://login.example/ignored');
    await browser.close();
    await browser.openPageThatReturns('https://login.example/2');
    expect(callsOf('Browser.close')).toHaveLength(times);
    expect(callsOf('Browser.open')).toEqual([{ url: 'https://login.example/1' }, { url: 'https://login.example/2' }]);
  });
});
