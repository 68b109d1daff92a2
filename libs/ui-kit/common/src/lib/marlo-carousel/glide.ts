/** Scrolls a row sideways in the given time, unless the signal stops it before. */
export function glide(row: HTMLElement, left: number, duration: number, signal: AbortSignal): Promise<void> {
  const from = row.scrollLeft;
  const start = performance.now();
  return new Promise(resolve => {
    const move = (now: number) => {
      if (signal.aborted) {
        resolve();
        return;
      }
      const part = duration > 0 ? Math.min(1, Math.max(0, now - start) / duration) : 1;
      row.scrollLeft = from + (left - from) * (1 - (1 - part) ** 3);
      if (part < 1) {
        requestAnimationFrame(move);
      } else {
        resolve();
      }
    };
    move(start);
  });
}
