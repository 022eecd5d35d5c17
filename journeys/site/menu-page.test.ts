/*
 * Edits the menu page's settings as the owner and checks what ends up in the page's stored
 * content. A test that needs a known start writes the content before it opens the page, since the
 * form loads it then. Edits stay in the form until save sends them, and save hands back the stored
 * record for comparison. The AI test also inspects the requests, to see which areas and
 * instructions are sent.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { sitePages } from '../../platform/site/site';
import { venueOf } from '../../platform/venue/staff';
import { field, openPanel, pressLike } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const open = () => orvetta.openAs('titolare@osteria.example', '/admin/site/menu');

const pages = () => sitePages(venueOf(orvetta.platform, 1));
const menuPage = () => pages().find(({ pageType }) => pageType === 'menu')!;

/**
 * Starts listening before the press, so that a quick answer isn't missed. Once the PUT has been
 * answered, the record can be read directly, without polling. The wait accepts a PUT to any
 * address, so no other one may be under way.
 */
async function save(page: Page): Promise<Record<string, unknown>> {
  const saved = page.waitForResponse((response) => response.request().method() === 'PUT');
  await pressLike(page, 'Salva impostazioni');
  await saved;
  return JSON.parse(menuPage().content!);
}

test('all kinds of fields on the menu page are saved, and the rest of the record is kept', async () => {
  const untouched = { later: 1, visibleCategories: ['2'], closingTitle: 'A presto' };
  pages().change(menuPage().id, { content: JSON.stringify(untouched) });
  const page = await open();
  await openPanel(page, 'Slideshow immagini');
  await field(page, 'Effetto transizione').selectOption('slide');
  await field(page, 'Durata per immagine').fill('2500');
  await pressLike(await openPanel(page, 'Aspetto menu pubblico'), 'Giallo dark');
  await field(page, 'Dimensione nome piatto').fill('1.2');
  const courses = await openPanel(page, 'Box stato portate');
  await field(courses, 'Stato «Pronto»: scegli').fill('#112233');
  // The short form is stored in full, with its digits doubled: #f00 becomes #ff0000.
  await field(courses, 'Colore pulsante «Ho finito»').fill('#f00');
  const allergens = await openPanel(page, 'Filtro allergeni');
  await field(page, 'Offri il filtro').check();
  await allergens.getByRole('radio', { name: /^Nelle categorie/ }).check();
  // The button is a toggle. This press leaves an array of categories in the record; the second
  // one, after the reload, takes the choice back and leaves null.
  await pressLike(allergens, 'Antipasti');

  expect(await save(page)).toMatchObject({
    ...untouched,
    effect: 'slide',
    duration: 2500,
    menuListBackgroundColor: '#000000',
    menuDishNameFontSize: '1.2',
    courseStatusReadyColor: '#112233',
    courseBoxFinishBtnColor: '#ff0000',
    allergenFilterPlacement: 'CATEGORY',
    allergenFilterCategories: expect.any(Array),
  });

  await page.reload();
  await openPanel(page, 'Aspetto menu pubblico');
  // The palette is still recognised although the size of the dish names was changed after it was
  // chosen.
  await page.getByText('20 palette · attivo: Giallo dark').waitFor();
  await pressLike(await openPanel(page, 'Filtro allergeni'), 'Antipasti');
  expect(await save(page)).toMatchObject({ allergenFilterCategories: null, duration: 2500 });
});

test('white text on a white allergen panel is corrected, and the owner is told', async () => {
  const page = await open();
  await openPanel(page, 'Filtro allergeni');
  await field(page, 'Offri il filtro').check();
  await field(page, 'Colore del titolo').fill('#ffffff');
  // White on white gives the lowest possible contrast, 1.0:1. The preview must then show the
  // readable replacement rgb(17, 24, 39), which is #111827, and not the typed colour.
  await page.getByText('contrasto 1.0:1, ne servono 4.5:1').waitFor();
  const question = field(page, 'Anteprima del pannello').getByText('Hai allergie');
  expect(await question.evaluate((shown) => getComputedStyle(shown).color)).toBe('rgb(17, 24, 39)');
});

test("the AI drafts the selected areas, even without a message, and doesn't move the allergen filter", async () => {
  pages().change(menuPage().id, { content: '{"allergenFilterPlacement":"TOP"}' });
  const page = await open();
  const ai = await openPanel(page, 'AI — pagina menu');
  // With this area off none is left selected, so the next press must lead to a message that asks
  // for one.
  await ai.getByLabel('Testi della sezione di chiusura').uncheck();
  await pressLike(ai, 'Genera bozza');
  await ai.getByText('Spunta almeno una tra').waitFor();

  await ai.getByLabel('Aspetto lista menu').check();
  await ai.getByLabel('Indicazioni extra').fill(' sul verde ');
  const asked = page.waitForRequest('**/site-page-content-ai');
  await pressLike(ai, 'Genera bozza');
  // The spaces around the typed text are trimmed. A dot doesn't match a line break, so the pattern
  // also fixes the layout: one line, an empty line, a heading line and then the owner's words.
  expect((await asked).postDataJSON()).toMatchObject({
    sectionClosing: false,
    sectionMenuAppearance: true,
    instructions: expect.stringMatching(/^Aggiorna i campi.*\n\nIndicazioni aggiuntive.*\nsul verde$/),
  });
  await ai.getByText('2 messaggi · 1 area selezionata').waitFor();
  // The extra instructions go to the AI, but the visible conversation must not repeat them.
  expect(await ai.getByRole('log').innerText()).not.toContain('sul verde');
  const appearance = await openPanel(page, 'Aspetto menu pubblico');
  await appearance.getByText('attivo: Verde smeraldo').waitFor();

  await pressLike(appearance, 'Proposta AI');
  await appearance.getByText('attivo: Verde smeraldo').waitFor({ state: 'hidden' });
  const reworked = page.waitForRequest('**/site-page-content-ai');
  await pressLike(await openPanel(page, 'Sezione di chiusura'), 'Rielabora con AI');
  expect((await reworked).postDataJSON()).not.toHaveProperty('includeHero');
  await page.getByRole('button', { name: 'Rielabora con AI' }).waitFor();
  // TOP was stored before the page was opened, and neither the draft nor the rework may replace
  // it.
  expect(await save(page)).toMatchObject({ allergenFilterPlacement: 'TOP', closingTitle: 'Ti aspettiamo' });
});
