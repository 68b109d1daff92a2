/** How a write has ended: with what the back end has stored, or with the failure. */
export type Outcome<T> = { ok: true; value: T } | { ok: false; error: unknown };

/** Nobody waits for the answer any more: the user has signed out, or a newer request has taken this one's place. */
export class Abandoned extends Error {}

/** The record was deleted before its change could be sent. */
export class RecordGone extends Error {}

/** Waits for all writes; they have succeeded only if each has. */
export async function allOutcomes(writes: readonly Promise<Outcome<unknown>>[]): Promise<Outcome<unknown>> {
  return (await Promise.all(writes)).find(({ ok }) => !ok) ?? { ok: true, value: undefined };
}
