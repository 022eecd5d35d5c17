/*
 * Checks the page for categories and subcategories from several sides: adding, sorting, renaming
 * and deleting, on a desk and on a phone. Each test acts through the browser and then compares the
 * page with the platform's stored data, mostly by polling, because saving goes on after the click.
 * Several tests open two windows for the same owner, to show that a window with old data doesn't
 * undo what the other one saved. Failures are planned on the platform just before the action that
 * should meet them.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { categories, subCategories } from '../../platform/menu/catalogue';
import { writePng } from '../../platform/kit/png';
import { staffAccounts, staffRoles, venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { PHONE } from '../support/orvetta';
import { seeMakeWay } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

const OWNER = 'titolare@osteria.example';
const PAGE = '/admin/categories';

const venue = () => venueOf(orvetta.platform, 1);
/**
 * Looks the name up in the current data at each call, so after a rename the old name gives
 * undefined.
 */
const stored = (name: string) => categories(venue()).find((category) => category.name === name);
/**
 * Sorts with the app's own comparison, so the stored order can be compared directly with the order
 * on the page.
 */
const storedOrder = () =>
  categories(venue())
    .all()
    .toSorted(byDisplayOrder)
    .map(({ name }) => name);

/** Finds the row of a category or subcategory. */
const row = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
/**
 * The card encloses the whole category with its options and subcategories, so a search inside it
 * can't hit a subcategory of the same name elsewhere.
 */
const card = (page: Page, name: string) =>
  page.getByRole('group', { name: `Categoria ${name}`, exact: true });
const nameField = (line: Locator) => line.getByRole('textbox');
/**
 * Reads the values of the fields, because the names are typed text and not page content. It
 * doesn't wait for the list and gives an empty array if nothing is there yet, so callers must
 * poll.
 */
const shownOrder = (page: Page) =>
  page
    .getByRole('list', { name: 'Categorie', exact: true })
    .getByLabel('Nome categoria')
    .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value));
/**
 * Enter saves the name. Without it the new text would only stand in the field.
 */
async function rename(line: Locator, name: string): Promise<void> {
  await nameField(line).fill(name);
  await nameField(line).press('Enter');
}

/**
 * Sends the event a window gets when its user returns to it. The tests use it where a window
 * should pick up changes made elsewhere.
 */
const comeBack = (page: Page) => page.evaluate(() => window.dispatchEvent(new Event('focus')));

/**
 * Draws a chessboard with squares of 128 pixels, since x >> 7 divides by 128. Points (0, 0) and
 * (128, 128) get true, and (128, 0) gets false because 1 and 0 differ.
 */
const photo = (width: number, height: number) => ({
  name: 'forno.png',
  mimeType: 'image/png',
  buffer: Buffer.from(writePng(width, height, (x, y) => (x >> 7) % 2 === (y >> 7) % 2)),
});

