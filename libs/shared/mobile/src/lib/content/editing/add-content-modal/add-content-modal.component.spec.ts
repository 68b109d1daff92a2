import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Content } from '@marlo/core/classes/content/content';
import { ContentAttachmentType as Type } from '@marlo/core/components/content/editing/add-content-steps';
import { TeamLibrary } from '@marlo/core/components/content/items/team-library';
import { ContentCategory } from '@marlo/core/constants/content-types';
import { LoadAllContentsSuccess, LoadLatestContentsSuccess } from '@marlo/core/store/actions/contents.actions';
import { FOLDERS, firmItem, ownItem, setUpLibrary, teamItem } from '../../../../../../../../src/testing/library';
import { render } from '../../../../../../../../src/testing/render';
import { answerWrites } from '../../../../../../../../src/testing/writes';
import { AddContentModalComponent } from './add-content-modal.component';

function open(content?: Content) {
  const library = setUpLibrary(content ? [content] : []);
  const modal = render(AddContentModalComponent, { content, editing: !!content }).instance;
  const { name } = modal.detailsForm.controls;
  return {
    ...library,
    modal,
    rename(text: string) {
      name.markAsDirty();
      name.setValue(text);
    },
    attach(type: Type, address: string) {
      modal.selectContentType(type);
      modal.urlForm.setValue({ newURL: address });
    },
    save(...refused: string[]) {
      modal.saveContent();
      modal.saveContent();
      return answerWrites(...refused);
    },
  };
}

describe('adding content', () => {
  it.each([
    [Type.NONE, '', 'user_script', 'team_script', ''],
    [Type.URL, 'https://a.example/x', 'user_link', 'team_link', ''],
    [Type.URL, 'https://my.boutique/crème,50ml', 'user_link', 'team_link', ''],
    [Type.PDF, 'https://a.example/x.pdf', 'user_link', 'team_pdf', ''],
    [Type.VIDEO, 'https://a.example/film', 'user_link', 'team_video', ''],
    [
      Type.URL,
      'https://youtu.be/abcdefghijk',
      'user_video',
      'team_link',
      'https://img.youtube.com/vi/abcdefghijk/0.jpg',
    ],
  ])('stores %s "%s" as %s, and its team copy as %s', async (type, address, category, teamCategory, thumbnail_url) => {
    const { modal, attach, rename, save, toasts } = open();
    attach(type, address);
    rename('Mine');
    modal.isTeamContent.set(true);
    const [own, copy, ...others] = await save();
    expect(own).toMatchObject(['POST user-content', { category, url: address, thumbnail_url, language: 'English' }]);
    expect(copy).toMatchObject(['POST team-content', { category: teamCategory, user_content_id: expect.any(String) }]);
    expect([copy[1]['id'], others, toasts()]).toEqual([undefined, [], ['Added to your library']]);
  });

  it.each(['a.example', 'javascript:alert(1)', 'ftp://a.example', 'https://a', 'https://a.example b', ''])(
    'does not go on with the address "%s"',
    address => {
      const { modal, attach } = open();
      attach(Type.URL, address);
      expect(modal.contentAttachmentValid()).toBe(false);
    },
  );

  it('keeps a video whose picture is not to be had', async () => {
    const { modal, attach, rename } = open();
    attach(Type.VIDEO, 'https://vimeo.com/123');
    rename('Film');
    modal.saveContent();
    TestBed.inject(HttpTestingController)
      .expectOne({ method: 'GET' })
      .flush(null, { status: 404, statusText: 'Not found' });
    expect(await answerWrites()).toMatchObject([['POST user-content', { category: 'user_video', thumbnail_url: '' }]]);
  });

  it('sends only the team copy again after that was refused, and files each item once', async () => {
    const { modal, rename, save, toasts } = open();
    rename('Mine');
    modal.isTeamContent.set(true);
    modal.selectFolder(FOLDERS[1]);
    const first = await save('POST team-content');
    expect(first.map(([call]) => call)).toEqual(['POST user-content', 'POST content-folder-item', 'POST team-content']);
    expect(toasts()).toEqual([]);
    expect(await save()).toMatchObject([
      ['POST team-content', {}],
      ['POST content-folder-item', { folder_id: 2, team_content_id: expect.any(String) }],
    ]);
  });

  it('makes no second item when the picture did not arrive', async () => {
    vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:picture');
    const { modal, rename, save, toasts } = open();
    modal.selectContentType(Type.IMAGE);
    modal.onSelectImage({ addedFiles: [new File(['x'], 'x.png')], rejectedFiles: [] });
    rename('Picture');
    await save('PUT user-content');
    expect((await save()).map(([call]) => call)).toEqual(['PATCH user-content', 'PUT user-content']);
    expect(toasts()).toEqual(['Added to your library']);
  });
});

