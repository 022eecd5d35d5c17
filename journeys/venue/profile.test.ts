/*
 * Drives the venue's profile and account pages in a real browser, and checks each result both on
 * the page and in the platform's own storage. Tests open the form through openProfile or sign in
 * directly, press buttons by their Italian labels, and read venue 1 back with stored. Failures are
 * staged with page.route, which drops or replaces answers until the route is removed. The order of
 * waits matters: a listener or route has to be in place before the press or page load that it
 * concerns.
 */
import type { Page, Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { MINUTE } from '../../platform/kit/clock';
import { staffCalls } from '../../platform/testing/staffCalls';
import { restaurants } from '../../platform/venue/venues';
import { DESK, PHONE } from '../support/orvetta';
import { pressLike } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
/**
 * Reads the venue again at each call, so an assertion sees the state after the latest save and not
 * a copy from the start of the test.
 */
const stored = () => restaurants(orvetta.platform).get(1);

/** Opens the profile without the tiles of its map, which come from the internet. */
async function openProfile(options: object = DESK): Promise<Page> {
  const page = await orvetta.openAs('titolare@osteria.example', '/admin/profile', options);
  await page.route('https://tile.openstreetmap.org/**', (route) => route.abort());
  // The form counts as ready once this field is there. Callers can fill in fields at once, and two
  // windows opened together both hold the profile as it was before either of them saves.
  await page.getByLabel('Nome', { exact: true }).waitFor();
  return page;
}

async function save(page: Page): Promise<void> {
  // The wait starts before the press, because an answer that came earlier would be missed. It
  // takes the first PUT answer of the page whatever its address, so no other PUT may be under way
  // when this is called.
  const answered = page.waitForResponse((answer) => answer.request().method() === 'PUT');
  await pressLike(page, 'Salva profilo');
  expect((await answered).status()).toBe(200);
}

test('a profile saved in an outdated window keeps and shows the changes from another device', async () => {
  // Both windows load the same profile before either one saves. The phone therefore still holds
  // the old telephone number, tax code and cuisines when its own turn comes.
  const [desk, phone] = await Promise.all([openProfile(), openProfile(PHONE)]);
  await desk.getByLabel('Telefono').fill('0541 999 000');
  await desk.getByLabel('Codice fiscale').fill('01234567897');
  await pressLike(desk, '🥩 Carne e griglia');
  await save(desk);

  // Only digits survive, and at most five of them: '47 9x23 1' has the digits 479231, which are
  // stored as 47923.
  await phone.getByLabel('CAP').fill('47 9x23 1');
  await phone.getByLabel('Descrizione').fill('pesce fresco ogni giorno');
  await pressLike(phone, '✨ Rielabora con AI');
  await expect
    .poll(() => phone.getByLabel('Descrizione').inputValue())
    .toContain('Pesce fresco ogni giorno.');
  await save(phone);
  // Nobody typed this number on the phone. It can only come from the desk's save, so the form has
  // to take over the stored values after saving.
  await expect.poll(() => phone.getByLabel('Telefono').inputValue()).toBe('0541 999 000');
  // The result mixes both windows: telephone, tax code and CARNE come from the desk, the postal
  // code from the phone. If the phone sent its whole outdated form, the desk's three changes would
  // be lost.
  expect(stored()).toMatchObject({
    phone: '0541 999 000',
    postalCode: '47923',
    taxCode: '01234567897',
    cuisineTypes: ['PESCE', 'PIZZA', 'CARNE'],
  });
});

test('the pin on the map is set by touch and by address, and removed, even without map tiles', async () => {
  const page = await openProfile({ ...DESK, hasTouch: true });
  const map = page.getByRole('application');
  // Playwright only allows tap in a context opened with hasTouch, hence the extra option above.
  // The position is counted from the top left corner of the map element.
  await map.tap({ position: { x: 200, y: 90 } });
  const shown = await page.locator('p', { hasText: 'Coordinate selezionate:' }).innerText();
  await save(page);
  // The page shows coordinates with six decimals, so the stored number is formatted in the same
  // way before the two are compared.
  expect(shown).toContain(stored().latitude?.toFixed(6));

  // Answers for the address search, used up in order: the first search finds nothing, the second
  // finds one place. A further search would get no list at all. The coordinates are strings here,
  // but must be stored as numbers.
  const places = [[], [{ lat: '44.0712', lon: '12.5701' }]];
  await page.route('https://nominatim.openstreetmap.org/**', (route) =>
    route.fulfill({ json: places.shift() }),
  );
  await page.getByLabel('Indirizzo', { exact: true }).fill('Via Destra del Porto 5');
  await pressLike(page, 'Centra su indirizzo');
  await page.getByText('Indirizzo non trovato.').waitFor();
  await pressLike(page, 'Centra su indirizzo');
  // The same six decimals as after the tap: 44.0712 is shown as 44.071200.
  await page.getByText('44.071200, 12.570100').waitFor();
  await save(page);
  expect(stored()).toMatchObject({
    address: 'Via Destra del Porto 5',
    latitude: 44.0712,
    longitude: 12.5701,
  });

  await pressLike(page, 'Rimuovi pin');
  await save(page);
  // A removed pin is stored as null, so the old position must not stay behind.
  expect(stored().latitude).toBeNull();
});

test("if the server doesn't answer, nothing is saved and typed text is kept", async () => {
  // Emptied before the page opens, so that the form loads without a company name. The test can
  // then tell typed text from saved text.
  restaurants(orvetta.platform).change(1, { ragioneSociale: '' });
  const page = await openProfile();
  await page.getByLabel('Ragione sociale').fill('Porto S.r.l.');
  // Applies to every method on this path, so the page can't read the profile again either until
  // the route is removed.
  await page.route('**/api/restaurant/me', (route) => route.abort());
  await pressLike(page, 'Salva profilo');
  await page.getByText('il server non ha risposto. Le modifiche NON sono state salvate.').waitFor();

  expect(stored().ragioneSociale).toBe('');
  const button = await page.getByRole('button', { name: 'Salva profilo' }).boundingBox();
  // Compares the right edge of the button with the limit: x 1100 and width 150 would give 1250 and
  // pass. A button without a box counts as Infinity, so it fails instead of passing unnoticed.
  expect(
    (button?.x ?? Infinity) + (button?.width ?? 0),
    'the error message does not push the button away',
  ).toBeLessThan(1280);

  await page.unroute('**/api/restaurant/me');
  const lack = page.getByText("Mancano nel profilo, e quindi nell'informativa: ragione sociale.");
  // The name is already typed in the form at this point, but the warning is still there: it
  // follows the saved profile, and only goes away after the save below.
  await lack.waitFor();
  await save(page);
  await lack.waitFor({ state: 'detached' });

  // The tags must reach the public notice as plain characters. If they were treated as markup, the
  // last wait of this test would not find the text with its brackets.
  await page.getByLabel('Informazioni che aggiungi tu').fill('Il locale è <b>videosorvegliato</b>.');
  await pressLike(page, 'Salva informativa');
  await page.getByText('Informativa salvata.').waitFor();
  const notice = await orvetta.open('/osteria-del-porto/privacy');
  await notice.getByText('Porto S.r.l.').waitFor();
  await notice.getByText('Il locale è <b>videosorvegliato</b>.').waitFor();
});

test("the owner can make the venue's own address the sender of its mails", async () => {
  const page = await openProfile();
  // The code is the last six characters of the newest mail's subject. It is looked up at each
  // call, because a second mail with another code follows later; without a mail the result is
  // empty.
  const mailedCode = () => orvetta.platform.mail.lastTo('ciao@osteria.example')?.subject.slice(-6) ?? '';
  await pressLike(page, 'Invia un codice a ciao@osteria.example');
  await page.getByLabel('Codice ricevuto a').fill('1');
  await pressLike(page, 'Conferma');
  await page.getByText('Il codice non è giusto. Tentativi rimasti: 4.').waitFor();
  await page.getByLabel('Codice ricevuto a').fill(mailedCode());
  // The server handles the request, and only its answer is lost. With times: 1 this happens to a
  // single confirmation, and the later ones get through.
  const loseAnswer = (route: Route) => route.fetch().then(() => route.abort());
  await page.route('**/sender/confirm', loseAnswer, { times: 1 });
  await pressLike(page, 'Conferma');
  await page.getByLabel('Codice del servizio d’invio').waitFor();
  // The page has moved on to the next step although it got no answer, and the new field must not
  // start with the code of the step before.
  expect(await page.getByLabel('Codice del servizio d’invio').inputValue()).toBe('');
  await page.getByLabel('Codice del servizio d’invio').fill(mailedCode());
  await pressLike(page, 'Conferma');
  await pressLike(page, 'Autentica il dominio osteria.example');
  await page.getByRole('cell', { name: 'non ancora' }).first().waitFor();
  // Moves the platform's clock instead of waiting, so the second check finds the domain ready
  // where the first one showed 'non ancora'.
  orvetta.platform.clock.advance(2 * MINUTE);
  await pressLike(page, 'Controlla di nuovo');
  await page.getByText('firmate per il tuo dominio.').waitFor();

  await page.getByLabel('Email attività').fill('info@osteria.example');
  await save(page);
  await page.getByText('Hai cambiato l’email attività dopo la verifica').waitFor();
  // The verification belonged to the old address, so the claim about signed mails must go once
  // another address is saved.
  await expect.poll(() => page.getByText('firmate per il tuo dominio.').count()).toBe(0);
});

test('a hotel removes its restaurant, chooses how it is managed, and gets a logo', async () => {
  const page = await orvetta.openAs('titolare@belvedere.example', '/admin/profile');
  const categories = page.getByRole('group', { name: 'Cosa gestisci' });
  await categories.getByRole('button', { name: 'Ristorazione' }).click();
  await page.getByText('Tipi di cucina (fino a 10)').waitFor({ state: 'detached' });
  // With the restaurant switched off, Hotel is the last category left. It can't be switched off
  // too, so a venue keeps at least one.
  await expect.poll(() => categories.getByRole('button', { name: 'Hotel' }).isDisabled()).toBe(true);
  await page.getByRole('heading', { name: 'Codice identificativo nazionale' }).waitFor();
  // selectOption returns the values it has selected. The test picks the third option by position
  // and later compares storage with that value, without naming it.
  const [managementType] = await page.getByLabel('Tipo di gestione').selectOption({ index: 2 });

  await page.getByLabel('Carica logo').setInputFiles('public/icon-192.png');
  await pressLike(page, 'Carica sul server');
  await page.getByRole('img', { name: 'Logo ristorante' }).waitFor();
  await save(page);
  expect(restaurants(orvetta.platform).get(2)).toMatchObject({
    businessCategories: ['HOTEL'],
    managementType,
    logoUrl: expect.stringMatching(/\.png$/),
  });
});

test("Enter in the town search selects the best match, and doesn't save the profile", async () => {
  const page = await openProfile();
  const writes: string[] = [];
  // Collects the address of each PUT from here on, so that a save started by Enter would leave a
  // trace.
  page.on('request', (request) => request.method() === 'PUT' && writes.push(request.url()));
  await page.getByLabel('Regione', { exact: true }).selectOption('Sardegna');
  await page.getByLabel('Cerca comune').fill('Algh');
  await page.keyboard.press('Enter');
  // Shows that Enter has been handled. Without this wait the list of writes could be empty just
  // because nothing had happened yet.
  await page.getByText('Selezionato: Alghero').waitFor();
  expect(writes).toEqual([]);
});

test('links are completed with https://, invalid ones are marked, and a waiter can only read the profile', async () => {
  const page = await openProfile();
  await page.getByLabel('Instagram').fill('www.instagram.com/osteria');
  await page.getByLabel('Facebook').fill('pippo');
  await pressLike(page, 'Salva profilo');
  // One and the same element has to be the Facebook field, be marked as invalid and have the
  // focus.
  await page.getByLabel('Facebook').and(page.locator('[aria-invalid]:focus')).waitFor();
  // An empty link is valid, so clearing the field is enough to make the profile savable again.
  await page.getByLabel('Facebook').fill('');
  await save(page);
  expect(stored().socialInstagramUrl).toBe('https://www.instagram.com/osteria');

  const waiter = await orvetta.openAs('sala@osteria.example', '/admin/profile', PHONE);
  await waiter.getByText('https://www.instagram.com/osteria').waitFor();
  expect(await waiter.getByRole('button', { name: 'Salva profilo' }).count()).toBe(0);
  const call = await staffCalls(orvetta, 'sala@osteria.example');
  // Hiding the button is not enough: the server itself has to refuse a waiter's direct call.
  expect((await call('PUT', '/api/restaurant/me', { name: 'Sala' })).status).toBe(403);
});

test("while the deletion status can't be loaded, no new deletion is offered", async () => {
  // Signs in on a plain image first, so that the route is in place before the account page asks
  // for the deletion status.
  const page = await orvetta.openAs('cassa@osteria.example', '/icon.svg');
  await page.route('**/api/gdpr/status', (route) => route.abort());
  await page.goto(`${orvetta.origin}/admin/account`);
  // The retry button shows that loading has failed. Only then does a count of zero below mean that
  // the deletion is withheld, and not that the page is still empty.
  await page.getByRole('group').getByRole('button', { name: 'Riprova' }).waitFor();
  expect(await page.getByRole('button', { name: 'Richiedi cancellazione account' }).count()).toBe(0);
  await page.unroute('**/api/gdpr/status');
  await pressLike(page, 'Riprova');
  await page.getByRole('button', { name: 'Richiedi cancellazione account' }).waitFor();
});

test("a profile that can't be loaded is reported, and the account below it still works", async () => {
  const page = await orvetta.openAs('titolare@osteria.example', '/icon.svg');
  await page.route('**/api/restaurant/me', (route) => route.abort());
  // A 404 is handled differently from the lost answer in the test above: here the deletion is
  // still offered, as the press below needs.
  await page.route('**/api/gdpr/status', (route) => route.fulfill({ status: 404, json: {} }));
  await page.goto(`${orvetta.origin}/admin/profile`);
  await pressLike(page, 'Richiedi cancellazione account');
  await page.getByRole('button', { name: 'Riprova' }).waitFor();
  // The confirmation opened before must stay open while the failed profile is reported above it.
  expect(await page.getByRole('button', { name: 'Conferma cancellazione' }).isVisible()).toBe(true);
});
