/*
 * Journeys through the dish list and its form, at the desk and on the phone. A typical test opens
 * a form, changes the same record directly in the store as a colleague would, then saves and
 * checks that both changes are kept. Others refuse a request or drop its answer and look for lost
 * text or duplicates. The helpers find cards and forms by their accessible names, and `stored`
 * reads the dish that the page should have saved.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { dishes, modifierGroups } from '../../platform/menu/catalogue';
import { changeModifierGroup, changeModifierOption } from '../../platform/menu/dishModifiers';
import { venueOf } from '../../platform/venue/staff';
import { PHONE, signIn } from '../support/orvetta';
import { openOnPhone } from '../support/phoneApp';
import { seeMakeWay } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

/**
 * Looks the dish up by its exact name on each call, so a renamed dish is found only under its new
 * name.
 */
const stored = (name: string) => dishes(venueOf(orvetta.platform, 1)).find((dish) => dish.name === name);
const openList = () => orvetta.openAs(OWNER, '/admin/dishes');
const card = (page: Page, name: string) => page.getByRole('article', { name, exact: true });
/**
 * Reads the headings that are there at this moment without waiting, so a changed order has to be
 * polled.
 */
const cardNames = (page: Page) => page.getByRole('article').getByRole('heading').allTextContents();
/**
 * Returns a locator, which is looked up again whenever it is used. It therefore still works after
 * the page has been left and opened again.
 */
const openForm = async (page: Page, name: string) => {
  await card(page, name).getByRole('button', { name: 'Modifica' }).click();
  return page.getByRole('form', { name: 'Modifica voce' });
};