describe('editing content', () => {
  const pdf = { category: ContentCategory.TeamPDF, file_url: '/a.pdf' };
  const script = { category: ContentCategory.UserScript, url: 'https://a.example', image_url: '/cover.png' };
  const video = { category: ContentCategory.UserVideo, url: 'https://vimeo.com/1', thumbnail_url: '/still.png' };

  it.each([
    ['PATCH team-content', teamItem(pdf), { category: 'user_pdf' }],
    ['PATCH user-content', ownItem(video), {}],
    ['PATCH user-content', ownItem(script), {}],
    ['PATCH user-content', ownItem({ url: 'https://a.example' }), { category: 'user_link' }],
  ])('goes to %s under an own category, and leaves the attachment alone (%#)', async (call, content, category) => {
    const { rename, save } = open(content);
    rename('New');
    expect(await save()).toEqual([[call, { id: 1, name: 'New', ...category }]]);
  });

  it('leaves alone the own item that a team item was made from', async () => {
    const { rename, save, store } = open(
      teamItem({ owner_id: 7, user_content_id: 3, category: ContentCategory.UserScript }),
    );
    store.dispatch(new LoadLatestContentsSuccess([ownItem({ id: 3, text: 'Newer' })]));
    rename('New');
    expect(await save()).toEqual([['PATCH team-content', { id: 1, name: 'New' }]]);
  });

  it('reaches the copy for the team that was on its way meanwhile', async () => {
    const item = ownItem({ category: ContentCategory.UserScript });
    const { rename, save, toasts } = open(item);
    void TestBed.inject(TeamLibrary).share(item);
    rename('New');
    expect(await save()).toEqual([
      ['POST team-content', expect.objectContaining({ name: 'Hello' })],
      ['PATCH user-content', { id: 1, name: 'New' }],
      ['PATCH team-content', { id: expect.any(String), name: 'New' }],
    ]);
    expect(toasts()).toEqual(['Changes saved']);
  });

  it('leaves alone what was edited in the copy elsewhere', async () => {
    const { rename, save, store } = open(ownItem({ category: ContentCategory.UserScript }));
    const copy = teamItem({ id: 8, user_content_id: 1, text: 'Typed elsewhere' });
    store.dispatch(new LoadLatestContentsSuccess([copy]));
    rename('New');
    expect(await save()).toContainEqual(['PATCH team-content', { id: 8, name: 'New' }]);
  });

  it('makes a script of an item whose attachment is removed', async () => {
    const { modal, save } = open(ownItem(video));
    modal.removeAttachment();
    expect(await save()).toMatchObject([
      ['PATCH user-content', { category: 'user_script', url: '', thumbnail_url: '' }],
    ]);
  });

  it('keeps what was typed through a refresh, and sends nothing else', async () => {
    const { rename, save, store } = open(ownItem({ text: 'old', category: ContentCategory.UserScript }));
    rename('Typed');
    store.dispatch(
      new LoadAllContentsSuccess([ownItem({ name: 'Elsewhere', text: 'new', category: ContentCategory.UserScript })]),
    );
    expect(await save()).toEqual([['PATCH user-content', { id: 1, name: 'Typed' }]]);
  });

  it('saves what it was opened with, also if that was refused meanwhile, and in the team copy too', async () => {
    const { modal, rename, store } = open(ownItem({ category: ContentCategory.UserScript }));
    store.dispatch(new LoadLatestContentsSuccess([teamItem({ id: 8, user_content_id: 1 })]));
    rename('New');
    modal.saveContent();
    // the save looks at the attachment first
    await new Promise(resolve => setTimeout(resolve));
    const next = render(AddContentModalComponent, { content: modal.content(), editing: true }).instance;
    await answerWrites('PATCH user-content');
    next.detailsForm.controls.text.markAsDirty();
    next.detailsForm.controls.text.setValue('Typed');
    next.saveContent();
    expect(await answerWrites()).toEqual([
      ['PATCH user-content', { id: 1, name: 'New', text: 'Typed' }],
      ['PATCH team-content', { id: 8, name: 'New', text: 'Typed' }],
    ]);
  });

  it('keeps the kind of a link that it was opened with, also if that was refused meanwhile', async () => {
    const url = 'https://a.example/x';
    const { modal, attach } = open(ownItem({ category: ContentCategory.UserScript }));
    modal.removeAttachment();
    attach(Type.URL, url);
    modal.saveContent();
    await new Promise(resolve => setTimeout(resolve));
    const next = render(AddContentModalComponent, { content: modal.content(), editing: true });
    await answerWrites('PATCH user-content');
    next.fixture.detectChanges();
    expect(next.texts('marlo-attachment-card')).toEqual([expect.stringContaining(url)]);
    next.instance.saveContent();
    expect(await answerWrites()).toMatchObject([['PATCH user-content', { category: 'user_link', url }]]);
  });

  it('puts back what an earlier try has changed', async () => {
    vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:picture');
    const url = 'https://a.example/x';
    const { modal, rename, attach, save } = open(ownItem({ category: ContentCategory.UserLink, url }));
    rename('New');
    modal.selectContentType(Type.IMAGE);
    modal.onSelectImage({ addedFiles: [new File(['x'], 'x.png')], rejectedFiles: [] });
    await save('PUT user-content');
    rename('Hello');
    modal.removeAttachment();
    attach(Type.URL, url);
    expect(await save()).toMatchObject([['PATCH user-content', { name: 'Hello', category: 'user_link', url }]]);
  });

  it('puts the item into a folder made on the way at once, and not again with the save', async () => {
    const { modal, save } = open(ownItem());
    modal.createNewCategory();
    expect(await answerWrites()).toMatchObject([
      ['POST content-folder', { name: 'Untitled' }],
      ['POST content-folder-item', { user_content_id: 1 }],
    ]);
    expect(await save()).toHaveLength(1);
  });

  it("never saves the firm's items", async () => {
    expect(await open(firmItem()).save()).toEqual([]);
  });
});
