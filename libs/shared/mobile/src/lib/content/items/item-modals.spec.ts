import { ContentFolder } from '@marlo/core/classes/content/content-folder';
import { MarloCountry } from '@marlo/core/classes/marlo-country';
import { ContentCategoryType } from '@marlo/core/constants/content-types';
import { LoadAllMarloCountriesSuccess } from '@marlo/core/store/actions/countries.actions';
import { FOLDERS, firmItem, ownItem, setUpLibrary, teamItem } from '../../../../../../../src/testing/library';
import { render } from '../../../../../../../src/testing/render';
import { answerWrites } from '../../../../../../../src/testing/writes';
import { ContentActionsModalComponent } from './content-actions-modal/content-actions-modal.component';
import { ContentDetailsModalComponent } from './content-details-modal/content-details-modal.component';
import { ContentItemSelectFolderComponent } from './content-item-select-folder/content-item-select-folder.component';
import { CountriesSelectorBreakoutComponent } from './countries-selector-breakout/countries-selector-breakout.component';

describe("an item's sheet of actions", () => {
  const part = new ContentFolder({ name: 'videos', category_type: ContentCategoryType.Subcategory });

  it.each([
    [
      { content: ownItem(), canEdit: true, contentFolder: FOLDERS[0] },
      ['Edit', 'Share', 'Remove from folder', 'Delete content'],
    ],
    [{ content: teamItem({ owner_id: 7 }), isShared: true }, ['Remove from team library', 'Delete team content']],
    [{ content: teamItem({ owner_id: 8 }), contentFolder: FOLDERS[0] }, ['Remove from folder']],
    [{ content: ownItem({ name: 'solution_tool' }) }, ['Share']],
    [{ content: firmItem(), contentFolder: part }, []],
  ])('offers what the user may do (%#)', (inputs, offered) => {
    setUpLibrary();
    expect(render(ContentActionsModalComponent, inputs).texts('.component__texts > :first-child')).toEqual(offered);
  });
});

describe('the team switch', () => {
  const flip = (content = ownItem()) => {
    const { instance, fixture } = render(ContentDetailsModalComponent, { content });
    instance.toggleTeamContent();
    fixture.destroy();
  };

  it('makes one copy, however often the item is shared meanwhile, and says so once it is there', async () => {
    const { toasts } = setUpLibrary([ownItem()]);
    flip();
    flip();
    expect(toasts()).toEqual([]);
    expect(await answerWrites()).toMatchObject([['POST team-content', { user_content_id: 1, hidden: false }]]);
    expect(toasts()).toEqual(['“Hello” is now in the team library']);
  });

  it('shows a hidden copy again', async () => {
    setUpLibrary([ownItem(), teamItem({ id: 4, owner_id: 7, user_content_id: 1, hidden: true })]);
    flip();
    expect(await answerWrites()).toEqual([['PATCH team-content', { id: 4, hidden: false }]]);
  });

  it('claims no withdrawal that was refused', async () => {
    const content = teamItem({ owner_id: 7 });
    const { toasts } = setUpLibrary([content]);
    flip(content);
    expect(await answerWrites('PATCH team-content')).toEqual([['PATCH team-content', { id: 1, hidden: true }]]);
    expect(toasts()).toEqual([]);
    expect(render(ContentDetailsModalComponent, { content }).instance.isTeamContent()).toBe(true);
  });
});

it('the folder picker tells kinds apart, files once at a time, and again after a refusal', async () => {
  const filings = [
    { id: 1, folder_id: 1, partner_content_id: 1 },
    { id: 2, folder_id: 2, user_content_id: 1 },
  ];
  const { toasts } = setUpLibrary([], filings);
  const { instance, tap, fixture, texts } = render(ContentItemSelectFolderComponent, { content: firmItem() });
  expect(instance.availableUserFolderItems().map(({ isAvailable }) => isAvailable)).toEqual([false, true]);
  ['Skin care', 'Skin care'].forEach(tap);
  expect(await answerWrites('POST content-folder-item')).toHaveLength(1);
  fixture.detectChanges();
  expect(texts('error-message')).toEqual(["We couldn't add the item to the folder. Please try again."]);
  tap('Skin care');
  await answerWrites();
  expect(toasts()).toEqual(['Added to “Skin care”']);
});

it('the countries selector takes known names once, in place of "All"', () => {
  const countries = ['Canada', 'France'].map((name, id) => new MarloCountry({ id: id + 1, name }));
  setUpLibrary().store.dispatch(new LoadAllMarloCountriesSuccess(countries));
  const { instance, act, tap } = render(CountriesSelectorBreakoutComponent, { preselectedItems: ['all'] });
  act(() => ['canada', 'CANADA', 'Fra', 'France'].forEach(text => instance.addCountry(text)));
  expect(instance.value).toEqual(['Canada', 'France']);
  tap('Remove Canada');
  expect(instance.value).toEqual(['France']);
});
