/*
 * Writes translated texts with their parameters filled in, for Transloco. transpile parses a text
 * once and keeps its tokens; write then turns them into a string and calls choose for plurals and
 * selects, which calls write again for the chosen case, to any depth. The language set last
 * decides the plural rules and the number format.
 */
import { Injectable } from '@angular/core';
import { TranslocoTranspiler } from '@jsverse/transloco';
import { Select, Token, parse } from '@messageformat/parser';
import { toStandardLanguage } from '../constants/languages';

type Params = Record<string, unknown>;

/** Texts with parameters, plurals and choices, by the rules of the active language. */
@Injectable()
export class MessageTranspiler implements TranslocoTranspiler {
  /**
   * Keyed by the text alone: tokens do not depend on the language, so they stay valid when it
   * changes.
   */
  private readonly parsed = new Map<string, Token[]>();
  private locale = 'en';

  onLangChanged(language: string): void {
    this.locale = toStandardLanguage(language);
  }

  transpile({ value, params = {} }: { value: unknown; params?: Params }): unknown {
    return typeof value === 'string' && value.includes('{') ? this.write(this.parse(value), params) : value;
  }

  private parse(text: string): Token[] {
    let tokens = this.parsed.get(text);
    if (!tokens) {
      try {
        tokens = parse(text);
      } catch {
        // a translator's slip shows the text as it stands
        tokens = [{ type: 'content', value: text } as Token];
      }
      this.parsed.set(text, tokens);
    }
    return tokens;
  }

  private write(tokens: readonly Token[], params: Params, count = 0): string {
    return tokens
      .map(token => {
        switch (token.type) {
          case 'content':
            return token.value;
          case 'octothorpe':
            return new Intl.NumberFormat(this.locale).format(count);
          case 'argument':
          case 'function':
            return String(params[token.arg] ?? '');
          default:
            return this.choose(token, params);
        }
      })
      .join('');
  }

  private choose({ type, arg, cases, pluralOffset = 0 }: Select, params: Params): string {
    const value: unknown = params[arg];
    const count = Number(value) - pluralOffset;
    // The exact key uses the value before the offset. For 3 with offset 1 the keys are "=3" and
    // the category of 2; a select, or a value that is no number, keeps the plain value.
    const keys = [`=${value}`, String(value)];
    if (type !== 'select' && !Number.isNaN(count)) {
      const rules = new Intl.PluralRules(this.locale, { type: type === 'plural' ? 'cardinal' : 'ordinal' });
      keys[1] = rules.select(count);
    }
    // The order of the keys decides, not that of the cases, so "=1" wins over "one" wherever it
    // stands.
    const chosen = [...keys, 'other'].map(key => cases.find(option => option.key === key)).find(option => option);
    return this.write(chosen?.tokens ?? [], params, count);
  }
}
