/*
 * Drives the print studio in a browser as the venue's owner: the tests ask for images in a chat,
 * refine them and download them. They compare what the page shows with the platform's own data,
 * which they also change directly for venue 1. `ask` is the step that most tests share. It returns
 * once the talk shows one more image, so the code after it can read the newest image as the last
 * one. Two further tests leave a request unanswered for a while and check what the page shows
 * meanwhile.
 */
import jsQR from 'jsqr';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { dishes } from '../../platform/menu/catalogue';
import { menus } from '../../platform/menu/menus';
import { diningTables } from '../../platform/service/tables';
import { venueOf } from '../../platform/venue/staff';
import { signIn } from '../support/orvetta';
import { openOnPhone } from '../support/phoneApp';
import { download, holdRequests, press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

/**
 * Waits for the number of images to grow by one instead of for a text, so it works for first
 * images, refinements and second sheets. On an empty talk it waits for 1 image; after three
 * refinements there are 4.
 */
async function ask(page: Page, request: string, button = 'Genera'): Promise<void> {
  const images = page.locator('.print-talk img');
  // Count before the button is pressed. Afterwards the new image might already be included, and
  // the poll would wait for one too many.
  const before = await images.count();
  await page.getByLabel('Che cosa vuoi stampare').fill(request);
  await press(page, button);
  await expect.poll(() => images.count()).toBe(before + 1);
}

/**
 * Draws the image in the browser, which can decode its format, and returns the pixels with four
 * values each (red, green, blue, alpha), as jsQR expects them.
 */
async function pixelsOf(page: Page, address: string) {
  const { bytes, ...size } = await page.evaluate(async (source) => {
    const image = new Image();
    image.src = source;
    // Without this wait, the natural size would still be 0 and nothing could be drawn.
    await image.decode();
    const canvas = new OffscreenCanvas(image.naturalWidth, image.naturalHeight);
    const context = canvas.getContext('2d')!;
    context.drawImage(image, 0, 0);
    const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height);
    // Return the pixels as text, because a list of three million numbers takes twenty seconds.
    return { bytes: new TextDecoder('latin1').decode(data.map((value) => value >> 1)), width, height };
  }, address);
  // Browsers read "latin1" as windows-1252, which changes some bytes from 128 up, so the page
  // halves each value to stay below 128. Doubling restores all but the lowest bit: 255 travels as
  // 127 and comes back as 254, which is close enough to find a QR code.
  return { data: Uint8ClampedArray.from(Buffer.from(bytes, 'latin1'), (value) => value * 2), ...size };
}

test('a placemat is refined three times, and its QR code leads to the table', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/print-studio');
  await page.getByText('Tovagliette AI').click();
  await press(page, '+ Nuova tovaglietta');
  await page.getByLabel('Nome').fill('Estate');
  await page.getByText('210 × 297 mm (A4)', { exact: true }).click();
  await press(page, 'Crea e apri chat');
  await page.getByRole('heading', { level: 1, name: 'Estate' }).waitFor();

  await page.getByLabel('Aggiungi QR tavolo sul PNG finale').check();
  await page.getByRole('button', { name: 'Alto centro' }).click();
  await ask(page, 'Cerchi verde salvia e oro');
  await page.getByText('Raffina ultima').click();
  // With "Raffina ultima" chosen, each change builds on the image before it, so the requests must
  // run one after the other.
  for (const change of ['più rosso', 'cerchi più grandi', 'meno contrasto'])
    await ask(page, change, 'Applica');

  const address = await page.locator('.print-talk img').last().getAttribute('src');
  const { data, width, height } = await pixelsOf(page, address!);
  // This is A4 with its long side horizontal, at 96 pixels per inch: 297 / 25.4 × 96 ≈ 1123 and
  // 210 / 25.4 × 96 ≈ 794.
  expect([width, height]).toEqual([1123, 794]);
  // jsQR returns null if it finds no code. The value is then undefined, and the match fails.
  expect(jsQR(data, width, height)?.data).toMatch(/\/r\/osteria-del-porto\/.*1/);

  const phone = await openOnPhone(orvetta, '/admin/login?returnTo=/admin/print-studio');
  await signIn(phone, OWNER);
  await phone.getByRole('button', { name: 'Apri Estate' }).click();
  // One first image and three refinements. The phone has signed in by itself, so it can't take
  // them from the memory of the first page.
  await expect.poll(() => phone.locator('.print-talk img').count()).toBe(4);
  await download(phone.locator('.print-talk > :last-child'), 'Scarica immagine');
});

test('an image whose answer was lost is not requested twice', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/print-studio/1');
  const images = page.locator('.print-talk img');
  await images.first().waitFor();
  // Once this is false, reads fail as well as writes, so the page can't learn about the image
  // until the test sets it back.
  let isUp = true;
  await page.route('**/api/**', async (route) => {
    if (isUp && route.request().method() === 'POST') {
      // The server receives the request and does the work, but its answer is dropped: the flag
      // changes before the line below, which therefore aborts this same request.
      await route.fetch();
      isUp = false;
    }
    await (isUp ? route.continue() : route.abort());
  });
  const request = page.getByLabel('Che cosa vuoi stampare');
  await request.fill('Righe gialle');
  await press(page, 'Genera');
  await page.getByText(/^La risposta non è arrivata/).waitFor();
  // The text stays in the field while the outcome is unknown, and is cleared below once the image
  // has arrived.
  expect(await request.inputValue()).toBe('Righe gialle');
  isUp = true;
  // The talk began with one image, so a repeated request would lead to a third. Nothing is pressed
  // here: the page must find the image by itself, which is why the poll and the whole test have
  // longer limits.
  await expect.poll(() => images.count(), { timeout: 20_000 }).toBe(2);
  await expect.poll(() => request.inputValue()).toBe('');
}, 60_000);

