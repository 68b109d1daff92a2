/** So many records are written, and kept, together. */
const PIECE_SIZE = 500;

/** How long the writer may hold the page up before it lets others have a turn. */
const TURN_MS = 8;

/** Fields stand in a slice, and slices in the tree. */
const FIELD_DEPTH = 2;

interface Piece {
  /** What the piece was made from; the same objects give the same text. */
  sources: readonly unknown[];
  text: Blob;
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
    let turnEnd = performance.now() + TURN_MS;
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
      yield this.piece(path, [value], () => toJson(value));
    } else if (depth === FIELD_DEPTH) {
      yield* this.piecesOf(value, path);
    } else {
      let separator = '{';
      for (const [key, member] of Object.entries(value)) {
        yield `${separator}${JSON.stringify(key)}:`;
        yield* this.partsOf(member, `${path}.${key}`, depth + 1);
        separator = ',';
      }
      yield separator === '{' ? '{}' : '}';
    }
  }

  private *piecesOf(records: object, path: string): Generator<BlobPart> {
    const keys = Object.keys(records);
    const members = Object.values(records);
    yield '{';
    for (let start = 0; start < keys.length; start += PIECE_SIZE) {
      const sources = members.slice(start, start + PIECE_SIZE);
      const text = () => sources.map((member, i) => `${JSON.stringify(keys[start + i])}:${toJson(member)}`).join(',');
      if (start) {
        yield ',';
      }
      yield this.piece(`${path}.${start}`, sources, text);
    }
    yield '}';
  }

  private piece(path: string, sources: readonly unknown[], makeText: () => string): Blob {
    const known = this.pieces.get(path);
    if (known?.sources.length === sources.length && known.sources.every((source, i) => source === sources[i])) {
      return known.text;
    }
    const text = new Blob([makeText()]);
    this.pieces.set(path, { sources, text });
    return text;
  }
}

function toJson(value: unknown): string {
  return JSON.stringify(value) ?? 'null';
}
