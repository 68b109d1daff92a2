/** Selects a slice. Until its code has come, that is its initial state. */
export function sliceState<S>(key: string, initialState: S): (root: object) => S {
  return root => (root as Partial<Record<string, S>>)[key] ?? initialState;
}
