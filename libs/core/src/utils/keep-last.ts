/** The function with its last answer kept for as long as it is asked with the same arguments. */
export function keepLast<A extends unknown[], R>(work: (...args: A) => R): (...args: A) => R {
  let last: { args: A; answer: R } | undefined;
  return (...args) => {
    if (!last || args.some((arg, index) => arg !== last?.args[index])) {
      last = { args, answer: work(...args) };
    }
    return last.answer;
  };
}

/**
 * Joins records with what belongs to them. A record's last answer is kept while both stay the same, so that
 * one change costs one copy and lists keep their other rows.
 */
export function keepJoins<A extends object, B, R>(
  join: (record: A, partner: B) => R,
  isSame: (a: B, b: B) => boolean = Object.is,
): (record: A, partner: B) => R {
  const joins = new WeakMap<A, { partner: B; answer: R }>();
  return (record, partner) => {
    const last = joins.get(record);
    if (last && isSame(last.partner, partner)) {
      return last.answer;
    }
    const answer = join(record, partner);
    joins.set(record, { partner, answer });
    return answer;
  };
}

/** A filter for a long list of which little changes: it asks only about items that were not at their place last time. */
export function keepFilter<T>(passes: (item: T) => unknown): (items: readonly T[]) => T[] {
  let last: readonly T[] = [];
  let passed: boolean[] = [];
  return items => {
    const [kept, isKept]: [T[], boolean[]] = [[], []];
    // one plain loop: this runs at every tap that changes a record
    for (let index = 0; index < items.length; index++) {
      const item = items[index];
      isKept.push(item === last[index] ? passed[index] : !!passes(item));
      if (isKept[index]) {
        kept.push(item);
      }
    }
    [last, passed] = [items, isKept];
    return kept;
  };
}
