/*
 * Checks the folder service through Angular's test injector, with HttpTestingController in place
 * of the network. The first suite looks at the requests for new folders and folder items, and at
 * the title an open folder gets. The second needs no answers from the back end: it feeds a fixed
 * list of firm items to the sub-category functions and compares the names, counts and order that
 * come back.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Content } from '../../classes/content/content';
import { ContentFolder } from '../../classes/content/content-folder';
import { MarloUser } from '../../classes/user/marlo-user';
import {
  ContentCategory,
  ContentCategoryType,
  ContentSubCategoryType,
  ContentType,
} from '../../constants/content-types';
import { ContentFolderService } from './content-folder.service';

describe('the folders of the library', () => {
  const user = new MarloUser({ pk: 7 });
  let service: ContentFolderService;
  let http: HttpTestingController;

  beforeEach(() => {
    service = TestBed.inject(ContentFolderService);
    http = TestBed.inject(HttpTestingController);
  });

  // Fails a case that sent a request it did not expect.
  afterEach(() => http.verify());

  it('refuse a reserved name without asking the back end', () => {
    // throwError answers during subscribe, so the list is filled before the next line reads it.
    const failures: Error[] = [];
    service.createContentFolder(user, 'favorite_content').subscribe({ error: error => failures.push(error) });
    expect(failures[0].message).toBe('Folder name is reserved.');
    // Reserved names are compared with their case, so a capital F is enough to pass. expectOne
    // also shows that the refused name sent nothing to this address, as two matching requests
    // would make it fail.
    service.createContentFolder(user, 'Favorite_content').subscribe();
    expect(http.expectOne('https://api.test/api/v1/7/content-folder').request.body).toEqual({
      name: 'Favorite_content',
      category_type: 'user',
    });
  });

  // A shared cart has no id field among the folder items: its body keeps the folder alone and the
  // number 5 is dropped.
  it.each([
    [ContentType.PartnerContent, { folder_id: 2, partner_content_id: 5 }],
    [ContentType.RecommendedCartContent, { folder_id: 2, recommended_cart_id: 5 }],
    [ContentType.SharedCartContent, { folder_id: 2 }],
  ])('take %s by the field of its kind', (contentType, body) => {
    service.createContentFolderItem(user, 5, contentType, 2).subscribe();
    expect(http.expectOne('https://api.test/api/v1/7/content-folder-item').request.body).toEqual(body);
  });

  it('are titled with their name as it is now, not with that of a system folder of the same number', () => {
    // Both folders have the number 1, so the id cannot tell them apart; the kind of folder has to
    // match too.
    const folders = [
      new ContentFolder({ id: 1, name: 'corporate_content' }),
      new ContentFolder({ id: 1, name: 'Workshops in spring' }),
    ];
    const nameOf = (folder: ContentFolder | null) => service.getContentFolderName(folder, folders, ['Skin']);
    expect(nameOf(new ContentFolder({ id: 1, name: 'Workshops' }))).toBe('Workshops in spring');
    expect(nameOf(new ContentFolder({ id: 9, name: 'Gone' }))).toBe('unknown');
    expect(nameOf(null)).toBe('unknown');
    // A folder made from a sub-category is not in the stored list, so its title comes from the
    // built-in names.
    const images = service.getFolderFromSubCategory({ type: ContentSubCategoryType.Images, totalCount: 1 });
    expect([nameOf(images), images.category_type]).toEqual(['images', ContentCategoryType.Subcategory]);
  });
});

describe('the sub-categories of the firm’s library', () => {
  const item = (id: number, category: ContentCategory, ...tags: string[]) =>
    new Content({ id, category, tags, content_type: ContentType.PartnerContent });
  // Item 3 has a category tag without a name, which makes no sub-category, yet it counts as a
  // link. Item 4 carries Bonus both plain and with the prefix, and is counted once.
  const contents = [
    item(1, ContentCategory.PartnerScript, 'category:Skin', 'category:cat'),
    item(2, ContentCategory.PartnerLink, 'CATEGORY:Skin', 'favorite'),
    item(3, ContentCategory.PartnerLink, 'category:'),
    item(4, ContentCategory.PartnerImage, 'Bonus', 'category:Bonus'),
  ];
  let service: ContentFolderService;
  const keys = (...options: [string[]?, boolean?]) =>
    service
      .getCorporateSubCategories(contents, ...options)
      .map(({ name, type, totalCount }) => `${name ?? type} ${totalCount}`);

  beforeEach(() => (service = TestBed.inject(ContentFolderService)));

  it('stand by their names, whatever the case, without the empty ones', () => {
    expect(keys()).toEqual(['Bonus 1', 'cat 1', 'corporate_favorites 1', 'images 1', 'links 2', 'scripts 1', 'Skin 2']);
    expect(keys([], false)).toEqual(['Bonus 1', 'cat 1', 'Skin 2']);
  });

  it('follow the firm’s order, then the custom ones, then the built-in ones', () => {
    // 'skin' finds 'Skin' despite its case, and 'gone' matches no item and so adds nothing.
    expect(keys(['links', 'skin', 'gone'])).toEqual([
      'links 2',
      'Skin 2',
      'cat 1',
      'Bonus 1',
      'corporate_favorites 1',
      'scripts 1',
      'images 1',
    ]);
  });

  it('hold the firm’s items alone', () => {
    // Tagged like items 1 and 2 but owned by the user, so it has to stay out.
    const own = new Content({ id: 9, tags: ['category:Skin'], content_type: ContentType.UserContent });
    const skin = { name: 'Skin', type: ContentSubCategoryType.Custom };
    expect(service.getSubCategoryContent([own, ...contents], skin).map(({ id }) => id)).toEqual([1, 2]);
    expect(service.getSubCategoryContent(contents, null)).toEqual([]);
  });
});
