import { TURN_MS } from '../../utils/in-turns';

/** So many records are turned into text at once: few enough to hold up nobody. */
const PIECE_SIZE = 100;

/** So many parts are kept together: the fewer parts a text has, the sooner it is put together. */
const GROUP_SIZE = 24;

/** Fields stand in a slice, and slices in the tree. */
const FIELD_DEPTH = 2;

/** Shorter texts are no blobs of their own. */
const SHORT_TEXT = 5_000;

/** White space to JSON, and never part of its texts: it stands before and after each map of records, and each list. */
export const MARK = '\n';

/** Follows the comma between two pieces of a map, so that they can be read one by one. */
export const PIECE_MARK = '\t';

interface Piece {
  /** What the piece was made from; the same objects give the same text. */
  sources: readonly unknown[];
  text: BlobPart;
}

/**
 * Turns the state into JSON text. The state is never changed in place, so pieces whose records are still
 * the same are used again, and a save costs little more than what has changed. The text is made of blobs:
 * storing those does not copy them through the page.
 */
export class StateWriter {
  private readonly pieces = new Map<string, Piece>();

  /** Yields nothing when a newer save has made this one needless. */
  async write(tree: object, isNeeded: () => boolean): Promise<Blob | undefined> {
    const parts: BlobPart[] = [];
    // what has changed is to be seen before it is saved
    let turnEnd = 0;
    for (const part of this.partsOf(tree)) {
      parts.push(part);
      if (performance.now() > turnEnd && document.visibilityState === 'visible') {
        await new Promise(resolve => setTimeout(resolve));
        turnEnd = performance.now() + TURN_MS;
      }
      if (!isNeeded()) {
        return undefined;
      }
    }
    return new Blob(parts, { type: 'application/json' });
  }

  /** The tree, its slices and their fields are objects; what a field holds is written in pieces. */
  private *partsOf(value: unknown, path = '', depth = 0): Generator<BlobPart> {
    if (typeof value !== 'object' || value === null) {
      yield toJson(value);
    } else if (Array.isArray(value)) {
      const mark = depth === FIELD_DEPTH ? MARK : '';
      yield this.piece(path, [value], () => `${mark}${toJson(value)}${mark}`);
    } else if (depth === FIELD_DEPTH) {
      yield* this.groupsOf(value as Record<string, unknown>, path);
    } else {
      let separator = '{';
      for (const [key, member] of Object.entries(value)) {
        yield `${separator}${toJson(key)}:`;
        yield* this.partsOf(member, `${path}.${key}`, depth + 1);
        separator = ',';
      }
      yield separator === '{' ? '{}' : '}';
    }
  }

  private *groupsOf(records: Record<string, unknown>, path: string): Generator<BlobPart> {
    const keys = Object.keys(records);
    let group: BlobPart[] = [];
    yield `${MARK}{`;
    for (let start = 0; start < keys.length; start += PIECE_SIZE) {
      const names = keys.slice(start, start + PIECE_SIZE);
      const members = names.map(name => records[name]);
      const text = () => members.map((member, i) => `${toJson(names[i])}:${toJson(member)}`).join(',');
      group.push(start ? `,${PIECE_MARK}` : '', this.piece(`${path}.${start}`, [...names, ...members], text));
      yield '';
      if (group.length >= GROUP_SIZE) {
        yield this.join(`${path}:${start}`, group);
        group = [];
      }
    }
    yield this.join(`${path}:`, group);
    yield `}${MARK}`;
  }

  private piece(path: string, sources: readonly unknown[], makeText: () => string): BlobPart {
    return this.reuse(path, sources, () => {
      const text = makeText();
      return text.length < SHORT_TEXT ? text : new Blob([text]);
    });
  }

  private join(path: string, parts: BlobPart[]): BlobPart {
    return parts.some(part => typeof part !== 'string')
      ? this.reuse(path, parts, () => new Blob(parts))
      : parts.join('');
  }

  private reuse(path: string, sources: readonly unknown[], make: () => BlobPart): BlobPart {
    const known = this.pieces.get(path);
    if (known?.sources.length === sources.length && known.sources.every((source, i) => source === sources[i])) {
      return known.text;
    }
    const text = make();
    this.pieces.set(path, { sources, text });
    return text;
  }
}

/** Plain ASCII: a single letter beyond it doubles the time in which the whole text is read back. */
function toJson(value: unknown): string {
  return (JSON.stringify(value) ?? 'null').replace(
    /[\u0080-\uffff]/g,
    letter => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
}
