/*
 * Builds the filter models that reports list in their filterModels. Each helper presets a type and
 * an operator where it needs them and spreads the caller's values last, so these win over the
 * presets; oneOf takes only its options.
 */
import { DataFilterModel, FilterOption } from '../../classes/reports/data-filter-model';
import { Values } from '../../classes/record';
import { FIELDNAME_PERIOD } from '../../classes/reports/report';
import { FilterOperatorTypes, FilterTypes } from './filter-types';

// The kinds of filters that reports offer.

type More = Values<DataFilterModel>;

/** The field belongs to the row's contact. */
export const OF_CONTACT: More = { filterNestedParent: 'contacts' };

export const contains = (field: string, more?: More) => new DataFilterModel(field, more);

export const atLeast = (field: string, more?: More) =>
  new DataFilterModel(field, {
    filterType: FilterTypes.Number,
    operator: FilterOperatorTypes.GreaterThanEqual,
    ...more,
  });

/**
 * Relies on atLeast spreading its extras last: since('enrollment_date', OF_CONTACT) keeps
 * GreaterThanEqual, turns Number into Date and adds the parent "contacts".
 */
export const since = (field: string, more?: More) => atLeast(field, { filterType: FilterTypes.Date, ...more });

export const oneOf = (field: string, filterOptions: readonly FilterOption[]) =>
  new DataFilterModel(field, { filterType: FilterTypes.List, filterOptions });

/** It has no tab: the period selector sets it. */
export const period = (more?: More) =>
  new DataFilterModel(FIELDNAME_PERIOD, {
    filterType: FilterTypes.Period,
    operator: FilterOperatorTypes.Equals,
    filterTab: false,
    ...more,
  });

export const names = (more?: More) => [contains('first_name', more), contains('last_name', more)];
