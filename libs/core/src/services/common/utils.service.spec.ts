import { TestBed } from '@angular/core/testing';
import { MLM } from '../../constants/firms/mlm';
import { MLMS } from '../../constants/firms/mlms';
import { UtilsService } from './utils.service';

describe('UtilsService', () => {
  let utils: UtilsService;

  beforeEach(() => {
    document.body.className = '';
    utils = TestBed.inject(UtilsService);
  });

  it('gives the page the looks of a firm with a back office, and takes them away without a firm', () => {
    const firm = MLMS.find(({ integration, themeClass }) => integration && themeClass) as MLM;
    utils.activateMLMTheme({ ...firm, themeClass: '' } as MLM);
    expect(document.body.className).toBe('non-integrated');
    utils.activateMLMTheme(firm);
    expect(document.body.className).toBe(firm.themeClass);
    utils.activateMLMTheme(null);
    expect(document.body.className).toBe('');
  });

  it.each([
    ['United States', ['UK', 'USA'], true],
    ['England', ['UK'], true],
    ['England', ['USA'], false],
    ['U.S.A.', ['USA'], false],
    ['usa', ['USA'], false],
    ['France', ['France'], true],
  ])('knows whether %s is in %s', (name, names, isIncluded) => {
    expect(utils.isCountryIncluded(name, names)).toBe(isIncluded);
  });

  it.each([
    [5, 0, 100],
    [0, 4, -100],
    [undefined, 4, -100],
    [0, 0, 0],
    [3, 2, 50],
    [1, 3, -67],
    [10, -5, 300],
    [-10, -5, -100],
  ])('tells the change to %s from %s', (current, previous, percentage) => {
    expect(utils.getPercentage(current, previous)).toBe(percentage);
  });

  it('draws different numbers, and none when there are too few', () => {
    expect(utils.getDistinctRandomishNumbersInRange(3, 0, 2).sort()).toEqual([0, 1, 2]);
    expect(utils.getDistinctRandomishNumbersInRange(4, 0, 2)).toEqual([]);
    expect(utils.getDistinctRandomishNumbersInRange(0, 0, 5)).toEqual([]);
  });

  it('draws a date between two others', () => {
    const [start, end] = [new Date(2026, 0, 5), new Date(2026, 0, 9)];
    const date = utils.dateRandom(start, end);
    expect(date >= start && date < end).toBe(true);
    expect(utils.dateRandom(start, start)).toEqual(start);
    expect(() => utils.dateRandom(end, start)).toThrow('End date is before start date!');
  });

  it.each([
    ['', 0],
    ['abc', 96354],
    ['Maren Lindqvist +46701234567', -2083983595],
  ])('hashes "%s"', (text, hash) => {
    expect(utils.hashCode(text)).toBe(hash);
  });

  it.each([
    ['https://marlo.test/a?b=c&d=(e)#f', true],
    ['http://www.marlo.test', true],
    ['marlo.example', false],
    ['javascript:alert(1)//https://marlo.example', false],
    ['https://marlo.example/a b', false],
    ['https://localhost', false],
  ])('judges the address %s', (text, isValid) => {
    expect(utils.isValidURL(text)).toBe(isValid);
  });

  it('removes tags', () => {
    expect(utils.removeHtmlTags('<b class="x">Net</b> sales<br/>')).toBe('Net sales');
    expect(utils.removeHtmlTags('a < b')).toBe('a ');
  });

  it('offers a file with its accents and the mark that spreadsheets look for', async () => {
    const files: Blob[] = [];
    const links: HTMLAnchorElement[] = [];
    Object.assign(URL, { createObjectURL: (file: Blob) => `blob:${files.push(file)}`, revokeObjectURL() {} });
    vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
      links.push(this);
    });
    const content = '\uFEFFName\nÉlan Müller\n';
    utils.exportBase64ToCsv(btoa(String.fromCharCode(...new TextEncoder().encode(content))), 'prospects');

    expect(links[0].download).toBe('prospects.csv');
    expect([...new Uint8Array(await files[0].arrayBuffer())]).toEqual([...new TextEncoder().encode(content)]);
    expect(() => utils.exportBase64ToCsv(btoa('\xff'), 'prospects')).toThrow();
    expect(links).toHaveLength(1);
  });

  it('says whether the phone took a text for the clipboard', async () => {
    const writeText = vi.fn().mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('denied'));
    vi.stubGlobal('navigator', { clipboard: { writeText } });
    expect(await utils.copyTextToClipboard('a')).toBe(true);
    expect(await utils.copyTextToClipboard('b')).toBe(false);
    vi.unstubAllGlobals();
  });
});