test('an owner adds a dish with its allergens and options, and sorts the list', async () => {
  const page = await openList();
  await page.getByRole('button', { name: '+ Nuova voce' }).click();
  const form = page.getByRole('form', { name: 'Nuova voce' });
  // Submitted empty on purpose: the form must name the missing name first, and the missing VAT
  // rate once the other fields are filled in.
  await form.getByRole('button', { name: 'Aggiungi voce' }).click();
  await form.getByText('Il nome non può essere vuoto.').waitFor();
  await form.getByLabel('Nome *').fill('Filetto al pepe');
  // The comma and the euro sign are part of the test, and the price must be stored as 21.5.
  await form.getByLabel('Prezzo (€) *').fill('21,50 €');
  await form.getByLabel('Categoria', { exact: true }).selectOption('Secondi');
  await form.getByRole('button', { name: 'Aggiungi voce' }).click();
  await form.getByText("Scegli l'aliquota IVA").waitFor();
  await form.getByLabel('Aliquota IVA *').selectOption('10%');
  await form.getByRole('button', { name: 'Senape' }).click();
  // The double click must create one dish. The count of cards with this name further down checks
  // it.
  await form.getByRole('button', { name: 'Aggiungi voce' }).dblclick();
  await form.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: '+ Nuova voce' }).click();
  await form.getByLabel('Nome *').fill('Semifreddo');
  await form.getByLabel('Prezzo (€) *').fill('6');
  await form.getByLabel('Categoria', { exact: true }).selectOption('Dolci');
  await form.getByLabel('Aliquota IVA *').selectOption('10%');
  // The dish is created, but the answer is lost. A colleague adds a description, and the retry has another price.
  await page.route('**/api/dishes', (route) => route.fetch().then(() => route.abort()));
  await form.getByRole('button', { name: 'Aggiungi voce' }).click();
  await form.getByText('Non sappiamo se la voce è stata creata').waitFor();
  // Waits for the running handler to finish, so that the retry isn't caught by the same route.
  await page.unrouteAll({ behavior: 'wait' });
  dishes(venueOf(orvetta.platform, 1)).change(stored('Semifreddo')!.id, { description: 'Al pistacchio' });
  await form.getByLabel('Prezzo (€) *').fill('6,50');
  await form.getByRole('button', { name: 'Aggiungi voce' }).click();
  await form.waitFor({ state: 'detached' });
  // The retry must update the dish that already exists: the new price of 6.5 arrives, and the
  // colleague's description stays. No allergens were chosen, so the codes are null, unlike the
  // empty list of a dish that is declared free of them.
  expect(stored('Semifreddo')).toMatchObject({
    price: 6.5,
    description: expect.stringContaining('Al pistacchio'),
    allergenCodes: null,
  });

  const secondi = page.getByRole('button', { name: /^Secondi \(/ });
  await secondi.click();
  await card(page, 'Filetto al pepe').getByText('Allergeni: Senape').waitFor();
  // The first name is split off and the last is popped below, so the expected orders can be put
  // together from parts. For A, B, C, D the drag gives D, A, B, C, and the arrow key then A, D, B,
  // C.
  const [first = '', ...others] = await cardNames(page);
  expect(others.filter((name) => name === 'Filetto al pepe')).toHaveLength(1);

  // The mouse moves the last dish to the front, then the keyboard moves it back by one.
  await page.setViewportSize({ width: 1280, height: 2000 });
  const last = others.pop() ?? '';
  await card(page, last).locator('.sortable__handle').hover();
  await page.mouse.down();
  const target = await card(page, first).locator('.sortable__handle').boundingBox();
  // The move is split into 12 steps, so that the page receives a series of mouse events as in a
  // real drag.
  await page.mouse.move(target!.x + 20, target!.y + 20, { steps: 12 });
  // The mouse must not be released before the first card has moved aside, or the drop might not
  // count as a move to the front.
  await seeMakeWay(card(page, first).locator('.sortable__handle'));
  await page.mouse.up();
  await expect.poll(() => cardNames(page)).toEqual([last, first, ...others]);
  // The selector waits until the handle is enabled again, so the key isn't pressed while sorting
  // is blocked.
  await card(page, last).locator('.sortable__handle[aria-disabled="false"]').press('ArrowRight');
  const ordered = [first, last, ...others];
  await expect.poll(() => cardNames(page)).toEqual(ordered);

  // Add options with a required choice to ten dishes.
  await page.getByRole('button', { name: '+ Nuovo gruppo' }).click();
  await page.getByLabel('Nome del gruppo *').fill('Salsa');
  await page.getByRole('button', { name: 'Una scelta obbligatoria' }).click();
  await page.getByText('Si deve scegliere 1 opzione.').last().waitFor();
  await page.getByRole('button', { name: 'Crea il gruppo' }).click();
  const group = page.getByRole('region', { name: 'Gruppo Salsa' });
  await group.getByRole('button', { name: '+ Aggiungi opzione' }).click();
  await group.getByLabel('Nome *').fill('Maionese');
  await group.getByLabel('Supplemento (€)').fill('1,5');
  await group.getByRole('button', { name: 'Uova' }).click();
  await group.getByRole('button', { name: "Aggiungi l'opzione" }).click();
  await group.getByText('+1,50 €').waitFor();
  await group.getByRole('button', { name: 'Scegli i piatti' }).click();
  const picker = group.getByRole('region', { name: 'Piatti che usano Salsa' });
  // The ten dishes are 8 from 'Secondi', 1 from 'Contorni' and the burrata. The searches in
  // between hide the dishes ticked before, and the label 'Salva 10 modifiche' proves that they
  // stay selected.
  await picker.getByRole('checkbox', { name: 'Secondi (0/8)' }).check();
  await picker.getByLabel('Cerca un piatto').fill('patate al');
  await picker.getByRole('checkbox', { name: 'Contorni (0/1)' }).check();
  await picker.getByLabel('Cerca un piatto').fill('burrata e');
  await picker.getByRole('checkbox', { name: 'Burrata e pomodori arrosto' }).check();
  await picker.getByRole('button', { name: 'Salva 10 modifiche' }).click();
  await picker.getByRole('button', { name: /^Piatti collegati: / }).waitFor();

  // The reload drops what the page holds in memory, so the order and the options below must come
  // from the server.
  await page.reload();
  await secondi.click();
  await expect.poll(() => cardNames(page)).toEqual(ordered);
  await page.getByText('Opzioni dei piatti').click();
  await group.getByText('Allergeni: Uova').waitFor();
  await group.getByRole('button', { name: 'Piatti collegati: 10' }).waitFor();
  // The choices made in the form are stored in another shape: '10%' as '10' and Senape as
  // 'SENAPE'.
  expect(stored('Filetto al pepe')).toMatchObject({
    price: 21.5,
    vatRate: '10',
    allergenCodes: ['SENAPE'],
  });
}, 60_000);

