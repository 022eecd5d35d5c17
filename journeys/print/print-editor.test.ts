/*
 * Designs sheets in the print editor on a desk screen and on a phone, and checks them by their
 * layers, their downloads and the stored design. Project 2 is emptied once at the start. The first
 * test builds its price list and QR code, and the next two open what was left there, so their
 * order matters. The phone tests work on project 1. The last test writes its own design into
 * project 2 and therefore needs nothing from the others.
 */
import jsQR from 'jsqr';
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { projects } from '../../platform/print/projects';
import { addTable } from '../../platform/service/tables';
import { venueOf } from '../../platform/venue/staff';
import { DESK, PHONE } from '../support/orvetta';
import { download, openPanel, press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const EDITOR = '/admin/print-studio/2/editor';

// Without a stored design the first test gets the choice of templates, from which it starts with
// an empty sheet.
beforeAll(() => projects(venueOf(orvetta.platform, 1)).change(2, { canvasJson: null }));

const layers = (page: Page) => page.locator('.print-layers > li').allInnerTexts();

async function importMenu(page: Page): Promise<void> {
  // The first press opens the dialog and the second confirms it. Waiting until the dialog is gone
  // keeps callers from reading the layers before the import is done.
  await press(page, 'Importa menù');
  await press(page, 'Importa');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

/** Returns the size of the picture, and the QR code that a camera reads in its upper right corner. */
async function readPrint(page: Page, png: Buffer) {
  // The picture goes to the browser as base64 text and is decoded there, so the browser itself
  // does the cropping and scaling.
  const { size, data } = await page.evaluate(async (bytes) => {
    const file = new Blob([Uint8Array.from(atob(bytes), (letter) => letter.charCodeAt(0))]);
    const { width, height } = await createImageBitmap(file);
    const half = width / 2;
    // Cuts out the square that covers the right half of the width, starting at the top. Scaling it
    // to 500 pixels keeps the QR search small, whatever the size of the print.
    const corner = await createImageBitmap(file, half, 0, half, half, { resizeWidth: 500 });
    const context = new OffscreenCanvas(500, 500).getContext('2d')!;
    context.drawImage(corner, 0, 0);
    return { size: [width, height], data: [...context.getImageData(0, 0, 500, 500).data] };
  }, png.toString('base64'));
  // The pixels come back as a plain list of 500 × 500 × 4 = 1,000,000 numbers, and jsQR needs them
  // as a clamped array. If no code is found, the result is undefined.
  return { size, code: jsQR(new Uint8ClampedArray(data), 500, 500)?.data };
}

test('a price list is designed, saved, and printed in its real size', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/print-studio', DESK);
  const sheets = await openPanel(page, 'Fogli da comporre');
  await sheets.getByRole('link', { name: 'Apri foglio' }).click();
  await page.getByRole('heading', { name: 'Scegli un template' }).waitFor();
  await press(page, 'Inizia da zero');
  await importMenu(page);
  await press(page, '▣ QR code');
  await press(page, 'Inserisci');
  await see(page, /QR tavolo #/);
  await page.getByLabel('Unità').selectOption('mm');
  // Puts the code where the camera check looks: from 150 to 200 mm across and from 5 mm down,
  // inside the right half of a sheet 210 mm wide.
  await page.getByLabel('X (mm)').fill('150');
  await page.getByLabel('Y (mm)').fill('5');
  await page.getByLabel('Larghezza (mm)').fill('50');
  // Moving on to the next field takes the focus from the one before, but after the last field this
  // has to be done by hand.
  await page.getByLabel('Larghezza (mm)').blur();
  // Only the width was typed. The height has to follow, because a QR code must stay square.
  expect(await page.getByLabel('Altezza (mm)').inputValue()).toBe('50,0');

  // A second import replaces the price list in its old place, below the QR code.
  await page.getByRole('button', { name: 'Listino', exact: true }).click();
  // A width chosen by hand shows whether the second import keeps the size of the list that it
  // replaces.
  await page.getByLabel('Larghezza (mm)').fill('180');
  await page.getByLabel('Larghezza (mm)').blur();
  const before = await layers(page);
  await importMenu(page);
  // The same layers in the same order mean that the old list was replaced, not joined by a second
  // one or put above the QR code.
  expect(await layers(page)).toEqual(before);
  expect(await page.getByLabel('Larghezza (mm)').inputValue()).toBe('180,0');

  await page.getByText('⬇ Scarica').click();
  const png = await download(page, 'PNG — alta risoluzione');
  expect(png.name).toBe('Menu-della-settimana.png');
  const { size, code } = await readPrint(page, png.bytes);
  // This is 210 by 297 mm at about 300 pixels per inch: 210 / 25.4 × 300 gives roughly 2480.
  expect(size).toEqual([2481, 3509]);
  expect(code).toContain('/r/osteria-del-porto/');
  await page.getByText('⬇ Scarica').click();
  const pdf = await download(page, 'PDF — per tipografia');
  // Reads the page size from the file's own text. If it can't be found, the numbers become NaN and
  // the check below fails.
  const [, pdfWidth, pdfHeight] = /MediaBox \[0 0 ([\d.]+) ([\d.]+)/.exec(pdf.bytes.toString('latin1')) ?? [];
  // PDF sizes are in points, 72 to the inch: a width of 595.28 points gives 595.28 / 72 × 25.4,
  // rounded to 210 mm.
  expect([Number(pdfWidth), Number(pdfHeight)].map((pt) => Math.round((pt / 72) * 25.4))).toEqual([210, 297]);

  // Even if the editor is left at once, the last change is saved.
  await press(page, 'T Testo');
  const drawn = await layers(page);
  await page.getByRole('link', { name: '← Progetti' }).click();
  await page.getByRole('heading', { name: 'Print Studio AI' }).waitFor();
  await page.goBack();
  await see(page, /QR tavolo #/);
  expect(await layers(page)).toEqual(drawn);
}, 60_000);

test('changes can be undone and redone, and a failed save loses nothing', async () => {
  const page = await orvetta.openAs(OWNER, EDITOR, DESK);
  // The QR code comes from the design that the first test saved, so this test can't run without
  // it.
  await see(page, /QR tavolo #/);
  const before = await layers(page);
  for (let index = 0; index < 45; index += 1) await page.keyboard.press('r');
  for (let index = 0; index < 50; index += 1) await page.keyboard.press('Control+z');
  // Of the 45 added rectangles 6 remain, so 39 steps could be undone. The other 11 presses must do
  // nothing, and redoing brings all 45 back.
  await expect.poll(async () => (await layers(page)).length).toBe(before.length + 6);
  for (let index = 0; index < 50; index += 1) await page.keyboard.press('Control+y');
  await expect.poll(async () => (await layers(page)).length).toBe(before.length + 45);

  await page.keyboard.press('Control+a');
  await page.keyboard.press('Delete');
  await see(page, 'Seleziona un oggetto');
  // Deleting everything counts as one step, so a single undo must bring back each layer.
  await page.keyboard.press('Control+z');
  await expect.poll(async () => (await layers(page)).length).toBe(before.length + 45);

  // Only saving fails here. Reading the project still works, so the error comes from the save
  // alone.
  await page.route('**/api/print-studio/projects/2', (route) =>
    route.request().method() === 'PUT' ? route.abort() : route.continue(),
  );
  await page.keyboard.press('Control+s');
  await see(page, 'Errore salvataggio');
  await page.unroute('**/api/print-studio/projects/2');
  await page.keyboard.press('Control+s');
  await see(page, 'Salvato');
  // The reload drops what the page holds in memory, so the layers counted next come from the saved
  // design.
  await page.reload();
  await expect.poll(async () => (await layers(page)).length).toBe(before.length + 45);
}, 60_000);

test('if a sheet is open in two windows, the second one asks before it overwrites the first', async () => {
  const [one, two] = await Promise.all([1, 2].map(() => orvetta.openAs(OWNER, EDITOR, DESK)));
  await Promise.all([one, two].map((page) => see(page!, /QR tavolo #/)));
  // The first window saves while the second still holds the older design, which makes the second
  // one's next save a conflict.
  await press(one!, 'T Testo');
  await see(one!, 'Salvato');
  const saved = await layers(one!);
  // The clock is replaced before the change, so that the delayed save runs on it. Two seconds of
  // fake time then bring up the question.
  await two!.clock.install({ time: Date.now() + 60_000 });
  await press(two!, '○ Cerchio');
  await two!.clock.runFor(2000);
  await press(two!, "Apri l'altra");
  // Opening the other version gives up the circle drawn here, so both windows show the same
  // layers.
  await expect.poll(() => layers(two!)).toEqual(saved);
});

test("on a phone, objects are added and moved, and a design that can't be read is not overwritten", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/print-studio/1/editor', PHONE);
  await press(page, 'Strumenti');
  await press(page, 'Aggiungi rettangolo');
  await see(page, 'Livelli (1)');
  await press(page, 'Chiudi');
  await press(page, 'Proprietà');
  const x = page.getByLabel('X (px)');
  expect(await x.inputValue()).toBe('100');
  await x.fill('400');
  await press(page, 'Chiudi');
  // Check the stored design first, because "Salvato" may still be shown for the rectangle.
  await expect.poll(() => projects(venueOf(orvetta.platform, 1)).get(1).canvasJson).toContain('"left":400');
  await see(page, /^Salvato$/);

  // Counts the attempts to save. The listener is added before the reload, so that a save made
  // while the page opens is counted too.
  let sent = 0;
  page.on('request', (request) => (sent += request.method() === 'PUT' ? 1 : 0));
  // Answers with a design that is cut off in the middle and can't be parsed. Saves are caught here
  // as well, so the stored project stays as it was.
  await page.route('**/api/print-studio/projects/1', (route) =>
    route.fulfill({
      json: {
        id: 1,
        name: 'Rotto',
        templateType: 'PLACEMAT',
        widthPx: 1587,
        heightPx: 1123,
        canvasJson: '{"objects":[',
      },
    }),
  );
  await page.reload();
  await see(page, /Il disegno salvato non si apre/);
  await press(page, 'Strumenti');
  expect(await page.getByRole('button', { name: 'Aggiungi testo' }).isDisabled()).toBe(true);
  // With the tools disabled and no save sent, the unreadable design can't be replaced by an empty
  // sheet.
  expect(sent).toBe(0);
});

test('on a phone, a second tap edits a text, however small it is', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/print-studio/1/editor', PHONE);
  await press(page, 'Strumenti');
  await press(page, 'Aggiungi testo');
  await press(page, 'Chiudi');
  const { x, y, width } = (await page.locator('.upper-canvas').boundingBox())!;
  // Converts sheet pixels to screen pixels, as the sheet is 1587 wide. On a canvas 320 wide the
  // scale is about 0.2, so the point 180, 92 is tapped near 36, 19.
  const scale = width / 1587;
  for (let touch = 0; touch < 2; touch += 1) {
    await page.touchscreen.tap(x + 180 * scale, y + 92 * scale);
  }
  // While a text is being edited, this selects its letters, and typing replaces them. Without
  // editing it would select objects, and the new text would not reach the layer.
  await page.keyboard.press('Control+a');
  await page.keyboard.type('Pescato');
  await press(page, 'Strumenti');
  await expect.poll(() => layers(page)).toContainEqual(expect.stringContaining('Pescato'));
});

test("a colour that a sheet can't have is marked, and does not change the sheet", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/print-studio/1/editor', PHONE);
  await press(page, 'Strumenti');
  const color = page.getByLabel('Colore foglio', { exact: true });
  // Both words are valid in CSS, but neither names a colour of its own that a sheet could be
  // given.
  for (const text of ['transparent', 'inherit']) {
    await color.fill(text);
    await color.blur();
    await see(page, 'Scrivi un colore, ad esempio #1a73e8.');
  }
  // The picker must still show white, so the rejected words were not applied.
  expect(await page.getByLabel('Colore foglio: scegli').inputValue()).toBe('#ffffff');
});

test('a stored sheet opens without a missing picture, gets its QR codes back, and loses nothing when it is saved', async () => {
  const venue = venueOf(orvetta.platform, 1);
  const lost = { type: 'Image', left: 40, top: 200, width: 300, height: 200, scaleX: 0.5, scaleY: 0.5 };
  // The QR object below carries this table's id in its name, while its layer shows the table
  // number, 97.
  const table = addTable(venue, { tableNumber: 97 });
  // Neither picture can be loaded. The QR code's blob address was only valid in the page that made
  // it, so the code has to be drawn again from the table in its name.
  const design = {
    backgroundColor: '#ffffff',
    objects: [
      { type: 'Textbox', text: 'Pranzo della domenica', left: 40, top: 40, width: 400 },
      { ...lost, src: '/media/uploads/gone.png' },
      { ...lost, top: 500, name: `qr-table-${table.id}`, src: 'blob:http://localhost/gone' },
    ],
  };
  projects(venue).change(2, { canvasJson: JSON.stringify(design) });
  const page = await orvetta.openAs(OWNER, EDITOR, DESK);
  await see(page, /^Un'immagine non si carica/);
  await see(page, 'QR tavolo #97');
  // The list shows the topmost object first, so it runs opposite to the stored objects. Only the
  // first line of each entry is compared.
  expect((await layers(page)).map((layer) => layer.split('\n')[0])).toEqual([
    'QR tavolo #97',
    'Immagine',
    'Pranzo della domenica',
  ]);
  await page.getByText('⬇ Scarica').click();
  // A missing picture must not stop the download. The size check rules out an empty or nearly
  // empty file.
  expect((await download(page, 'PNG — alta risoluzione')).bytes.length).toBeGreaterThan(10_000);

  await press(page.locator('.print-layers'), 'Immagine');
  // Saving needs a change, and moving the missing picture also shows that it can still be edited.
  await page.getByLabel('X (px)').fill('90');
  await page.getByLabel('X (px)').blur();
  await see(page, 'Salvato');
  const { objects } = JSON.parse(projects(venue).get(2).canvasJson ?? '');
  // The missing picture keeps its address, size and scale, and only its position changes from 40
  // to 90. The QR code is now stored with its image data inside the design, so it no longer
  // depends on a blob address.
  expect(objects).toMatchObject([
    { text: 'Pranzo della domenica' },
    { ...lost, left: 90, src: expect.stringContaining('/media/uploads/gone.png') },
    { left: 40, top: 500, src: expect.stringContaining('data:') },
  ]);
});
