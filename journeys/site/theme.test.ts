/*
 * Edits the website's theme, navigation bar and booking button, which share one admin page but are
 * saved separately. Colours are followed from the form to the stored theme, the preview, the phone
 * and the public website. A recurring pattern is to keep storedTheme from the start and compare it
 * at the end, to prove that trying, discarding or refusing something stored nothing. Other tests
 * change the record behind the open page and check how the two edits are combined.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { reservationConfig } from '../../platform/reservations/reservationConfig';
import { describeBookingCta, describeNav } from '../../platform/site/navigation';
import { sitePages } from '../../platform/site/site';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { parseSiteTheme } from '../../src/site/theme/siteTheme';
import { presetOf, siteThemePresets } from '../../src/site/theme/themePresets';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const THEME = '/admin/site/theme';

const storedTheme = () => parseSiteTheme(restaurants(orvetta.platform).get(1).themeColors);
/**
 * Clicks the panel's heading and returns nothing, so callers look up the fields on the whole page.
 * The title must match exactly, as one heading can be part of another.
 */
const openPanel = (page: Page, title: string) =>
  page.getByRole('heading', { name: title, exact: true }).click();
const backgroundOf = (page: Page, selector: string) =>
  page
    .locator(selector)
    .first()
    .evaluate((element) => getComputedStyle(element).backgroundColor);

/**
 * The wait begins before the click, so that a quick answer isn't missed. It needs a PUT to be
 * sent, so it only suits saves that the form accepts.
 */
async function saveTheme(page: Page): Promise<void> {
  const answer = page.waitForResponse((response) => response.request().method() === 'PUT');
  await page.getByRole('button', { name: 'Salva tema' }).first().click();
  await answer;
}

test('a theme with a custom colour is the same on desktop, phone and website, and stays readable', async () => {
  const page = await orvetta.openAs(OWNER, THEME);
  await page.getByRole('button', { name: /^Oro e notte/ }).click();
  await openPanel(page, 'Sezione Benvenuti');
  // This dark grey isn't readable in the chosen palette: the record below holds the light #f8fafc
  // in its place, while the colour of the bar is stored as typed.
  await page.getByLabel('Titolo Benvenuti', { exact: true }).fill('#333');
  await openPanel(page, 'Navbar');
  await page.getByLabel('Colore barra', { exact: true }).fill('#123456');
  await saveTheme(page);
  expect(storedTheme()).toMatchObject({
    navBarColor: '#123456',
    welcomeTitleColor: '#f8fafc',
    welcomeBodyFontFamily: 'Montserrat, sans-serif',
  });

  // Leaving by a link and going back doesn't reload the page, so the saved theme has to survive
  // inside the running app.
  await page.getByRole('link', { name: 'Dashboard' }).click();
  await page.getByRole('heading', { name: 'Panoramica del locale' }).waitFor();
  await page.goBack();
  // #123456 in decimal is 18, 52, 86.
  await expect.poll(() => backgroundOf(page, '.site-bar')).toBe('rgb(18, 52, 86)');
  // A font can be declared without being fetched. Only the status "loaded" shows that the browser
  // really has the palette's font.
  await expect
    .poll(() =>
      page.evaluate(() =>
        [...document.fonts].some(
          ({ family, status }) => family.includes('Montserrat') && status === 'loaded',
        ),
      ),
    )
    .toBe(true);
  expect(await backgroundOf(await orvetta.open('/osteria-del-porto'), 'nav')).toBe('rgb(18, 52, 86)');

  const phone = await orvetta.openAs(OWNER, THEME, PHONE);
  // One changed colour is enough for the theme to no longer count as one of the palettes.
  await phone.getByText('Tema personalizzato').waitFor();
  await phone.getByRole('button', { name: 'Riva chiara' }).click();
  // On the phone, applying the palette also stores it: no further save is pressed before the
  // desktop is expected to show it.
  await phone.getByRole('button', { name: 'Applica «Riva chiara»' }).click();
  await phone.getByText('Tema attuale: Riva chiara').waitFor();

  // The desktop's cache is only seconds old, but stale.
  await page.reload();
  await page.getByRole('button', { name: /^Riva chiara/, pressed: true }).waitFor();
});

