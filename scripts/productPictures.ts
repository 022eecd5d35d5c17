/*
 * Opens the chosen screens of the demo in a browser, photographs them and writes them as small
 * WebP files. SHOTS describes the screens, and the loop at the end works through them one at a
 * time. For each shot it resolves the path, opens the page as staff or as a guest, lets the shot
 * prepare it, and hands the screenshot to toWebp, which lowers the quality until the size fits.
 * The shots share one Orvetta, started before the loop and stopped after it.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { confirmPin, sendCart } from '../journeys/support/guest';
import { DESK, Orvetta, PHONE } from '../journeys/support/orvetta';
import { press } from '../journeys/support/steps';
import { addTables } from '../platform/service/tables';
import { venueOf } from '../platform/venue/staff';
import { restaurants } from '../platform/venue/venues';

/**
 * Takes screenshots of the demo for the landing pages: `npm run pictures` takes all of them, `npm run pictures --
 * cucina` only one. Each is saved as `src/public-site/landing/pictures/NAME.webp`, with about 30 KB.
 */

interface Shot {
  /** The member of staff who is signed in. Undefined for a guest. */
  as?: string;
  /**
   * A function is called only when the shot's turn comes. Paths that need the running platform
   * must use one, because SHOTS is built before `orvetta` exists.
   */
  path: string | (() => string);
  on: 'desk' | 'phone';
  /** Prepares the page for the screenshot. */
  after?: (page: Page) => Promise<void>;
}

const OSTERIA = 'titolare@osteria.example';
const BELVEDERE = 'titolare@belvedere.example';

/**
 * Short forms for screens that need no preparation. A shot that does need some spreads the result
 * and adds `after`.
 */
const desk = (as: string, path: string): Shot => ({ as, path, on: 'desk' });
const phone = (as: string, path: string): Shot => ({ as, path, on: 'phone' });

const SHOTS: Record<string, Shot> = {
  cassa: { as: OSTERIA, path: '/admin/cassa', on: 'desk' },
  comanda: {
    as: OSTERIA,
    path: '/admin/sale',
    on: 'phone',
    async after(page) {
      // The comma ends the number, so that "Tavolo 40" can't match as well.
      await page.getByRole('button', { name: /^Tavolo 4,/ }).click();
      await page.getByRole('button', { name: 'Comanda' }).click();
      await page.getByRole('button', { name: 'Primi' }).click();
      // A dish listed twice is pressed twice, so this order has one risotto and two paccheri.
      // `first()` is needed because Playwright refuses to click when several buttons match.
      for (const dish of ['Risotto al limone', 'Paccheri al pesce spada', 'Paccheri al pesce spada'])
        await page
          .getByRole('button', { name: new RegExp(dish) })
          .first()
          .click();
    },
  },
  conto: {
    // Runs before the page is opened, so the guest's page loads with payments already off. The
    // link carries the number and token of a table added just for this shot.
    path() {
      // The landing pages say that guests can't pay on their phones yet.
      restaurants(orvetta.platform).change(2, { platformPaymentsEnabled: false });
      const [table] = addTables(venueOf(orvetta.platform, 2), [4]);
      return `/r/hotel-belvedere/order?t=${table?.tableNumber}&qr=${table?.qrToken}`;
    },
    on: 'phone',
    async after(page) {
      await press(page, '📋 Menu Normale (pagamento alla romana)');
      await press(page, 'Conferma');
      // Adds the first three dishes by their position, so the shot doesn't depend on their names.
      for (const dish of [0, 1, 2])
        await page
          .getByRole('article')
          .nth(dish)
          .getByRole('button', { name: 'Aggiungi al carrello' })
          .click();
      await sendCart(page);
      await confirmPin(page);
      await page.getByRole('button', { name: 'Il tuo conto alla romana' }).click();
      // The notice would cover part of the bill or date the picture to one moment, so wait until
      // it has left the page.
      await page.getByText('Ordine inviato!').first().waitFor({ state: 'detached' });
    },
  },
  ospite: {
    // The slug is read from the venue's record, so the link stays right if the demo names the
    // venue differently.
    path() {
      const osteria = restaurants(orvetta.platform).get(1);
      const [table] = addTables(venueOf(orvetta.platform, osteria.id), [4]);
      return `/r/${osteria.slug}/order?t=${table?.tableNumber}&qr=${table?.qrToken}`;
    },
    on: 'phone',
    async after(page) {
      for (const dish of [0, 2])
        await page
          .getByRole('article')
          .nth(dish)
          .getByRole('button', { name: 'Aggiungi al carrello' })
          .click();
      // Adding the third dish may have scrolled the page, so return to the first one for the
      // picture.
      await page.getByRole('article').first().scrollIntoViewIfNeeded();
    },
  },
  magazzino: { as: OSTERIA, path: '/admin/inventory', on: 'desk' },
  scaffale: { as: OSTERIA, path: '/admin/inventory', on: 'phone' },
  ordini: { as: OSTERIA, path: '/admin/orders', on: 'desk' },
  sala: { as: OSTERIA, path: '/admin/sale', on: 'phone' },
  cucina: { as: OSTERIA, path: '/admin/orders', on: 'phone' },
  statistiche: desk(OSTERIA, '/admin/statistics'),
  ricette: desk(OSTERIA, '/admin/recipes'),
  spese: desk(OSTERIA, '/admin/expenses'),
  prenotazioni: desk(OSTERIA, '/admin/reservations'),
  stampa: desk(OSTERIA, '/admin/print-studio/1'),
  lingue: desk(OSTERIA, '/admin/site/languages'),
  squadra: desk(OSTERIA, '/admin/team'),
  tavoli: desk(OSTERIA, '/admin/sale'),
  soggiorni: desk(BELVEDERE, '/admin/hotel/stays'),
  pulizie: desk(BELVEDERE, '/admin/hotel/housekeeping'),
  camera: desk(BELVEDERE, '/admin/hotel/charges'),

  // The same screens on a phone, for visitors who read the landing pages on one.
  'statistiche-telefono': phone(OSTERIA, '/admin/statistics'),
  'ricette-telefono': {
    ...phone(OSTERIA, '/admin/recipes'),
    after: (page) => page.getByRole('button', { name: /Spaghetti alle vongole/ }).click(),
  },
  'spese-telefono': phone(OSTERIA, '/admin/expenses'),
  'prenotazioni-telefono': phone(OSTERIA, '/admin/reservations'),
  'stampa-telefono': phone(OSTERIA, '/admin/print-studio/1'),
  'lingue-telefono': phone(OSTERIA, '/admin/site/languages'),
  'squadra-telefono': phone(OSTERIA, '/admin/team'),
  'soggiorni-telefono': phone(BELVEDERE, '/admin/hotel/stays'),
  'pulizie-telefono': phone(BELVEDERE, '/admin/hotel/housekeeping'),
  'camera-telefono': {
    ...phone(BELVEDERE, '/admin/hotel/charges'),
    after: (page) => page.getByRole('button', { name: /^Camera 205,/ }).click(),
  },
};

