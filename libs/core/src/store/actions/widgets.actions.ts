import { Action } from '@ngrx/store';
import { PeriodValue } from '../../classes/reports/months';
import { WidgetData } from '../../classes/reports/widget-data';
import { WidgetType } from '../../constants/reports/widget-type';

export const LOAD_WIDGET_DATA = '[WIDGETS] LOAD_WIDGET_DATA';
export const LOAD_WIDGET_DATA_SUCCESS = '[WIDGETS] LOAD_WIDGET_DATA_SUCCESS';
export const LOAD_WIDGET_DATA_ERROR = '[WIDGETS] LOAD_WIDGET_DATA_ERROR';

export class LoadWidgetData implements Action {
  readonly type = LOAD_WIDGET_DATA;
  constructor(
    readonly widgetTypes: readonly WidgetType[],
    readonly start_period_month: PeriodValue,
    readonly start_period_year: PeriodValue,
    readonly end_period_month: PeriodValue,
    readonly end_period_year: PeriodValue,
  ) {}
}

export class LoadWidgetDataSuccess implements Action {
  readonly type = LOAD_WIDGET_DATA_SUCCESS;
  constructor(
    readonly widgetData: WidgetData[],
    readonly start_period_month: PeriodValue,
    readonly start_period_year: PeriodValue,
    readonly end_period_month: PeriodValue,
    readonly end_period_year: PeriodValue,
  ) {}
}

export class LoadWidgetDataError implements Action {
  readonly type = LOAD_WIDGET_DATA_ERROR;
  constructor(
    readonly widgetTypes: readonly WidgetType[],
    readonly error: unknown,
  ) {}
}