test('a palette that was tried and discarded is not saved later', async () => {
  const before = storedTheme();
  const page = await orvetta.openAs(OWNER, THEME);
  // This palette is left unsaved when the page is left. After the return, discarding the second
  // palette must bring back the stored theme and not this first attempt.
  await page.getByRole('button', { name: /^Bordeaux/ }).click();
  await page.getByRole('link', { name: 'Dashboard' }).click();
  await page.getByRole('heading', { name: 'Panoramica del locale' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: /^Oro e notte/ }).click();
  await page.getByRole('button', { name: 'Annulla le modifiche' }).click();
  await saveTheme(page);
  expect(storedTheme()).toEqual(before);
});

test('five links and "Prenota" fit at 1280 px and collapse at 1024 px, and Enter only saves the navigation bar', async () => {
  const osteria = venueOf(orvetta.platform, 1);
  // The number can be negative. With 3 links it is 2, and the loop adds extra-0 and extra-1. With
  // 7 it is -2, so nothing is added and the later loop runs for -2 and -1, hiding two links.
  const missing = 5 - describeNav(osteria).items.length;
  for (let extra = 0; extra < missing; extra += 1)
    sitePages(osteria).add({ slug: `extra-${extra}`, title: `Extra ${extra}` });
  const before = storedTheme();
  const page = await orvetta.openAs(OWNER, THEME);
  // Stays unsaved on purpose: if Enter in the navigation form also saved the theme, the comparison
  // with before would fail.
  await page.getByRole('button', { name: /^Bordeaux/ }).click();
  await openPanel(page, 'Barra di navigazione — voci e ordine');
  // The locator is evaluated anew for each click, so last() finds the last link that is still
  // ticked.
  for (let extra = missing; extra < 0; extra += 1)
    await page.getByRole('checkbox', { name: 'In barra', exact: true, checked: true }).last().click();
  await page.getByLabel('Pulsante in evidenza nella barra').check();
  await page.getByPlaceholder('Prenota un tavolo', { exact: true }).first().fill('Prenota');
  await page.getByLabel('Anteprima su schermo').selectOption('1280');
  await page.getByText('A 1280 px le voci stanno tutte in linea.').waitFor();
  await page.getByLabel('Anteprima su schermo').selectOption('1024');
  await page.getByText('A 1024 px le voci non entrano').waitFor();

  await page.getByRole('button', { name: 'Sposta «Menu» verso destra' }).click();
  const address = page.getByLabel('Indirizzo', { exact: true });
  // An address with a scheme that runs code must be refused with a message; the telephone link
  // after it is accepted by the same field.
  await address.fill('javascript:alert(1)');
  await address.press('Enter');
  await page.getByRole('alert').getByText('deve iniziare con').waitFor();
  await address.fill('tel:+390541555');
  await address.press('Enter');
  await page.getByRole('button', { name: 'Ripristina barra automatica' }).waitFor();
  // Index 1 is the second place, where the move to the right has to leave the link.
  expect(describeNav(osteria).items[1]?.title).toBe('Menu');
  expect(storedTheme()).toEqual(before);

  await page.getByLabel('Anteprima su schermo').selectOption('1920');
  const edges = await page
    .locator('.site-bar-fit .site-bar__link')
    .evaluateAll((links) => links.map((link) => link.getBoundingClientRect().left));
  // The left edges must already be in rising order. toSorted works on a copy, so edges itself
  // stays as drawn, and the comparison by number is needed because the default sorts as text, with
  // 1000 before 200.
  expect(edges, 'the preview draws the links in the order of the list').toEqual(
    edges.toSorted((one, other) => one - other),
  );
});