test('an owner adds a category with a photo and a subcategory, and finds them after a reload', async () => {
  const page = await orvetta.openAs(OWNER, PAGE);
  await page.getByRole('button', { name: '+ Aggiungi categoria' }).click();
  // Enter with an empty name must show the reason and leave the cursor in the name field, because
  // the next typing goes there without a click.
  await page.keyboard.press('Enter');
  await page.getByText('Scrivi il nome della categoria.').waitFor();
  await page.keyboard.type('Fritti');
  await page.getByLabel('Stazione cucina (KDS)').selectOption('Cucina calda');
  // A double click must not create the category twice. The count of "Fritti" after the reload
  // checks this.
  await page.getByRole('button', { name: 'Crea categoria' }).dblclick();
  const fritti = card(page, 'Fritti');
  await fritti.waitFor();
  await expect.poll(() => fritti.evaluate((element) => element.matches(':focus'))).toBe(true);

  await fritti.getByRole('button', { name: 'Opzioni' }).click();
  // The photo is 2:1 but the stored picture is far wider, so it has to be cropped before the
  // upload.
  await fritti.locator('input[type=file]').setInputFiles(photo(3000, 1500));
  // Zoom in until the photo fills the frame.
  const larger = page.getByRole('button', { name: 'Ingrandisci' });
  await page.locator('.crop-stage__window').waitFor();
  for (let press = 0; press < 10; press += 1) await larger.click();
  await page.getByRole('button', { name: 'Carica sul server' }).click();
  await fritti.getByAltText('anteprima sfondo').waitFor();
  // The field accepts a CSS colour name, and the store gets its hex form, #ff6347.
  await fritti.getByLabel('Colore pannello contenuto', { exact: true }).fill('tomato');
  await fritti.getByRole('button', { name: 'Salva opzioni categoria' }).click();
  await page.getByText('Categoria aggiornata.').waitFor();

  await fritti.getByRole('button', { name: '+ Sottocategoria' }).dblclick();
  // Wait until the new name field has the focus, because the keyboard types into whatever is
  // focused. The typed letters must replace the proposed name, not be added to it.
  await nameField(row(page, 'Nuova sottocategoria')).and(page.locator(':focus')).waitFor();
  await page.keyboard.type('Di mare');
  await page.keyboard.press('Enter');
  await fritti.getByRole('group', { name: 'Di mare' }).waitFor();
  await expect.poll(() => subCategories(venue()).all().at(-1)?.name).toBe('Di mare');

  // After a reload the page can only show what was really saved.
  await page.reload();
  await fritti.getByRole('group', { name: 'Di mare' }).waitFor();
  expect(storedOrder().filter((name) => name === 'Fritti')).toHaveLength(1);
  const { id, backgroundImageUrl, ...category } = stored('Fritti')!;
  expect(category).toMatchObject({ kdsStation: 'Cucina calda', backgroundColor: '#ff6347' });
  expect(subCategories(venue()).where(({ categoryId }) => categoryId === id)).toHaveLength(1);
  // Load the saved picture in the browser and decode it to get its real size. The photo of 3000 ×
  // 1500 must have become 1200 × 280.
  const size = await page.evaluate(async (address) => {
    const { width, height } = await createImageBitmap(await (await fetch(address)).blob());
    return [width, height];
  }, backgroundImageUrl);
  expect(size).toEqual([1200, 280]);
});

