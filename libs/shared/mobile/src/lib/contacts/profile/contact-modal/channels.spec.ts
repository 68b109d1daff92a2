import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { EMPTY } from 'rxjs';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { AddTaskSuccess } from '@marlo/core/store/actions/tasks.actions';
import { ContactContactFacade } from '@marlo/core/store/facades/contact-contact.facade';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TaskCommunicationLabelMobileComponent } from '../../../tasks/list/task-communication-label-mobile/task-communication-label-mobile.component';
import { LastCommunicatedButtonComponent } from '../last-communicated-button/last-communicated-button.component';
import { ContactModalComponent } from './contact-modal.component';

const contact = new Contact({
  id: 'c',
  first_name: 'Mei',
  phone_override: '512 555 0100',
  email: 'mei@mail.example',
  instagram_id: 'mei',
  facebook_id: 'mei',
  linkedin_id: 'mei',
});
const task = new Task({ id: 't', contact_id: 'c' });

function onPhone(phone: 'ios' | 'android' | 'none') {
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([]),
      { provide: MarloModalService, useValue: {} },
      {
        provide: PlatformService,
        useValue: { isIOS: phone === 'ios', isAndroid: phone === 'android', resume$: EMPTY },
      },
    ],
  });
  const opened: unknown[] = [];
  vi.spyOn(window, 'open').mockImplementation(link => (opened.push(link), null));
  return { opened, saved: vi.spyOn(TestBed.inject(TasksFacade), 'recordReachOut'), store: TestBed.inject(Store) };
}

afterEach(() => vi.restoreAllMocks());

describe('the channel chooser', () => {
  it.each([
    ['Text', 'ios', 'sms:5125550100&body=Hi%20there', 'sms'],
    ['Instagram', 'ios', 'https://instagram.com/mei', 'instagram_mobile'],
    ['Messenger', 'ios', 'https://m.me/mei', 'messenger_mobile'],
    ['LinkedIn', 'android', 'https://www.linkedin.com/in/mei', 'linkedin_mobile'],
    ['LinkedIn', 'none', undefined, 'linkedin_mobile'],
    ['E-mail', 'ios', 'mailto:mei@mail.example?body=Hi%20there', 'email_mobile'],
    ['Phone', 'ios', 'tel:5125550100', undefined],
    ['WhatsApp', 'ios', 'whatsapp://send?phone=+15125550100&text=Hi+there', 'whatsapp_ios'],
    ['WhatsApp', 'android', 'https://api.whatsapp.com/send?phone=+15125550100&text=Hi+there', 'whatsapp_android'],
  ] as const)('%s on %s opens %s once, and marks the task with %s', async (button, phone, link, method) => {
    const { opened, saved } = onPhone(phone);
    const contacted = vi.spyOn(TestBed.inject(ContactContactFacade), 'contactContacted');
    const { tap } = render(ContactModalComponent, { contact, task, message: 'Hi there', trackContact: true });
    tap(button);
    tap(button);

    await vi.waitFor(() => expect(opened).toEqual(link ? [link] : []));
    expect(saved.mock.calls.map(([task]) => [task.is_pending, task.last_communication_method])).toEqual(
      method ? [[true, method]] : [],
    );
    expect(contacted).toHaveBeenCalledOnce();
  });

  it('marks the task as it is stored now', () => {
    const { saved, store } = onPhone('ios');
    const { tap } = render(ContactModalComponent, { contact, task });
    store.dispatch(new AddTaskSuccess(new Task({ ...task, notes: 'newer' })));
    tap('Text');
    expect(saved.mock.calls[0][0].notes).toBe('newer');
  });

  it('loads a contact given by its id, and offers what that contact has', () => {
    const { store } = onPhone('ios');
    const load = vi.spyOn(TestBed.inject(ContactsFacade), 'getContactById');
    const { act, texts } = render(ContactModalComponent, { contactId: 'c' });
    expect([load.mock.calls, texts('h1')]).toEqual([[['c']], []]);

    act(() =>
      store.dispatch(new AddContactSuccess(new Contact({ id: 'c', email: 'a@b.c', instagram_id_override: 'mei' }))),
    );
    expect(texts('modal-button')).toContain('E-mail');
    expect(texts('modal-button')).not.toContain('Instagram');
    expect(texts('modal-button')).not.toContain('Text');
  });
});

describe('the last channel', () => {
  it.each([
    ['sms', 'icon-messaged', 'icon-messaged', ['sms:5125550100']],
    ['email_mobile', 'icon-email-outline', 'icon-email', ['mailto:mei@mail.example']],
    ['whatsapp_android', 'icon-whatsapp', 'icon-whatsapp', ['whatsapp://send?phone=+15125550100']],
    ['copy_mobile', 'icon-external-link', 'icon-messaged', []],
    ['smsx', 'icon-messaged', 'icon-messaged', []],
    ['_sms', undefined, 'icon-messaged', []],
    ['kakaotalk', undefined, 'icon-messaged', []],
  ])(
    '"%s" shows %s on the label and %s on the button, and opens %j',
    async (communicationMethod, onLabel, onButton, links) => {
      const { opened, saved } = onPhone('ios');
      const around = vi.fn();
      const icons = [
        render(TaskCommunicationLabelMobileComponent, { communicationMethod, contact }),
        render(LastCommunicatedButtonComponent, { communicationMethod, contact }),
      ].map(({ element, all }) => {
        element.addEventListener('click', around);
        all('button')[0].click();
        return [...all('i')[0].classList].find(name => name.startsWith('icon-'));
      });

      expect(icons).toEqual([onLabel, onButton]);
      await vi.waitFor(() => expect(opened).toEqual([...links, ...links]));
      expect([around.mock.calls, saved.mock.calls]).toEqual([[], []]);
    },
  );

  it('opens nothing without a contact or its address, and shows nothing without a method', () => {
    const { opened } = onPhone('ios');
    const { all, set, texts } = render(TaskCommunicationLabelMobileComponent, {
      communicationMethod: 'email_mobile',
      isPending: true,
    });
    expect(texts('.show-border')).toEqual(['Pending']);
    all('button')[0].click();
    set({ contact: new Contact() });
    all('button')[0].click();
    expect(opened).toEqual([]);

    set({ communicationMethod: '' });
    expect(all('button')).toEqual([]);
  });
});
