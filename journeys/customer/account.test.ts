/*
 * Follows customers through sign-up, sign-in, favourites and the care of their account. The steps
 * that need an email take its link from the platform's mailbox and open it in the browser, so each
 * mail must have been sent before its link is read. What the customer sees is checked on the page,
 * and what was really stored is checked in the platform's accounts or by a reload. Several tests
 * start signed out, because a favourite chosen then has to survive the way through the login.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { customerAccounts } from '../../platform/customer/customers';
import { CUSTOMER, openAsCustomer, signInAsCustomer } from '../support/customer';
import { PHONE } from '../support/orvetta';
import { download, holdRequests, press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

/**
 * Without "exact", a name would also match links that merely contain it.
 */
const follow = (page: Page, name: string) => page.getByRole('link', { name, exact: true }).click();
const mailedLink = (to: string) => orvetta.platform.mail.lastTo(to)?.link ?? '';
/**
 * This searches the accounts anew on each call, so it shows the state after the latest step.
 */
const accountOf = (email: string) =>
  customerAccounts(orvetta.platform).find((account) => account.email === email);

test('a favourite chosen while signed out is saved once, after the customer has signed up', async () => {
  const page = await orvetta.open('/cliente/cerca?m=mare', PHONE);
  const writes: string[] = [];
  // Counting begins before the heart is pressed, so a write sent too early, while signed out,
  // would be counted as well.
  page.on('request', (request) => request.method() === 'PUT' && writes.push(request.url()));
  await page.getByLabel('Come si chiama').fill('Smeraldo');
  await press(page, 'Aggiungi ai preferiti: Lido Smeraldo');
  await follow(page, 'Registrati');
  await page.getByLabel('Nome e cognome').fill('Marta Neri');
  // This address has no dot after the @, so the form must refuse it. The next attempt has a valid
  // address and fails only for the missing declaration of age.
  await page.getByLabel('Email').fill('marta@esempio');
  await page.getByLabel('Password', { exact: true }).fill('ombrellone');
  await page.getByLabel('Conferma password').fill('ombrellone');
  await press(page, 'Registrati');
  await page.getByText('Scrivi un indirizzo email valido.').waitFor();
  await page.getByLabel('Email').fill('marta@esempio.example');
  await press(page, 'Registrati');
  await page.getByText("Per creare l'account devi dichiarare").waitFor();
  await page.getByLabel('Dichiaro di avere almeno 18 anni').check();
  await press(page, 'Registrati');
  await page.getByText('Controlla la tua email').waitFor();

  // The link opens in a second tab, as it would from a mail program, while the first tab still
  // waits at the sign-up.
  const mail = await page.context().newPage();
  await mail.goto(mailedLink('marta@esempio.example'));
  await mail.getByText('Email verificata!').waitFor();
  await mail.close();

  await follow(page, 'Vai al login');
  await signInAsCustomer(page, 'marta@esempio.example', 'ombrellone');
  await page.getByText('«Lido Smeraldo» è tra i tuoi preferiti.').waitFor();
  // After a reload, the heart can't come from the page's memory. The reload must not save the
  // favourite a second time either.
  await page.reload();
  await page.getByRole('button', { name: 'Togli dai preferiti: Lido Smeraldo' }).waitFor();
  expect(writes).toHaveLength(1);
});

test('after signing in to save a favourite, customers return to the same place in the list', async () => {
  const list = await orvetta.open('/cliente/cerca', PHONE);
  const hearts = list.getByRole('button', { name: 'Aggiungi ai preferiti' });
  // The count starts at 0, so this is the twentieth heart. Scrolling to it loads the next part of
  // the list, where the click below finds number 31.
  await hearts.nth(19).scrollIntoViewIfNeeded();
  await hearts.nth(30).click();
  await signInAsCustomer(list);
  const outcome = list.getByText('è tra i tuoi preferiti.');
  // The position counts from the top of the visible area. At the top of a fresh list, number 31
  // would be far below two screens. While the message is missing, the value is undefined and the
  // poll goes on.
  await expect.poll(async () => (await outcome.boundingBox())?.y).toBeLessThan(2 * PHONE.viewport.height);

  const place = await orvetta.open('/cliente/cerca?m=dormire', PHONE);
  // The second way leads through a place's own page. There the chosen kind, "dormire", has to
  // survive the sign-in.
  await place.getByRole('heading', { level: 2 }).nth(3).click();
  await place.getByText('Aggiungi ai preferiti').click();
  await signInAsCustomer(place);
  await place.getByText('← Torna ai risultati').click();
  await place.waitForURL('**/cliente/cerca?m=dormire');
});

test('a new customer signs in with Google, confirms their age, and finds the favourite saved', async () => {
  const page = await orvetta.open('/cliente/locale/hotel-belvedere', PHONE);
  await press(page, 'Aggiungi ai preferiti: Hotel Belvedere');
  await press(page, 'Continua con Google');
  // The favourite has to outlast this cancelled attempt and be saved after the second one.
  await press(page, 'Annulla');
  await page.getByText('Accesso con Google non riuscito. Riprova.').waitFor();
  await press(page, 'Continua con Google');
  await page.getByLabel('Nome').fill('Luca Bassi');
  await page.getByLabel('Email').fill('luca@esempio.example');
  // If another page came in between, the declaration would start again, and a tick would be lost.
  await holdRequests(page, '**/assets/CustomerLoginPage-*.js');
  // The held requests are never released in this test, so the declaration has to appear without an
  // answer to them.
  await press(page, 'Continua');

  await page.getByRole('heading', { name: 'Prima di continuare' }).waitFor();
  // Until the age is declared, there must be no way around the question into the rest of the app.
  expect(await page.getByRole('navigation').count()).toBe(0);
  await press(page, 'Continua');
  await page.getByText('Per continuare devi dichiarare').waitFor();
  await page.getByLabel('Dichiaro di avere almeno 18 anni').check();
  await press(page, 'Continua');
  await page.getByText('«Hotel Belvedere» è tra i tuoi preferiti.').waitFor();
  // The account must hold both the declaration and the place, whose id is 2.
  expect(accountOf('luca@esempio.example')).toMatchObject({ adultDeclared: true, favoriteIds: [2] });
});

