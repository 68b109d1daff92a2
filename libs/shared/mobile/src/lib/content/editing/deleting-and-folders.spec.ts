import { selectEntitiesContent } from '@marlo/core/store/selectors/contents.selectors';
import { FOLDERS, ownItem, setUpLibrary, teamItem } from '../../../../../../../src/testing/library';
import { render } from '../../../../../../../src/testing/render';
import { answerWrites } from '../../../../../../../src/testing/writes';
import { AddContentFolderModalComponent } from './add-content-folder-modal/add-content-folder-modal.component';
import { DeleteContentModalComponent } from './delete-content-modal/delete-content-modal.component';
import { EditContentFolderModalComponent } from './edit-content-folder-modal/edit-content-folder-modal.component';

describe('deleting a team item', () => {
  const [SOURCE, ITEM] = ['DELETE user-content', 'DELETE team-content'];
  const FAILED = "That didn't work. Please try again.";

  it.each([
    [5, '', [SOURCE, ITEM], 'Content deleted', []],
    [5, SOURCE, [SOURCE], FAILED, [SOURCE, ITEM]],
    [5, ITEM, [SOURCE, ITEM], FAILED, [ITEM]],
    [9, ITEM, [ITEM], FAILED, [ITEM]],
  ])('made from item %i, with "%s" refused', async (user_content_id, refused, calls, notice, callsAgain) => {
    const content = teamItem({ user_content_id });
    const { toasts, store } = setUpLibrary([content, ownItem({ id: 5 }), teamItem({ id: 9 })]);
    const remove = async (...refusals: string[]) => {
      const { instance } = render(DeleteContentModalComponent, { content });
      instance.deleteContent();
      instance.deleteContent();
      return (await answerWrites(...refusals)).map(([call]) => call);
    };
    expect(await remove(refused)).toEqual(calls);
    expect(toasts()).toEqual([notice]);
    if (refused) {
      expect(store.selectSignal(selectEntitiesContent)()[content.key]).toBeDefined();
      expect(await remove()).toEqual(callsAgain);
    }
  });
});

describe('naming a folder', () => {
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
    fixture.detectChanges();
    expect(element.textContent).toContain(message);
  });

  it('saves at Enter, but not at the one that confirms a Japanese word', async () => {
    setUpLibrary();
    const { instance, all } = render(EditContentFolderModalComponent, { contentFolder: FOLDERS[0] });
    const [field] = all<HTMLInputElement>('input');
    instance.folderName.setValue('やまだ');
    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', isComposing: true, bubbles: true }));
    expect(await answerWrites()).toEqual([]);
    field.form!.dispatchEvent(new Event('submit'));
    expect(await answerWrites()).toHaveLength(1);
  });

  it('files the item into a new folder, also when the modal has been closed meanwhile', async () => {
    setUpLibrary();
    const { instance, fixture } = render(AddContentFolderModalComponent, { content: teamItem() });
    instance.createContentFolder();
    fixture.destroy();
    expect(await answerWrites()).toMatchObject([
      ['POST content-folder', { name: 'Untitled' }],
      ['POST content-folder-item', { team_content_id: 1 }],
    ]);
  });
});