test('categories can be sorted by mouse, touch and keyboard', async () => {
  const page = await orvetta.openAs(OWNER, PAGE, { viewport: { width: 1024, height: 1200 }, hasTouch: true });
  const handle = (name: string) =>
    row(page, name).getByRole('button', { name: 'Trascina per riordinare' }).first();
  // A bounding box is measured from the window's edge, so the element must be scrolled into view
  // first, or the mouse would go to a point outside the window.
  const centre = async (place: Locator) => {
    await place.scrollIntoViewIfNeeded();
    const { x, y, width, height } = (await place.boundingBox())!;
    return { x: x + width / 2, y: y + height / 2 };
  };
  // Waits for the store, then the page, then the handle. The handle must be enabled again before
  // the next move starts. Only the first four categories are compared, so those further down don't
  // matter.
  const settled = async (names: string[]) => {
    await expect.poll(() => storedOrder().slice(0, 4)).toEqual(names);
    await expect.poll(async () => (await shownOrder(page)).slice(0, 4)).toEqual(names);
    await expect.poll(() => handle('Primi').getAttribute('aria-disabled')).toBe('false');
  };
  const drag = async (name: string, placeOf: string) => {
    // Scroll to both handles before measuring them, because scrolling moves them.
    await centre(handle(placeOf));
    const from = await centre(handle(name));
    const to = await centre(handle(placeOf));
    await page.mouse.move(from.x, from.y);
    await page.mouse.down();
    // Move in eight steps, so that the page gets moves along the way as from a real hand, not one
    // jump.
    await page.mouse.move(to.x, to.y, { steps: 8 });
    await seeMakeWay(handle(placeOf));
    await page.mouse.up();
  };

  // Dragging a subcategory changes only the order of the subcategories: the categories must still
  // be in their first order afterwards.
  await drag('Caldi', 'Freddi');
  const below = () => subCategories(venue()).all().toSorted(byDisplayOrder)[0]?.name;
  await expect.poll(below).toBe('Caldi');
  await settled(['Antipasti', 'Primi', 'Secondi', 'Contorni']);

  await page.getByRole('button', { name: 'Comprimi tutto' }).click();
  // Dropping the first category on the fourth moves it to fourth place, and the three between each
  // go up by one.
  await drag('Antipasti', 'Contorni');
  await settled(['Primi', 'Secondi', 'Contorni', 'Antipasti']);

  // Playwright's own touchscreen can only tap, so the drag is sent through the DevTools protocol,
  // which exists only in Chromium.
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  const above = await centre(handle('Primi'));
  const start = await centre(handle('Contorni'));
  await touch('touchStart', [start]);
  // The finger rests until the page marks the category as dragged. Only then may it move.
  await page.locator('[data-dragged]').waitFor();
  // Goes straight up in four equal parts. From a start at 600 to a target at 200, the finger
  // passes 500, 400 and 300.
  for (const part of [0.25, 0.5, 0.75, 1])
    await touch('touchMove', [{ x: start.x, y: start.y + (above.y - start.y) * part }]);
  await seeMakeWay(handle('Primi'));
  await touch('touchEnd', []);
  await settled(['Contorni', 'Primi', 'Secondi', 'Antipasti']);

  // The handle is focused once for both presses, so it must keep the focus while its category
  // moves.
  await handle('Primi').focus();
  await page.keyboard.press('ArrowDown');
  await settled(['Contorni', 'Secondi', 'Primi', 'Antipasti']);
  await page.keyboard.press('ArrowDown');
  await settled(['Contorni', 'Secondi', 'Antipasti', 'Primi']);
  await row(page, 'Antipasti').getByRole('button', { name: 'Sposta categoria su' }).click();
  await settled(['Contorni', 'Antipasti', 'Secondi', 'Primi']);

  // Expanded, the list is longer than the window, so the last place can only be reached by
  // scrolling.
  await page.getByRole('button', { name: 'Espandi tutto' }).click();
  const { x, y } = await centre(handle('Contorni'));
  // The furthest the page can scroll: its full height less the height of the window.
  const end = await page.evaluate(() => document.documentElement.scrollHeight - innerHeight);
  await page.mouse.move(x, y);
  await page.mouse.down();
  // The window is 1200 pixels high, so the mouse stops 5 pixels above its lower edge. From there
  // the page must scroll to the end by itself.
  await page.mouse.move(x, 1195, { steps: 8 });
  await expect.poll(() => page.evaluate(() => scrollY)).toBeGreaterThanOrEqual(end);
  // While it is held at the window's edge, the category stays over the last one.
  await page.waitForTimeout(700);
  await page.mouse.up();
  await expect.poll(() => storedOrder().at(-1)).toBe('Contorni');
});

/** Opens the page in two windows, and waits until both show the categories. */
async function openTwice(): Promise<[mine: Page, hers: Page]> {
  // Opened one after the other, but both before any change, so each window starts with the same
  // data.
  const windows = [await orvetta.openAs(OWNER, PAGE), await orvetta.openAs(OWNER, PAGE)] as const;
  for (const page of windows) await row(page, 'Dolci').waitFor();
  return [...windows];
}

