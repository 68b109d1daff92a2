/** So many records are written, and kept, together. */
const PIECE_SIZE = 500;

/** How long the writer may hold the page up before it lets others have a turn. */
const TURN_MS = 8;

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

  /** Takes a tree of slices and their fields. Yields nothing when a newer save has made this one needless. */
  async write(tree: object, isNeeded: () => boolean): Promise<Blob | undefined> {
    const parts: BlobPart[] = [];
    let turnEnd = performance.now() + TURN_MS;
    for (const part of this.partsOfTree(tree)) {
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

  private *partsOfTree(tree: object): Generator<BlobPart> {
    yield '{';
    let slicePrefix = '';
    for (const [slice, fields] of Object.entries(tree)) {
      yield `${slicePrefix}${JSON.stringify(slice)}:{`;
      slicePrefix = ',';
      let fieldPrefix = '';
      for (const [field, value] of Object.entries(fields as object)) {
        yield `${fieldPrefix}${JSON.stringify(field)}:`;
        fieldPrefix = ',';
        yield* this.partsOfField(`${slice}.${field}`, value);
      }
      yield '}';
    }
    yield '}';
  }

  private *partsOfField(path: string, value: unknown): Generator<BlobPart> {
    if (typeof value !== 'object' || value === null) {
      yield toJson(value);
      return;
    }
    if (Array.isArray(value)) {
      yield this.piece(path, [value], () => toJson(value));
      return;
    }
    const keys = Object.keys(value);
    const members = Object.values(value);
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
