/*
 * Reads the widgets out of the store, together with when each was last loaded and whether it is
 * loading now. The load marks are turned into maps, to be looked up by widget type.
 */
import { createSelector } from '@ngrx/store';
import { WidgetType } from '../../constants/reports/widget-type';
import { toMap } from '../loads/period-cache';
import { WidgetsState, initialWidgetsState, widgetsAdapter } from '../reducers/widgets.reducer';
import { sliceState } from '../slice-state';

export const getWidgetsState = sliceState<WidgetsState>('widgets', initialWidgetsState);

export const {
  selectIds: selectWidgetIds,
  selectEntities: selectEntitiesWidgets,
  selectAll: selectAllWidgets,
  selectTotal: selectTotalWidgets,
} = widgetsAdapter.getSelectors(getWidgetsState);

export const getWidgetsLoading = createSelector(getWidgetsState, state => toMap(state.widgetsLoading));
export const getWidgetsLastLoaded = createSelector(getWidgetsState, state => toMap(state.widgetsLastLoaded));

/**
 * Each call makes a new selector with its own memory, so keep the result rather than call this on
 * every read. A type with no entry in the map gives false.
 */
export const getIsWidgetLoading = (widgetType: WidgetType) =>
  createSelector(getWidgetsLoading, loading => loading.get(widgetType) === true);
