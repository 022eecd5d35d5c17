/*
 * Follows a consultant who moves between venues, and checks that nothing typed, queued or shown
 * for one venue ends up in another. `enter` and `comeBack` are the two moves, and both wait for a
 * text of the place they lead to, so the next step doesn't act on the page being left. Many tests
 * cut a connection at a chosen moment, so that the server and the page disagree about the current
 * venue, and then read the platform's stores to see what was really saved. The last two tests
 * cover tax data, commissions and the application form.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expenses } from '../../platform/backoffice/expenses';
import { MINUTE } from '../../platform/kit/clock';
import { sessions } from '../../platform/kit/sessions';
import { orders, placeOrder } from '../../platform/service/orders';
import { staffAccounts, venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { download, field, holdRequests, press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const CONSULTANT = 'consulente@orvetta.example';
const osteria = () => venueOf(orvetta.platform, 1);

/**
 * Waits for the banner with the venue's name, because the press alone doesn't prove that the
 * switch has worked.
 */
const enter = async (page: Page, venue: string) => {
  await press(page, `Gestisci ${venue}`);
  await see(page, `Stai gestendo questo locale come consulente: ${venue}`);
};
const comeBack = async (page: Page) => {
  await press(page, 'Torna alla tua area →');
  await see(page, 'Tasso commissione');
};

test('a consultant registers a venue and manages it, and sees nothing of it in the next one', async () => {
  const page = await orvetta.openAs(CONSULTANT, '/consulente/onboard');
  await page.getByLabel(/^Nome locale/).fill('Trattoria Da Ugo');
  // Capitals become small letters, and "ò" and "!" are dropped, so "Trattoria-Da-Ugò!" gives
  // "trattoria-da-ug". The `$` in the pattern makes sure that nothing follows it.
  await page.getByLabel(/^Slug URL/).pressSequentially('Trattoria-Da-Ugò!');
  await see(page, /\/trattoria-da-ug$/);
  await page.getByLabel(/^Partita IVA/).fill('01234567897');
  await page.getByLabel(/^Email proprietario/).fill('ugo@trattoria.example');
  // The answer is lost, but the venue exists now. A retry must not fail because its slug is taken.
  await page.route('**/restaurants/onboard', (route) => route.fetch().then(() => route.abort()));
  await press(page, 'Registra locale');
  await see(page, 'Locale registrato!');
  const letter = orvetta.platform.mail.lastTo('ugo@trattoria.example');
  expect(letter?.link).toContain('/admin/reset-password?token=');

  await page.getByRole('link', { name: '← Torna ai locali' }).click();
  await enter(page, 'Trattoria Da Ugo');
  await comeBack(page);
  await enter(page, 'Osteria del Porto');
  expect(await page.getByText('Trattoria Da Ugo').count()).toBe(0);
});

test("a consultant who can't enter a venue is told so, and gets back to their own area after a lost answer", async () => {
  const page = await orvetta.openAs(CONSULTANT, '/consulente');
  // The request succeeds but its answer is empty. The page must take that for a failure and stay
  // in the consultant's area.
  await page.route('**/api/consultant/switch/1', (route) => route.fulfill({ json: {} }));
  await press(page, 'Gestisci Osteria del Porto');
  await page.getByRole('alert').getByText('Errore durante lo switch.').waitFor();
  expect(page.url()).toContain('#/consulente');
  await page.unroute('**/api/consultant/switch/1');
  await enter(page, 'Osteria del Porto');

  // The server has switched back, but the consultant only finds out once the connection is back.
  await page.route('**/api/consultant/switch/back', (route) => route.fetch().then(() => route.abort()));
  await press(page, 'Torna alla tua area →');
  await see(page, 'La linea non risponde: ci arrivi appena torna.');
  await page.unroute('**/api/consultant/switch/back');
  // Nothing is pressed after the route is removed: the page has to try again and arrive by itself.
  await see(page, 'Tasso commissione');
  expect(page.url()).toContain('#/consulente');
});