test('a dish keeps what a colleague changes while it is edited, on the phone and at the desk', async () => {
  const page = await openList();
  await page.getByRole('button', { name: /^Primi \(/ }).click();
  const form = await openForm(page, 'Spaghetti alle vongole');
  // Typed but not saved yet. The form stays open with this name while the phone changes the same
  // dish.
  await form.getByLabel('Nome *').fill('Spaghetti con le vongole');

  const phone = await orvetta.openAs('titolare@osteria.example', '/admin/dishes', PHONE);
  await phone.getByLabel('Cerca voce menu').fill('spaghetti alle');
  await phone.getByRole('button', { name: 'Spaghetti alle vongole, 16,00 €' }).click();
  const sheet = phone.getByRole('dialog', { name: 'Spaghetti alle vongole' });
  await sheet.getByRole('textbox', { name: 'Prezzo di' }).fill('16,50');
  await sheet.getByRole('button', { name: 'Segna esaurito' }).click();
  await sheet.getByRole('button', { name: 'Torna disponibile' }).waitFor();
  // Marking the dish as sold out must save just that. The price typed on the phone is still a
  // draft, so the store keeps 16 until 'Salva modifiche' is pressed.
  await expect.poll(() => stored('Spaghetti alle vongole')).toMatchObject({ available: false, price: 16 });
  await sheet.getByRole('button', { name: 'Salva modifiche' }).click();
  await expect.poll(() => stored('Spaghetti alle vongole')?.price).toBe(16.5);
  // The disabled button shows that the sheet has no unsaved changes left, so closing it raises no
  // question.
  await sheet.getByRole('button', { name: 'Salva modifiche', disabled: true }).waitFor();
  await sheet.getByRole('button', { name: 'Chiudi' }).click();
  await sheet.waitFor({ state: 'detached' });

  // The colleague also corrects the allergens. The open form shows them, and further changes start from there.
  const { id } = stored('Spaghetti alle vongole')!;
  dishes(venueOf(orvetta.platform, 1)).change(id, { allergenCodes: ['MOLLUSCHI', 'SEDANO'] });
  await page.getByRole('button', { name: 'Disattiva' }).last().click();
  // Finding Sedano pressed proves that the open form has taken over the colleague's allergens.
  // Removing it and adding Glutine turns MOLLUSCHI and SEDANO into GLUTINE and MOLLUSCHI.
  await form.getByRole('button', { name: 'Sedano', pressed: true }).click();
  await form.getByRole('button', { name: 'Glutine', pressed: false }).click();

  await form.getByRole('button', { name: 'Aggiorna' }).click();
  const changed = card(page, 'Spaghetti con le vongole');
  // The price and the availability come from the phone and the name from this form, so the save
  // must not have sent back the old values.
  await changed.getByText('€16.50').waitFor();
  await changed.getByText('Non disponibile').waitFor();
  expect(stored('Spaghetti con le vongole')?.allergenCodes).toEqual(['GLUTINE', 'MOLLUSCHI']);
  // When the form above the list closes, the focus returns to the dish.
  await changed.getByRole('button', { name: 'Modifica' }).and(page.locator(':focus')).waitFor();
});

test('a new price for an option keeps the allergens that a colleague declares in the meantime', async () => {
  const venue = venueOf(orvetta.platform, 1);
  // Both helpers read the store again on each call, so they show the state after the latest change
  // and can be polled.
  const storedGroup = () => modifierGroups(venue).find(({ name }) => name === 'Aggiunte')!;
  const storedOption = () => storedGroup().modifiers.find(({ name }) => name === 'Prosciutto crudo')!;
  const page = await openList();
  await page.getByText('Opzioni dei piatti').click();
  const group = page.getByRole('region', { name: 'Gruppo Aggiunte' });
  const option = group.getByRole('listitem').filter({ hasText: 'Prosciutto crudo' });
  await option.getByRole('button', { name: 'Modifica' }).click();
  await group.getByLabel('Supplemento (€)').fill('3');
  // Comes between typing the price and saving it, so the form was opened before these allergens
  // were declared.
  changeModifierOption(venue, storedGroup().id, storedOption().id, {
    allergenCodes: ['LATTE'],
    allergensDeclared: true,
  });
  await group.getByRole('button', { name: 'Salva', exact: true }).click();
  await option.getByText('+3,00 €').waitFor();
  expect(storedOption()).toMatchObject({ priceDelta: 3, allergenCodes: ['LATTE'], allergensDeclared: true });

  // Adding an allergen doesn't remove the one that a colleague has added in the meantime.
  await option.getByRole('button', { name: 'Modifica' }).click();
  await group.getByRole('button', { name: 'Senape' }).click();
  // The form knows LATTE and adds SENAPE, while the colleague adds UOVA. The result must hold all
  // three, so neither list may simply replace the other.
  changeModifierOption(venue, storedGroup().id, storedOption().id, { allergenCodes: ['LATTE', 'UOVA'] });
  await group.getByRole('button', { name: 'Salva', exact: true }).click();
  await expect.poll(storedOption).toMatchObject({ allergenCodes: ['LATTE', 'SENAPE', 'UOVA'] });

  // The page still holds the old limit. Switching the group off must not write that old value back
  // over the 6.
  changeModifierGroup(venue, storedGroup().id, { maxChoices: 6 });
  await group.getByRole('button', { name: 'Spegni' }).click();
  await group.getByRole('button', { name: 'Riaccendi' }).waitFor();
  await expect.poll(storedGroup).toMatchObject({ active: false, maxChoices: 6 });
});

test('text typed into a dish is not lost after a refused save or a click elsewhere', async () => {
  const page = await openList();
  await page.getByRole('button', { name: /^Dolci \(/ }).click();
  const form = await openForm(page, 'Tiramisù');
  await form.getByLabel('Nome *').fill('Tiramisù della nonna');
  // Leaves the page with unsaved text in the form. After going back, the form must still be open
  // with that text, since nothing is typed again before the save.
  await page.getByRole('link', { name: 'Categorie e Sottocategorie' }).click();
  await page.getByRole('heading', { name: 'Categorie e sottocategorie' }).waitFor();
  await page.goBack();

  // Planned before the click, so that the save is refused. The later save goes through, so the
  // refusal doesn't last.
  orvetta.platform.disturbances.plan('PUT', /\/api\/dishes\/\d+/, { status: 503 });
  await form.getByRole('button', { name: 'Aggiorna' }).click();
  await form.getByText('La voce non è stata salvata.').waitFor();

  await page.getByRole('button', { name: '+ Nuova voce' }).click();
  const question = page.getByRole('dialog', { name: 'Scartare le modifiche?' });
  // Declining to discard must leave the form open with the new name, not the stored one.
  await question.getByRole('button', { name: 'Annulla' }).click();
  expect(await form.getByLabel('Nome *').inputValue()).toBe('Tiramisù della nonna');
  await form.getByRole('button', { name: 'Aggiorna' }).click();
  await page.getByRole('button', { name: /^Dolci \(/ }).click();
  await card(page, 'Tiramisù della nonna').waitFor();

  orvetta.platform.disturbances.plan('PATCH', /active/, { status: 403, body: { message: 'Menu bloccato.' } });
  await card(page, 'Tiramisù della nonna').getByRole('button', { name: 'Disattiva' }).click();
  await page.getByText('Menu bloccato.').waitFor();
  // The button still offers to deactivate the dish, so the page doesn't show a change that the
  // server refused.
  await card(page, 'Tiramisù della nonna').getByRole('button', { name: 'Disattiva' }).waitFor();
});

test('the filter for missing allergens can still be switched off after the last dish has been corrected', async () => {
  // Declares the allergens of the other dishes, so that exactly one remains to be confirmed and
  // the filter shows (1).
  for (const dish of dishes(venueOf(orvetta.platform, 1)).where(
    ({ allergensDeclared }) => !allergensDeclared,
  ))
    if (dish.name !== 'Fritto di paranza')
      dishes(venueOf(orvetta.platform, 1)).change(dish.id, { allergensDeclared: true, allergenCodes: [] });
  const page = await openList();

  await page.getByRole('button', { name: 'Allergeni da confermare (1)' }).click();
  await page.getByText('Antipasti', { exact: true }).click();
  // The handle must be disabled here, because the filtered list shows only part of the dishes and
  // can't give a full order.
  await card(page, 'Fritto di paranza').locator('.sortable__handle[aria-disabled="true"]').waitFor();
  const form = await openForm(page, 'Fritto di paranza');
  await form.getByLabel('Nessuno dei 14 allergeni — lo dichiaro io').check();
  await form.getByRole('button', { name: 'Aggiorna' }).click();
  await page.getByText('Nessuna voce trovata').waitFor();
  // With nothing left to confirm, the button must still be there, or the owner would be stuck with
  // an empty list.
  await page.getByRole('button', { name: 'Allergeni da confermare (0)' }).click();
  await page.getByRole('button', { name: /^Antipasti \(/ }).click();
  await card(page, 'Fritto di paranza').getByText('Nessuno dei 14 allergeni').waitFor();
  // The empty list alone could also mean that nobody has answered yet. The flag makes it a
  // statement that the dish contains none of them.
  expect(stored('Fritto di paranza')).toMatchObject({ allergensDeclared: true, allergenCodes: [] });
});

test("scripts in a dish's description never run", async () => {
  // The elements set `window.attacked` to different numbers from 1 to 4, so a failure tells which
  // one ran. Two of them need a click, which the test performs on the card and in the editor.
  const attack = `<p>Zuppa <img src=x onerror="window.attacked=1"><script>window.attacked=2</script>
    <b style="position:fixed;inset:0;background:url(//evil.example/x)" onclick="window.attacked=3">di pesce</b>
    <a href="javascript:window.attacked=4">del giorno</a></p>`;
  const { id } = stored('Insalata di mare')!;
  // The same markup goes into four text fields, because the card and the form may show them in
  // different places.
  const texts = { description: attack, ingredients: attack, allergens: attack, rawMaterialsInfo: attack };
  dishes(venueOf(orvetta.platform, 1)).change(id, texts);

  const page = await openList();
  await page.getByRole('button', { name: /^Antipasti \(/ }).click();
  const shown = card(page, 'Insalata di mare');
  await shown.getByText('del giorno').first().click();
  const form = await openForm(page, 'Insalata di mare');
  await form.getByRole('textbox', { name: 'Descrizione' }).getByText('di pesce').click();
  // Checked after both clicks, because the handler on 'di pesce' and the link on 'del giorno'
  // could not have run before.
  expect(await page.evaluate('window.attacked')).toBeUndefined();
  expect(await page.locator('img[src="x"]').count()).toBe(0);
});

test('a photo taken with the phone is saved with the dish', async () => {
  const page = await openOnPhone(orvetta, '/admin/login?returnTo=/admin/dishes');
  await signIn(page, OWNER);
  await page.getByRole('button', { name: /^Margherita, / }).click();
  // Kept for the last check: the old address might also contain 'piatto', so the pattern alone
  // wouldn't prove that the photo was replaced.
  const before = stored('Margherita')?.imageUrl;
  await page.getByRole('button', { name: 'Rifai la foto' }).click();
  await expect.poll(() => stored('Margherita')?.imageUrl).toMatch(/piatto/);
  expect(stored('Margherita')?.imageUrl).not.toBe(before);
});
