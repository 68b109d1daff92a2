import { appLocale } from './app-locale';
import { exampleAmount, numberInField, readNumber } from './numbers';

/** What each language makes of a typed number; null where it isn't clear. */
const TYPED: Record<string, Record<string, number | null>> = {
  'en-US': {
    '1250': 1250,
    '1,250': 1250,
    '1,250.5': 1250.5,
    '12,50': 12.5,
    '1.250': null,
    '5.999': null,
    '1.250,00': 1250,
    '10 000': 10000,
    '-3.5': -3.5,
    '１，２５０': 1250,
  },
  'de-DE': { '1.250': 1250, '1.250,00': 1250, '12,5': 12.5, '12.50': 12.5, '1,250': null, '1,250.00': 1250 },
  'es-ES': { '1.250': 1250, '1250,00': 1250, '1250.00': 1250, '1,250': null },
  'fr-FR': { '1\u202f250,00': 1250, '1 250': 1250, '1.250': null, '12.50': 12.5 },
  'fi-FI': { '\u22121 250,5': -1250.5 },
};
const NEVER = [
  '',
  ' ',
  'two',
  '5.',
  ',5',

  '5,9999',
  '1.2.3',
  '1,25,0',
  '12 50',
  '5-3',
  '1/2',
  '1e3',
  '$5',
  '9'.repeat(30),
];

describe('a typed number', () => {
  afterEach(() => appLocale.set('en-US'));

  it.each(Object.keys(TYPED))('is read as %s writes it, or refused', locale => {
    appLocale.set(locale);
    const read = Object.keys(TYPED[locale]).map(typed => [typed, readNumber(typed)]);
    expect(read).toEqual(Object.entries(TYPED[locale]).map(([typed, value]) => [typed, value ?? NaN]));
    expect(NEVER.filter(typed => !Number.isNaN(readNumber(typed)))).toEqual([]);
  });

  it.each(['cs-CZ', 'de-DE', 'en-US', 'es-ES', 'fi-FI', 'fr-FR', 'id-ID', 'it-IT', 'ja-JP', 'ko-KR', 'ms-MY'])(
    'is read again as it was shown in %s',
    locale => {
      appLocale.set(locale);
      const shown = [0, 0.5, 1250, -1234567.25].map(value => numberInField(value, 2));
      expect(shown.map(readNumber)).toEqual([0, 0.5, 1250, -1234567.25]);
      expect(readNumber(exampleAmount())).toBe(1234.5);
    },
  );
});
