import { readFileSync } from 'node:fs';
import type { Locator, Page } from 'playwright-core';

/** Small steps that many journeys share, on the whole page or within a part of it. */

type Place = Page | Locator;
type Name = string | RegExp;

/** Returns "Elimina" for "🗑️ Elimina", as screen readers read it. */
const withoutPictogram = (text: string) =>
  text.replace(/^[\p{Extended_Pictographic}\p{Regional_Indicator}\ufe0e\ufe0f\u200d]+ /u, '');

/** Finds buttons by their text. Screen readers skip a leading pictogram, unless a user has typed it. */
function buttons(within: Place, name: Name): Locator {
  const written = within.getByRole('button', { name, exact: true });
  const spoken = typeof name === 'string' ? withoutPictogram(name) : name;
  return spoken === name ? written : written.or(within.getByRole('button', { name: spoken, exact: true }));
}

/** Presses the only button with this name. */
export const press = (within: Place, name: Name) => buttons(within, name).click();

/** The app ignores a click on a button whose meaning has just changed, because nobody has read it yet. */
const READING_MS = 700;

/** Waits a moment before the click, for a button that a colleague or a reload may just have changed. */
export async function readAndPress(within: Place, name: Name): Promise<void> {
  const button = buttons(within, name);
  await button.waitFor();
  await button.page().waitForTimeout(READING_MS);
  await button.click();
}

/** Presses the first button with this name, for buttons that every row or card has. */
export const pressFirst = (within: Place, name: Name) => buttons(within, name).first().click();

/** Presses the first button whose name contains these words. If they start with a pictogram, searches its text. */
export function pressLike(within: Place, name: Name): Promise<void> {
  const isWritten = typeof name === 'string' && withoutPictogram(name) !== name;
  const like = isWritten
    ? within.getByRole('button').filter({ hasText: name })
    : within.getByRole('button', { name });
  return like.first().click();
}

/** Presses a button, and returns the file that it downloads. */
export async function download(within: Place, button: Name) {
  const page = 'page' in within ? within.page() : within;
  const [file] = await Promise.all([page.waitForEvent('download'), pressLike(within, button)]);
  return { name: file.suggestedFilename(), bytes: readFileSync(await file.path()) };
}

/** Waits until the text is shown. */
export const see = (within: Place, text: Name) => within.getByText(text).first().waitFor();

export const field = (within: Place, label: string) => within.getByLabel(label, { exact: true }).first();

export async function fillInvoice(within: Place): Promise<void> {
  await field(within, 'Partita IVA').fill('01234567897');
  await field(within, 'Indirizzo (via e civico)').fill('Via Roma 1');
  await field(within, 'CAP').fill('47921');
  await field(within, 'Comune').fill('Rimini');
}

/** Opens a collapsed panel by its heading, and returns the panel. */
export async function openPanel(page: Page, title: string): Promise<Locator> {
  const heading = page.getByRole('heading', { name: title });
  await heading.click();
  return page.locator('details', { has: heading });
}

/** Holds back the page's requests to this address, or only its writes. Returns a function that releases them. */
export async function holdRequests(
  page: Page,
  address: string | RegExp,
  { onlyWrites = false } = {},
): Promise<() => void> {
  let release!: () => void;
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(address, async (route) => {
    if (!onlyWrites || route.request().method() !== 'GET') await released;
    await route.continue();
  });
  return release;
}

/** Waits until the item with this handle has made way for the dragged one, so that a drop takes its place. */
export const seeMakeWay = (handle: Locator) =>
  handle.locator('xpath=ancestor::*[../*[@data-dragged] and contains(@style, "translate")]').waitFor();