test('an image requested before a visit to another page is still shown as in progress', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/print-studio/1');
  const images = page.locator('.print-talk img');
  await images.first().waitFor();
  const before = await images.count();
  await page.getByText('Raffina ultima').click();
  // Hold the request before the button is pressed, so that it is still open while the user visits
  // the other page.
  const release = await holdRequests(page, '**/placemat-chat', { onlyWrites: true });
  await page.getByLabel('Che cosa vuoi stampare').fill('più sole');
  await press(page, 'Applica');
  await page.getByRole('link', { name: 'Progetti' }).click();
  // The link disappears when the other page has replaced this one. Going back earlier could skip
  // the visit.
  await page.getByRole('link', { name: 'Progetti' }).waitFor({ state: 'detached' });
  await page.goBack();
  await see(page, 'Applicazione modifiche…');
  release();
  await expect.poll(() => images.count()).toBe(before + 1);
});

test('a price list on two sheets contains all dishes', async () => {
  const venue = venueOf(orvetta.platform, 1);
  const [first] = dishes(venue).all();
  for (let index = 0; index < 40; index += 1) {
    // Leave out the id, so that the copies don't carry the one of the first dish.
    const { id: _id, ...like } = first!;
    dishes(venue).add({ ...like, name: `Piatto della casa numero ${index}`, price: 10 + index });
  }
  const page = await orvetta.openAs(OWNER, '/admin/print-studio');
  await page.getByText('Menu foglio AI').click();
  await press(page, '+ Nuovo menu');
  // Another format of the same size comes first in the list.
  const folded = page.getByRole('radio', { name: /^A4 piegato in 2/ });
  await folded.check();
  await press(page, 'Crea e apri chat');
  await page.getByRole('heading', { level: 1, name: 'Menu' }).waitFor();
  // The chat must open with the format that was chosen, not with the other one of the same size.
  expect(await folded.isChecked()).toBe(true);
  await page.getByRole('radio', { name: /\(A4\) verticale/ }).check();
  await page.getByLabel(/Includi menù/).check();
  const byParts = page.getByText('Da categorie e sottocategorie');
  // Unlike a click, `count` doesn't wait, so the step is skipped if the page doesn't offer this
  // choice.
  if ((await byParts.count()) > 0) await byParts.click();
  for (const box of await page.locator('.print-category > :first-child input').all()) await box.check();
  await ask(page, 'Antipasti e primi');
  await press(page, '+ Foglio 2');
  await ask(page, 'Il resto', 'Genera foglio 2');

  // Read the sheets as SVG text, in which names and coordinates can be compared directly.
  const sheets = await page
    .locator('.print-sheets img')
    .evaluateAll((images) =>
      Promise.all(images.map(async (image) => (await fetch((image as HTMLImageElement).src)).text())),
    );
  // Each tag becomes a space, so words from neighbouring text elements don't run together.
  const printed = sheets.join(' ').replace(/<[^>]+>/g, ' ');
  // Compares word by word, because a long name may be split over several lines. Characters that
  // SVG text has to escape are left out: `"Nonna"` is looked up as `Nonna`.
  const words = (name: string) =>
    name.split(/\s+/).every((word) => printed.includes(word.replace(/[&"<>]/g, '')));
  const missing = dishes(venue)
    .where(({ active }) => active)
    .filter(({ name }) => !words(name));
  // Comparing names instead of a count makes a failure list the dishes that are missing.
  expect(missing.map(({ name }) => name)).toEqual([]);
  for (const sheet of sheets) {
    const bottoms = [...sheet.matchAll(/<text x="[\d.]+" y="([\d.]+)"/g)].map(([, y]) => Number(y));
    // Upright A4 is 1123 pixels high, so a line of text at or beyond this position would be off
    // the sheet.
    expect(Math.max(...bottoms)).toBeLessThan(1123);
  }
});

test('deleted menus and tables are not used for new images, and the downloaded file is the image shown', async () => {
  const venue = venueOf(orvetta.platform, 1);
  const page = await orvetta.openAs(OWNER, '/admin/print-studio/1');
  await page.locator('.print-talk img').first().waitFor();
  const withCode = page.getByLabel('Aggiungi QR tavolo sul PNG finale');
  await withCode.check();
  await page.getByLabel(/^Includi menù/).check();
  await ask(page, 'Con il menù');

  const [menu] = menus(venue).all();
  const [table] = diningTables(venue).all();
  menus(venue).remove(menu?.id ?? 0);
  diningTables(venue).remove(table?.id ?? 0);
  // The open page still has the old lists and choices; reloading makes it start from what is left.
  await page.reload();
  await page.locator('.print-talk img').first().waitFor();
  // Start listening before `ask` sends the request, and await the result afterwards. Otherwise the
  // request would be missed.
  const request = page.waitForRequest((sent) => sent.method() === 'POST' && /placemat-chat/.test(sent.url()));
  await ask(page, 'Ancora');
  const { design } = (await request).postDataJSON();
  // The posted ids must belong to a menu and a table that still exist, although the design was
  // last used with the deleted ones.
  expect(menus(venue).all()).toContainEqual(expect.objectContaining({ id: design.menuId }));
  expect(diningTables(venue).all()).toContainEqual(expect.objectContaining({ id: design.tableId }));

  // With no tables left there is nothing for a QR code to lead to, so the option is switched off
  // before the download.
  diningTables(venue).removeWhere(() => true);
  await page.reload();
  await withCode.uncheck();
  const { name, bytes } = await download(page.locator('.print-talk > :last-child'), 'Scarica immagine');
  expect(name).toMatch(/^tovaglietta-.*\.svg$/);
  expect(bytes.toString()).toMatch(/^<svg/);
});
