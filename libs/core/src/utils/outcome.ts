/** How a write has ended: with what the back end has stored, or with the failure. */
export type Outcome<T> = { ok: true; value: T } | { ok: false; error: unknown };

/** Nobody waits for the answer any more: the user has signed out, or a newer request has taken this one's place. */
export class Abandoned extends Error {}

/** The record was deleted before its change could be sent. */
export class RecordGone extends Error {}

/** The outcome of a step that has nothing to send. */
export const NOTHING_TO_DO = { ok: true, value: undefined } as const;

/**
 * The writes of one act, each after the one before, up to the first that fails. A step leaves out what is stored
 * already, so that a second try ends right. What the act would be repeated from goes last when deleting, and first when saving.
 */
export async function stepByStep(...steps: (() => Promise<Outcome<unknown>>)[]): Promise<Outcome<unknown>> {
  for (const step of steps) {
    const outcome = await step();
    if (!outcome.ok) {
      return outcome;
    }
  }
  return NOTHING_TO_DO;
}

/** Waits for all writes; they have succeeded only if each has. */
export async function allOutcomes(writes: readonly Promise<Outcome<unknown>>[]): Promise<Outcome<unknown>> {
  return (await Promise.all(writes)).find(({ ok }) => !ok) ?? { ok: true, value: undefined };
}
