import { splitBytes } from '../../utils/split-bytes';
import { MARK, PIECE_MARK } from './state-writer';

/** The stored text between two marks; bytes become text only when they are needed. */
export type Line = string | Uint8Array;

/** A shorter text is read sooner than a worker has started. */
const LONG_TEXT = 2_000_000;

export const textOf = (line: Line): string => (typeof line === 'string' ? line : new TextDecoder().decode(line));

/** The pieces of a map of records, each a map of its own. */
export function* piecesOf(line: Line): Generator<string, void> {
  let opening = '';
  for (const piece of typeof line === 'string' ? line.split(PIECE_MARK) : splitBytes(line, PIECE_MARK)) {
    // a piece ends in a comma, or in the map's own brace
    yield `${opening}${textOf(piece).slice(0, -1)}}`;
    opening = '{';
  }
}

/** A large account stores tens of megabytes, most of which the first screen doesn't need: a worker reads those. */
export async function readLines(stored: Blob): Promise<Line[]> {
  const lines = stored.size > LONG_TEXT ? await readInWorker(stored).catch(() => undefined) : undefined;
  return lines ?? (await stored.text()).split(MARK);
}

async function readInWorker(stored: Blob): Promise<Line[] | undefined> {
  const worker = new Worker(new URL('./state-lines.worker', import.meta.url), { type: 'module' });
  return new Promise<Line[] | undefined>((resolve, reject) => {
    worker.onmessage = ({ data }) => resolve(data);
    worker.onerror = worker.onmessageerror = reject;
    worker.postMessage({ stored, mark: MARK });
  }).finally(() => worker.terminate());
}