test('when two owners change the same category, both changes are kept', async () => {
  // With German among the menu languages, the options also have a field for the German name.
  restaurants(orvetta.platform).change(1, { menuLocales: ['it', 'en', 'de'] });
  const [mine, hers] = await openTwice();
  // Open both options before anything is saved, so that each form starts from the old values.
  for (const page of [mine, hers]) await row(page, 'Pizze').getByRole('button', { name: 'Opzioni' }).click();
  await hers.getByLabel('Colore pannello contenuto', { exact: true }).fill('#fff3cd');
  await hers.locator('input[lang=en]').fill('Pizza');
  await mine.locator('input[lang=de]').fill('Pizzen');
  await mine.getByLabel('Stazione cucina (KDS)').selectOption('Bar');
  await rename(row(mine, 'Pizze'), 'Le pizze');
  // The second window saves last, with a form that knows nothing of the first one's changes. If it
  // sent all its fields, the station would be reset and the German name lost. It may only send
  // what was changed in it.
  for (const page of [mine, hers]) {
    await page.getByRole('button', { name: 'Salva opzioni categoria' }).click();
    await page.getByText('Categoria aggiornata.').waitFor();
  }
  expect(stored('Le pizze')).toMatchObject({
    kdsStation: 'Bar',
    backgroundColor: '#fff3cd',
    nameTranslations: { en: 'Pizza', de: 'Pizzen' },
  });

  // The second window already shows the name given in the first one, without a reload.
  await rename(row(hers, 'Le pizze'), 'Pizze');
  await expect.poll(() => stored('Pizze')).toBeTruthy();
  await comeBack(mine);
  await row(mine, 'Pizze').waitFor();
});

test('when two owners move categories, both moves are kept', async () => {
  const [mine, hers] = await openTwice();
  // If the order was A, B … Y, Z, one window makes it B, A … and the other, still showing the old
  // order, moves Z above Y. The result must be B, A … Z, Y.
  const before = storedOrder();
  const [first = '', second = ''] = before;
  const last = before.at(-1)!;
  await row(hers, first).getByRole('button', { name: 'Sposta categoria giù' }).click();
  await expect.poll(() => storedOrder()[0]).toBe(second);
  // This window still shows the first category in its old place.
  await row(mine, last).getByRole('button', { name: 'Sposta categoria su' }).click();
  await expect.poll(() => storedOrder().at(-2)).toBe(last);
  // Saving the whole list as the first window shows it would have put the first category back on
  // top.
  expect(storedOrder().slice(0, 2)).toEqual([second, first]);
});

test('a refused category name stays in its field with the reason, and a press right after typing is not lost', async () => {
  const page = await orvetta.openAs(OWNER, PAGE);
  // Keep the id, because the name changes during the test.
  const { id } = stored('Secondi')!;
  const secondi = row(page, 'Secondi');
  orvetta.platform.disturbances.plan('PUT', `/api/categories/${id}`, {
    status: 409,
    body: { message: 'Una categoria si chiama già così.' },
  });
  // The platform refuses the name, so the field keeps the typed text for correction and is marked
  // as invalid.
  await rename(secondi, 'Primi');
  await page.getByText('Una categoria si chiama già così.').waitFor();
  expect(await nameField(secondi).inputValue()).toBe('Primi');
  expect(await nameField(secondi).getAttribute('aria-invalid')).toBe('true');

  // The slow answer keeps the rename under way while the next button is pressed.
  orvetta.platform.disturbances.plan('PUT', `/api/categories/${id}`, { delay: 300 });
  await nameField(secondi).fill('Secondi piatti');
  // No Enter here: the press itself takes the focus from the name field. Both the new name and the
  // switch must be saved.
  await secondi.getByRole('button', { name: 'Attiva' }).click();
  await expect
    .poll(() => categories(venue()).get(id))
    .toMatchObject({ name: 'Secondi piatti', active: false });

  // A name of spaces only counts as empty. Unlike a name refused by the platform, it is replaced
  // by the last saved one.
  await nameField(row(page, 'Secondi piatti')).fill(' ');
  await page.keyboard.press('Enter');
  await page.getByText('Il nome categoria non può essere vuoto.').waitFor();
  expect(await nameField(row(page, 'Secondi piatti')).inputValue()).toBe('Secondi piatti');
});

