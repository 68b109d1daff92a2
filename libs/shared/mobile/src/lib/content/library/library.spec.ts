import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { Store } from '@ngrx/store';
import { BehaviorSubject, of } from 'rxjs';
import { Content } from '@marlo/core/classes/content/content';
import { ContentFolder } from '@marlo/core/classes/content/content-folder';
import { MarloCountry } from '@marlo/core/classes/marlo-country';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Values } from '@marlo/core/classes/record';
import { contentFilterForm } from '@marlo/core/components/content/library/content-filter.base';
import { ContentSubCategoryType, ContentType } from '@marlo/core/constants/content-types';
import { LoadAllContentFoldersSuccess } from '@marlo/core/store/actions/content-folders.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContentFacade } from '@marlo/core/store/facades/content.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { ContentQuery } from '@marlo/core/store/queries/content.query';
import { CountryQuery } from '@marlo/core/store/queries/countries.query';
import { provideHttpClient } from '@angular/common/http';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { ContentCategoriesComponent } from './content-categories/content-categories.component';
import { ContentFilterComponent } from './content-filter/content-filter.component';
import { ContentSearchAutocompleteComponent } from './content-search-autocomplete/content-search-autocomplete.component';
import { ContentStandardCategoryListComponent } from './content-standard-category-list/content-standard-category-list.component';
import { ContentComponent } from './content/content.component';
import { ContentsAvatarStackerComponent } from './contents-avatar-stacker/contents-avatar-stacker.component';
import { SortModalComponent } from './marlo-sort-modal/marlo-sort-modal.component';

const item =
  (content_type: ContentType) =>
  (id: number, name: string, values: Values<Content> = {}) =>
    new Content({ id, name, content_type, ...values });
const [own, firm, team] = [ContentType.UserContent, ContentType.PartnerContent, ContentType.TeamContent].map(item);
const LIBRARY = [
  own(1, 'Coffee', { favourite_content_id: 1 }),
  firm(1, 'Balm', { tags: ['featured', 'balm care', 'category:Skin'] }),
  team(1, 'Training', { countries: ['Spain'] }),
  team(2, 'Goals', { tags: ['balm care'], favourite_content_id: 2 }),
];

function setUp<C>(component: Type<C>, inputs: Record<string, unknown> = {}, library = LIBRARY) {
  const content$ = new BehaviorSubject(library);
  const countries$ = new BehaviorSubject(['United States', 'Spain'].map(name => new MarloCountry({ name })));
  const open = vi.fn();
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe = vi.fn();
      disconnect = vi.fn();
    },
  );
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe = vi.fn();
      disconnect = vi.fn();
    },
  );
  Element.prototype.scrollTo ??= () => undefined;
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), provideHttpClient(), { provide: MarloModalService, useValue: { open } }],
  });
  Object.assign(TestBed.inject(CountryQuery), { selectAllCountries$: countries$ });
  Object.assign(TestBed.inject(UserFacade), {
    marloUser$: of(new MarloUser({ pk: 1, partner_mlm: 'aubrel', country: 'usa' })),
  });
  vi.spyOn(TestBed.inject(ContentQuery), 'getSortedNonHiddenContent').mockReturnValue(content$);
  Object.assign(TestBed.inject(ContentFacade), { loaded$: of(true) });
  const view = render(component, inputs);
  const box = (): ContentSearchAutocompleteComponent =>
    view.fixture.debugElement.query(By.directive(ContentSearchAutocompleteComponent)).componentInstance;
  return { ...view, content$, countries$, open, box, chips: () => view.texts('.chip') };
}

const namesOf = (contents: readonly Content[]) => contents.map(({ name }) => name);
const typing = (value: string) => ({ target: { value } }) as unknown as Event;

afterEach(() => vi.unstubAllGlobals());

