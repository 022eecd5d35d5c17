import type { Locator, Page } from 'playwright-core';

/** The small things that a person does in every journey, on the whole page or within a part of it. */

type Place = Page | Locator;
type Name = string | RegExp;

const buttons = (within: Place, name: Name) => within.getByRole('button', { name, exact: true });

/** Presses the one button of this name. */
export const press = (within: Place, name: Name) => buttons(within, name).click();

/** For a button that every row or card has. */
export const pressFirst = (within: Place, name: Name) => buttons(within, name).first().click();

/** Presses the first button whose name holds these words, whatever sign or count stands beside them. */
export const pressLike = (within: Place, name: Name) => within.getByRole('button', { name }).first().click();

/** Waits until the text is shown. */
export const see = (within: Place, text: Name) => within.getByText(text).first().waitFor();

export const field = (within: Place, label: string) => within.getByLabel(label, { exact: true }).first();

/** Opens a folded panel by its heading, and gives the panel. */
export async function openPanel(page: Page, title: string): Promise<Locator> {
  const heading = page.getByRole('heading', { name: title });
  await heading.click();
  return page.locator('details', { has: heading });
}
