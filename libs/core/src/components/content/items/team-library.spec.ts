import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { firstValueFrom } from 'rxjs';
import { ContactContent } from '../../../classes/contacts/contact-content';
import { Content } from '../../../classes/content/content';
import { ContentMetrics } from '../../../classes/content/content-metrics';
import { ContentType } from '../../../constants/content-types';
import { AddContentShare, LoadLatestContentMetricsSuccess } from '../../../store/actions/content-metrics.actions';
import { LoadFavouriteContentsSuccess, UpdateContentSuccess } from '../../../store/actions/contents.actions';
import { ContentFacade } from '../../../store/facades/content.facade';
import { ContentQuery } from '../../../store/queries/content.query';
import { getMarloNotification } from '../../../store/selectors/marlo.selectors';
import { FOLDERS, ownItem, setUpLibrary, teamItem } from '../../../../../../src/testing/library';
import { answerWrites } from '../../../../../../src/testing/writes';
import { TeamLibrary } from './team-library';

const own = (values = {}) => ownItem({ id: 3, name: 'Coffee', text: 'Hi', ...values });
const copy = (values = {}) =>
  teamItem({ id: 8, name: 'Coffee', text: 'Hi', owner_id: 7, user_content_id: 3, ...values });

function setUp(contents: Content[], filings = {}) {
  const { store, toasts } = setUpLibrary(contents, [{ id: 1, folder_id: 1, ...filings }]);
  TestBed.inject(TranslocoService);
  const query = TestBed.inject(ContentQuery);
  const listed = async () => (await firstValueFrom(TestBed.inject(ContentFacade).content$))[0];
  return { store, toasts, query, listed, teamLibrary: TestBed.inject(TeamLibrary) };
}

describe('an own item and its copy in the team library are one item', () => {
  it.each<[string, Content, Content, 'share' | 'unShare', string, object]>([
    [
      'edited before it goes to the team again',
      own({ name: 'Tea' }),
      copy({ hidden: true }),
      'share',
      'team',
      { id: 8 },
    ],
    ['edited while the team had it', own(), copy({ name: 'Tea' }), 'unShare', 'user', { id: 3 }],
  ])('%s, it is as the seller has left it', async (_, source, teamItem, act, kind, ids) => {
    const { teamLibrary, listed } = setUp([source, teamItem]);
    void teamLibrary[act](await listed());
    expect(await answerWrites()).toEqual([
      [`PATCH ${kind}-content`, { ...ids, name: 'Tea' }],
      ['PATCH team-content', { id: 8, hidden: act === 'unShare' }],
    ]);
    expect((await listed()).name).toBe('Tea');
  });

  it('edited while its copy is on the way, it is as the seller has left it', async () => {
    const { teamLibrary, listed, store } = setUp([own({ owner_id: 7 })]);
    void teamLibrary.share(await listed());
    store.dispatch(new UpdateContentSuccess(own({ owner_id: 7, name: 'Tea' })));
    expect(await answerWrites()).toMatchObject([
      ['POST team-content', { name: 'Coffee' }],
      ['PATCH team-content', { name: 'Tea' }],
    ]);
  });

  it('stays where it is when the edit can’t be saved', async () => {
    const { teamLibrary, listed, store } = setUp([own(), copy({ name: 'Tea' })]);
    void teamLibrary.unShare(await listed());
    expect(await answerWrites('PATCH user-content')).toHaveLength(1);
    expect((await listed()).key).toBe('team_content:8');
    expect(store.selectSignal(getMarloNotification)()).toMatchObject({ error: true });
  });

  it.each([
    ['own', 'team', { hidden: false }],
    ['team copy', 'own', { hidden: true }],
  ])(
    'has the heart, folder and shares that its %s record was given, while the %s one is listed',
    async (given, _, values) => {
      const [field, id] = given === 'own' ? (['user_content', 3] as const) : (['team_content', 8] as const);
      const { store, query, listed } = setUp([own(), copy(values)], { [`${field}_id`]: id });
      store.dispatch(new LoadFavouriteContentsSuccess([{ id: 90, [field]: id }]));
      const share = (content_type: ContentType) =>
        new ContactContent({ content_type, user_content_id: 3, team_content_id: 8 });
      store.dispatch(new AddContentShare(share(ContentType.UserContent)));
      store.dispatch(new AddContentShare(share(ContentType.TeamContent)));

      const item = await listed();
      const inFolder = await firstValueFrom(query.getFolderContent(FOLDERS[0]));
      const totals = await firstValueFrom(query.getContentMetricsForContentByID(item.id, item.content_type));
      expect([item.isFavourite(), inFolder.length, totals?.total_shares]).toEqual([true, 1, 2]);

      void TestBed.inject(ContentFacade).favouriteContent(item, false);
      expect(await answerWrites()).toMatchObject([['DELETE favorite-content', { [field]: id }]]);
      expect((await listed()).isFavourite()).toBe(false);
    },
  );

  it('counts a share where the totals name no kind', async () => {
    const { store, query } = setUp([own(), ownItem({ id: 4 })]);
    const totals = [3, 4].map(content_id => new ContentMetrics({ content_id, total_shares: 5 }));
    store.dispatch(new LoadLatestContentMetricsSuccess(totals, '1'));
    store.dispatch(
      new AddContentShare(new ContactContent({ content_type: ContentType.UserContent, user_content_id: 3 })),
    );
    expect(await firstValueFrom(query.getMostUsedContent())).toHaveLength(2);
  });
});
