/*
 * Journeys through the AI builder that creates categories, dishes, menus and recipes, at the desk
 * and on the phone. Each test moves the owner to an empty venue first and signs in afterwards, so
 * names and totals can be compared exactly. Requests are then refused, left unanswered or cut off
 * midway, and the tests check the stored rows for duplicates and gaps. New dishes start as
 * unavailable and go on sale with one button, which must survive reloads and lost connections.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { addVenue } from '../../platform/venue/venues';
import { categories, dishes } from '../../platform/menu/catalogue';
import { addCategory } from '../../platform/menu/categories';
import { addDish } from '../../platform/menu/dishes';
import { menus } from '../../platform/menu/menus';
import { staffAccounts, venueOf } from '../../platform/venue/staff';
import { recipes } from '../../platform/backoffice/recipes';
import { PHONE } from '../support/orvetta';
import { field, press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const BUILDER = '/admin/ai-builder';

/** Moves the owner to a new, empty venue. */
function newVenue() {
  const { platform } = orvetta;
  // The time in the slug keeps the venues of the different tests apart.
  const { id } = addVenue(platform, { slug: `nuova-${Date.now()}`, name: 'Trattoria Nuova' });
  const owner = staffAccounts(platform).find(({ email }) => email === OWNER);
  // The owner's account decides which venue the admin pages show, so this has to happen before the
  // owner signs in.
  staffAccounts(platform).change(owner?.id ?? 0, { venueId: id });
  return venueOf(platform, id);
}

/** Refuses the nth POST request to this path. */
async function refuseCreation(page: Page, path: string, nth: number): Promise<void> {
  let count = 0;
  await page.route(`**${path}`, (route) => {
    // The method is tested first, so other requests to the path don't raise the count. With `nth`
    // = 3, the first two POSTs pass, the third gets a 409 without reaching the server, and the
    // fourth passes again, so a retry can succeed.
    const isIt = route.request().method() === 'POST' && ++count === nth;
    return isIt ? route.fulfill({ status: 409, json: { message: 'Listino occupato.' } }) : route.continue();
  });
}

const names = (rows: readonly { name: string }[]) => rows.map(({ name }) => name);

test('the AI creates thirty dishes that go on sale after a price check, and a failure creates no duplicates', async () => {
  const venue = newVenue();
  const page = await orvetta.openAs(OWNER, BUILDER);
  await press(page, 'Avanti →');
  await field(page, 'Categorie').fill('Antipasti, Primi, Secondi, Contorni, Dolci');
  await press(page, 'Continua');
  await see(page, 'Passo 3 di 8');
  expect(names(categories(venue).all())).toEqual(['Antipasti', 'Primi', 'Secondi', 'Contorni', 'Dolci']);

  await press(page, 'Avanti →');
  await refuseCreation(page, '/api/dishes', 3);
  await field(page, 'Numero piatti').fill('30');
  await press(page, 'Continua');
  // Two dishes were stored before the refusal. The next press must create the remaining 28 and not
  // start over, which would give 32 dishes.
  await see(page, /Ho creato 2 di 30 piatti: .* Listino occupato/);
  await see(page, '📜 2 piatti');
  await press(page, 'Continua');
  await see(page, 'Passo 5 di 8');
  const made = names(dishes(venue).all());
  expect(made).toHaveLength(30);
  // The set drops repeated names, so a size of 30 proves that no dish was created twice.
  expect(new Set(made).size).toBe(30);
  // Nothing may be on sale yet, because the owner hasn't confirmed the prices.
  expect(dishes(venue).where(({ available }) => available)).toEqual([]);

  await field(page, 'Cosa vuoi creare in questo passo?').fill('3 menù: pranzo, cena, degustazione');
  await press(page, '✨ Genera menù');
  await see(page, 'Senza orari: Degustazione.');
  // Of the three menus, the tasting menu gets no opening hours and is reported as such, which
  // leaves two with a schedule.
  expect(menus(venue).where(({ schedules }) => schedules.length > 0)).toHaveLength(2);

  // The button for the new dishes survives a visit to the price list and a reload.
  await page.getByRole('link', { name: 'Listino', exact: true }).click();
  await page.getByRole('heading', { name: 'Voci menu' }).waitFor();
  await page.reload();
  await page.getByRole('heading', { name: 'Voci menu' }).waitFor();
  await page.goBack();
  // Seven presses lead from the first step to the eighth. The pattern accepts both labels that the
  // button can have on the way.
  for (let step = 1; step < 8; step++) await press(page, /^(Avanti|Completa) →$/);
  await press(page, 'Metti in vendita 30 piatti');
  await see(page, 'I piatti nuovi sono in vendita.');
  expect(dishes(venue).where(({ available }) => !available)).toEqual([]);

  // A dish that was added by hand and is sold out isn't offered together with the AI's dishes.
  addDish(venue, {
    name: 'Spigola',
    price: 22,
    categoryId: categories(venue).all()[0]!.id,
    available: false,
  });
  await page.reload();
  await press(page, 'Avanti →');
  // Waits for 31, the 30 dishes of the AI plus the one added by hand, so that the list is loaded
  // before the absence of the region is checked.
  await see(page, '📜 31 piatti');
  expect(await page.getByRole('region', { name: 'Piatti da mettere in vendita' }).count()).toBe(0);
});

