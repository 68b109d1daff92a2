import { dayStart } from '../../utils/calendar-day';
import { sameItems } from '../../utils/same-items';
import { Reviver, Tree } from './restore';

type Id = string;

interface Part {
  ids: readonly Id[];
  entities: Tree;
}

/** The later records of a slice stand beside it in the stored state, so that a start need not read them. */
export const laterKey = (slice: string): string => `${slice}Later`;

const lastIds = new Map<string, readonly Id[]>();

/** The text of a list that has not changed is used again. */
function keepIds(key: string, ids: readonly Id[]): readonly Id[] {
  const last = lastIds.get(key);
  if (last && sameItems(last, ids)) {
    return last;
  }
  lastIds.set(key, ids);
  return ids;
}

/** Takes a slice's later records out of what is about to be stored of it, and notes the order of all. */
export function setLaterApart(saved: Tree, slice: string, isLater: NonNullable<Reviver['isLater']>): Tree {
  const { ids, entities } = (saved[slice] ?? {}) as Partial<Part>;
  if (!ids || !entities) {
    return saved;
  }
  const today = dayStart();
  const [first, later] = [0, 1].map(() => ({ ids: [] as Id[], entities: {} as Tree }));
  for (const id of ids) {
    const record = entities[id] as object;
    const part = isLater(record, today) ? later : first;
    part.ids.push(id);
    part.entities[id] = record;
  }
  const key = laterKey(slice);
  return {
    ...saved,
    [slice]: { ...(saved[slice] as Tree), ids: keepIds(slice, first.ids), entities: first.entities },
    [key]: { ids: keepIds(key, later.ids), entities: later.entities, order: ids },
  };
}
