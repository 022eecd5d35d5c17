/*
 * Checks which sections each staff role finds in the web menu and in the phone's tab bar with its
 * "Altro" sheet, and how they are reached: by address, keyboard, search or Back. readMenu and
 * readPhoneMenu turn the two menus into lists of names, which the tests compare with fixed lists
 * or with the texts that walk came across. Other tests change the platform's records directly and
 * wait for the open page to follow. They all share one environment, so the test that hides
 * sections shows them again at its end.
 */
import type { Page } from 'playwright-core';
import { describe, expect, test } from 'vitest';
import { customization } from '../../platform/admin/staffFrame';
import { hotelStays } from '../../platform/hotel/stayRecords';
import { orders } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { OWNER } from '../hotel/belvedere';
import { DESK, PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

/** A page that every role may open, so that the test can read the menu next to it. */
const OPEN_TO_ALL = '/admin/app';

const OSTERIA = 1;
const HOTEL = 2;

/**
 * Cuts everything before the first letter, so an entry with a pictogram and a space before "Sale"
 * becomes just "Sale". The names can then be compared without their pictures.
 */
const withoutPicture = (name: string) => name.replace(/^\P{L}+/u, '');

/** Waits for the venue's record: some menu entries depend on it, and it may arrive after the menu is rendered. */
const venueIsRead = (page: Page) =>
  page.waitForFunction(() => performance.getEntriesByName(`${location.origin}/api/restaurant/me`).length > 0);

/** Expands each section of the web menu, and returns the names of all entries. */
async function readMenu(page: Page): Promise<string[]> {
  await venueIsRead(page);
  const menu = page.getByRole('navigation', { name: 'Sezioni' });
  await menu.getByRole('link', { name: 'Il mio account' }).waitFor();
  // Reading all texts doesn't wait for anything, so the line above first waits for an entry that
  // every role has. The set starts with what is visible before any click.
  const names = new Set(await menu.getByRole('link').allTextContents());
  for (const section of await menu.locator('button[aria-expanded]').all()) {
    // A click also closes a section that was open already. Names are therefore gathered before the
    // first click and after each one, and the set drops the repeats.
    await section.click();
    for (const name of await menu.getByRole('link').allTextContents()) names.add(name);
  }
  return [...names].map(withoutPicture);
}

/** Returns the sections in the phone's tab bar, and the rows of its "Altro" sheet. */
async function readPhoneMenu(page: Page): Promise<{ bar: string[]; more: string[] }> {
  await venueIsRead(page);
  const bar = page.getByRole('navigation', { name: "Sezioni dell'app" });
  await bar.getByRole('button', { name: 'Altro' }).click();
  const sheet = page.getByRole('dialog', { name: 'Altro' });
  // The rows are read without waiting, so one that every role has must be there first.
  await sheet.getByText('Il mio account').waitFor();
  const more = await sheet.locator('.m-more button').allTextContents();
  // Closes the sheet again before the tab bar behind it is read.
  await page.keyboard.press('Escape');
  return { bar: await bar.getByRole('link').allTextContents(), more };
}

/**
 * Entries that every role gets, whatever its permissions. The expected lists below add them to
 * what is special to the role.
 */
const FOR_ALL = ["Scarica l'app", 'Il mio account'];

// In the table, "menu" holds the web entries of a role, "bar" the tabs on the phone and "more" the
// rows of the sheet. Entries that all roles share are left out there and added in the checks.
describe('staff only see the sections of their role, on the web and on the phone', () => {
  test.each([
    {
      email: 'sala@osteria.example',
      menu: ['Tavoli', 'Sale', 'Pagina prenotazioni', 'Prenotazioni tavoli', 'Ordini', 'Ordini in ritiro'],
      bar: ['Sala', 'Cucina', 'Prenot.'],
      more: ['Tavoli', 'Pagina prenotazioni'],
    },
    {
      email: 'cucina@osteria.example',
      menu: ['Ordini', 'Ordini in ritiro'],
      bar: ['Cucina'],
      more: [],
    },
    {
      email: 'cassa@osteria.example',
      menu: ['Pagamenti e scontrino digitale'],
      bar: ['Cassa'],
      more: [],
    },
  ])('$email', async ({ email, menu, bar, more }) => {
    const desk = await orvetta.openAs(email, OPEN_TO_ALL, DESK);
    // Both lists are sorted, so the order doesn't matter, but one entry too many fails just like a
    // missing one.
    expect((await readMenu(desk)).toSorted()).toEqual(['Profilo', ...menu, ...FOR_ALL].toSorted());

    const phone = await orvetta.openAs(email, OPEN_TO_ALL, PHONE);
    // Here nothing is sorted, so the order of the tabs and rows counts too.
    expect(await readPhoneMenu(phone)).toEqual({
      bar,
      more: ['Profilo del locale', ...more, ...FOR_ALL, 'Licenze open source'],
    });
  });
});

test.each([
  { frame: 'web', options: DESK, path: '/admin/categories', label: 'Categorie e sottocategorie' },
  { frame: 'phone', options: PHONE, path: '/admin/tables', label: 'Tavoli' },
])("a section's address only opens with permission ($frame)", async ({ options, path, label }) => {
  // The cook may open neither of the two sections. The page names the refused one and offers a
  // link to one that this role can open, which is the orders.
  const page = await orvetta.openAs('cucina@osteria.example', path, options);
  await page.getByText(`«${label}» è riservata a chi ha il permesso corrispondente.`).waitFor();
  await page.getByRole('link', { name: 'Torna a una sezione che puoi aprire' }).click();
  await expect.poll(() => page.url()).toContain('#/admin/orders');
});

test('a new order marks its section within half a minute, until the section is opened', async () => {
  // The picture comes first because the page's clock has to be replaced before the app starts its
  // timers.
  const page = await orvetta.openAs('cucina@osteria.example', '/icon.svg', DESK);
  await page.clock.install();
  const seen = page.waitForResponse('**/api/badges/orders/seen');
  await page.goto(`${orvetta.origin}/admin/orders`);
  // The existing orders must be marked as seen before the new one is added, or that late mark
  // could clear the new order too.
  await seen;
  const link = page.getByRole('link', { name: 'Ordini', exact: true });
  await link.waitFor();
  // Changing only the hash leaves the section without a reload, so the app and its timers go on
  // running.
  await page.evaluate((path) => (location.hash = path), OPEN_TO_ALL);
  await page.getByRole('heading', { name: "Scarica l'app" }).waitFor();
  await page.getByRole('button', { name: 'SALA & CASSA', exact: true }).click();

  const { clock } = orvetta.platform;
  orders(venueOf(orvetta.platform, OSTERIA)).add({
    tableNumber: 4,
    status: 'PENDING',
    createdAt: clock.now().toISOString(),
    items: [],
    total: 12,
    orderType: 'TABLE',
  });
  // Lets 30 seconds pass on the page's clock at once, and its timers fire on the way. The platform
  // has a clock of its own, which stays as it is.
  await page.clock.runFor(30_000);
  await page.getByTitle('1 nuovo ordine da accettare').waitFor();
  await page.getByRole('link', { name: /^Ordini Ci sono nuovi ordini/ }).click();
  // While the notice is there, the link's name is longer than "Ordini". This exact match therefore
  // only succeeds once the mark is gone.
  await link.waitFor();
  expect(page.url()).toContain('#/admin/orders');
});

test('clicking the dot of a new room booking refreshes the open board, and clears the dot', async () => {
  const page = await orvetta.openAs(OWNER, '/icon.svg', DESK);
  await page.clock.install();
  await page.goto(`${orvetta.origin}/admin/hotel/stays`);
  await page.getByText('Elena Marchetti').waitFor();

  const hotel = venueOf(orvetta.platform, HOTEL);
  // Copies an existing booking without its id, so that the new record doesn't repeat it. Only the
  // guest's name and the unseen state differ.
  const { id: _, ...booked } = hotelStays(hotel).find(({ guestName }) => guestName === 'Elena Marchetti')!;
  hotelStays(hotel).add({ ...booked, guestName: 'Ada Neri', viewed: false });
  await page.clock.runFor(30_000);
  const dot = page.getByTitle('1 nuova prenotazione camera');
  // The board is open already, so the click doesn't change the page. The new guest can only appear
  // if the board is loaded again.
  await dot.click();
  await page.getByText('Ada Neri').waitFor();
  await expect.poll(() => dot.count()).toBe(0);
});

test('sections that the owner hides disappear for all staff, on the web and on the phone', async () => {
  const panel = customization(venueOf(orvetta.platform, OSTERIA));
  // The account is on the list too, yet it must stay: readMenu waits for that entry, and the
  // phone's expected rows still contain it.
  panel.change({ hiddenKeys: ['reservations', 'tables', 'account'] });

  const owner = await readMenu(await orvetta.openAs('titolare@osteria.example', OPEN_TO_ALL, DESK));
  expect(owner).toContain('Sale');
  expect(owner).not.toContain('Tavoli');
  expect(owner).not.toContain('Prenotazioni tavoli');

  const waiter = await orvetta.openAs('sala@osteria.example', OPEN_TO_ALL, PHONE);
  // Compared with the waiter's usual lists, "Prenot." is missing from the bar and "Tavoli" from
  // the sheet.
  expect(await readPhoneMenu(waiter)).toEqual({
    bar: ['Sala', 'Cucina'],
    more: ['Profilo del locale', 'Pagina prenotazioni', ...FOR_ALL, 'Licenze open source'],
  });
  // Later tests use the same venue and expect its full menu.
  panel.change({ hiddenKeys: [] });
});

/** Presses Tab this many times, and Enter on collapsed sections. Returns the texts that had the focus. */
async function walk(page: Page, steps: number): Promise<Set<string>> {
  const reached = new Set<string>();
  for (let step = 0; step < steps; step += 1) {
    await page.keyboard.press('Tab');
    const { text, closed } = await page.evaluate(() => {
      const { activeElement: element } = document;
      return {
        text: element?.textContent ?? '',
        closed: element?.getAttribute('aria-expanded') === 'false',
      };
    });
    // Names are cut in the same way as in readMenu, so that the two can be compared.
    reached.add(withoutPicture(text));
    // Opens the section, so that the next Tabs go through its entries instead of passing over
    // them.
    if (closed) await page.keyboard.press('Enter');
  }
  return reached;
}

describe('all menu entries can be reached with the keyboard', () => {
  test('on the web', async () => {
    const page = await orvetta.openAs('titolare@osteria.example', OPEN_TO_ALL, DESK);
    // At 1024 px the menu is a drawer, at 1440 px it is next to the page.
    for (const width of [1024, 1440]) {
      await page.setViewportSize({ width, height: 900 });
      // Loads the page afresh at this width, so that the second walk doesn't go on from where the
      // first left the focus.
      await page.reload();
      await page.getByRole('heading', { name: "Scarica l'app" }).waitFor();
      await venueIsRead(page);
      // Waits only until the entry exists, as it needn't be visible while the drawer is closed.
      await page.getByText('Il mio account').waitFor({ state: 'attached' });
      // The walk comes before readMenu, whose clicks would open sections and move the focus. 100
      // steps leave room for the elements that aren't menu entries.
      const reached = await walk(page, 100);
      for (const name of await readMenu(page)) expect(reached).toContain(name);
    }
  });

  test('on the phone', async () => {
    const page = await orvetta.openAs('titolare@osteria.example', OPEN_TO_ALL, PHONE);
    await page.getByRole('link', { name: 'Sala', exact: true }).waitFor();
    await venueIsRead(page);
    const reached = await walk(page, 70);
    // The walk can leave the sheet open, and readPhoneMenu has to press the button that opens it.
    await page.keyboard.press('Escape');
    const { bar, more } = await readPhoneMenu(page);
    for (const name of [...bar, ...more]) expect(reached).toContain(name);
  });
});

test('on the phone, the search finds sections regardless of case and accents, and opens them', async () => {
  const page = await orvetta.openAs('titolare@osteria.example', OPEN_TO_ALL, PHONE);
  await page.getByRole('button', { name: 'Altro' }).click();
  const sheet = page.getByRole('dialog', { name: 'Altro' });
  const search = sheet.getByLabel('Cerca una sezione');

  await search.fill('xyz');
  await sheet.getByText('Nessuna sezione trovata per «xyz».').waitFor();
  // The search also finds sections that have no place in the tab bar.
  await search.fill('magazz');
  expect(await sheet.locator('.m-more button').allTextContents()).toEqual(['Magazzino e spese']);
  // Capitals and a missing accent at once: "VISIBILITA" must still find "visibilità".
  await search.fill('VISIBILITA');
  expect(await sheet.locator('.m-more button').allTextContents()).toEqual(['SEO e visibilità']);

  await sheet.getByRole('button', { name: 'SEO e visibilità' }).click();
  await page.getByRole('heading', { name: 'SEO e visibilità' }).waitFor();
});

test('after the Back button, the menu expands the section of the current page', async () => {
  const page = await orvetta.openAs('titolare@osteria.example', '/admin/dishes');
  const menu = page.getByRole('navigation', { name: 'Sezioni' });
  await menu.locator('[aria-current=page]').waitFor();
  // Opens another section before leaving, so that the menu isn't simply as it was when the page
  // comes back.
  await menu.locator('button[aria-expanded=false]').last().click();
  await page.goto(`${orvetta.origin}/#${OPEN_TO_ALL}`);
  await page.getByRole('heading', { name: 'Voci menu' }).waitFor({ state: 'detached' });
  await page.goBack();
  // Exactly one entry may be marked as the current page. The menu calls it "Listino", while the
  // page's own heading is "Voci menu".
  await expect
    .poll(() => menu.locator('[aria-current=page]').allTextContents())
    .toEqual([expect.stringContaining('Listino')]);
});
