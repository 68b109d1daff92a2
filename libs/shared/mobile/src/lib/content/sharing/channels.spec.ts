import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { EMPTY } from 'rxjs';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { Content } from '@marlo/core/classes/content/content';
import { Task } from '@marlo/core/classes/tasks/task';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { ShareService } from '@marlo/core/services/platform/share.service';
import { LoadAllContactsSuccess, UpdateContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { AddTaskSuccess } from '@marlo/core/store/actions/tasks.actions';
import { ContentFacade } from '@marlo/core/store/facades/content.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { ShareContactContentModalComponent } from './share-contact-content-modal/share-contact-content-modal.component';
import { ShareContentModalComponent } from './share-content-modal/share-content-modal.component';

const contact = new Contact({
  id: 'c',
  first_name: 'Mei',
  phone_override: '512 555 0100',
  email: 'mei@mail.example',
  instagram_id: 'mei',
  facebook_id: 'mei',
  linkedin_id: 'mei',
});
const content = new Content({ id: 1, name: 'Q&A', url: 'https://firm.example' });
const contactContent = new ContactContent({ id: 's', contact_id: 'c', text: 'Hi', url: 'https://see.example/1' });
const task = new Task({ id: 't', contact_id: 'c' });

type Answer = (message: object, sent: () => void, failed: () => void) => void;

function stubMessengers(answer: Answer): void {
  vi.stubGlobal('KakaoCordovaSDK', { sendLinkText: answer });
  vi.stubGlobal('Wechat', { share: answer });
}

function openSheet(phone: string, inputs = {}) {
  const copy = vi.fn(async (_: string) => true);
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([]),
      { provide: MarloModalService, useValue: {} },
      { provide: ShareService, useValue: { copy } },
      {
        provide: PlatformService,
        useValue: { isIOS: phone === 'ios', isAndroid: phone === 'android', resume$: EMPTY },
      },
    ],
  });
  const opened: unknown[] = [];
  vi.spyOn(window, 'open').mockImplementation(link => (opened.push(link), null));
  const sent = vi.spyOn(TestBed.inject(ContentFacade), 'sendContactContent');
  const saved = vi.spyOn(TestBed.inject(TasksFacade), 'recordReachOut');
  const sheet = render(ShareContactContentModalComponent, { content, contactContent, contact, task, ...inputs });
  const dismissed = vi.spyOn(sheet.instance.ownModal, 'dismiss');
  return { ...sheet, copy, opened, sent, saved, dismissed };
}

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe('the channels of a share', () => {
  it.each([
    ['Text', 'ios', 'sms:5125550100&body=Hi', 'sms', 'sms'],
    ['E-mail', 'none', 'mailto:mei@mail.example?body=Hi&subject=Q%26A', 'email_mobile', 'email_mobile'],
    ['WhatsApp', 'ios', 'whatsapp://send?phone=+15125550100&text=Hi', 'whatsapp_ios', 'whatsapp_ios'],
    [
      'WhatsApp',
      'android',
      'https://api.whatsapp.com/send?phone=+15125550100&text=Hi',
      'whatsapp_android',
      'whatsapp_android',
    ],
    ['Messenger', 'none', 'https://m.me/mei', 'messenger_mobile', 'messenger_mobile'],
    ['Instagram', 'none', 'https://instagram.com/mei', 'instagram_mobile', 'instagram_mobile'],
    ['LinkedIn', 'android', 'https://www.linkedin.com/in/mei', 'linkedin_mobile', 'linkedin_mobile'],
    ['KakaoTalk', 'ios', undefined, 'kakaotalk', 'kakaotalk_mobile'],
    ['WeChat', 'ios', undefined, 'wechat', 'wechat_mobile'],
    ['Copy', 'none', undefined, 'copy_mobile', 'copy_mobile'],
  ])(
    '%s on %s opens %s once, is recorded as %s and marks the newest task',
    async (button, phone, link, destination, method) => {
      stubMessengers((_, sent) => sent());
      const { all, opened, sent, saved, dismissed } = openSheet(phone);
      TestBed.inject(Store).dispatch(new AddTaskSuccess(new Task({ ...task, notes: 'newer' })));
      vi.useFakeTimers();
      const tapped = all('button').find(({ textContent }) => textContent.trim() === button)!;
      tapped.click();
      tapped.click();
      await vi.advanceTimersByTimeAsync(20_000);

      await vi.waitFor(() => expect(opened).toEqual(link ? [link] : []));
      expect(sent.mock.calls).toMatchObject([[{ id: 's', destination }]]);
      expect(saved.mock.calls).toMatchObject([
        [{ notes: 'newer', is_pending: true, last_communication_method: method, last_content_shared_id: 's' }],
      ]);
      expect(dismissed.mock.calls).toEqual([[button === 'Copy' ? { shared: true, copied: true } : { shared: true }]]);
    },
  );

  it.each([
    ['opens the app after seven seconds', false],
    ['ends with the cross', true],
  ])('a countdown %s, and what was copied stays recorded', async (_, isCancelled) => {
    const { tap, copy, opened, sent, saved } = openSheet('ios');
    vi.useFakeTimers();
    tap('Messenger');
    await vi.advanceTimersByTimeAsync(6999);
    expect([copy.mock.calls, opened, saved.mock.calls]).toEqual([[['Hi']], [], []]);
    if (isCancelled) {
      tap('Close');
    }
    await vi.advanceTimersByTimeAsync(1);
    expect([opened.length, saved.mock.calls.length]).toEqual(isCancelled ? [0, 0] : [1, 1]);
    expect(sent.mock.calls).toMatchObject([[{ id: 's', destination: 'messenger_mobile' }]]);
  });

  it('opens the app by one more tap in a browser that has forgotten the first', async () => {
    const { set, tap, opened, saved, dismissed } = openSheet('none');
    vi.stubGlobal('navigator', { userActivation: { isActive: false } });
    vi.useFakeTimers();
    tap('Messenger');
    await vi.advanceTimersByTimeAsync(20_000);
    expect([opened, saved.mock.calls]).toEqual([[], []]);
    set({});
    tap('Messenger');
    expect([opened, saved.mock.calls.length]).toEqual([['https://m.me/mei'], 1]);
    expect(dismissed).toHaveBeenCalledExactlyOnceWith({ shared: true });
  });

  it.each(['KakaoTalk', 'WeChat'])('records nothing when %s fails', async button => {
    vi.spyOn(console, 'warn').mockReturnValue();
    stubMessengers((_, __, failed) => failed());
    const { tap, sent, saved, dismissed } = openSheet('ios');
    tap(button);
    await vi.waitFor(() => expect(dismissed).toHaveBeenCalledWith({ shared: false }));
    expect([sent.mock.calls, saved.mock.calls]).toEqual([[], []]);
  });

  it('records nothing that the clipboard refuses, and another channel still works', async () => {
    const { tap, copy, sent } = openSheet('ios');
    copy.mockResolvedValue(false);
    tap('Copy');
    await new Promise(resolve => setTimeout(resolve));
    tap('Text');
    expect(sent.mock.calls).toMatchObject([[{ destination: 'sms' }]]);
  });

  it("sends nobody another person's message", () => {
    const { instance, opened, sent } = openSheet('ios', { contact: new Contact({ ...contact, id: 'other' }) });
    instance.sendSMS();
    expect([opened, sent.mock.calls]).toEqual([[], []]);
  });

  it('offers no WhatsApp for a phone entry that is no number', () => {
    const sheet = openSheet('ios', { contact: new Contact({ ...contact, phone_override: 'ask her sister' }) });
    expect(sheet.buttonNames()).not.toContain('WhatsApp');
  });

  it.each([
    [{}, ['Text', 'E-mail', 'Messenger', 'Instagram', 'Copy']],
    [{ contact: new Contact({ id: 'c' }) }, ['Copy']],
    [{ contact: new Contact({ ...contact, do_not_contact: true }) }, []],
  ])('offers in a browser only what can reach the contact: %#', (inputs, channels) => {
    expect(openSheet('none', inputs).buttonNames()).toEqual(['Close', ...channels]);
  });
});