test('the AI builder also works on the phone, and continues after a failure', async () => {
  const venue = newVenue();
  const phone = await orvetta.openAs(OWNER, BUILDER, PHONE);
  // `tab` is the label of the tab and also part of the field's name, while `noun` is the
  // lower-case word on the button.
  const generate = async (tab: string, text: string, noun: string) => {
    await phone.getByRole('button', { name: tab, exact: true }).click();
    await field(phone, `Descrivi cosa vuoi in «${tab}»`).fill(text);
    await press(phone, `✨ Genera ${noun}`);
  };
  await generate('Piatti', '5 primi', 'piatti');
  await see(phone, 'Crea prima almeno una categoria.');
  await generate('Categorie', 'Primi, Dolci', 'categorie');
  await see(phone, 'Ho creato 2 categorie.');

  // The second recipe is refused, so one of three exists after the first attempt.
  await refuseCreation(phone, '/api/recipes', 2);
  await generate('Ricette', '3 ricette di pasta: Carbonara, Papalina, Arrabbiata', 'ricette');
  await see(phone, /Ho creato 1 di 3 ricette: Spaghetti alla carbonara/);
  // Pressed without typing again, so the text must still be in the field. The message then counts
  // all three recipes, including the one from the first attempt.
  await press(phone, '✨ Genera ricette');
  await see(phone, 'Ho creato 3 ricette: Spaghetti alla carbonara, Papalina, Arrabbiata.');
  expect(names(recipes(venue).all())).toEqual(['Spaghetti alla carbonara', 'Papalina', 'Arrabbiata']);
});

test("the AI's dishes can be put on sale even if the connection or the page is lost while they are saved", async () => {
  const venue = newVenue();
  addCategory(venue, { name: 'Primi' });
  const phone = await orvetta.openAs(OWNER, BUILDER, PHONE);
  const generate = async (text: string) => {
    await phone.getByRole('button', { name: 'Piatti', exact: true }).click();
    await field(phone, 'Descrivi cosa vuoi in «Piatti»').fill(text);
    await press(phone, '✨ Genera piatti');
  };
  // The server stores the dish before the answer is decided on, so `count` already includes it.
  // Dishes one to three are answered, and the connection drops right after the third. The fourth
  // is stored but stays unanswered.
  await phone.route('**/api/dishes', async (route) => {
    if (route.request().method() !== 'POST') return route.continue();
    const response = await route.fetch();
    const count = dishes(venue).all().length;
    // The fourth answer never arrives.
    if (count < 4) await route.fulfill({ response });
    if (count === 3) await phone.context().setOffline(true);
  });
  await generate('3 primi');
  await see(phone, 'Ho creato 3 piatti.');
  // Back online, the page must offer the three dishes whose creation it had reported while
  // offline.
  await phone.context().setOffline(false);
  await see(phone, 'Metti in vendita 3 piatti');

  await generate('2 primi');
  // Waits until the fourth dish is stored, because a reload before that could cancel its request.
  // After the reload the button must count 4, including the dish whose answer never came.
  await expect.poll(() => dishes(venue).all().length).toBe(4);
  await phone.reload();
  await press(phone, 'Metti in vendita 4 piatti');
  await see(phone, 'I piatti nuovi sono in vendita.');
  expect(dishes(venue).where(({ available }) => !available)).toEqual([]);
});
