import { Marlo, topModal } from './support.ts';

const button = ({ page }: Marlo, name: string | RegExp) => topModal(page).getByRole('button', { name, exact: true });

export async function openList({ page, open }: Marlo, list: unknown): Promise<void> {
  await open('/app/lists');
  await page
    .locator('lists-page')
    .getByRole('button', { name: String(list), exact: true })
    .click();
}

/** In the editor of the list that is open. */
export async function chooseTag(marlo: Marlo, tag: string): Promise<void> {
  await button(marlo, 'Actions').click();
  await button(marlo, 'Edit').click();
  await button(marlo, /Have these tags/).click();
  await button(marlo, tag).click();
  await button(marlo, 'Done').click();
  await marlo.page.locator('tag-selector-modal').waitFor({ state: 'detached' });
  await button(marlo, 'Save').click();
}

/** Lets a custom list take those with this tag as well, up to the question who is to join it. */
export async function includeTag(marlo: Marlo, list: unknown, tag: string): Promise<void> {
  await openList(marlo, list);
  await chooseTag(marlo, tag);
  await button(marlo, 'Add').waitFor();
}