describe('the choice of what to share', () => {
  function openPicker() {
    TestBed.configureTestingModule({
      providers: [provideWholeStore([]), { provide: MarloModalService, useValue: {} }],
    });
    const store = TestBed.inject(Store);
    store.dispatch(new UpdateContactSuccess(contact));
    return { ...render(ShareContentModalComponent, { contactID: 'c' }), store };
  }

  it('shares an emptied message too, and has forgotten the search when the user comes back', async () => {
    const { instance, all, set } = openPicker();
    const value = new ContactContent({ ...contactContent, text: '' });
    vi.spyOn(TestBed.inject(ContentFacade), 'selectContactContent').mockResolvedValue({ ok: true, value });
    const share = () => (set({}), all<HTMLButtonElement>('footer button')[0]);
    instance.searchTerm.set('q&a');
    expect(share().disabled).toBe(true);
    vi.useFakeTimers();
    instance.selectContent(content);
    await vi.advanceTimersByTimeAsync(300);
    expect([share().disabled, instance.searchTerm()]).toEqual([false, '']);
  });

  it('closes when another device has deleted the contact', () => {
    const close = vi.spyOn(OwnModal.prototype, 'dismiss').mockReturnValue();
    const { act, store } = openPicker();
    expect(close).not.toHaveBeenCalled();
    act(() => store.dispatch(new LoadAllContactsSuccess([])));
    expect(close).toHaveBeenCalledOnce();
  });
});
