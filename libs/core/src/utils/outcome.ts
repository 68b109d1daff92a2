const NOT_FOUND = 404;

/** How a write has ended: with what the back end has stored, or with the failure. */
export type Outcome<T> = { ok: true; value: T } | { ok: false; error: unknown };

/** Nobody waits for the answer any more: the user has signed out, or a newer request has taken this one's place. */
export class Abandoned extends Error {}

/** The record was deleted before its change could be sent. */
export class RecordGone extends Error {}

/** Whether a write has failed because its record is no longer there, so that no other try can succeed. */
export function isOfDeleted(error: unknown): boolean {
  return error instanceof RecordGone || statusOf(error) === NOT_FOUND;
}

/** Whether the back end has answered and said no. Of all other failures, nobody knows whether the write has arrived. */
export function isRefusal(error: unknown): boolean {
  return statusOf(error) >= 400 && statusOf(error) < 500;
}

function statusOf(error: unknown): number {
  const { cause, status } = (error ?? {}) as { cause?: { status?: number }; status?: number };
  return cause?.status ?? status ?? 0;
}

/** The outcome of a step that has nothing to send. */
export const NOTHING_TO_DO = { ok: true, value: undefined } as const;

type Step<T> = () => Outcome<T> | Promise<Outcome<T>>;

/**
 * The writes of one act, each after the one before, up to the first that fails. A step leaves out what is stored
 * already, so that a second try ends right. What the act would be repeated from goes last when deleting, and first when
 * it is new. It ends as its last step does.
 */
export function stepByStep<T>(...steps: [...Step<unknown>[], Step<T>]): Promise<Outcome<T>>;
export function stepByStep(...steps: Step<unknown>[]): Promise<Outcome<unknown>>;
export async function stepByStep(...steps: Step<unknown>[]): Promise<Outcome<unknown>> {
  let outcome: Outcome<unknown> = NOTHING_TO_DO;
  for (const step of steps) {
    outcome = await step();
    if (!outcome.ok) {
      break;
    }
  }
  return outcome;
}

/** Waits for all writes; they have succeeded only if each has. */
export async function allOutcomes(writes: readonly Promise<Outcome<unknown>>[]): Promise<Outcome<unknown>> {
  return (await Promise.all(writes)).find(({ ok }) => !ok) ?? { ok: true, value: undefined };
}
