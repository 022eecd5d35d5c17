/*
 * Follows photos from the file input through the crop editor to the server and the shared library.
 * Results are checked in the page's preview, in the platform's records and by fetching the stored
 * file. The first test is one chain: the picture uploaded for one category is chosen for another
 * and then deleted, so its steps depend on their order. The second imitates a browser with a
 * smaller canvas.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { categories } from '../../platform/menu/catalogue';
import { writePng } from '../../platform/kit/png';
import { venueOf } from '../../platform/venue/staff';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

/** A photo of eight megapixels, as phones take them. */
const photo = {
  name: 'Tiramisù.png',
  mimeType: 'image/png',
  buffer: Buffer.from(writePng(3264, 2448, (x, y) => (x >> 7) % 2 === (y >> 7) % 2)),
};

/**
 * Reads the platform's record, not the page. It gives an empty text for a category without a
 * picture, and undefined if there is no category of this name.
 */
const background = (name: string) =>
  categories(venueOf(orvetta.platform, 1)).find((category) => category.name === name)?.backgroundImageUrl;

/**
 * Opens the options of one category and returns its controls. They are all looked up inside its
 * card, so two categories can be open at once, and `shown` can be used before there is a preview.
 */
async function openOptions(page: Page, name: string) {
  const card = page.getByRole('group', { name: `Categoria ${name}`, exact: true });
  await card.getByRole('button', { name: 'Opzioni' }).click();
  const shown = card.getByAltText('anteprima sfondo');
  return {
    shown,
    address: () => shown.getAttribute('src'),
    choose: () => card.locator('input[type=file]').setInputFiles(photo),
    openLibrary: () => card.getByRole('button', { name: 'Da database' }).click(),
    async save() {
      await card.getByRole('button', { name: 'Salva opzioni categoria' }).click();
      // The count comes first because `getAttribute` would wait for a preview that isn't there.
      // Without one, the record has to become empty.
      await expect
        .poll(() => background(name))
        .toBe((await shown.count()) ? await shown.getAttribute('src') : '');
      await page.getByText('Categoria aggiornata.').waitFor();
    },
  };
}

test('a photo is cropped, resized and reused, and its uses are named before it is deleted', async () => {
  const page = await orvetta.openAs('titolare@osteria.example', '/admin/categories');
  const editor = page.getByRole('dialog', { name: 'Ritaglia immagine' });
  const upload = editor.getByRole('button', { name: 'Carica sul server' });
  const dolci = await openOptions(page, 'Dolci');

  // After a refused upload, the photo stays in the editor for another try.
  await dolci.choose();
  // Planned before the click, and used up by it, so the second click on the same button succeeds.
  orvetta.platform.disturbances.plan('POST', '/api/upload/image', { status: 500 });
  await upload.click();
  await page.getByText('Errore nel caricamento immagine').waitFor();
  await upload.click();
  await dolci.shown.waitFor();
  const stored = (await dolci.address())!;
  const file = await fetch(orvetta.origin + stored);
  // The photo was a PNG, so the file has been encoded anew.
  expect(file.headers.get('content-type')).toBe('image/jpeg');
  const size = await dolci.shown.evaluate(async (image: HTMLImageElement) => {
    // The natural size is known for certain only once the image is decoded.
    await image.decode();
    return [image.naturalWidth, image.naturalHeight];
  });
  // The photo has the same proportions, 4 to 3: 3264 × 2448 divided by 2.72 is 1200 × 900.
  expect(size).toEqual([1200, 900]);
  await dolci.save();

  // Cancelling keeps the old photo.
  await dolci.choose();
  await editor.getByRole('button', { name: 'Annulla' }).click();
  await editor.waitFor({ state: 'detached' });
  expect(await dolci.address()).toBe(stored);

  const library = page.getByRole('dialog', { name: 'Seleziona immagine dal database' });
  // The library lists the photo `Tiramisù.png` under a name without capital and accent.
  const picture = library.getByRole('listitem').filter({ hasText: 'tiramisu' });
  const contorni = await openOptions(page, 'Contorni');
  await contorni.openLibrary();
  await picture.getByRole('button', { name: /^tiramisu/ }).click();
  // The same address as for the first category: the file is used again, not uploaded twice.
  await expect.poll(contorni.address).toBe(stored);

  await contorni.openLibrary();
  await picture.getByRole('button', { name: 'Elimina immagine' }).click();
  const question = page.getByRole('dialog', { name: 'Conferma eliminazione' });
  await question.getByText('Questa immagine è usata in: categorie.').waitFor();
  await question.getByRole('button', { name: 'Annulla' }).click();
  // Cancelling the question leaves the record as it was, although the uses were already listed.
  expect(background('Dolci')).toBe(stored);
  await picture.getByRole('button', { name: 'Elimina immagine' }).click();
  await question.getByRole('button', { name: 'Elimina' }).click();
  await picture.waitFor({ state: 'detached' });
  // Deleting the picture also empties the record that used it, so no category points to the file
  // that now answers 404.
  await expect.poll(() => background('Dolci')).toBe('');
  expect((await fetch(orvetta.origin + stored)).status).toBe(404);
  await library.getByRole('button', { name: 'Annulla' }).click();
  // This category was not saved with the picture, but its open form has to drop the preview too.
  await expect.poll(() => contorni.shown.count()).toBe(0);
});

test("a photo larger than an iPhone's canvas is reduced to the canvas size", async () => {
  const page = await orvetta.openAs('titolare@osteria.example', '/admin/site/contacts');
  // Must run before the photo is chosen. The replacement lasts until the page is left, so it
  // doesn't reach other tests.
  await page.evaluate(() => {
    const { toBlob } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.toBlob = function (tell, ...how) {
      // `toBlob` reports a failure by passing null. The limit is 16,777,216 pixels, and the photo
      // below has 5712 × 4284, about 24.5 million.
      if (this.width * this.height > 4096 * 4096) tell(null);
      else toBlob.call(this, tell, ...how);
    };
  });
  const buffer = Buffer.from(writePng(5712, 4284, (x, y) => (x >> 8) % 2 === (y >> 8) % 2));
  await page
    .locator('input[type=file]')
    .first()
    .setInputFiles({ ...photo, buffer });
  await page.getByRole('button', { name: 'Carica sul server' }).click();
  const shown = page.getByAltText('anteprima');
  // At 4 to 3, a width of 4096 gives a height of 3072, about 12.6 million pixels, which is within
  // the limit.
  await expect.poll(() => shown.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(4096);
});
