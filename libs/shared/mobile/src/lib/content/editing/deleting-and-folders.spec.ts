/*
 * Checks deleting and folder editing through the requests that are sent, the toasts, the text on
 * screen and what is left in the store. A test sets up the library first, renders a component and
 * acts on it. Writes stay open until answerWrites answers them and returns them as pairs of call
 * and body, so whatever happens before that line happens while saving is under way.
 */
import { selectEntitiesContent } from '@marlo/core/store/selectors/contents.selectors';
import { FOLDERS, ownItem, setUpLibrary, teamItem } from '../../../../../../../src/testing/library';
import { render } from '../../../../../../../src/testing/render';
import { answerWrites } from '../../../../../../../src/testing/writes';
import { AddContentFolderModalComponent } from './add-content-folder-modal/add-content-folder-modal.component';
import { DeleteContentModalComponent } from './delete-content-modal/delete-content-modal.component';
import { EditContentFolderModalComponent } from './edit-content-folder-modal/edit-content-folder-modal.component';

describe('deleting a team item', () => {
  const [ITEM, SOURCE] = ['DELETE team-content', 'DELETE user-content'];
  const FAILED = "That didn't work. Please try again.";

  // The columns are the id of the origin, the refused call, the expected calls, the notice and the
  // entities left besides team item 9. Rows two and three refuse one call each and still expect
  // both to be sent. In the last row the origin is 9, an id that only a team item has, so that one
  // must not be taken for the source, and own item 5 stays.
  it.each([
    [5, '', [ITEM, SOURCE], 'Content deleted', []],
    [5, SOURCE, [ITEM, SOURCE], FAILED, ['user_content:5']],
    [5, ITEM, [ITEM, SOURCE], FAILED, ['team_content:1']],
    [9, '', [ITEM], 'Content deleted', ['user_content:5']],
  ])('made from item %i, with "%s" refused', async (user_content_id, refused, calls, notice, left) => {
    const content = teamItem({ user_content_id });
    const { toasts, store } = setUpLibrary([content, ownItem({ id: 5 }), teamItem({ id: 9 })]);
    const { instance } = render(DeleteContentModalComponent, { content });
    instance.deleteContent();
    // The second call stands for a double tap and must add no request.
    instance.deleteContent();
    expect((await answerWrites(refused)).map(([call]) => call)).toEqual(calls);
    expect(toasts()).toEqual([notice]);
    expect(Object.keys(store.selectSignal(selectEntitiesContent)())).toEqual([...left, 'team_content:9']);
  });
});

describe('naming a folder', () => {
  // The first name is neither empty nor too long and still gets refused, with a message of its
  // own. The last is 51 characters, one over the limit of 50.
  it.each([
    ['team_content', "We couldn't rename this folder"],
    ['', 'Enter a name'],
    ['x'.repeat(51), 'Use 50 characters or fewer'],
  ])('refuses to rename it to "%s"', async (name, message) => {
    setUpLibrary();
    const { instance, element, fixture } = render(EditContentFolderModalComponent, { contentFolder: FOLDERS[0] });
    instance.folderName.setValue(name);
    instance.updateContentFolder();
    expect(await answerWrites()).toEqual([]);
    // The components use OnPush, so the message reaches the DOM only with this pass.
    fixture.detectChanges();
    expect(element.textContent).toContain(message);
  });

  // Trailing spaces are cut, so 'Garden ' is sent as 'Garden'. Two spaces leave nothing to send.
  it.each([
    ['Garden ', [['PATCH content-folder', { name: 'Garden' }]]],
    ['  ', []],
  ])('sends of "%s" what was meant', async (value, sent) => {
    setUpLibrary();
    const { instance, all } = render(EditContentFolderModalComponent, { contentFolder: FOLDERS[0] });
    // Goes through the real input element instead of setValue, so that the text field's own
    // handling of typed text is tested as well.
    Object.assign(all('input')[0], { value }).dispatchEvent(new Event('input'));
    instance.updateContentFolder();
    expect(await answerWrites()).toMatchObject(sent);
  });

  it('saves at Enter, but not at the one that confirms a Japanese word', async () => {
    setUpLibrary();
    const { instance, all } = render(EditContentFolderModalComponent, { contentFolder: FOLDERS[0] });
    const [field] = all<HTMLInputElement>('input');
    instance.folderName.setValue('やまだ');
    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', isComposing: true, bubbles: true }));
    expect(await answerWrites()).toEqual([]);
    // A dispatched key event doesn't make a browser submit the form, so the submit that a plain
    // Enter causes is sent by hand.
    field.form!.dispatchEvent(new Event('submit'));
    expect(await answerWrites()).toHaveLength(1);
  });

  it('files the item into a new folder, also when the modal has been closed meanwhile', async () => {
    setUpLibrary();
    const { instance, fixture } = render(AddContentFolderModalComponent, { content: teamItem() });
    instance.createContentFolder();
    // The modal is gone before the first request is answered; filing the item, which needs the new
    // folder, must follow all the same.
    fixture.destroy();
    expect(await answerWrites()).toMatchObject([
      ['POST content-folder', { name: 'Untitled' }],
      ['POST content-folder-item', { team_content_id: 1 }],
    ]);
  });
});