describe('the list of all content', () => {
  it('opens on the team’s items for the user’s country, once', () => {
    const { instance, chips, tap, act, content$, countries$ } = setUp(ContentComponent, {
      defaultFilter: 'library_team',
    });
    expect([chips(), namesOf(instance.filteredContent$())]).toEqual([['Team content', 'United States'], ['Goals']]);
    tap('Remove United States');
    act(() => content$.next([...LIBRARY]));
    act(() => countries$.next(countries$.value.map(country => new MarloCountry(country))));
    expect(namesOf(instance.filteredContent$())).toEqual(['Training', 'Goals']);
  });

  it('keeps place and library, and nothing else, across its tabs', () => {
    const { chips, tap, act, box } = setUp(ContentComponent, { defaultFilter: 'library_team' });
    act(() => box().addTagToSearch('balm care'));
    tap('Favourites');
    expect(chips()).toEqual(['Team content', 'United States', 'Favourites']);
    tap('All content');
    expect(chips()).toEqual(['Team content', 'United States']);
  });

  it('suggests what arrives after it was typed', () => {
    const { box, act, content$ } = setUp(ContentComponent);
    const suggested: string[][] = [];
    box().searchResults.subscribe(items => suggested.push(items.map(({ display }) => display)));
    act(() => box().searchMobile(typing('Autumn')));
    act(() => content$.next([...LIBRARY, own(9, 'Autumn')]));
    expect(suggested).toEqual([[], ['Autumn']]);
  });

  it('suggests ten at most, tags first, and never a place', () => {
    const { box } = setUp(ContentComponent);
    const suggested = (text: string) =>
      box()
        .searchMobile(typing(text))
        .map(({ display }) => display);
    expect([suggested('BALM'), suggested('spain'), suggested('scri')]).toEqual([
      ['balm care', 'Balm'],
      [],
      ['Scripts'],
    ]);
    expect(suggested('')).toHaveLength(10);
  });

  it('takes the last chip away at Backspace in the empty field, and nothing up at Enter', () => {
    const { box, act, chips } = setUp(ContentComponent);
    const press = (key: string) => act(() => box().onKeyPress(new KeyboardEvent('keydown', { key })));
    act(() => box().searchMobile(typing('balm')));
    press('Enter');
    press('Backspace');
    expect(chips()).toEqual(['United States']);
    act(() => box().cancelSearch());
    press('Backspace');
    expect(chips()).toEqual([]);
  });

  it('sorts downwards first, upwards the next time, and opens again with what was used last', async () => {
    const { instance, open } = setUp(ContentComponent);
    const opened = namesOf(instance.filteredContent$());
    for (const [sort, names] of [
      ['Name', ['Goals', 'Coffee', 'Balm']],
      ['Name', ['Balm', 'Coffee', 'Goals']],
      ['Name', ['Goals', 'Coffee', 'Balm']],
      ['Date added', opened],
      ['Name', ['Balm', 'Coffee', 'Goals']],
    ] as const) {
      open.mockImplementation((_, inputs) => {
        const sheet = render(SortModalComponent, inputs);
        const dismiss = vi.spyOn(sheet.instance.ownModal, 'dismiss');
        sheet
          .all('button')
          .find(({ textContent }) => textContent.includes(sort))!
          .click();
        return dismiss.mock.calls[0][0];
      });
      await instance.openSortModal();
      expect(namesOf(instance.filteredContent$())).toEqual(names);
    }
    const again = render(ContentComponent).instance;
    expect([namesOf(again.filteredContent$()), again.activeSort()]).toEqual([opened, undefined]);
  });
});

