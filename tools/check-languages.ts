// Holds each language against English: the same keys, parameters and tags, and plurals with the language's own forms.
// With codes, those languages alone: npx tsx tools/check-languages.ts de fi
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { langToLocale, toStandardLanguage } from '../libs/core/src/constants/locale/languages.ts';
import { MessagePart, Placeholder, parseMessage } from '../libs/core/src/services/locale/message-parser.ts';

/**
 * Limits only what is printed; the exit code and the closing count go by all faults.
 */
const MOST_SHOWN = 40;

const read = (code: string): Record<string, string> =>
  JSON.parse(readFileSync(join(import.meta.dirname, `../src/i18n/${code}.json`), 'utf8'));
const english = read('en');

/**
 * Goes down into the cases of plurals and selects, so a parameter that stands only inside one form
 * is found too. Plain text parts are left out.
 */
function placeholdersOf(parts: MessagePart[]): Placeholder[] {
  return parts
    .filter(part => typeof part === 'object')
    .flatMap(part => [part, ...Object.values(part.cases).flatMap(placeholdersOf)]);
}

/**
 * Sorted and without repeats, so a translation may reorder or repeat its parameters: "b a b" and
 * "a b" both become "a b".
 */
const listed = (names: string[]) => [...new Set(names)].sort().join(' ');
const parametersOf = (text: string) => listed(placeholdersOf(parseMessage(text)).map(({ arg }) => arg));
const tagsOf = (text: string) => listed(text.match(/<[^>]+>/g) ?? []);
/**
 * Only the cases of a select are compared with English, since plural forms differ between
 * languages by nature.
 */
const choicesOf = (text: string) =>
  listed(
    placeholdersOf(parseMessage(text)).flatMap(({ kind, cases }) => (kind === 'select' ? Object.keys(cases) : [])),
  );

/** The forms that whole numbers of an ordinary size take. */
function formsOf(code: string, type: Intl.PluralRuleType): string[] {
  const rules = new Intl.PluralRules(toStandardLanguage(code), { type });
  // Tries 0 to 119. English cardinals give "other" and "one", its ordinals also "two" and "few". A
  // form that a language keeps for fractions or very large numbers isn't asked for.
  return [...new Set(['other', ...Array.from({ length: 120 }, (_, count) => rules.select(count))])];
}

function faultsOf(code: string): string[] {
  const texts = read(code);
  const forms = { plural: formsOf(code, 'cardinal'), selectordinal: formsOf(code, 'ordinal'), select: ['other'] };

  const check = (key: string): string[] => {
    const [text, model] = [texts[key], english[key]];
    // A blank translation counts as missing only where English has a text; where English is empty,
    // it may be empty too.
    if (model === undefined || text === undefined || (model && !text.trim())) {
      return [model === undefined ? 'English has no such key' : 'is missing'];
    }
    const differences = Object.entries({ parameters: parametersOf, tags: tagsOf, choices: choicesOf })
      .filter(([, namesOf]) => namesOf(text) !== namesOf(model))
      .map(([kind, namesOf]) => `has the ${kind} "${namesOf(text)}", English "${namesOf(model)}"`);
    // A plain parameter has no kind and needs no forms.
    const lacks = placeholdersOf(parseMessage(text)).flatMap(({ kind, cases }) =>
      kind ? forms[kind].filter(form => !cases[form]).map(form => `lacks the form "${form}"`) : [],
    );
    return [...differences, ...lacks];
  };

  // Takes the keys of both files, so that missing and surplus ones are found. A text that doesn't
  // parse becomes one fault, and the other keys are still checked.
  return Object.keys({ ...english, ...texts }).flatMap(key => {
    try {
      return check(key).map(fault => `${code}.json "${key}" ${fault}`);
    } catch (error) {
      return [`${code}.json "${key}" doesn't parse: ${(error as Error).message}`];
    }
  });
}

const codes = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(langToLocale);
const faults = codes.flatMap(faultsOf);
faults.slice(0, MOST_SHOWN).forEach(fault => console.error(fault));
if (faults.length > MOST_SHOWN) {
  console.error(`…and ${faults.length - MOST_SHOWN} more`);
}
process.exitCode = faults.length ? 1 : 0;
