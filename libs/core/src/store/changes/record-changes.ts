import { EntityAdapter, EntityState } from '@ngrx/entity';
import { Action } from '@ngrx/store';
import { changesOf, withChanges, withNewestLists } from '../../classes/record';
import { arrivedOf } from '../../services/rest/bulk-write';
import { sameItems } from '../../utils/same-items';
import { Answer, actionAtHand, answerOf, nextMoment } from './answers';
import { Id, isId, isOlder, isSame, withRecords } from './record-table';

type ById<T> = Readonly<Record<string, T>>;
type Timing = Pick<Answer, 'sentAt' | 'asOf'>;

/**
 * A slice shows a change at once, before the back end has answered, and answers come in any order. These fields keep
 * track; none is written to the phone. Moments are those of `nextMoment`.
 */
export interface ChangeableState<T> extends EntityState<T> {
  /** What the back end last confirmed of the records that are shown changed or removed. */
  pending?: ById<T>;
  /** The newest write of each of them: only its end ends the change. */
  shownBy?: ById<{ id: Id; request: Action | undefined }>;
  /** When the last write of a record was sent, and when the last one was confirmed, also its deletion. */
  written?: ById<Timing>;
  /** When the load was sent that last brought a record, since the last full one. */
  fetchedAt?: ById<number>;
  /** When the last full load was sent. */
  fetchedAllAt?: number;
}

/** The records as the back end has confirmed them: a change that never arrives must not look saved after a restart. */
export function confirmedOf<T>(state: ChangeableState<T>): EntityState<T> {
  const changes = Object.values(state.shownBy ?? {}).map(({ id }) => [id, state.pending?.[id]] as const);
  return withRecords<T, EntityState<T>>({ ids: state.ids, entities: state.entities }, new Map(changes));
}

/** Whether the record was there and has been deleted since, by whomever. */
export function isGone(state: ChangeableState<unknown>, id: Id): boolean {
  return !!state.written?.[id] && !state.entities[id] && !state.pending?.[id];
}

/** Puts records into the slice as they are, new ones at its end. For what the back end has no say in. */
export function putRecords<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  return withRecords(state, byId(adapter, records));
}

/**
 * Shows what has been changed in these copies while their save is under way, whatever the slice has learnt since they
 * were made. One that the slice doesn't show, it doesn't bring back.
 */
export function showChange<T extends object, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  const changed = [...byId(adapter, records)].flatMap(([id, record]) => {
    const newest = state.entities[id];
    return newest ? [[id, withChanges(newest, changesOf(withNewestLists(record, newest)))] as const] : [];
  });
  return show(new Map(changed), state);
}

/** Hides records while their deletion is under way. */
export function showRemoval<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  return show(asRemovals(adapter, records), state);
}

/** Takes the records as the back end has saved them, unless it is known what has become of them since. */
export function confirmChange<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  const { sentAt } = timing();
  // one that the reducer has made of the slice's own record is never out of date
  const isOvertaken = (record: T, id: Id, written = state.written?.[id]) =>
    !!written && written.sentAt > sentAt && !lacksNewRecord(id, written) && answeredRecords().includes(record);
  const isNews = (record: T, id = adapter.selectId(record), known = confirmedRecord(state, id)) =>
    isOvertaken(record, id) ? isOlder(known, record) : !isOlder(record, known);
  const news = byId(
    adapter,
    records.filter(record => isNews(record)),
  );
  return undoChange(adapter, records, confirm(news, state));
}

/** The back end has deleted them: there is nothing to go back to. */
export function confirmRemoval<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
): S {
  return confirm(asRemovals(adapter, records), state);
}

/** Shows again what the back end holds, unless a newer write of the record is under way. */
function undoChange<T, S extends ChangeableState<T>>(adapter: EntityAdapter<T>, records: readonly T[], state: S): S {
  const request = answerOf(actionAtHand())?.request;
  const isOver = (id: Id, shown = state.shownBy?.[id]) => shown && (!request || shown.request === request);
  return endChanges(
    [...byId(adapter, records).keys()].filter(id => isOver(id)),
    state,
  );
}

/** No change outlives its request, whatever the answer has left out. */
export function endChangesOf<S>(request: Action, state: S): S {
  const slice = state as ChangeableState<unknown>;
  const left = Object.values(slice?.shownBy ?? {}).flatMap(shown => (shown.request === request ? shown.id : []));
  return endChanges(left, slice) as S;
}

/**
 * Merges the records that a load brought; a full one also drops those that it lacks. What has been learnt since the
 * load was sent stays, and so does a change that is shown: what the load brought becomes what a refusal goes back to.
 */
