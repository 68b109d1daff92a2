/** How long a long piece of work may hold the page up before it lets others have a turn. */
export const TURN_MS = 8;

/** Work that yields wherever it can be interrupted. */
export type Steps<T = void> = Generator<void, T>;

/** Lets the page draw and answer. A hidden page has no use for that, and its timers are slow. */
export function nextTurn(): Promise<void> {
  return document.visibilityState === 'visible' ? new Promise(resolve => setTimeout(resolve)) : Promise.resolve();
}

/** Does the work in short turns, so that the page answers meanwhile. */
export async function inTurns<T>(steps: Steps<T>): Promise<T> {
  let turnEnd = performance.now() + TURN_MS;
  let step = steps.next();
  for (; !step.done; step = steps.next()) {
    if (performance.now() > turnEnd) {
      await nextTurn();
      turnEnd = performance.now() + TURN_MS;
    }
  }
  return step.value;
}

export function atOnce<T>(steps: Steps<T>): T {
  let step = steps.next();
  while (!step.done) {
    step = steps.next();
  }
  return step.value;
}
