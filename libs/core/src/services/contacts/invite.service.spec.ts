/*
 * Checks the invite service against a mocked back end: how many invitations run at once, which
 * links each kind of user gets, and that marking a contact leaves the original alone.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { DirectInvite } from '../../classes/contacts/direct-invite';
import { MarloUser } from '../../classes/user/marlo-user';
import { InviteService } from './invite.service';

describe('InviteService', () => {
  const service = () => TestBed.inject(InviteService);

  it('has at most ten invitations under way, and gives each as it is made', () => {
    const invites = Array.from({ length: 12 }, (_, index) => new DirectInvite({ contact_id: `c${index}` }));
    const made: string[] = [];
    service()
      .createMultipleDirectInvites(invites, new MarloUser({ pk: 7 }))
      .subscribe(invite => made.push(invite.contact_id));

    const http = TestBed.inject(HttpTestingController);
    // match() also takes the requests off the list of open ones, so the second call finds only
    // those sent since.
    const requests = http.match({ method: 'POST' });
    expect(requests).toHaveLength(10);
    // Answering out of order, fifth before first, frees two places for the last two invitations
    // and shows that results come in the order of the answers.
    [4, 0].forEach(index => requests[index].flush({ ...(requests[index].request.body as DirectInvite), id: 'new' }));
    expect(http.match({ method: 'POST' })).toHaveLength(2);
    expect(made).toEqual(['c4', 'c0']);
  });

  // The second row adds a suffix to both paths; the third replaces the invite path by the login
  // page but keeps the usual share path.
  it.each([
    ['vessaline', 'https://web.test/onboarding/invite?di=t', /^https:\/\/[^/]+\/onboarding\?st=mine$/],
    ['orvitta_v2', 'https://web.test/onboarding/invite/orv?di=t', /\/onboarding\/orv\?st=mine$/],
    ['corbell', 'https://web.test/login?di=t', /\/onboarding\?st=mine$/],
  ])('makes the links of %s', (partner_mlm, directInviteUrl, shareUrl) => {
    const user = new MarloUser({ partner_mlm, invite_token: 'mine' });
    expect(service().getDirectInviteURL(user, new DirectInvite({ token: 't' }))).toBe(directInviteUrl);
    expect(service().getShareURL(user)).toMatch(shareUrl);
  });

  it('marks a copy of the contact', () => {
    // Frozen, so that any write to the original would throw and fail the test.
    const contact = Object.freeze(new Contact({ id: 'c' }));
    const invited = service().setInviteOnContact(contact);
    expect(invited).toMatchObject({ id: 'c', invited_to_marlo: true });
    expect(invited.date_invited_to_marlo).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d[+-]\d\d:\d\d$/);
  });
});
