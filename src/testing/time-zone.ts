const { env } = (globalThis as unknown as { process: { env: Record<string, string | undefined> } }).process;

/** Runs a test as on a phone in another time zone. */
export function inTimeZone<T>(zone: string, run: () => T): T {
  const own = env['TZ'];
  env['TZ'] = zone;
  try {
    return run();
  } finally {
    if (own === undefined) {
      delete env['TZ'];
    } else {
      env['TZ'] = own;
    }
  }
}
