/** Records lie this deep in the state: under their slice, and there under their collection. */
const RECORD_DEPTH = 3;

/** How long the writer may hold the page up before it lets others have a turn. */
const TURN_MS = 8;

/**
 * Turns the state into JSON text. The state is never changed in place, so the text of whatever
 * was written before still holds, and a save costs little more than what has changed.
 */
export class StateWriter {
  private readonly texts = new WeakMap<object, string>();

  /** Yields nothing when a newer save has made this one needless. */
  async write(tree: object, isNeeded: () => boolean): Promise<string | undefined> {
    const writing = this.textOf(tree, 0);
    let turnEnd = performance.now() + TURN_MS;
    for (;;) {
      const step = writing.next();
      if (step.done) {
        return step.value;
      }
      if (performance.now() > turnEnd && document.visibilityState === 'visible') {
        await new Promise(resolve => setTimeout(resolve));
        turnEnd = performance.now() + TURN_MS;
      }
      if (!isNeeded()) {
        return undefined;
      }
    }
  }

  private *textOf(value: unknown, depth: number): Generator<void, string> {
    if (typeof value !== 'object' || value === null) {
      return JSON.stringify(value) ?? 'null';
    }
    const known = this.texts.get(value);
    if (known !== undefined) {
      return known;
    }
    let text: string;
    if (depth === RECORD_DEPTH || Array.isArray(value) || value instanceof Date) {
      text = JSON.stringify(value);
      yield;
    } else {
      const members: string[] = [];
      for (const [key, member] of Object.entries(value)) {
        if (member !== undefined) {
          // most records are known already: no generator for those
          const memberText = this.texts.get(member as object) ?? (yield* this.textOf(member, depth + 1));
          members.push(`${JSON.stringify(key)}:${memberText}`);
        }
      }
      text = `{${members.join(',')}}`;
    }
    this.texts.set(value, text);
    return text;
  }
}
