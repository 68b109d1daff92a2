/** The classes of a member's root: one for each of its looks, and for each state that is on. */
export function rootClasses(looks: readonly string[], states: Record<string, boolean>): string {
  const modifiers = [...looks, ...Object.keys(states).filter(state => states[state])];
  return ['component', ...modifiers.map(modifier => `component--${modifier}`)].join(' ');
}