describe('the folder browser', () => {
  function loadFolders(...folders: ContentFolder[]): void {
    const store = TestBed.inject(Store);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel' })));
    store.dispatch(new LoadAllContentFoldersSuccess(folders));
  }

  it('follows its featured item, not another of the same number', () => {
    const { instance, act, content$ } = setUp(ContentCategoriesComponent);
    act(() => content$.next([own(1, 'Coffee'), firm(1, 'New balm'), firm(2, 'Later', { tags: ['featured'] })]));
    expect(namesOf(instance.priorityContent())).toEqual(['New balm']);
  });

  it('opens results only for a search that ends with a chip, and comes back without chips', () => {
    const { instance, act, box, tap, chips, content$, texts } = setUp(ContentCategoriesComponent);
    act(() => box().cancelSearch());
    expect(instance.selectedFolder()).toBeUndefined();
    act(() => instance.selectCountry('spain'));
    expect(texts('.component__path h2')).toEqual(['Search results']);
    act(() => content$.next(LIBRARY.slice(2)));
    expect(namesOf(instance.filteredContent$())).toEqual(['Training', 'Goals']);
    tap('All folders');
    expect([instance.selectedFolder(), chips()]).toEqual([undefined, []]);
  });

  it('has a heading for a folder named by blanks', () => {
    const folder = new ContentFolder({ id: 3, name: '  ' });
    const { instance, act, texts } = setUp(ContentCategoriesComponent);
    act(() => loadFolders(folder));
    act(() => instance.selectContentFolder(folder));
    expect(texts('.component__path h2')).toEqual(['Untitled']);
  });

  it('leaves a folder that has been deleted', () => {
    const folder = new ContentFolder({ id: 3, name: 'Workshops' });
    const { instance, act } = setUp(ContentCategoriesComponent);
    act(() => loadFolders(folder));
    act(() => instance.selectContentFolder(folder));
    act(() => loadFolders(new ContentFolder({ id: 3, name: 'Renamed' })));
    expect(instance.getSelectedFolderName()).toBe('Renamed');
    act(() => loadFolders());
    expect(instance.selectedFolder()).toBeUndefined();
  });

  it('keeps a search that was begun while an item left the folder', () => {
    const folder = new ContentFolder({ id: 3, name: 'Workshops' });
    const { instance, act, box } = setUp(ContentCategoriesComponent);
    act(() => loadFolders(folder));
    act(() => instance.selectContentFolder(folder));
    act(() => box().searchMobile(typing('bal')));
    act(() => instance.selectContentFolder(folder));
    expect(box().searchPiece()).toBe('bal');
  });

  it('keeps a folder on the user’s country, however late that is known, until its chips are touched', () => {
    const { instance, act, chips, tap, countries$ } = setUp(ContentCategoriesComponent);
    const countries = countries$.value;
    act(() => countries$.next([]));
    act(() => instance.selectContentSubCategory({ name: 'Skin', type: ContentSubCategoryType.Custom, totalCount: 1 }));
    expect(chips()).toEqual([]);
    act(() => countries$.next(countries));
    expect(chips()).toEqual(['United States']);
    tap('Remove United States');
    act(() => countries$.next([]));
    act(() => countries$.next(countries));
    expect(chips()).toEqual([]);
  });

  it('opens a category on the user’s country, and says when it has become empty', () => {
    const { instance, act, chips, content$, texts } = setUp(ContentCategoriesComponent);
    act(() => instance.selectContentSubCategory({ name: 'Skin', type: ContentSubCategoryType.Custom, totalCount: 1 }));
    expect([chips(), namesOf(instance.filteredContent$())]).toEqual([['United States'], ['Balm']]);
    act(() => content$.next(LIBRARY.slice(2)));
    expect(texts('empty-state')).toEqual(['Nothing here yet']);
  });
});

describe('a folder’s row', () => {
  it.each([
    ['all_my_content', [], 'add'],
    ['all_my_content', LIBRARY, 'open'],
    ['team_content', [], 'open'],
  ])('of %s ends in a tile that does what fits', (name, library, expected) => {
    const { instance, all } = setUp(
      ContentStandardCategoryListComponent,
      { folder: new ContentFolder({ name }) },
      library,
    );
    const done: string[] = [];
    instance.onAddNewContent.subscribe(() => done.push('add'));
    instance.onSelectCategory.subscribe(() => done.push('open'));
    TestBed.tick();
    all('.component__view-all')[0].click();
    expect(done).toEqual([expected]);
  });
});

describe('the filters', () => {
  afterEach(() => vi.useRealTimers());

  it('can choose the user’s country, and are emptied by their host in silence', () => {
    vi.useFakeTimers();
    const form = contentFilterForm();
    const { instance, set } = setUp(ContentFilterComponent, { form, defaultCountry: true });
    const reported: string[] = [];
    instance.onLocationUpdate.subscribe(place => reported.push(place));
    vi.advanceTimersByTime(250);
    set({ location: 'all' });
    expect([reported, form.value.location]).toEqual([['United States'], '']);
  });
});

describe('a stack of content', () => {
  it('gives up on a picture that has failed, and on no other of that number', () => {
    const contents = [own(1, '', { image_url: 'a.png' }), firm(1, '', { image_url: 'b.png', thumbnail_url: 'c.png' })];
    const { all, act, set, texts } = render(ContentsAvatarStackerComponent, { contents });
    act(() => all('img')[0].dispatchEvent(new Event('error')));
    set({ contents: [...contents, ...LIBRARY] });
    expect([all('img').map(image => image.getAttribute('src')), texts('.component__counter')]).toEqual([
      ['c.png'],
      ['6'],
    ]);
  });
});
