import type { Marlo } from './support.ts';

/** Opens one of the user's folders from the overview, whose rows are drawn as it is scrolled. */
export function openFolder(name: string) {
  return async ({ page }: Marlo): Promise<void> => {
    await page.waitForFunction(name => {
      const overview = document.querySelector('content-folder-list');
      overview?.scrollTo(0, overview.scrollHeight);
      return [...(overview?.querySelectorAll('h2') ?? [])].some(heading => heading.textContent.trim() === name);
    }, name);
    const row = page.locator('content-folder-list section', { has: page.getByRole('heading', { name, exact: true }) });
    await row.locator('.component__view-all').click();
    await page.locator('content-folder-list').waitFor({ state: 'detached' });
  };
}
