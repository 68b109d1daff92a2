/** A parameter, or a choice between texts by its value. */
export interface Placeholder {
  arg: string;
  kind?: 'plural' | 'selectordinal' | 'select';
  /** What a plural takes off the number before it chooses. */
  offset: number;
  cases: Record<string, MessagePart[]>;
}

/** A piece of text, a placeholder, or the number of the plural around it. */
export type MessagePart = string | Placeholder | typeof NUMBER;

export const NUMBER = Symbol('#');

/**
 * Reads texts such as "{count, plural, one {# script} other {# scripts}} for {name}".
 * Braces that stand for themselves are put between apostrophes.
 */
export function parseMessage(message: string): MessagePart[] {
  let index = 0;

  const skip = (pattern: RegExp): string => {
    pattern.lastIndex = index;
    const [found = ''] = pattern.exec(message) ?? [];
    index += found.length;
    return found.trim();
  };
  const expect = (pattern: RegExp): string => {
    const found = skip(pattern);
    if (!found) {
      throw new SyntaxError(`${message}: unexpected end or character at ${index}`);
    }
    return found;
  };

  const readParts = (isInPlural: boolean): MessagePart[] => {
    const parts: MessagePart[] = [];
    while (index < message.length && message[index] !== '}') {
      if (message[index] === '{') {
        parts.push(readPlaceholder(isInPlural));
      } else if (isInPlural && message[index] === '#') {
        index++;
        parts.push(NUMBER);
      } else {
        parts.push(readText(isInPlural));
      }
    }
    return parts;
  };

  const readText = (isInPlural: boolean): string => {
    const pattern = isInPlural ? /(?:'[{}#][^']*'|''|[^{}#])+/y : /(?:'[{}][^']*'|''|[^{}])+/y;
    pattern.lastIndex = index;
    const [text] = pattern.exec(message)!;
    index += text.length;
    return text.replace(/'([{}#][^']*)'|''/g, (_, quoted?: string) => quoted ?? "'");
  };

  const readPlaceholder = (isInPlural: boolean): Placeholder => {
    expect(/\{\s*/y);
    const arg = expect(/[^\s,{}]+\s*/y);
    const placeholder: Placeholder = { arg, offset: 0, cases: {} };
    if (skip(/,\s*/y)) {
      placeholder.kind = expect(/(?:plural|selectordinal|select)\s*/y) as Placeholder['kind'];
      expect(/,\s*/y);
      placeholder.offset = Number(skip(/offset:\s*\d+\s*/y).slice('offset:'.length));
      while (index < message.length && message[index] !== '}') {
        const key = expect(/[^\s{}]+\s*/y);
        expect(/\{/y);
        placeholder.cases[key] = readParts(isInPlural || placeholder.kind !== 'select');
        expect(/\}\s*/y);
      }
    }
    expect(/\}/y);
    return placeholder;
  };

  const parts = readParts(false);
  if (index < message.length) {
    throw new SyntaxError(`${message}: unexpected "}" at ${index}`);
  }
  return parts;
}