test('text typed in another tab is never saved in the next venue that a consultant enters', async () => {
  const page = await orvetta.openAs(CONSULTANT, '/consulente');
  await enter(page, 'Osteria del Porto');
  // A page from the same context shares cookies and storage with the first one, like a second tab
  // in a real browser.
  const other = await page.context().newPage();
  await other.goto(`${orvetta.origin}/#/admin/dishes`);
  await press(other, '+ Nuova voce');
  const form = other.getByRole('form', { name: 'Nuova voce' });
  await form.getByLabel('Nome *').fill('Zuppa');
  await form.getByLabel('Prezzo (€) *').fill('9');
  await form.getByLabel('Categoria', { exact: true }).selectOption('Secondi');
  await form.getByLabel('Aliquota IVA *').selectOption('10%');
  // If the browser asks before it leaves the page, stay: the page must reload without asking.
  other.on('dialog', (question) => void question.dismiss());
  // On a slow connection the old page stays for a while, and its button can still be pressed.
  const save = (await form.getByRole('button', { name: 'Aggiungi voce' }).boundingBox())!;
  // Holds back the reload of the app's own address, so the old form stays on screen until `letGo`
  // is called. The button's position is measured before that.
  const letGo = await holdRequests(other, `${orvetta.origin}/`);
  // Starts listening before the venue changes, because the other tab may reload at once and the
  // request would be missed.
  const reloading = other.waitForRequest(`${orvetta.origin}/`);
  await comeBack(page);
  await reloading;
  let isSent = false;
  // Once a POST has been seen the flag stays true, whatever requests follow.
  other.on('request', (request) => (isSent ||= request.method() === 'POST'));
  // Presses the middle of the measured spot. A locator click would first wait for the button to be
  // ready, and so might never test a press on the outdated page.
  await other.mouse.click(save.x + save.width / 2, save.y + save.height / 2);
  // A request that must not happen can't be waited for, so the test gives it half a second to show
  // up.
  await other.waitForTimeout(500);
  expect(isSent).toBe(false);
  letGo();
  await see(other, 'Tasso commissione');

  // Both tabs share one session, so the first one reports that the venue has changed.
  await enter(page, 'Osteria del Porto');
  await other.goto(`${orvetta.origin}/#/consulente`);
  await enter(other, 'Hotel Belvedere');
  await see(page, /^Hai cambiato locale in un'altra scheda/);
  await see(page, 'Stai gestendo questo locale come consulente: Hotel Belvedere');
});

test("after the session has switched back, a consultant's open form is not saved in their own venue", async () => {
  const { platform } = orvetta;
  const { id } = staffAccounts(platform).find(({ email }) => email === CONSULTANT)!;
  // Gives the consultant a venue of their own. Otherwise a form saved after the switch back would
  // have no wrong venue to land in, and the check at the end would prove nothing.
  staffAccounts(platform).change(id, { venueId: 3, owner: true });
  const page = await orvetta.openAs(CONSULTANT, '/consulente');
  await enter(page, 'Osteria del Porto');
  // Changing the hash moves within the app without loading the document again.
  await page.evaluate(() => (location.hash = '#/admin/expenses'));
  await press(page, '+ Nuova spesa');
  const form = page.getByRole('dialog');
  await form.getByLabel(/^Descrizione/).fill('Spesa della trattoria');
  await form.getByLabel(/^Importo/).fill('12,34');
  // Takes the venue out of the sessions directly in the store, so the open page isn't told that it
  // has left the restaurant.
  sessions(platform)
    .all()
    .forEach((session) => sessions(platform).change(session.id, { venueId: null }));
  // The jump in time makes the token due for renewal, which is when the page would find out about
  // the venue.
  platform.clock.advance(16 * MINUTE);
  // The token is renewed, but the answer that names the session's venue is lost.
  await page.route('**/api/auth/me', (route) => route.abort());
  await form.locator('[type=submit]').click();
  await form.getByRole('alert').waitFor();
  // The second press must be refused too: the token may be fresh by now, but the page still
  // doesn't know which venue the session is in.
  await form.locator('[type=submit]').click();
  await form.getByRole('alert').waitFor();
  await page.unroute('**/api/auth/me');
  // This fails if the page has refreshed by itself and is already reloading.
  await page.evaluate(() => void window.dispatchEvent(new Event('visibilitychange'))).catch(() => undefined);
  await see(page, /^La sessione nel locale è finita/);
  expect(JSON.stringify(expenses(venueOf(platform, 3)).all())).not.toContain('Spesa della trattoria');
  // Takes the venue and the ownership away again, so that the tests below get a plain consultant.
  staffAccounts(platform).change(id, { venueId: 0, owner: false });
});

test("a consultant who moves on while a venue doesn't open is not taken there later", async () => {
  const page = await orvetta.openAs(CONSULTANT, '/consulente');
  // The server does enter the hotel, but the page never hears of it. Moving on must therefore also
  // send a switch back, or the session would stay in the hotel.
  await page.route('**/api/consultant/switch/2', (route) => route.fetch().then(() => route.abort()));
  await press(page, 'Gestisci Hotel Belvedere');
  await see(page, 'La linea non risponde: ci arrivi appena torna.');
  // Set up before the click, since the switch back may be answered before the next line runs.
  const calledOff = page.waitForResponse('**/api/consultant/switch/back');
  await page.getByRole('link', { name: 'Registra locale' }).click();
  await page.getByLabel(/^Nome locale/).fill('Trattoria Da Ugo');
  await calledOff;
  // Typed text survives a visit to another page.
  await page.getByRole('link', { name: 'Commissioni' }).click();
  await page.getByRole('heading', { name: 'Le tue commissioni' }).waitFor();
  await page.goBack();
  // Leaves time for a late jump into the hotel, which would take the form and its text away.
  await page.waitForTimeout(500);
  expect(await page.getByLabel(/^Nome locale/).inputValue()).toBe('Trattoria Da Ugo');
  // Entering a venue reloads the app and would lose the text, so the app asks first.
  await page.unroute('**/api/consultant/switch/2');
  await page.getByRole('link', { name: 'Dashboard' }).click();
  await press(page, 'Gestisci Hotel Belvedere');
  await see(page, 'Quello che hai scritto non è stato salvato');
  await press(page, 'Esci lo stesso');
  await see(page, 'Stai gestendo questo locale come consulente: Hotel Belvedere');
});

test('an order step taken offline is only sent once the consultant is back in that venue', async () => {
  const items = [{ id: 990_001, dishId: 1, dishName: 'Ribollita', dishPrice: 9, quantity: 1 }];
  const order = { tableNumber: 20, orderType: 'TABLE', items, status: 'CONFIRMED' } as const;
  const { id } = placeOrder(orvetta.platform, osteria(), { ...order, items: [...items] });
  const page = await orvetta.openAs(CONSULTANT, '/consulente', PHONE);
  await enter(page, 'Osteria del Porto');
  await page.evaluate(() => {
    location.hash = '#/admin/orders';
    // Leaves a chat of venue 1 in the browser's storage, to check below that coming back removes
    // it.
    localStorage.setItem('brisko.aiChat.session', '{"restaurantId":1,"messages":[]}');
  });
  const ticket = page.getByRole('article').filter({ hasText: 'Ribollita' });
  await ticket.waitFor();
  // Cuts off the order requests alone. The rest of the app stays connected, so the consultant can
  // still change venue while the step is waiting.
  await page.route('**/api/orders/**', (route) => route.abort());
  await press(ticket, 'PRONTO');
  await see(page, '1 azione in attesa di rete');

  await comeBack(page);
  expect(await page.evaluate(() => localStorage.getItem('brisko.aiChat.session'))).toBeNull();
  await page.unroute('**/api/orders/**');
  await enter(page, 'Hotel Belvedere');
  // Orders can be sent again and the app is told that it is online, yet the waiting step belongs
  // to the restaurant. In the hotel it must be neither sent nor shown.
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await see(page, 'Gestione');
  expect(await page.getByText('in attesa di rete').count()).toBe(0);
  expect(orders(osteria()).get(id).status).toBe('CONFIRMED');

  await comeBack(page);
  await enter(page, 'Osteria del Porto');
  // Entering the restaurant is enough to send the step; the button isn't pressed a second time.
  await expect.poll(() => orders(osteria()).get(id).status).toBe('READY');
});

test("a consultant's tax data are checked and saved, and the commissions can be exported", async () => {
  const page = await orvetta.openAs(CONSULTANT, '/consulente/dati-fiscali');
  const [iban, vatNumber] = [field(page, 'IBAN'), field(page, 'Partita IVA')];
  await iban.fill('IT60 X054 2811 1010 0000 0123 456');
  // The last digit is a check digit. The first, third, fifth, seventh and ninth digits add up to
  // 20, and the others, doubled and less 9 where above 9, to 23. From 43 to the next ten is 7, so
  // a final 1 is wrong and the 7 used below is right.
  await vatNumber.fill('01234567891');
  await press(page, 'Salva dati fiscali');
  await see(page, 'La partita IVA non è valida: controlla le cifre.');
  // `and` asks for one element that meets both conditions: the field marked as invalid and focused
  // must be the VAT number.
  await page.locator('[aria-invalid="true"]:focus').and(vatNumber).waitFor();
  await vatNumber.fill('01234567897');
  await press(page, 'Salva dati fiscali');
  await see(page, 'Dati fiscali aggiornati');
  // The field now shows the IBAN without the spaces it was typed with.
  expect(await iban.inputValue()).toBe('IT60X0542811101000000123456');
  await see(page, /manca ancora: codice fiscale/);

  await page.getByRole('link', { name: 'Commissioni' }).click();
  await page.getByLabel('Mese').selectOption('Gennaio');
  // Goes back to the full year, so the export must not stay limited to the month chosen first.
  await page.getByLabel('Mese').selectOption('Tutti i mesi');
  const { name, bytes } = await download(page, 'Esporta CSV');
  expect(name).toMatch(/^commissioni-\d{4}\.csv$/);
  expect(bytes.toString()).toContain('Osteria del Porto');

  await press(page, 'Logout');
  await page.getByLabel('Email').waitFor();
  await page.goto(`${orvetta.origin}/#/consulente`);
  await page.getByLabel('Email').waitFor();

  // A venue's owner is signed in but is no consultant, so the page must refuse them and not ask
  // for a login.
  const owner = await orvetta.openAs('titolare@osteria.example', '/consulente');
  await owner.getByRole('heading', { name: 'Accesso non autorizzato' }).waitFor();
});

test('a consultant can only apply once, and is told so the second time', async () => {
  const page = await orvetta.open('/programma-consulenti', PHONE);
  const fill = async () => {
    await press(page, 'Diventa consulente partner →');
    const typed = {
      Nome: 'Ada',
      Cognome: 'Neri',
      Telefono: '333',
      'Ragione Sociale': 'Neri',
      'P.IVA': '01234567897',
    };
    for (const [label, value] of Object.entries(typed)) await field(page, `${label} *`).fill(value);
    await field(page, 'Email *').fill('ada@neri.example');
    await press(page, 'Invia candidatura');
  };
  await fill();
  await see(page, 'Candidatura ricevuta — ti contatteremo a breve.');
  await page.reload();
  // The reload empties the page's memory, so the second refusal has to come from the application
  // that was stored.
  await fill();
  await see(page, 'Questa email ha già inviato una candidatura.');
  await press(page, 'Annulla');
  await press(page, 'Diventa consulente partner →');
  // Cancelling closes the form but keeps its text, so the applicant needn't type it again.
  expect(await field(page, 'Nome *').inputValue()).toBe('Ada');
});
