import { Marlo, topModal } from './support.ts';

/** Lets a custom list take those with this tag as well, up to the question who is to join it. */
export async function includeTag({ page, open }: Marlo, list: unknown, tag: string): Promise<void> {
  const button = (name: string | RegExp) => topModal(page).getByRole('button', { name, exact: true });
  await open('/app/lists');
  await page
    .locator('lists-page')
    .getByRole('button', { name: String(list), exact: true })
    .click();
  await button('Actions').click();
  await button('Edit').click();
  await button(/Have these tags/).click();
  await button(tag).click();
  await button('Done').click();
  await page.locator('tag-selector-modal').waitFor({ state: 'detached' });
  await button('Save').click();
  await button('Add').waitFor();
}
