import type { CDPSession, Page } from 'playwright-core';
import { rest } from './measure.ts';

/** What a page holds more after many rounds of the same steps than after the first. */
export async function leftovers(page: Page, rounds: number, round: () => Promise<unknown>): Promise<string> {
  const devTools = await page.context().newCDPSession(page);
  await round();
  await rest(page);
  const first = await census(devTools);
  for (let done = 1; done < rounds; done++) {
    await round();
  }
  await rest(page);
  const last = await census(devTools);
  await devTools.detach();
  return Object.keys(first)
    .map(kind => `${kind} ${first[kind]} → ${last[kind]}`)
    .join(', ');
}

/** Counts what survives a collection of garbage, also where it has left the document. */
async function census(devTools: CDPSession): Promise<Record<string, number>> {
  const objectGroup = 'census';
  const { result: prototype } = await devTools.send('Runtime.evaluate', {
    expression: 'Object.prototype',
    objectGroup,
  });
  await devTools.send('HeapProfiler.collectGarbage');
  const { objects } = await devTools.send('Runtime.queryObjects', {
    prototypeObjectId: prototype.objectId!,
    objectGroup,
  });
  const { result } = await devTools.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: String(countOpen),
    returnByValue: true,
  });
  await devTools.send('Runtime.releaseObjectGroup', { objectGroup });
  await devTools.send('HeapProfiler.collectGarbage');
  const { nodes, jsEventListeners } = await devTools.send('Memory.getDOMCounters');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  return { nodes, listeners: jsEventListeners, ...result.value, 'heap in MB': Math.round(usedSize / 1e5) / 10 };
}

/**
 * Runs in the page, on all its objects. Subscriptions are those of RxJS, the store's among them.
 * Handlers are those of zone.js, which puts any number of them behind one listener.
 */
function countOpen(this: object[]): Record<string, number> {
  const own = (object: object, field: string) => Object.getOwnPropertyDescriptor(object, field)?.value;
  return {
    handlers: this.filter(task => own(task, '_state') === 'scheduled' && own(task, 'type') === 'eventTask').length,
    subscriptions: this.filter(other => own(other, 'isStopped') === false && own(other, 'destination')).length,
  };
}
