/** The kinds of values that a report filter compares. */
export enum FilterTypes {
  Number = 'number',
  Date = 'date',
  Text = 'text',
  /** A month, as yyyymm. */
  Period = 'period',
  Boolean = 'boolean',
  List = 'list',
}

/** How a filter compares. Values that begin with `__` follow the parameter's name in the back end's query. */
export enum FilterOperatorTypes {
  Equals = 'equals',
  Contains = '__icontains',
  GreaterThan = '__gt',
  LessThan = '__lt',
  GreaterThanEqual = '__gte',
  LessThanEqual = '__lte',
  Exact = '__iexact',
  Range = 'range',
}
