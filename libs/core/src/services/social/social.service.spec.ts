import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { MarloCountry } from '../../classes/marlo-country';
import { SocialContent } from '../../classes/content/social-content';
import { loadPhoneNumbers } from '../../utils/phone-numbers';
import { cleanFacebookID, cleanInstagramID, cleanLinkedinID } from './social-ids';
import { SocialService } from './social.service';

describe('the ids that users type or paste', () => {
  it.each([
    [cleanInstagramID, '@Ann.Lee ', 'ann.lee'],
    [cleanInstagramID, 'https://www.instagram.com/Ann.Lee/?igshid=abc', 'ann.lee'],
    [cleanInstagramID, 'https://instagram.com/ann?utm_medium=copy_link', 'ann'],
    [cleanInstagramID, undefined, ''],
    [cleanLinkedinID, ' Ann', ' ann'],
    [cleanLinkedinID, 'http://de.linkedin.com/in/Ann-Lee/', 'ann-lee'],
    [cleanFacebookID, 'https://m.facebook.com/Ann.Lee', 'ann.lee'],
    [cleanFacebookID, '@ann', 'ann'],
    [cleanFacebookID, 'facebook.com/ann?mibextid=ZbWKwL', 'ann'],
    [cleanFacebookID, 'My profile: https://m.me/Ann.Lee ', 'ann.lee'],
    [cleanFacebookID, 'https://www.facebook.com/profile.php?id=100012345&mibextid=ZbWKwL', '100012345'],
    [cleanFacebookID, 'm.facebook.com/profile.php?mibextid=ZbWKwL&id=100012345', '100012345'],
    [cleanFacebookID, 'profile.php?id=100012345', '100012345'],
    [cleanFacebookID, 'https://www.facebook.com/people/Ann-Lee/100012345/', '100012345'],
    [cleanFacebookID, 'https://www.facebook.com/share/1AbCdEf9/?mibextid=wwXIfr', 'share/1AbCdEf9'],
    [cleanFacebookID, 'https://www.facebook.com/share/r/1AbCdEf9/', 'share/r/1AbCdEf9'],
    [cleanLinkedinID, 'www.linkedin.com/in/Ann/de?utm_source=share', 'ann'],
    [cleanInstagramID, 'instagram.com/Ann?igsh=MzRl&utm_source=qr', 'ann'],
    [cleanInstagramID, 'www.instagram.com/ann/', 'ann'],
  ])('%o makes of "%s" "%s"', (clean, text, id) => {
    expect(clean(text)).toBe(id);
  });
});

describe('SocialService', () => {
  const ann = new Contact({ first_name: 'Ann', last_name: 'Lee & Co', phone: '0151 23456789', instagram_id: '@Ann' });
  let open: ReturnType<typeof vi.spyOn>;
  let social: SocialService;

  beforeAll(loadPhoneNumbers);
  beforeEach(() => {
    open = vi.spyOn(window, 'open').mockReturnValue(null);
    social = TestBed.inject(SocialService);
  });
  afterEach(() => open.mockRestore());

  it.each<[(to: SocialService) => void, string]>([
    [to => to.goToFacebookSearch(ann), 'https://www.facebook.com/search/top/?q=Ann Lee %26 Co'],
    [to => to.goToInstagramMobile(ann), 'https://instagram.com/ann'],
    [to => to.goToMessengerMobile(new Contact({ facebook_id: '100012345' })), 'https://m.me/100012345'],
    [
      to => to.goToMessengerMobile(new Contact({ facebook_id_override: 'share/1AbC' })),
      'https://www.facebook.com/share/1AbC',
    ],
    [
      to => to.goToWhatsAppWebiOS(ann, new MarloCountry({ name: 'Germany' }), 'Hi Ann & Bo'),
      'whatsapp://send?phone=+4915123456789&text=Hi+Ann+%26+Bo',
    ],
    [
      to =>
        to.goToTwitterSocialShare(
          new SocialContent({ text: 'Tea & more:\nhttps://a.example/?b=1#c', url: 'https://a.example/?b=1#c' }),
        ),
      'https://twitter.com/intent/tweet?text=Tea %26 more:&url=https://a.example/?b=1%23c',
    ],
  ])('opens a whole address: %s', (go, link) => {
    go(social);
    expect(open.mock.calls.map(([url]: unknown[]) => url)).toEqual([link]);
  });

  it('opens nothing for a contact without the id or a readable number', () => {
    const nobody = new Contact({ phone: 'none' });
    social.goToWhatsAppWeb(nobody);
    social.goToInstagram(nobody);
    social.goToLinkediniOS(nobody);
    expect(open).not.toHaveBeenCalled();
  });

  it('keeps to one window a network while it is open', () => {
    const replace = vi.fn();
    const facebook = { closed: false, location: { replace } };
    open.mockReturnValue(facebook);
    social.goToFacebookProfile(new Contact({ facebook_id: 'ann' }));
    social.goToMessenger(new Contact({ facebook_id: 'bo' }));
    expect(open).toHaveBeenCalledTimes(1);
    expect(replace).toHaveBeenCalledWith('https://www.facebook.com/messages/t/bo');
    facebook.closed = true;
    social.goToFacebookSearch(ann);
    expect(open).toHaveBeenCalledTimes(2);
  });

  it('fills a contact from an Instagram page, or fails and leaves it as it is', () => {
    const user = { id: '9', username: 'ann', full_name: 'Ann Marie Lee', edge_follow: { count: 3 } };
    const page = (data: object) => `<script>window._sharedData = ${JSON.stringify(data)};</script><p>`;
    const filled = social.syncInstagramAccountMobile(
      page({ entry_data: { ProfilePage: [{ graphql: { user } }] } }),
      Object.freeze(new Contact({ id: '1' })),
    );
    expect(filled).toMatchObject({ id: '1', first_name: 'Ann', last_name: 'Marie Lee', instagram_following: 3 });
    expect(() => social.syncInstagramAccountMobile(page({}), ann)).toThrow('Instagram ID Not Found');
    expect(() => social.syncInstagramAccountMobile('<p>', ann)).toThrow('Instagram ID Not Found');
  });
});