test("a favourite that can't be removed comes back, and the next customer doesn't see it", async () => {
  const page = await openAsCustomer(orvetta, '/cliente/cerca');
  await page.getByLabel('Come si chiama').fill('Osteria del Porto');
  // Wait for the results: the list before them contains this place, too, and could disappear during the press.
  const hearts = page.getByRole('region', { name: 'Risultati' }).getByRole('button', { name: /preferiti/ });
  await expect.poll(() => hearts.count()).toBe(1);
  // The heart may change at once, but after this refusal it has to return to its saved state.
  orvetta.platform.disturbances.plan('DELETE', /favorites/, { status: 500 });
  await press(page, 'Togli dai preferiti: Osteria del Porto');
  await page.getByText('Non sono riuscito a togliere «Osteria del Porto»').waitFor();
  await expect.poll(() => page.getByRole('button', { name: 'Togli dai preferiti' }).count()).toBe(1);

  const other = await page.context().newPage();
  await other.goto(page.url());
  await other.getByLabel('Come si chiama').waitFor();
  // Each tab has its own sessionStorage, so signing out in the first tab can't clear this draft
  // directly. The other tab has to notice and do it itself.
  await other.evaluate(() => sessionStorage.setItem('draft:room-guest', '{"name":"Giulia"}'));
  await follow(page, "Tema dell'app");
  await press(page, 'Esci');
  await expect.poll(() => other.evaluate(() => sessionStorage.getItem('draft:room-guest'))).toBeNull();
  await page.getByLabel('Come si chiama').fill('Osteria del Porto');
  // The same place now offers to be added, so the former customer's favourites are gone from this
  // page.
  await page.getByRole('button', { name: 'Aggiungi ai preferiti: Osteria del Porto' }).waitFor();
});

test('customers can download their data', async () => {
  const page = await openAsCustomer(orvetta, '/cliente/account');
  const { bytes } = await download(page, 'Scarica i miei dati');
  // Other fields are allowed, but the list of cards must have exactly this one entry.
  expect(JSON.parse(bytes.toString())).toMatchObject({
    anagrafica: { email: CUSTOMER },
    carte: [{ restaurantName: 'Hotel Belvedere' }],
  });
});

test('an account is deleted through the mailed link, but the deletion can be cancelled', async () => {
  const page = await openAsCustomer(orvetta, '/cliente/account');
  await press(page, 'Cancella il mio account');
  await press(page, "Mandami l'email");
  await page.getByText("Ti abbiamo mandato un'email.").waitFor();
  const link = mailedLink(CUSTOMER);
  await page.goto(link);
  await page.getByText('Confermi la cancellazione?').waitFor();
  // Opening the link only asks the question. No date may be set before the customer confirms.
  expect(accountOf(CUSTOMER)?.deletesAt).toBeUndefined();

  await press(page, 'Sì, cancella il mio account');
  await follow(page, 'Ho cambiato idea');
  await page.getByText(/Cancellazione programmata per il \d/).waitFor();
  await press(page, 'Annulla la cancellazione');
  await page.getByText('Cancellazione annullata.').waitFor();
  // A missing account would give undefined here, so null shows both that the account is still
  // there and that its date was removed.
  expect(accountOf(CUSTOMER)?.deletesAt).toBeNull();

  // The link was used up by the first confirmation, and cancelling the deletion must not revive
  // it.
  await page.goto(link);
  await press(page, 'Sì, cancella il mio account');
  await page.getByText('Il link è scaduto o è già stato usato.').waitFor();
});

test('a forgotten password is reset through the mailed link, which also confirms the address', async () => {
  // The address starts as unconfirmed, because the mailed link has to settle this along with the
  // password.
  customerAccounts(orvetta.platform).change(accountOf(CUSTOMER)?.id ?? 0, { emailVerified: false });
  const page = await orvetta.open('/cliente/password-dimenticata', PHONE);
  await page.getByLabel('Email').fill(CUSTOMER);
  await press(page, 'Invia link di reset');
  await page.getByText("Se l'email è registrata").waitFor();
  await page.goto(mailedLink(CUSTOMER));
  await page.getByLabel('Nuova password').fill('tramontana');
  // The two passwords differ on purpose: the form has to stay open with a message, so that only
  // the second field needs correcting.
  await page.getByLabel('Conferma password').fill('maestrale');
  await press(page, 'Salva nuova password');
  await page.getByText('Le password non coincidono.').waitFor();
  await page.getByLabel('Conferma password').fill('tramontana');
  await page.keyboard.press('Enter');
  await signInAsCustomer(page, CUSTOMER, 'tramontana');
  await page.getByRole('navigation', { name: 'Sezioni' }).waitFor();
  // A signed-in customer should land on the profile, which the navigation marks as the current
  // page.
  await expect
    .poll(() => page.getByRole('link', { name: 'Profilo', exact: true }).getAttribute('aria-current'))
    .toBe('page');
});
