import { Steps, TURN_MS, nextTurn } from '../../utils/in-turns';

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
    const steps = this.textOf(tree);
    // what has changed is to be seen before it is saved
    let turnEnd = 0;
    let step = steps.next();
    for (; !step.done; step = steps.next()) {
      if (performance.now() > turnEnd) {
        await nextTurn();
        turnEnd = performance.now() + TURN_MS;
      }
      if (!isNeeded()) {
        return undefined;
      }
    }
    return new Blob([step.value], { type: 'application/json' });
  }

  /** The tree, its slices and their fields are objects; what a field holds is written in pieces. */
  private *textOf(value: unknown, path = '', depth = 0): Steps<BlobPart> {
    if (typeof value !== 'object' || value === null) {
      return toJson(value);
    }
    if (Array.isArray(value)) {
      const mark = depth === FIELD_DEPTH ? MARK : '';
      return this.piece(path, [value], () => `${mark}${toJson(value)}${mark}`);
    }
    if (depth === FIELD_DEPTH) {
      return this.known(path, [value]) ?? this.keep(path, [value], yield* this.textOfRecords(value, path));
    }
    const parts: BlobPart[] = [];
    for (const [key, member] of Object.entries(value)) {
      parts.push(`${parts.length ? ',' : '{'}${toJson(key)}:`, yield* this.textOf(member, `${path}.${key}`, depth + 1));
      yield;
    }
    return this.join(path, parts.length ? [...parts, '}'] : ['{}']);
  }

  private *textOfRecords(map: object, path: string): Steps<BlobPart> {
    const records = map as Record<string, unknown>;
    const keys = Object.keys(records);
    const groups: BlobPart[] = [`${MARK}{`];
    let group: BlobPart[] = [];
    for (let start = 0; start < keys.length; start += PIECE_SIZE) {
      const names = keys.slice(start, start + PIECE_SIZE);
      const members = names.map(name => records[name]);
      const text = () => members.map((member, i) => `${toJson(names[i])}:${toJson(member)}`).join(',');
      group.push(start ? `,${PIECE_MARK}` : '', this.piece(`${path}.${start}`, [...names, ...members], text));
      yield;
      if (group.length >= GROUP_SIZE) {
        groups.push(this.join(`${path}:${start}`, group));
        group = [];
      }
    }
    return this.join(`${path}:`, [...groups, ...group, `}${MARK}`]);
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
    return this.known(path, sources) ?? this.keep(path, sources, make());
  }

  private known(path: string, sources: readonly unknown[]): BlobPart | undefined {
    const piece = this.pieces.get(path);
    const isSame = piece?.sources.length === sources.length && piece.sources.every((old, i) => old === sources[i]);
    return isSame ? piece.text : undefined;
  }

  private keep(path: string, sources: readonly unknown[], text: BlobPart): BlobPart {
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
