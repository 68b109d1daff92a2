import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { Content } from '@marlo/core/classes/content/content';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { ContentFacade } from '@marlo/core/store/facades/content.facade';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { SendContactContentModalComponent } from './send-contact-content-modal.component';

const phone = '512 555 0100';
const contacts = [
  new Contact({ id: 'ada', first_name: '<i>Ada', phone_override: phone }),
  new Contact({ id: 'bo', phone_override: phone }),
  new Contact({ id: 'no-phone' }),
  new Contact({ id: 'refuses', phone_override: phone, do_not_contact: true }),
];

/** The back end answers each request with a share for `answeredFor`, or else for the contact asked for. */
async function startRun(selectedContacts: string[], answeredFor?: string) {
  TestBed.configureTestingModule({ providers: [provideWholeStore([]), { provide: MarloModalService, useValue: {} }] });
  contacts.forEach(contact => TestBed.inject(Store).dispatch(new AddContactSuccess(contact)));
  const prepared = vi
    .spyOn(TestBed.inject(ContentFacade), 'selectContactContent')
    .mockImplementation(async request => ({
      ok: true,
      value: new ContactContent({ id: 's', contact_id: answeredFor ?? request.contact_id, text: 'Hi' }),
    }));
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  vi.useFakeTimers();
  const view = render(SendContactContentModalComponent, { selectedContacts, selectedContent: new Content({ id: 1 }) });
  await vi.advanceTimersByTimeAsync(0);
  view.set({});
  return { ...view, prepared, opened };
}

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('texting one by one', () => {
  it('prepares nothing for those who cannot or must not be texted, and counts them as skipped', async () => {
    const { tap, prepared, opened, element } = await startRun(['no-phone', 'refuses', 'deleted']);
    ['Skip', 'Skip', 'Skip'].forEach(tap);
    expect([prepared.mock.calls, opened.mock.calls]).toEqual([[], []]);
    expect(element.textContent).toContain('3 people were skipped');
  });

  it('texts nobody by the second tap on "skip"', async () => {
    const { tap, set, opened } = await startRun(['no-phone', 'ada']);
    tap('Skip');
    await vi.advanceTimersByTimeAsync(150);
    set({});
    tap('Send');
    expect(opened).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(500);
    tap('Send');
    expect(opened).toHaveBeenCalledOnce();
  });

  it('sends no share that names another contact', async () => {
    const { instance, opened } = await startRun(['ada'], 'bo');
    instance.sendSMS();
    expect([opened.mock.calls, instance.skippedCount()]).toEqual([[], 1]);
  });

  it('prepares no further share once it has been closed', async () => {
    const { tap, fixture, prepared, texts } = await startRun(['ada', 'bo']);
    expect(texts('h1')).toEqual(['Up next: <i>Ada']);
    tap('Send');
    fixture.destroy();
    await vi.advanceTimersByTimeAsync(1000);
    expect(prepared).toHaveBeenCalledOnce();
  });
});
