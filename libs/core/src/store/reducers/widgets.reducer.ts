/*
 * Keeps report widgets in an entity slice along with the progress of their loads. A load marks its
 * widget types as loading; a success clears the marks, stamps the time and stores the records; an
 * error clears the marks but leaves records and stamps as they were. The helpers at the end
 * prepare the flags and stamps, and the handlers set `loaded` on top of them.
 */
import { EntityState, createEntityAdapter } from '@ngrx/entity';
import { Months, monthsOf } from '../../classes/reports/months';
import { WidgetData } from '../../classes/reports/widget-data';
import { WidgetType } from '../../constants/reports/widget-type';
import * as actions from '../actions/widgets.actions';
import { Table, buildCacheKey, withEntries } from '../loads/period-cache';
import { createSliceReducer, on } from '../slice-reducer';

export interface WidgetsState extends EntityState<WidgetData> {
  loading: boolean;
  /** The last load ended in a success. */
  loaded: boolean;
  /** In milliseconds. */
  lastLoaded: number | null;
  /** By widget type. */
  widgetsLoading: Table<boolean>;
  /** By cache key: when a success last carried it, in milliseconds. */
  widgetsLastLoaded: Table<number>;
}

/**
 * No options are given, so records are keyed by their `id` and aren't sorted.
 */
export const widgetsAdapter = createEntityAdapter<WidgetData>();

export const initialWidgetsState: WidgetsState = widgetsAdapter.getInitialState({
  loading: false,
  loaded: false,
  lastLoaded: null,
  widgetsLoading: {},
  widgetsLastLoaded: {},
});

export const buildWidgetCacheKey = buildCacheKey;

export const widgetsReducer = createSliceReducer(
  initialWidgetsState,
  on(actions.LoadWidgetData, (state: WidgetsState, { widgetTypes }) => ({
    ...updateWidgetsLoading(state, widgetTypes, true),
    loaded: false,
  })),
  on(actions.LoadWidgetDataSuccess, (state: WidgetsState, action) => {
    // Here the types come from the delivered records, whereas the other two handlers take them
    // from the action.
    const types = action.widgetData.map(({ widgetType }) => widgetType);
    const stamped = updateWidgetsLastLoaded(updateWidgetsLoading(state, types, false), types, monthsOf(action));
    // Replaces a stored record of the same id as a whole and keeps the others.
    return widgetsAdapter.setMany(action.widgetData, { ...stamped, loaded: true });
  }),
  on(actions.LoadWidgetDataError, (state: WidgetsState, { widgetTypes }) => ({
    ...updateWidgetsLoading(state, widgetTypes, false),
    loaded: false,
  })),
);

function updateWidgetsLoading(state: WidgetsState, types: readonly WidgetType[], loading: boolean): WidgetsState {
  return { ...state, loading, widgetsLoading: withEntries(state.widgetsLoading, types, loading) };
}

function updateWidgetsLastLoaded(state: WidgetsState, types: readonly WidgetType[], months: Months): WidgetsState {
  // Read once, so that the slice and all keys of one success carry the same time.
  const lastLoaded = Date.now();
  // The months go into the key, so that one widget type has separate stamps for separate periods.
  const keys = types.map(type => buildWidgetCacheKey(type, ...months));
  return { ...state, lastLoaded, widgetsLastLoaded: withEntries(state.widgetsLastLoaded, keys, lastLoaded) };
}
