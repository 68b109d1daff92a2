import { Steps, atOnce, inTurns } from '../../utils/in-turns';
import { Line, piecesOf, textOf } from './state-lines';
import { MARK } from './state-writer';

const NO_PIECES: Iterator<string, void> = [].values();

/** A map of records, or a list, that is parsed piece by piece, and at the latest when it is asked for. */
class StoredMap {
  private pieces?: Iterator<string, void>;
  private records?: object;

  constructor(private readonly line: Line) {}

  *parseInSteps(): Steps {
    this.pieces ??= piecesOf(this.line);
    for (let piece = this.pieces.next(); !piece.done; piece = this.pieces.next()) {
      this.add(piece.value);
      yield;
    }
  }

  parse(): object | undefined {
    if (!this.pieces) {
      // the whole is read sooner than its pieces
      this.pieces = NO_PIECES;
      this.add(textOf(this.line));
    }
    atOnce(this.parseInSteps());
    return this.records;
  }

  /** What cannot be read is missing, which spoils its own slice alone. */
  private add(text: string): void {
    try {
      const records = JSON.parse(text) as object;
      this.records = this.records ? Object.assign(this.records, records) : records;
    } catch {
      this.pieces = NO_PIECES;
      this.records = undefined;
    }
  }
}

/** Those of the state that was read last. */
let maps: StoredMap[] = [];

/** Reads what the writer has written. A map of records is parsed when it is first asked for, so the start pays only for its own. */
export function parseState(stored: string | readonly Line[]): unknown {
  const lines = typeof stored === 'string' ? stored.split(MARK) : stored;
  maps = [];
  if (lines.length === 1) {
    return JSON.parse(textOf(lines[0]));
  }
  const frame = lines.map((line, i) => (i % 2 ? JSON.stringify({ [MARK]: i }) : textOf(line))).join('');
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
export function parseRestOfState(): Promise<void> {
  return inTurns(parseEach(maps.splice(0)));
}

function* parseEach(left: readonly StoredMap[]): Steps {
  for (const map of left) {
    yield* map.parseInSteps();
  }
}
