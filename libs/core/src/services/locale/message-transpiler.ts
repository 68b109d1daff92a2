import { Injectable, signal } from '@angular/core';
import { TranslocoTranspiler } from '@jsverse/transloco';
import { toStandardLanguage } from '../../constants/locale/languages';
import { keepLast } from '../../utils/keep-last';
import { MessagePart, NUMBER, Placeholder, parseMessage } from './message-parser';
import { numberFormat } from '../../utils/numbers';

type Params = Record<string, unknown>;

/** Slow to make, and every row of a list may need one. */
const pluralRulesIn = keepLast((locale: string, type: Intl.PluralRuleType) => new Intl.PluralRules(locale, { type }));

/** Counts the languages that have arrived. Every translation reads it, so what is computed from a text follows. */
export const languageArrivals = signal(0);

/** Texts with parameters, plurals and choices, by the rules of the active language. */
@Injectable()
export class MessageTranspiler implements TranslocoTranspiler {
  private readonly parsed = new Map<string, MessagePart[]>();
  private locale = 'en';

  onLangChanged(language: string): void {
    this.locale = toStandardLanguage(language);
  }

  transpile({ value, params = {} }: { value: unknown; params?: Params }): unknown {
    languageArrivals();
    return typeof value === 'string' && value.includes('{') ? this.write(this.parse(value), params) : value;
  }

  private parse(text: string): MessagePart[] {
    let parts = this.parsed.get(text);
    if (!parts) {
      try {
        parts = parseMessage(text);
      } catch {
        // a translator's slip shows the text as it stands
        parts = [text];
      }
      this.parsed.set(text, parts);
    }
    return parts;
  }

  private write(parts: readonly MessagePart[], params: Params, count = 0): string {
    return parts
      .map(part => {
        if (typeof part === 'string') {
          return part;
        }
        if (part === NUMBER) {
          return numberFormat({}, this.locale).format(count);
        }
        return part.kind ? this.choose(part, params, count) : String(params[part.arg] ?? '');
      })
      .join('');
  }

  private choose({ kind, arg, cases, offset }: Placeholder, params: Params, outerCount: number): string {
    const value = params[arg];
    if (kind === 'select') {
      return this.write(cases[String(value)] ?? cases['other'] ?? [], params, outerCount);
    }
    const count = Number(value) - offset;
    const rules = pluralRulesIn(this.locale, kind === 'plural' ? 'cardinal' : 'ordinal');
    const category = Number.isNaN(count) ? 'other' : rules.select(count);
    return this.write(cases[`=${value}`] ?? cases[category] ?? cases['other'] ?? [], params, count);
  }
}
