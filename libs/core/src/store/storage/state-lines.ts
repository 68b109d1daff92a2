import { splitBytes } from '../../utils/split-bytes';
import { MARK, PIECE_MARK } from './state-writer';

/** The stored text between two marks; bytes become text only when they are needed. */
export type Line = string | Uint8Array;

/** A shorter text is read sooner than a worker has started. */
const LONG_TEXT = 2_000_000;

export const textOf = (line: Line): string => (typeof line === 'string' ? line : new TextDecoder().decode(line));

/** The pieces of a map of records, each a map of its own. A list is one piece. */
export function* piecesOf(line: Line): Generator<string, void> {
  let opening = '';
  for (const piece of typeof line === 'string' ? line.split(PIECE_MARK) : splitBytes(line, PIECE_MARK)) {
    const text = `${opening}${textOf(piece)}`;
    yield text.endsWith(',') ? `${text.slice(0, -1)}}` : text;
    opening = '{';
  }
}

/**
 * A large account stores tens of megabytes, most of which the first screen doesn't need: a worker reads those.
 * From `onUnderWay` on, the reading goes on however busy the page is.
 */
export async function readLines(stored: Blob, onUnderWay: () => void): Promise<Line[]> {
  const lines = stored.size > LONG_TEXT ? await readInWorker(stored, onUnderWay).catch(() => undefined) : undefined;
  onUnderWay();
  return lines ?? (await stored.text()).split(MARK);
}

async function readInWorker(stored: Blob, onUnderWay: () => void): Promise<Line[] | undefined> {
  const worker = new Worker(new URL('./state-lines.worker', import.meta.url), { type: 'module' });
  return new Promise<Line[] | undefined>((resolve, reject) => {
    worker.onmessage = ({ data }) => (data === 'reading' ? onUnderWay() : resolve(data));
    worker.onerror = worker.onmessageerror = reject;
    worker.postMessage({ stored, mark: MARK });
  }).finally(() => worker.terminate());
}
