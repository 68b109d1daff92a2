import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Content } from '@marlo/core/classes/content/content';
import { ContentMetrics } from '@marlo/core/classes/content/content-metrics';
import { RecommendedCart } from '@marlo/core/classes/orders/recommended-cart';
import { ContentCategory, ContentType } from '@marlo/core/constants/content-types';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { ShareService } from '@marlo/core/services/platform/share.service';
import { LoadLatestContentMetricsSuccess } from '@marlo/core/store/actions/content-metrics.actions';
import { getMarloNotification } from '@marlo/core/store/selectors/marlo.selectors';
import {
  FOLDERS,
  LIBRARY_USER,
  firmItem,
  ownItem,
  setUpLibrary,
  teamItem,
} from '../../../../../../../../src/testing/library';
import { render } from '../../../../../../../../src/testing/render';
import { answerWrites } from '../../../../../../../../src/testing/writes';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { ContentItemComponent } from './content-item.component';

const card = (content: Content, inputs = {}) =>
  render(ContentItemComponent, { content, marloUser: LIBRARY_USER, ...inputs });

async function request(path: string) {
  const http = TestBed.inject(HttpTestingController);
  return vi.waitFor(() => http.expectOne(({ url }) => url.endsWith(path)));
}

describe('a content card', () => {
  beforeEach(() => {
    setUpLibrary(
      [],
      [
        { id: 11, folder_id: 1, user_content_id: 1 },
        { id: 12, folder_id: 1, partner_content_id: 1 },
        { id: 13, folder_id: 1, team_content_id: 4 },
        { id: 14, folder_id: 2, user_content_id: 1 },
      ],
    );
  });

  it.each([
    [{}, 'script'],
    [{ url: 'https://youtu.be/abcdefghijk' }, 'chain'],
    [{ category: ContentCategory.UserPDF }, 'pdf'],
    [{ category: 'user_song' as ContentCategory }, 'content-outline'],
  ])('shows %o as %s', (values, icon) => expect(card(ownItem(values)).instance.getContentIcon()).toBe(icon));

  it('counts no shares of a cart, whose number other items may have', () => {
    TestBed.inject(Store).dispatch(
      new LoadLatestContentMetricsSuccess([new ContentMetrics({ content_id: 1, total_shares: 3 })]),
    );
    const cart = new RecommendedCart({ id: 1, content_type: ContentType.RecommendedCartContent });
    const factsOf = (content: Content) => card(content).texts('.component__facts');
    expect([ownItem(), cart].map(factsOf)).toEqual([['3 shares'], ['']]);
  });

  it.each([
    ['a firm item', firmItem(), ['12']],
    ['a team copy, not its source', teamItem({ id: 4, owner_id: 7, user_content_id: 1 }), ['13']],
    ['an item that is not there', teamItem(), []],
  ])('takes out of the folder only %s', (_, content, filings) => {
    card(content).instance.removeFromFolder(content, FOLDERS[0]);
    const calls = TestBed.inject(HttpTestingController).match({ method: 'DELETE' });
    expect(calls.map(({ request }) => request.url.split('/').at(-1))).toEqual(filings);
  });

  it('marks a favourite once, and starts afresh with the next item that a list hands it', async () => {
    const { instance, set, tap } = card(ownItem());
    ['Favourite', 'Favourite', 'Actions'].forEach(tap);
    set({ content: firmItem() });
    expect(instance.cardActive()).toBe(false);
    tap('Favourite');
    expect((await answerWrites()).map(([, mark]) => mark)).toEqual([
      { owner: 7, user_content: 1 },
      { owner: 7, partner_content: 1 },
    ]);
  });

  it('says in the app that an item has left the team library', async () => {
    vi.spyOn(TestBed.inject(MarloModalService), 'confirm').mockResolvedValue(true);
    void card(teamItem({ owner_id: 7 })).instance.shareContentToggleConfirmationModal();
    expect(await answerWrites()).toEqual([['PATCH team-content', { id: 1, hidden: true }]]);
    const notice = TestBed.inject(Store).selectSignal(getMarloNotification);
    expect(notice()?.message).toBe('“Hello” is no longer in the team library');
  });

  it("never shows the last item's picture for the next", () => {
    const { all, set } = card(ownItem({ image_url: 'own.png' }));
    const [first] = all('img');
    set({ content: firmItem({ image_url: 'firm.png' }) });
    expect([first.isConnected, all('img').map(image => image.getAttribute('src'))]).toEqual([false, ['firm.png']]);
  });

  it('opens the share sheet with its own answer only, the link cut out of the text', async () => {
    const share = vi.spyOn(TestBed.inject(ShareService), 'share').mockResolvedValue(true);
    card(ownItem()).instance.shareTo();
    (await request('shared-content')).flush(null, { status: 400, statusText: 'Refused' });
    card(firmItem()).instance.shareTo();
    (await request('shared-content')).flush({ platform: 'mobile', text: 'See x.io now x.io', url: 'x.io' });
    await vi.waitFor(() => expect(share.mock.calls).toEqual([[{ text: 'See  now x.io', url: 'x.io' }]]));
  });

  it.each([
    [[], [[{ text: '', url: 'https://cart.example/5' }]]],
    [['sold out'], []],
  ])('shares a cart under the preferred sponsor, unless it has errors: %o', async (error_data, sheets) => {
    const share = vi.spyOn(TestBed.inject(ShareService), 'share').mockResolvedValue(true);
    const { instance } = card(new RecommendedCart({ id: 'c', name: 'Starter' }));
    instance.shareTo();
    (await request('preferred-placement')).flush({ PlacementSide: 'Right', PlacementMember: { SponsorId: 'S1' } });
    const call = await request('shared-carts');
    expect(call.request.body).toMatchObject({ placement_sponsor_id: 'S1', placement_side: 'Right' });
    call.flush({ error_data, shared_cart: { id: '5', marlo_cart_url: 'cart.example/5' } });
    await vi.waitFor(() => expect(instance.loading()).toBe(false));
    expect(share.mock.calls).toEqual(sheets);
  });

  it.each([
    ['ca', 'https://ca.example'],
    ['FR', 'https://all.example'],
    [null, 'https://all.example'],
  ])("opens the firm's own page for a user in %s", (code, link) => {
    const openLink = vi.spyOn(TestBed.inject(OpenLinksService), 'openLink').mockReturnValue(null);
    const shareToLinks = [{ link: 'https://all.example' }, { countryCode: 'CA', link: 'https://ca.example' }];
    const marloUser = { getPartnerMLM: () => ({ shareToLinks }), getUserIsoCountryCode: () => code };
    card(ownItem(), { marloUser }).instance.shareTo();
    expect(openLink.mock.calls).toEqual([[link]]);
  });
});
