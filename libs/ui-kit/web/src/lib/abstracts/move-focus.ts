/** Moves the focus through a row or column by its arrow keys, Home and End; other keys are left alone. */
export function moveFocus(event: KeyboardEvent, stops: readonly HTMLElement[], back: string, forward: string): void {
  const now = stops.indexOf(event.target as HTMLElement);
  const places: Record<string, number> = {
    [back]: Math.max(now, 0) - 1,
    [forward]: (now + 1) % stops.length,
    Home: 0,
    End: -1,
  };
  if (event.key in places) {
    event.preventDefault();
    stops.at(places[event.key])?.focus();
  }
}