export function mergeLoaded<T, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  records: readonly T[],
  state: S,
  replacesAll: boolean,
): S {
  const { asOf } = timing();
  if (asOf < (state.fetchedAllAt ?? 0)) {
    return state;
  }
  const isKnownBetter = (id: Id) => (state.written?.[id]?.asOf ?? 0) > asOf || (state.fetchedAt?.[id] ?? 0) > asOf;
  const loaded = byId(adapter, records);
  const news = new Map<Id, T | undefined>();
  for (const [id, record] of loaded) {
    const known = confirmedRecord(state, id);
    if (!known || !isSame(record, known)) {
      if (isKnownBetter(id) ? isOlder(known, record) : !isOlder(record, known)) {
        news.set(id, record);
      }
    }
  }
  if (!replacesAll) {
    const seen = [...loaded.keys()].filter(id => (state.fetchedAt?.[id] ?? 0) < asOf);
    return loaded.size ? { ...learn(news, state), fetchedAt: stamped(state.fetchedAt, seen, asOf) } : state;
  }

  const gone = (confirmedOf(state).ids as Id[]).filter(id => !loaded.has(id) && !isKnownBetter(id));
  gone.forEach(id => news.set(id, undefined));
  const merged = learn(news, state);
  return {
    ...merged,
    ids: inOrderOf(loaded, merged),
    // the late answer to a save must not bring them back
    written: stamped(state.written, gone, { sentAt: asOf, asOf }),
    fetchedAt: Object.fromEntries(Object.entries(state.fetchedAt ?? {}).filter(([, at]) => at > asOf)),
    fetchedAllAt: asOf,
  };
}

/** What is no record never gets into a slice. */
function byId<T>(adapter: EntityAdapter<T>, records: readonly T[]): Map<Id, T> {
  const found = new Map<Id, T>();
  for (const record of records) {
    const id = record && adapter.selectId(record);
    if (isId(id)) {
      found.set(id, record);
    }
  }
  return found;
}

function asRemovals<T>(adapter: EntityAdapter<T>, records: readonly T[]): Map<Id, T | undefined> {
  return new Map([...byId(adapter, records).keys()].map(id => [id, undefined]));
}

/** As the back end last confirmed it, whatever is shown. */
export function confirmedRecord<T>(state: ChangeableState<T>, id: Id): T | undefined {
  return state.pending?.[id] ?? state.entities[id];
}

function show<T, S extends ChangeableState<T>>(changes: Map<Id, T | undefined>, state: S): S {
  const shown = new Map(
    [...changes].filter(([id, record]) => (record ? state.entities[id] : confirmedRecord(state, id))),
  );
  if (!shown.size) {
    return state;
  }
  const [pending, shownBy] = [{ ...state.pending }, { ...state.shownBy }];
  for (const id of shown.keys()) {
    pending[id] ??= state.entities[id]!;
    shownBy[id] = { id, request: actionAtHand() };
  }
  return withRecords({ ...state, pending, shownBy }, shown);
}

function endChanges<T, S extends ChangeableState<T>>(ids: readonly Id[], state: S): S {
  if (!ids.length) {
    return state;
  }
  const [pending, shownBy] = [{ ...state.pending }, { ...state.shownBy }];
  const confirmed = new Map(ids.map(id => [id, pending[id]]));
  const written = { ...state.written };
  const { sentAt } = timing();
  for (const id of ids) {
    delete pending[id];
    delete shownBy[id];
    // even a write that failed may have arrived, and have outdated the answers to earlier ones
    written[id] = { sentAt, asOf: written[id]?.asOf ?? 0 };
  }
  return withRecords({ ...state, pending, shownBy, written }, confirmed);
}

function confirm<T, S extends ChangeableState<T>>(news: Map<Id, T | undefined>, state: S): S {
  return news.size ? { ...learn(news, state), written: stamped(state.written, news.keys(), timing()) } : state;
}

/** Takes what the back end holds, or no longer holds: behind a change that is shown, or else in plain sight. */
function learn<T, S extends ChangeableState<T>>(news: Map<Id, T | undefined>, state: S): S {
  const [pending, shownBy] = [{ ...state.pending }, { ...state.shownBy }];
  const visible = new Map(news);
  for (const [id, record] of news) {
    if (!record) {
      delete pending[id];
      delete shownBy[id];
    } else if (pending[id]) {
      pending[id] = record;
      visible.delete(id);
    }
  }
  return withRecords({ ...state, pending, shownBy }, visible);
}

/** An action that answers no request is taken for the latest news. */
function timing(): Timing {
  const now = nextMoment();
  const { sentAt = now, asOf = now } = answerOf(actionAtHand()) ?? {};
  return { sentAt, asOf };
}

/** A full load has dropped a record that was just being created: it may have been served before. */
function lacksNewRecord(id: Id, { sentAt, asOf }: Timing): boolean {
  const sent = Object.values(answerOf(actionAtHand())?.request ?? {}).flat() as ({ id?: Id } | undefined)[];
  return sentAt === asOf && !sent.some(record => record?.id === id);
}

/** The records that the action at hand has brought from the back end. */
function answeredRecords(): unknown[] {
  const action = actionAtHand();
  return [...Object.values(action ?? {}).flat(), ...arrivedOf(answerOf(action)?.failure?.error)];
}

function stamped<M>(moments: ById<M> | undefined, ids: Iterable<Id>, moment: M): ById<M> {
  const all = { ...moments };
  for (const id of ids) {
    all[id] = moment;
  }
  return all;
}

/** The back end's order, then the records that it didn't know of yet. */
function inOrderOf<T>(loaded: ReadonlyMap<Id, T>, { ids, entities }: EntityState<T>): Id[] {
  const ordered = [...[...loaded.keys()].filter(id => entities[id]), ...(ids as Id[]).filter(id => !loaded.has(id))];
  return sameItems(ordered, ids as Id[]) ? ids : ordered;
}
