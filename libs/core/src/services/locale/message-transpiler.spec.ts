/*
 * Each row is written by a new transpiler and the whole result is compared, so parsing, the choice
 * of a case and the number format are tested together. With offset:1 and n of 3, no "=3" case
 * exists, the rules get 2 and choose "other", and "#" writes 2.
 */
import { MessageTranspiler } from './message-transpiler';

describe('MessageTranspiler', () => {
  it.each([
    [
      'en',
      'Sent {name} {count, plural, =0 {nothing} one {# script} other {# scripts}}',
      { name: 'Ann', count: 0 },
      'Sent Ann nothing',
    ],
    ['en', '{count, plural, one {# script} other {# scripts}}', { count: 1 }, '1 script'],
    ['en', '{count, plural, one {# script} other {# scripts}}', { count: '1200' }, '1,200 scripts'],
    ['en', '{count, plural, one {A task} other {Tasks}}', {}, 'Tasks'],
    ['pl', '{n, plural, one {plik} few {pliki} many {plików} other {pliku}}', { n: 22 }, 'pliki'],
    ['en', '{n, selectordinal, one {#st} two {#nd} few {#rd} other {#th}}', { n: 23 }, '23rd'],
    ['en', '{kind, select, customer {Hello {name}} other {Hi}}', { kind: 'customer', name: 'Ann' }, 'Hello Ann'],
    [
      'en',
      '{n, plural, offset:1 =0 {Nobody} =1 {{name}} one {{name} and # other} other {{name} and # others}}',
      { n: 3, name: 'Ann' },
      'Ann and 2 others',
    ],
    [
      'en',
      '{n, plural, other {{kind, select, customer {# customers} other {# people}}}}',
      { n: 2, kind: 'customer' },
      '2 customers',
    ],
    ['en', "It's '{'literal'}', isn''t it, {name}?", { name: 'Ann' }, "It's {literal}, isn't it, Ann?"],
    ['en', 'No {name} yet', {}, 'No  yet'],
    ['en', 'A {broken text', {}, 'A {broken text'],
  ])('%s: %s', (language, value, params, expected) => {
    const transpiler = new MessageTranspiler();
    // The language has to be set before the text is written, since a new transpiler starts in
    // "en". In Polish 22 is "few" and gives "pliki"; the English rules would choose "other" and
    // give "pliku".
    transpiler.onLangChanged(language);
    expect(transpiler.transpile({ value, params })).toBe(expected);
  });
});
