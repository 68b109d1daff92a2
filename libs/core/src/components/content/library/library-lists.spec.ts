import { Content } from '../../../classes/content/content';
import { ContentFolder } from '../../../classes/content/content-folder';
import { drawFeatured, updateFolders } from './library-lists';

describe('the folders on the screen', () => {
  it('keep their places, and a user’s folder never takes that of a system folder', () => {
    const folder = (id: number, name: string) => new ContentFolder({ id, name });
    const known = [folder(3, 'favorite_content'), folder(3, 'Old'), folder(4, 'Deleted')];
    const later = [folder(3, 'favorite_content'), folder(1, 'Added'), folder(3, 'Renamed')];
    expect(updateFolders(known, later).map(({ name }) => name)).toEqual([
      'favorite_content',
      'Renamed',
      'Deleted',
      'Added',
    ]);
  });
});

describe('the featured items', () => {
  const featured = (id: number, countries?: string[]) => new Content({ id, countries, tags: ['featured'] });
  const contents = [new Content({ id: 1 }), featured(2, ['Japan']), featured(3, ['USA']), featured(4)];

  it.each([
    ['United States', [3, 4]],
    ['japan', [2, 4]],
    [undefined, [4]],
  ])('can be limited to those for %s', (country, ids) => {
    expect(drawFeatured(contents, true, country).map(({ id }) => id)).toEqual(ids);
  });

  it('are otherwise any two of them', () => {
    const draws = Array.from({ length: 100 }, () => drawFeatured(contents, false, 'Japan').map(({ id }) => id));
    expect(draws.every(ids => new Set(ids).size === 2)).toBe(true);
    expect(new Set(draws.flat())).toEqual(new Set([2, 3, 4]));
  });
});
