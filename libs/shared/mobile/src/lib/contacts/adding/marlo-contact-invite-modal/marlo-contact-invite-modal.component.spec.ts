/*
 * Tests the contact invitation modal together with the whole store, so invitations and user
 * refreshes arrive as dispatched actions, as they do in the app. `open` prepares the store,
 * renders the modal for one contact and returns helpers to dispatch and to type. The tests then
 * read the text field, the button's state and the calls made to the facade and to `close`.
 */
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Action, Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { DirectInvite } from '@marlo/core/classes/contacts/direct-invite';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { ShareService } from '@marlo/core/services/platform/share.service';
import {
  CreateDirectInviteForContactSuccess,
  LoadAllDirectInvitesSuccess,
} from '@marlo/core/store/actions/invites.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { InvitesFacade } from '@marlo/core/store/facades/invites.facade';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { ContactInviteModalComponent } from './marlo-contact-invite-modal.component';

/**
 * The pk is the same for each name, so a second dispatch is a refresh of the same user and not a
 * change of user.
 */
const user = (first_name: string) => new GetUserSuccess(new MarloUser({ pk: 1, first_name, partner_mlm: 'aubrel' }));
/**
 * Belongs to contact 'c', the one the modal is opened for. Only the id and the token vary.
 */
const invite = (id: string, token: string) =>
  new CreateDirectInviteForContactSuccess(new DirectInvite({ id, token, contact_id: 'c' }));

describe('the invitation of a contact', () => {
  function open() {
    TestBed.configureTestingModule({ providers: [provideWholeStore([]), MarloModalService] });
    const store = TestBed.inject(Store);
    // The user is in the store before the component is created, so the modal starts with a known
    // sender.
    store.dispatch(user('Maya'));
    const view = render(ContactInviteModalComponent, { contact: new Contact({ id: 'c', first_name: 'Ida' }) });
    const field = view.all('textarea')[0] as HTMLTextAreaElement;
    return {
      ...view,
      field,
      dispatch: (action: Action) => view.act(() => store.dispatch(action)),
      // Setting a value by script fires no event, so the input event is dispatched by hand.
      // `Object.assign` returns the field, which lets both happen in one expression.
      type: (value: string) => view.act(() => Object.assign(field, { value }).dispatchEvent(new Event('input'))),
    };
  }

  it('takes the first invitation with a token, and keeps an edit over a refresh', () => {
    const { field, dispatch, type, instance } = open();
    // The first invitation has an empty token and must be passed over, so the link ends in the
    // token of the second.
    [invite('1', ''), invite('2', 'first')].forEach(dispatch);
    expect(field.value).toMatch(/\?di=first$/);
    // An emptied message must not be sent, hence the disabled button.
    type('');
    expect(instance.actionButtonDisabled()).toBe(true);
    type('My own words');
    // Both a refreshed user and a newer invitation arrive after the edit, and neither may
    // overwrite it.
    [user('Maja'), invite('3', 'second')].forEach(dispatch);
    expect([field.value, instance.actionButtonDisabled()]).toEqual(['My own words', false]);
  });

  it('is made only once it is known that there is none', () => {
    const { dispatch, instance } = open();
    const create = vi.spyOn(TestBed.inject(InvitesFacade), 'createDirectInviteForContact');
    // A refreshed user says nothing about invitations, so none may be created yet.
    dispatch(user('Maja'));
    expect(create).not.toHaveBeenCalled();
    // The empty loaded list is what tells that there is no invitation, and exactly one is then
    // asked for.
    dispatch(new LoadAllDirectInvitesSuccess([]));
    expect(create).toHaveBeenCalledExactlyOnceWith(instance.contact(), undefined);
  });

  it('adds the link to what was typed before it came', () => {
    const { field, dispatch, type } = open();
    type('Join us!');
    dispatch(invite('1', 'late'));
    // The typed words stay in front, followed by one space and the link.
    expect(field.value).toMatch(/^Join us! \S+\?di=late$/);
  });

  it('stays open where there is no share sheet, and tells of the copy', async () => {
    const { dispatch, instance, texts, fixture } = open();
    Object.assign(TestBed.inject(ShareService), { copy: async () => true, share: () => Promise.reject(new Error()) });
    // Silenced, because the rejected share may be reported as an error on its way to the advice.
    vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
    const close = vi.spyOn(instance, 'close');
    dispatch(invite('1', 'token'));
    await instance.share();
    // The copy has already settled, so its callback has set the advice before `share` resolves.
    // The view still needs a check to show it.
    fixture.detectChanges();
    expect([texts('p[role=status]')[0], close.mock.calls]).toEqual([expect.stringContaining('is copied'), []]);
  });
});
