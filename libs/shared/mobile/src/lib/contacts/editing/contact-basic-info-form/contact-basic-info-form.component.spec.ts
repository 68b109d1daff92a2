/*
 * Tests the basic info form through its rendered fields and its `form` group: which values are
 * refused, how profile links are stored, when changes are reported, and how the address search
 * fills the address or gives way. Each test builds its own view with `show()`. The clock is faked
 * where the form waits, and `fetch` is stubbed for the address search, so the tests need neither
 * real time nor a network there.
 */
import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { KAKAO_KEY } from '@marlo/core/constants/core.config';
import { OUTSIDE_SERVICES } from '@marlo/core/constants/outside-services';
import { render } from '../../../../../../../../src/testing/render';
import { ContactBasicInfoFormComponent } from './contact-basic-info-form.component';

function show() {
  TestBed.configureTestingModule({
    providers: [
      { provide: KAKAO_KEY, useValue: '' },
      { provide: OUTSIDE_SERVICES, useValue: { GOOGLE_PLACES_KEY: 'key' } },
    ],
  });
  // Frozen, so that a form writing to the given contact's own fields would throw. The tag shows
  // whether data without a field in the form is kept.
  const given = Object.freeze(new Contact({ tags: ['kept'] }));
  const view = render(ContactBasicInfoFormComponent, { contact: given });
  // Both names are filled in, so a case that alters one field is judged by that field alone.
  view.instance.form.patchValue({ firstName: 'Mei', lastName: 'Lee' });
  return { ...view, form: view.instance.form, contact: view.instance.typed };
}

describe('the details of a new contact', () => {
  const [email, phone] = [/e-mail address like/, /number like/];

  it.each([
    ['firstName', '', /Enter a first name/],
    ['firstName', '   ', /Enter a first name/],
    ['lastName', ' ', /Enter a last name/],
    ['email', 'mei@home', email],
    ['email', 'mei@@home.com', email],
    ['email', 'mei lee@home.com', email],
    ['email', '@home.com', email],
    ['phone', '+1 (555) 010 2030', phone],
    ['phone', '(55501) 02030', phone],
    ['phone', '555 CALL', phone],
    ['firstName', ' Mei ', undefined],
    ['lastName', '李', undefined],
    ['email', '', undefined],
    ['email', 'mei@mail.home.co.uk', undefined],
    ['phone', '', undefined],
    ['phone', '++(49) 30/12.34-56', undefined],
  ])('%s "%s" is told %s', (name, value, message) => {
    const { form, act, all, texts } = show();
    // The input is found by position, so the controls and the inputs must come in the same order,
    // at least for the fields in the table.
    const field = all<HTMLInputElement>('input')[Object.keys(form.controls).indexOf(name)];
    act(() => Object.assign(field, { value }).dispatchEvent(new Event('input')));
    // A wrong value shows no message until the field counts as touched.
    expect(texts('.field__error')).toEqual([]);
    act(() => form.markAllAsTouched());
    expect(texts('.field__error')).toEqual(message ? [expect.stringMatching(message)] : []);
    expect(form.valid).toBe(!message);
  });

  it('keeps profile links as bare ids, and an emptied one as none', () => {
    const { form, contact } = show();
    // The link is cut down to its last part and the "@" is dropped, both ids end up in small
    // letters, and the empty field becomes null.
    form.patchValue({ facebook_id: 'https://www.facebook.com/Mei.Lee', instagram_id: '@Mei', linkedin_id: '' });
    expect(contact()).toMatchObject({
      facebook_id_override: 'mei.lee',
      instagram_id: 'mei',
      linkedin_id: null,
      tags: ['kept'],
    });
  });

  it('reports each keystroke 300 ms later, and none once it has gone', () => {
    vi.useFakeTimers();
    const { instance, fixture } = show();
    // Lets the report caused by the names set in `show()` pass before anything listens.
    vi.advanceTimersByTime(300);
    const heard: unknown[] = [];
    instance.contactChange.subscribe(({ first_name }) => heard.push(first_name));
    instance.validChange.subscribe(valid => heard.push(valid));
    // The names are set at 0, 100 and 200 ms, so by 300 ms only the first report is due. It says
    // "Mei" and not "M", because the value is read when it is reported. The other two follow at
    // 400 and 500 ms, which makes three pairs.
    for (const firstName of ['M', 'Me', 'Mei']) {
      instance.form.patchValue({ firstName });
      vi.advanceTimersByTime(100);
    }
    expect(heard).toEqual(['Mei', true]);
    vi.advanceTimersByTime(200);
    expect(heard).toEqual(['Mei', true, 'Mei', true, 'Mei', true]);
    instance.form.patchValue({ firstName: '' });
    // The last change is still waiting for its 300 ms when the component goes, so the count must
    // stay at 6.
    fixture.destroy();
    vi.advanceTimersByTime(300);
    expect(heard).toHaveLength(6);
    vi.useRealTimers();
  });

  describe('the address search', () => {
    const answer = (body: object) => ({ ok: true, json: async () => body });
    beforeEach(() => vi.useFakeTimers());
    // Done here and not in the tests, so that the real clock and `fetch` come back even after a
    // failed expectation.
    afterEach(() => {
      vi.useRealTimers();
      vi.unstubAllGlobals();
    });

    it('fills the address, which outlasts later keystrokes and goes with the emptied field', async () => {
      const parts = { street_number: '12', route: 'Elm Street', locality: 'Salem', country: 'United States' };
      const addressComponents = Object.entries(parts).map(([type, longText]) => ({ types: [type], longText }));
      const suggestions = [{ placePrediction: { placeId: 'p', text: { text: '12 Elm Street, Salem' } } }];
      // The first answer serves the search, the second the details of the tapped place. The three
      // quick inputs must therefore lead to one search, since a second one would use up the answer
      // with the address parts.
      vi.stubGlobal(
        'fetch',
        vi.fn().mockResolvedValueOnce(answer({ suggestions })).mockResolvedValueOnce(answer({ addressComponents })),
      );
      const { form, contact, fixture, tap } = show();
      ['1', '12', '12 E'].forEach(location => form.patchValue({ location }));
      await vi.advanceTimersByTimeAsync(300);
      fixture.detectChanges();
      tap('12 Elm Street, Salem');
      // Advancing by 0 ms moves no time but lets the pending promises settle, so the details have
      // arrived.
      await vi.advanceTimersByTimeAsync(0);
      form.patchValue({ phone: '5' });
      // Street number and route are joined into `address1`; no postal code was among the parts, so
      // `postal` is empty.
      expect(contact()).toMatchObject({
        address1: '12 Elm Street',
        city: 'Salem',
        country: 'United States',
        postal: '',
      });

      // Emptying the location clears the address parts but leaves the phone number typed before.
      form.patchValue({ location: '' });
      expect(contact()).toMatchObject({ address1: '', city: '', country: '', phone: '5' });
    });

    it('gives way to plain fields when it fails, with what was typed', async () => {
      // The request itself is rejected here, as when there is no connection.
      vi.stubGlobal('fetch', vi.fn().mockRejectedValue(new TypeError('offline')));
      const { form, contact, fixture, texts } = show();
      form.patchValue({ location: '12 Elm' });
      await vi.advanceTimersByTimeAsync(300);
      fixture.detectChanges();
      expect(texts('label')).toContain('Postal code');
      expect(contact().address1).toBe('12 Elm');
    });
  });
});