test("a theme proposed by the AI isn't saved by itself, and a link that could run a script is refused", async () => {
  const before = storedTheme();
  const page = await orvetta.openAs(OWNER, THEME);
  await openPanel(page, 'AI — proposta tema');
  await page.getByRole('button', { name: 'Proposta AI' }).click();
  await page.getByPlaceholder('Stile desiderato').fill('rosso da pizzeria');
  await page.getByRole('button', { name: 'Applica al modulo' }).click();
  // The preview shows the proposal, #c22f2a in hexadecimal, although nothing has been saved.
  await expect.poll(() => backgroundOf(page, '.site-bar')).toBe('rgb(194, 47, 42)');

  await openPanel(page, 'Sezione Benvenuti');
  await page.getByLabel('Dove porta', { exact: true }).first().selectOption({ label: 'Altro indirizzo…' });
  await page.getByLabel('Dove porta (personalizzato)').fill('javascript:alert(1)');
  // saveTheme isn't used here, as it waits for a PUT and a refused form may not send one.
  await page.getByRole('button', { name: 'Salva tema' }).last().click();
  await page.getByText('L’indirizzo deve iniziare con').waitFor();
  expect(storedTheme()).toEqual(before);
});

test('when two people edit the theme, both changes are kept, but palettes are never mixed', async () => {
  const osteria = venueOf(orvetta.platform, 1);
  // Stores a complete palette with an optional button text. When the text is left out it is
  // undefined, and JSON.stringify drops the key.
  const storeTheme = (id: string, ctaPrimaryText?: string) => {
    const { theme } = siteThemePresets.find((preset) => preset.id === id)!;
    restaurants(orvetta.platform).change(1, { themeColors: JSON.stringify({ ...theme, ctaPrimaryText }) });
  };
  storeTheme('arancio-classico');
  const page = await orvetta.openAs(OWNER, THEME);
  await openPanel(page, 'Pulsante Prenota — testo e destinazione');
  const form = page.locator('form', { hasText: 'È il pulsante «Prenota»' });
  await form.getByLabel('Testo del pulsante').fill('Vieni a cena');
  await page.getByRole('button', { name: /^Giallo sole/ }).click();

  // Both records change after the page has loaded them and while its own edits are still unsaved,
  // as if a second person had been quicker.
  reservationConfig(osteria).change({ bookingCtaHref: 'https://prenota.example' });
  storeTheme('giallo-dark', 'Ordina ora');
  await form.getByRole('button', { name: 'Salva pulsante' }).click();
  await form.getByText('✓ Salvato').waitFor();
  await saveTheme(page);
  // The two edits concern different fields of the button, so the label comes from the form and the
  // address from the other person.
  expect(describeBookingCta(osteria)).toMatchObject({
    label: 'Vieni a cena',
    href: 'https://prenota.example',
  });
  // Colours are taken as one unit: the result has to be exactly the palette chosen here, without a
  // trace of the other. The button text isn't part of that unit, so the other person's wording
  // stays.
  expect(presetOf(storedTheme())?.id).toBe('giallo-sole');
  expect(storedTheme().ctaPrimaryText).toBe('Ordina ora');
});

test('the booking button keeps its address field while it is emptied, and an external address is used on the website', async () => {
  const page = await orvetta.openAs(OWNER, THEME);
  await openPanel(page, 'Pulsante Prenota — testo e destinazione');
  const form = page.locator('form', { hasText: 'È il pulsante «Prenota»' });
  await form.getByLabel('Dove porta').selectOption('ESTERNO');
  await form.getByLabel('Indirizzo', { exact: true }).fill('https://prenota.example');
  await form.getByRole('button', { name: 'Salva pulsante' }).click();
  await form.getByText('✓ Salvato').waitFor();
  await form.getByLabel('Indirizzo', { exact: true }).clear();
  // The choice must not be derived from the address: while that is empty, the list has to stay on
  // ESTERNO, or the field would vanish during typing.
  expect(await form.getByLabel('Dove porta').inputValue()).toBe('ESTERNO');
  const site = await orvetta.open('/osteria-del-porto');
  // Emptying the field wasn't saved, so the website still uses the address stored before.
  expect(await site.locator('footer > a').getAttribute('href')).toBe('https://prenota.example');
});
