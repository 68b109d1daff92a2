interface ZoneGlobal {
  Zone?: { root: { run<T>(work: () => T): T } };
}

/** Runs work that changes nothing on the screen, so that no view is checked after it. */
export function runOutsideZone<T>(work: () => T): T {
  const { Zone } = globalThis as ZoneGlobal;
  return Zone ? Zone.root.run(work) : work();
}
