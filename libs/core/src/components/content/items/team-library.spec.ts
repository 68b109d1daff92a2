import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { firstValueFrom } from 'rxjs';
import { Content } from '../../../classes/content/content';
import { Values } from '../../../classes/record';
import { TaskType } from '../../../constants/task-types';
import { ContentFacade } from '../../../store/facades/content.facade';
import { getMarloNotification } from '../../../store/selectors/marlo.selectors';
import { ownItem, setUpLibrary, teamItem } from '../../../../../../src/testing/library';
import { answerWrites } from '../../../../../../src/testing/writes';
import { TeamLibrary } from './team-library';

const OLD = { name: 'Coffee', text: 'Hi', language: 'English', modified: '2026-01-01T08:00:00Z' };
const EDITED = { name: 'Tea', url: 'https://a.example', task_type: TaskType.Followup, language: 'German' };
const NEW = { ...EDITED, text: 'Hi', modified: '2026-01-02T08:00:00Z' };
const own = (values: Values<Content> = OLD) => ownItem({ id: 3, ...values });
const copy = (values: Values<Content> = OLD, hidden = false) =>
  teamItem({ id: 8, owner_id: 7, user_content_id: 3, hidden, ...values });

function setUp(...contents: Content[]) {
  const { store } = setUpLibrary(contents);
  TestBed.inject(TranslocoService);
  const listed = async () => (await firstValueFrom(TestBed.inject(ContentFacade).content$))[0];
  return { notice: store.selectSignal(getMarloNotification), listed, teamLibrary: TestBed.inject(TeamLibrary) };
}

describe('an own item and its copy in the team library', () => {
  it.each<[string, 'share' | 'unShare', Content, Content, string?]>([
    ['the copy, which is older', 'share', own(NEW), copy(OLD, true), 'team'],
    ['the copy, which is newer', 'share', own(), copy(NEW, true)],
    ['the own item, which is older', 'unShare', own(), copy(NEW), 'user'],
    // once the copy has been hidden it is the newer one, and must not bring the old name back the next time
    ['the own item, which is newer', 'unShare', own(NEW), copy(), 'team'],
  ])(
    'show the newest of all that can be edited when the switch brings up %s',
    async (_, act, source, teamItem, updated) => {
      const { teamLibrary, listed } = setUp(source, teamItem);
      void teamLibrary[act](await listed());
      const news = { id: updated === 'user' ? 3 : 8, ...EDITED };
      expect(await answerWrites()).toEqual([
        ...(updated ? [[`PATCH ${updated}-content`, news]] : []),
        ['PATCH team-content', { id: 8, hidden: act === 'unShare' }],
      ]);
      expect(await listed()).toMatchObject(EDITED);
    },
  );

  it('are parted also when the own item was deleted on another phone', async () => {
    const { teamLibrary, listed, notice } = setUp(own(), copy(NEW));
    const outcome = teamLibrary.unShare(await listed());
    const http = TestBed.inject(HttpTestingController);
    const update = await vi.waitFor(() => http.expectOne(({ url }) => url.endsWith('/user-content/3')));
    update.flush(null, { status: 404, statusText: 'Not Found' });
    expect(await answerWrites()).toEqual([['PATCH team-content', { id: 8, hidden: true }]]);
    expect([(await outcome).ok, notice()]).toEqual([true, undefined]);
  });

  it('stay as they are when the newest name can’t be saved', async () => {
    const { teamLibrary, listed, notice } = setUp(own(), copy(NEW));
    void teamLibrary.unShare(await listed());
    expect(await answerWrites('PATCH user-content')).toHaveLength(1);
    expect((await listed()).key).toBe('team_content:8');
    expect(notice()).toMatchObject({ error: true });
  });
});