/**
 * The phone's own viewport replaces the one from PHONE because it comes after the spread. At a
 * scale of 1.5, its 390 × 780 become a picture of 585 × 1170 pixels.
 */
const SIZES = {
  desk: { ...DESK, deviceScaleFactor: 1 },
  phone: { ...PHONE, viewport: { width: 390, height: 780 }, deviceScaleFactor: 1.5 },
};
const FOLDER = 'src/public-site/landing/pictures';

/**
 * The size in bytes that toWebp aims for, by device.
 */
const ENOUGH_BYTES = { desk: 90_000, phone: 36_000 };

/** Uses the best quality that keeps the picture within `maxBytes`. */
async function toWebp(page: Page, picture: Buffer, maxBytes: number): Promise<Buffer> {
  // Goes from the best quality down and stops at the first that fits. With a limit of 36,000, a
  // first try of 41,000 bytes is dropped, and a second of 33,000 is returned.
  for (const quality of [0.7, 0.55, 0.4]) {
    const written = await drawWebp(page, picture, quality);
    if (written.length <= maxBytes) return written;
  }
  // The last resort is returned whatever its size, so a picture full of detail can exceed the
  // limit.
  return drawWebp(page, picture, 0.3);
}

/** Converts the picture in a browser, because Node can't write WebP. */
async function drawWebp(page: Page, picture: Buffer, quality: number): Promise<Buffer> {
  // This function runs in the browser and can't see variables of this script. The picture
  // therefore goes in as a data URL, and comes back as one, since only serializable values cross
  // over.
  const written = await page.evaluate(
    async ({ source, quality }) => {
      const image = await createImageBitmap(await (await fetch(source)).blob());
      const canvas = Object.assign(document.createElement('canvas'), {
        width: image.width,
        height: image.height,
      });
      canvas.getContext('2d')?.drawImage(image, 0, 0);
      return canvas.toDataURL('image/webp', quality);
    },
    { source: `data:image/png;base64,${picture.toString('base64')}`, quality },
  );
  // Only the part after the comma is the picture; what precedes it is the data URL's type.
  return Buffer.from(written.split(',')[1] ?? '', 'base64');
}

const orvetta = new Orvetta();
await orvetta.start();
mkdirSync(FOLDER, { recursive: true });
const wanted = process.argv.slice(2);
for (const [name, shot] of Object.entries(SHOTS)) {
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  // Resolve the path before opening the page, because the function may also change the venue.
  const path = typeof shot.path === 'string' ? shot.path : shot.path();
  const size = SIZES[shot.on];
  const page = await (shot.as ? orvetta.openAs(shot.as, path, size) : orvetta.open(path, size));
  // Hide dates: this browser formats them in its own language, not in the page's.
  await page.addStyleTag({ content: 'input[type="date"] { visibility: hidden }' });
  // The heading shows that the screen has rendered, so `after` finds something to press.
  await page.getByRole('heading', { level: 1 }).first().waitFor();
  await shot.after?.(page);
  // Wait for fonts and pictures.
  await page.waitForTimeout(3_000);
  const picture = await page.screenshot();
  // The conversion gets an empty page, opened only after the screenshot, so it can't disturb what
  // is photographed.
  const blank = await page.context().newPage();
  const file = `${FOLDER}/${name}.webp`;
  const bytes = await toWebp(blank, picture, ENOUGH_BYTES[shot.on]);
  writeFileSync(file, bytes);
  console.log(`${file}, ${Math.round(bytes.length / 1024)} KB`);
  await orvetta.closeWindows();
}
await orvetta.stop();