test("a category from the assistant appears at once, and categories that can't be loaded don't look like an empty list", async () => {
  const [page, hers] = await openTwice();
  await page.getByRole('button', { name: 'Apri assistente AI' }).click();
  await page.getByLabel("Messaggio per l'assistente").fill('Crea la categoria Zuppe di mare');
  await page.keyboard.press('Enter');
  // This window gets no focus event: the category made by its assistant must appear without one.
  // The other window only learns of it on return.
  await row(page, 'Zuppe di mare').waitFor();
  await comeBack(hers);
  await row(hers, 'Zuppe di mare').waitFor();

  // The third request succeeds again, so the page can recover.
  orvetta.platform.disturbances.plan('GET', '/api/sub-categories', { status: 500, times: 2 });
  const late = await orvetta.openAs(OWNER, PAGE);
  await late.getByRole('button', { name: 'Riprova' }).click();
  await row(late, 'Zuppe di mare').waitFor();
  expect(await late.getByText('Nessuna categoria').count()).toBe(0);
});

test('categories added, renamed, moved and deleted on the phone are updated at the desk', async () => {
  // The desk is opened before the phone changes anything, so it starts with the old list.
  const desk = await orvetta.openAs(OWNER, PAGE);
  await row(desk, 'Pizze').waitFor();
  const phone = await orvetta.openAs(OWNER, PAGE, PHONE);
  const sheet = phone.getByRole('dialog');

  await phone.getByRole('button', { name: '+ Categoria' }).click();
  // The sheet must have put the cursor in the name field before the typing starts, or letters
  // would be lost.
  await expect
    .poll(() => sheet.getByLabel('Nome categoria').evaluate((field) => field.matches(':focus')))
    .toBe(true);
  await phone.keyboard.type('Panini');
  await sheet.getByRole('button', { name: '+ Sottocategoria' }).click();
  await sheet.getByLabel('Nome sottocategoria').fill('Caldi');
  // The way back carries the name just typed, although Enter was never pressed.
  await sheet.getByRole('button', { name: '← Panini' }).click();
  await sheet.getByRole('button', { name: 'Caldi' }).waitFor();
  // A new category starts in last place, so one step up makes it the last but one.
  await sheet.getByRole('button', { name: 'Sposta su' }).click();
  await expect.poll(() => storedOrder().at(-2)).toBe('Panini');
  await comeBack(desk);
  await card(desk, 'Panini').getByRole('group', { name: 'Caldi' }).waitFor();

  // Closing the sheet right after typing must not lose the new name.
  await sheet.getByLabel('Nome categoria').fill('Piadine');
  await phone.keyboard.press('Escape');
  await phone.getByRole('button', { name: 'Piadine' }).click();
  await sheet.getByRole('button', { name: 'Elimina categoria' }).click();
  // Wait until the rename is stored, because the id is looked up by the new name.
  await expect.poll(() => stored('Piadine')).toBeDefined();
  const { id } = stored('Piadine')!;
  // Only the first deletion fails. The question must stay open with the reason, so that the same
  // button can be pressed again.
  orvetta.platform.disturbances.plan('DELETE', `/api/categories/${id}`, { status: 500 });
  await sheet.getByRole('button', { name: 'Sì, elimina' }).click();
  await sheet.getByText('Eliminazione non riuscita.').waitFor();
  await sheet.getByRole('button', { name: 'Sì, elimina' }).click();
  await sheet.waitFor({ state: 'detached' });
  await expect.poll(() => stored('Piadine')).toBeUndefined();
});

test('staff who may only change subcategories can see the categories', async () => {
  const [role] = staffRoles(venue()).all();
  const member = staffAccounts(orvetta.platform).find(({ roleId }) => roleId === role?.id)!;
  // Change the role before its member opens the page, so that the page starts with this one
  // permission.
  staffRoles(venue()).change(role!.id, { permissionCodes: ['MENU_SUBCATEGORIES'] });
  const page = await orvetta.openAs(member.email, PAGE);
  const antipasti = card(page, 'Antipasti');
  await antipasti.getByRole('button', { name: '+ Sottocategoria' }).waitFor();
  // The subcategories keep their name fields, while the categories are shown without any field to
  // edit.
  expect(await antipasti.getByLabel('Nome sottocategoria').count()).toBe(2);
  expect(await page.getByLabel('Nome categoria').count()).toBe(0);
  expect(await page.getByRole('button', { name: '+ Aggiungi categoria' }).count()).toBe(0);
});
