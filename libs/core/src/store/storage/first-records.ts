import { dayStart } from '../../utils/calendar-day';
import { Tree, isTree } from './restore';

/** The records of a slice that the first screen may show, out of all that are stored. */
export type PickFirst = (saved: Tree, span: DaySpan) => (record: object) => boolean;

/** A stored day is shown at a start from this day's midnight on, and before that of the last one. */
export interface DaySpan {
  today: number;
  end: number;
}

interface Part {
  ids: string[];
  entities: Tree;
}

/** The first records are those for a day from `today` on that is over by `end`. */
interface Whole extends Part, DaySpan {}

/** The next morning starts quickest; after a longer break, the first screen waits for the whole. */
const DAYS_KEPT = 2;

/** All records of a slice stand beside those for the first screen, so that a start need not read them. */
export const laterKey = (slice: string): string => `${slice}Later`;

/** Leaves of a slice only what the first screen may show, and stores the whole beside it. */
export function setFirstApart(saved: Tree, slice: string, pickFirst: PickFirst): Tree {
  const { ids, entities } = (saved[slice] ?? {}) as Partial<Part>;
  if (!ids || !entities) {
    return saved;
  }
  const span = { today: dayStart(), end: dayStart(DAYS_KEPT) };
  const isFirst = pickFirst(saved, span);
  const first = ids.filter(id => isFirst(entities[id] as object));
  return {
    ...saved,
    [slice]: {
      ...(saved[slice] as Tree),
      ids: first,
      entities: Object.fromEntries(first.map(id => [id, entities[id]])),
    },
    [laterKey(slice)]: { ids, entities, ...span },
  };
}

/** After a longer break, or in another time zone, the stored day may not be this one: the first screen then takes the whole. */
export function withWholeIfOtherDay(stored: Tree, slice: string): Tree {
  const { [slice]: first, [laterKey(slice)]: whole } = stored as Record<string, Whole | undefined>;
  if (!first || !whole || !(dayStart(1) > whole.end || dayStart() < whole.today)) {
    return stored;
  }
  if (![first, whole].every(isSound)) {
    // the slice is loaded anew
    return { ...stored, [slice]: undefined, [laterKey(slice)]: undefined };
  }
  const entities = { ...whole.entities, ...first.entities };
  // a save during the first screen knows of new ones
  const ids = [...whole.ids, ...first.ids.filter(id => !whole.entities[id])];
  return { ...stored, [slice]: { ...first, ids, entities }, [laterKey(slice)]: undefined };
}

const isSound = ({ ids, entities }: Part): boolean => Array.isArray(ids) && isTree(entities);
