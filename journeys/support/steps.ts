import { readFileSync } from 'node:fs';
import type { Locator, Page } from 'playwright-core';

/** The small things that a person does in every journey, on the whole page or within a part of it. */

type Place = Page | Locator;
type Name = string | RegExp;

/** "🗑️ Elimina" as it is read aloud. */
const withoutPictogram = (text: string) =>
  text.replace(/^[\p{Extended_Pictographic}\p{Regional_Indicator}\ufe0e\ufe0f\u200d]+ /u, '');

/** A button is named as it is written, but for its pictogram. One that a person has typed belongs to the name. */
function buttons(within: Place, name: Name): Locator {
  const written = within.getByRole('button', { name, exact: true });
  const spoken = typeof name === 'string' ? withoutPictogram(name) : name;
  return spoken === name ? written : written.or(within.getByRole('button', { name: spoken, exact: true }));
}

/** Presses the one button of this name. */
export const press = (within: Place, name: Name) => buttons(within, name).click();

/** The app drops a press on a button whose meaning has just changed: nobody has read it yet. */
const READING_MS = 700;

/**
 * Presses a button as a person does who has read it. For one that may have changed a moment ago: a colleague has moved
 * the order, or a read after a reload has brought its newest state.
 */
export async function readAndPress(within: Place, name: Name): Promise<void> {
  const button = buttons(within, name);
  await button.waitFor();
  await button.page().waitForTimeout(READING_MS);
  await button.click();
}

/** For a button that every row or card has. */
export const pressFirst = (within: Place, name: Name) => buttons(within, name).first().click();

/** Presses the first button whose name holds these words, or whose text does, where a pictogram stands before them. */
export function pressLike(within: Place, name: Name): Promise<void> {
  const isWritten = typeof name === 'string' && withoutPictogram(name) !== name;
  const like = isWritten
    ? within.getByRole('button').filter({ hasText: name })
    : within.getByRole('button', { name });
  return like.first().click();
}

/** Presses a button, and gives the file that it hands out. */
export async function download(within: Place, button: Name) {
  const page = 'page' in within ? within.page() : within;
  const [file] = await Promise.all([page.waitForEvent('download'), pressLike(within, button)]);
  return { name: file.suggestedFilename(), bytes: readFileSync(await file.path()) };
}

/** Waits until the text is shown. */
export const see = (within: Place, text: Name) => within.getByText(text).first().waitFor();

export const field = (within: Place, label: string) => within.getByLabel(label, { exact: true }).first();

/** Types a company's data where somebody has asked for an invoice. */
export async function fillInvoice(within: Place): Promise<void> {
  await field(within, 'Partita IVA').fill('01234567897');
  await field(within, 'Indirizzo (via e civico)').fill('Via Roma 1');
  await field(within, 'CAP').fill('47921');
  await field(within, 'Comune').fill('Rimini');
}

/** Opens a folded panel by its heading, and gives the panel. */
export async function openPanel(page: Page, title: string): Promise<Locator> {
  const heading = page.getByRole('heading', { name: title });
  await heading.click();
  return page.locator('details', { has: heading });
}

/** Keeps the page's requests to this address on their way, or only its writes. Gives what lets them arrive. */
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

/** Waits until the item of this handle has made way for the one that is dragged: a drop now takes its place. */
export const seeMakeWay = (handle: Locator) =>
  handle.locator('xpath=ancestor::*[../*[@data-dragged] and contains(@style, "translate")]').waitFor();
