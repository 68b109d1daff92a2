import type { Page } from 'playwright-core';
import { english, texts } from './texts.ts';

// markup cuts a text into pieces, and "<b>Remove</b> tasks" ends in one that reads like a key
const wordings = new Set(
  [texts, english]
    .flatMap(file => Object.values(file))
    .flatMap(text => text.split(/<[^>]+>/).map(piece => piece.trim())),
);
const keyGroups = new Set(Object.keys(texts).flatMap(key => key.match(/^[\w-]+\./) ?? []));

/** A key in the place of its text, known or not; or a value that didn't arrive. */
function isRaw(text: string): boolean {
  if (Object.hasOwn(texts, text)) {
    return !wordings.has(text);
  }
  const isKeyLike =
    /^[a-z][\w.!?-]+$/.test(text) &&
    (text.includes('_') || (keyGroups.has(`${text.split('.')[0]}.`) && /\.\w/.test(text)));
  return isKeyLike || /\bundefined\b|\bNaN\b|\[object |Invalid Date|\{\w+[,}]/.test(text);
}

export async function findRawTexts(page: Page): Promise<string[]> {
  const shown = await page
    .locator('body *')
    .evaluateAll(elements =>
      elements
        .filter(element => element.checkVisibility())
        .flatMap(element => [
          ...[...element.childNodes].filter(node => node instanceof Text).map(node => node.data),
          ...['aria-label', 'placeholder', 'title', 'alt'].map(name => element.getAttribute(name) ?? ''),
        ]),
    );
  return [...new Set(shown.map(text => text.trim()))].filter(isRaw).map(text => `Shown raw: ${text}`);
}

/** What reaches beyond a side of the screen, and isn't in something that is made to be moved sideways. */
export function findOverflow(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const isMeant = (element: Element): boolean => {
      if (element.closest('marlo-carousel, image-cropper, .ag-root, .visually-hidden, [data-sideways]')) {
        return true;
      }
      for (let box = element.parentElement; box; box = box.parentElement) {
        const { overflowX, textOverflow } = getComputedStyle(box);
        // a page that scrolls down can be moved sideways too, but never should
        const isStrip = box.clientHeight < 400;
        const isHarmless = overflowX !== 'hidden' || textOverflow === 'ellipsis' || !element.textContent.trim();
        if (overflowX !== 'visible' && isStrip && isHarmless) {
          return true;
        }
      }
      return false;
    };
    const outside = [...document.querySelectorAll('body *')].filter(element => {
      const { left, right, width } = element.getBoundingClientRect();
      const isOutside = width > 0 && (left < -1 || right > innerWidth + 1);
      return isOutside && element.checkVisibility({ visibilityProperty: true }) && !isMeant(element);
    });
    return outside
      .filter(element => !outside.includes(element.parentElement!))
      .map(({ localName, classList, textContent }) => {
        return `Beyond the side: ${[localName, ...classList].join('.')} "${textContent.trim().slice(0, 40)}"`;
      });
  });
}

/** Collects, from now on, what the app logs as an error and the files and calls that don't exist. */
export async function watchErrors(page: Page): Promise<string[]> {
  // a refused call is logged by the browser and by the REST client, also where a row has ordered it
  const refusal = /^(Failed to load resource|Backend returned code|HttpErrorResponse)/;
  await page.addInitScript(() => {
    const log = console.error;
    console.error = (...parts) =>
      log(
        ...parts.map(part => (part?.name === 'HttpErrorResponse' ? `${part.name} ${part.status} ${part.url}` : part)),
      );
  });
  const errors: string[] = [];
  page.on('pageerror', error => errors.push(`Error: ${error}`));
  page.on('console', message => {
    if (message.type() === 'error' && !refusal.test(message.text())) {
      errors.push(`Error: ${message.text()}`);
    }
  });
  page.on('response', response => {
    const { pathname } = new URL(response.url());
    if (response.status() === 404) {
      errors.push(`Not found: ${response.request().method()} ${pathname}`);
    }
  });
  return errors;
}
