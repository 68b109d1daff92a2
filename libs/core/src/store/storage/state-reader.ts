import { BETWEEN_PIECES, MARK, TURN_MS } from './state-writer';

/** A map of records that is parsed piece by piece, and at the latest when it is asked for. */
class StoredMap {
  private pieces?: string[];
  private records: object | undefined = {};

  constructor(private readonly text: string) {}

  /** False when nothing is left. What cannot be read is missing, which spoils its own slice alone. */
  parsePiece(): boolean {
    this.pieces ??= this.text.slice(1, -1).split(BETWEEN_PIECES);
    const piece = this.pieces.shift();
    if (piece === undefined || !this.records) {
      return false;
    }
    try {
      Object.assign(this.records, JSON.parse(`{${piece}}`));
    } catch {
      this.records = undefined;
    }
    return true;
  }

  parse(): object | undefined {
    while (this.parsePiece());
    return this.records;
  }
}

/** Those of the state that was read last. */
let maps: StoredMap[] = [];

/** Reads what the writer has written. A map of records is parsed when it is first asked for, so the start pays only for its own. */
export function parseState(text: string): unknown {
  const lines = text.split(MARK);
  maps = [];
  if (lines.length === 1) {
    return JSON.parse(text);
  }
  const frame = lines.map((line, i) => (i % 2 ? JSON.stringify({ [MARK]: i }) : line)).join('');
  const tree = JSON.parse(frame) as Record<string, Record<string, { [MARK]?: number } | null> | null>;
  for (const slice of Object.values(tree)) {
    for (const [field, value] of Object.entries(slice ?? {})) {
      const line = value?.[MARK];
      if (line) {
        const map = new StoredMap(lines[line]);
        maps.push(map);
        Object.defineProperty(slice, field, { enumerable: true, get: () => map.parse() });
      }
    }
  }
  return tree;
}

/** Parses in short turns what the start has left: thousands of orders at once would block the first screen. */
export async function parseRestOfState(): Promise<void> {
  let turnEnd = performance.now() + TURN_MS;
  for (const map of maps.splice(0)) {
    while (map.parsePiece()) {
      if (performance.now() > turnEnd && document.visibilityState === 'visible') {
        await new Promise(resolve => setTimeout(resolve));
        turnEnd = performance.now() + TURN_MS;
      }
    }
  }
}
