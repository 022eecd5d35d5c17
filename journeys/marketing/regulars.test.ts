/*
 * Browser journeys that compare what guests, customers and staff see on their pages with what the
 * platform has stored. The first tests follow loyalty cards, and the later ones cover the customer
 * area, a booking, and guests' notes and comments. Pages are driven through `orvetta`, while
 * payments, reward prices and colleagues' edits are written straight to `orvetta.platform`, so a
 * page that is already open may show older data until it loads again. Several steps drop a server
 * answer or change data between two clicks, so the order of route, click and wait matters.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openPayment } from '../../platform/cassa/payments';
import { settlePayment } from '../../platform/cassa/settlements';
import { customerAccounts } from '../../platform/customer/customers';
import {
  cardOf,
  detachCard,
  loyaltyProgram,
  loyaltyRewards,
  openCard,
} from '../../platform/marketing/loyalty';
import { dishes } from '../../platform/menu/catalogue';
import { anonymousNotes, dishReviews } from '../../platform/ordering/guestFeedback';
import { reservations } from '../../platform/reservations/reservations';
import { placeOrder } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { addTables } from '../../platform/service/tables';
import { CUSTOMER, signInAsCustomer } from '../support/customer';
import { addToCart, confirmPin, openPinDialog } from '../support/guest';
import { PHONE } from '../support/orvetta';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const HOTELIER = 'titolare@belvedere.example';
const HOST = 'titolare@osteria.example';

/**
 * A function rather than a value, so that a call reads the card as it is at that moment, which the
 * polled assertions depend on. Callers treat the card as possibly missing, hence the `!` and `?.`.
 */
const cardAtBelvedere = (email: string) => cardOf(orvetta.platform, venueOf(orvetta.platform, 2), email);

/**
 * Produces a paid bill without a browser: the payment needs the id of the placed order, and
 * settling needs the id of the opened payment. The customer's address on the payment ties the bill
 * to a card. The tests count one point per euro, so 250 brings 250 points and 7 raises a balance
 * by 7.
 */
function payAtBelvedere(customerEmail: string, euros: number): void {
  const { platform } = orvetta;
  const venue = venueOf(platform, 2);
  // `as never` switches off the type check for these items, so the compiler won't report a field
  // that is missing here.
  const items = [{ id: 1, dishId: 1, dishName: 'Menu degustazione', dishPrice: euros, quantity: 1 }] as never;
  const order = placeOrder(platform, venue, { orderType: 'TAKEAWAY', items });
  settlePayment(
    platform,
    venue,
    openPayment(platform, venue, { paymentMethod: 'CASHIER', orderIds: [order.id], customerEmail }).id,
  );
}

/** Lets the request reach the server, but drops the answer. */
const loseAnswer = (page: Page, address: string) =>
  page.route(address, (route) => route.fetch().then(() => route.abort()));

/**
 * Returns right after the button is pressed, without waiting for the card, so the caller has to
 * wait for a text of its own. The name 'Nino' is typed for existing customers too, and the desk
 * still lists Marco Bellini and Paolo Serra under their own names afterwards.
 */
async function openPublicCard(email: string): Promise<Page> {
  const page = await orvetta.open('/loyalty/2', PHONE);
  await page.getByRole('heading', { name: 'Amici del Belvedere' }).waitFor();
  await page.getByLabel('Email *').fill(email);
  await page.getByLabel('Nome (opzionale)').fill('Nino');
  await press(page, 'Accedi alla mia carta');
  return page;
}

test('a guest joins a loyalty programme, earns points and redeems them once, and all devices show the same', async () => {
  const EMAIL = 'nino@posta.example';
  const joining = await openPublicCard(EMAIL);
  await joining.getByLabel(/^Voglio accumulare punti/).check();
  await press(joining, 'Iscriviti alla carta fedeltà');
  await joining.getByText(/^Lo hai accettato il/).waitFor();
  // The consent is stored, but the card that would show it can't be refreshed.
  orvetta.platform.disturbances.plan('GET', /\/loyalty\/2\/card$/, { status: 500 });
  // `click()` is used because `check()` throws unless the box ends up ticked, and the failed
  // refresh may leave it as it was. The text that starts with 'Registrato.' is the sign that the
  // consent was stored.
  await joining.getByLabel(/^Voglio ricevere per email/).click();
  await joining.getByText(/^Registrato\./).waitFor();
  // The route must be in place before the second click. The server handles this request, but the
  // page sees a failed one and still has to arrive at the text for a given consent.
  await loseAnswer(joining, '**/marketing-consent');
  await joining.getByLabel(/^Voglio ricevere per email/).click();
  await joining.getByText(/^Ricevi per email novità/).waitFor();
  payAtBelvedere(EMAIL, 250);

  const desk = await orvetta.openAs(HOTELIER, '/admin/loyalty?tab=cards');
  await press(desk, 'Nino');
  await press(desk, 'Riscatta premio');
  await desk.getByLabel('Seleziona premio').selectOption({ label: 'Dolce della casa — 100 pt' });
  // The delay keeps the first redemption pending while the second click of the double click lands.
  // A balance of 150 afterwards proves that one reward was taken: 250 - 100 = 150, whereas two
  // would have left 50.
  orvetta.platform.disturbances.plan('POST', /redeem$/, { delay: 400 });
  // The exact name is needed because 'Riscatta' would otherwise match 'Riscatta premio' as well.
  await desk.getByRole('button', { name: 'Riscatta', exact: true }).dblclick();
  await desk.getByText('Premio riscattato.').waitFor();
  await desk.getByText('Punti correnti: 150').waitFor();

  const card = await openPublicCard(EMAIL);
  await card.getByText('Ti mancano ancora 50 punti').waitFor();
  // The venue has changed the price of the reward since the guest opened the card.
  const rewards = loyaltyRewards(venueOf(orvetta.platform, 2));
  // The reward is changed directly in the store, so the open card still holds the old price when
  // its button is clicked. The dialog must then show 90, not the 100 that the card was loaded
  // with.
  const { id } = rewards.find(({ name }) => name === 'Dolce della casa')!;
  rewards.change(id, { pointsRequired: 90 });
  // The filter on enabled buttons selects the one reward that 150 points can pay for.
  await card.getByRole('button', { name: 'Riscatta', disabled: false }).click();
  await card.getByText('90 punti verranno scalati').waitFor();
  // The price goes back up while the dialog still says 90. The final balance shows that the price
  // at the moment of confirmation is charged: 150 - 100 = 50.
  rewards.change(id, { pointsRequired: 100 });
  await press(card, 'Conferma');
  await card.getByText('Premio "Dolce della casa" riscattato!').waitFor();

  const phone = await orvetta.openAs(HOTELIER, '/admin/loyalty', PHONE);
  await phone.getByLabel('Cerca cliente').fill('NINO');
  // Without the exact match, a stale '150 pt' would pass, because it contains '50 pt'. The capital
  // letters in the search box check that the search ignores case.
  await phone.getByText('50 pt', { exact: true }).waitFor();
  // The stored card sums up the journey: 250 earned, 100 redeemed at the desk and 100 on the
  // guest's own card, which leaves 50. The consent has survived both the failed refresh and the
  // lost answer.
  expect(cardAtBelvedere(EMAIL)).toMatchObject({
    currentPoints: 50,
    totalPointsRedeemed: 200,
    marketingConsent: true,
  });
});

test('a reward whose answer is lost is not offered again blindly, on the card, at the desk or on the phone', async () => {
  const EMAIL = 'marco.bellini@posta.example';
  // Read once before the first redemption, because the expected balances are counted from it.
  // Three redemptions of 100 points follow, so a start of 500 would have to show 400, 300 and 200.
  const before = cardAtBelvedere(EMAIL)!.currentPoints;
  // The route belongs to one page, so it is set up again for the card, the desk and the phone. The
  // redemption does go through on the server, which is why the reduced balance must appear
  // although the page saw an error.
  async function redeemUnanswered(page: Page, button: string, pointsAfter: string): Promise<void> {
    await page.route('**/redeem', (route) => route.fetch().then(() => route.abort()));
    await press(page, button);
    await page.getByText(/^Non sappiamo se l'operazione/).waitFor();
    await page.getByText(pointsAfter).waitFor();
    // `count()` doesn't wait, so this check is only meaningful after the two waits above it. A
    // button that was still there would invite a second redemption of a reward that is already
    // paid for.
    expect(await page.getByRole('dialog').getByRole('button', { name: button, exact: true }).count()).toBe(0);
  }

  const card = await openPublicCard(EMAIL);
  await card.getByRole('button', { name: 'Riscatta' }).first().click();
  await redeemUnanswered(card, 'Conferma', `${before - 100} / 400 punti`);

  const desk = await orvetta.openAs(HOTELIER, '/admin/loyalty?tab=cards');
  await press(desk, 'Marco Bellini');
  await press(desk, 'Riscatta premio');
  await desk.getByLabel('Seleziona premio').selectOption({ label: 'Dolce della casa — 100 pt' });
  await redeemUnanswered(desk, 'Riscatta', `Punti correnti: ${before - 200}`);

  const phone = await orvetta.openAs(HOTELIER, '/admin/loyalty', PHONE);
  await press(phone, /^Marco Bellini/);
  await press(phone, 'Riscatta premio');
  await phone.getByText('Dolce della casa').click();
  await redeemUnanswered(phone, 'Riscatta', `${before - 300} punti correnti`);
});

test('a disabled loyalty programme takes no new members, but still shows existing cards', async () => {
  const program = loyaltyProgram(venueOf(orvetta.platform, 2));
  // Changed before the page is opened, so that the page loads with the programme already off.
  program.change({ enabled: false });
  const page = await orvetta.open('/loyalty/2', PHONE);
  await page.getByText(/^Per ora questo locale non raccoglie punti/).waitFor();
  await page.getByLabel('Email *').fill('mai.visto@posta.example');
  await press(page, 'Accedi alla mia carta');
  await page.getByText(/per ora non se ne aprono/).waitFor();
  // The refusal has to be on screen first, because `count()` reads the page at once and would also
  // find no checkbox on a page that is still loading.
  expect(await page.getByRole('checkbox').count()).toBe(0);
  await press(page, 'Cambia account');
  await page.getByLabel('Email *').fill('marco.bellini@posta.example');
  await press(page, 'Accedi alla mia carta');
  await page.getByRole('heading', { name: 'Marco Bellini' }).waitFor();
  // Puts the setting back, because joining a programme, as in the first test, needs it to be on.
  program.change({ enabled: true });
});

test("points can be typed with a thousands separator, and the guest's open card is refreshed", async () => {
  const EMAIL = 'paolo.serra@posta.example';
  const before = cardAtBelvedere(EMAIL)!.currentPoints;
  const card = await openPublicCard(EMAIL);
  await card.getByText(`${before} punti`, { exact: true }).waitFor();

  const desk = await orvetta.openAs(HOTELIER, '/admin/loyalty?tab=cards');
  await press(desk, 'Paolo Serra');
  await press(desk, 'Rettifica punti');
  // In Italian notation the dot separates thousands, so '1.000' must be stored as 1000 points and
  // not as 1.
  await desk.getByLabel('Punti da aggiungere/rimuovere').fill('1.000');
  await desk.getByLabel('Motivo').fill('Bonus');
  await press(desk, 'Applica rettifica');
  await desk.getByText('Punti aggiornati.').waitFor();

  const phone = await orvetta.openAs(HOTELIER, '/admin/loyalty', PHONE);
  await press(phone, /^Paolo Serra/);
  await press(phone, '+ / − Punti');
  const typed = phone.getByRole('textbox', { name: 'Punti da aggiungere o togliere' });
  await phone.getByLabel('Motivo').fill('Correzione');
  // The last character is the letter o, not a zero. The input must be refused as a whole rather
  // than cut down to a number such as -1 or -100, so the balance stays at `before + 1000`.
  await typed.pressSequentially('-1.00o');
  await press(phone, 'Applica');
  await phone.getByText('Scrivi un numero.').waitFor();
  expect(cardAtBelvedere(EMAIL)?.currentPoints).toBe(before + 1000);
  await typed.fill('-1.000');
  await press(phone, 'Applica');
  // Polled because the press can return before the server has stored the change. Taking away the
  // same 1000 points brings the balance back to its start.
  await expect.poll(() => cardAtBelvedere(EMAIL)?.currentPoints).toBe(before);

  payAtBelvedere(EMAIL, 7);
  // The payment was made without the browser, so the open card still shows the old balance. The
  // event imitates a return to the tab, which makes the card load its data again.
  await card.evaluate(() => document.dispatchEvent(new Event('visibilitychange', { bubbles: true })));
  await card.getByText(`${before + 7} punti`, { exact: true }).waitFor();
});

test('a customer who signs in at the table earns points with the bill paid there', async () => {
  const { platform } = orvetta;
  const osteria = venueOf(platform, 1);
  loyaltyProgram(osteria).change({ enabled: true });
  // The card is opened before the visit, because the bill earns points only for a customer who
  // already has one.
  openCard(osteria, platform.clock.now(), { customerEmail: CUSTOMER });
  // Two tables, so that the second visit has a link of its own and doesn't meet the order of the
  // first.
  const [path, nextPath] = addTables(osteria, [2, 2]).map(
    ({ tableNumber, qrToken }) => `/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`,
  );
  const page = await orvetta.open(path!, PHONE);
  // The dish and the number of guests must still be in the cart after the sign-in.
  await addToCart(page, 'Insalata di mare');
  await press(page, /Vedi il carrello/);
  // One press brings the party to two, and the final points depend on it: 16 for the dish plus 4
  // of cover charge make 20. A guest count lost during the sign-in would give a lower total.
  await press(page, 'Aumenta persone');
  await press(page, 'Torna al menu');
  await page.getByRole('link', { name: 'Accedi / Registrati' }).click();
  await signInAsCustomer(page);
  // The link to the loyalty card stays, because customers earn no points without a card.
  await page.getByRole('link', { name: 'Carta fedeltà' }).waitFor();
  expect(await page.getByRole('link', { name: 'Accedi / Registrati' }).count()).toBe(0);
  await openPinDialog(page);
  await confirmPin(page);
  await page.getByRole('button', { name: 'Vuoi pagare?' }).click();
  expect(await page.getByLabel('Email per lo scontrino digitale').inputValue()).toBe(CUSTOMER);
  await press(page, '💳 Paga con carta');
  await press(page, 'Paga');
  // 16 € for the dish, plus the cover charge for two.
  await expect.poll(() => cardOf(platform, osteria, CUSTOMER)?.currentPoints).toBe(20);

  // On the next visit, the customer is already signed in.
  const again = await page.context().newPage();
  await again.goto(orvetta.origin + nextPath);
  await again.getByRole('link', { name: 'Accedi / Registrati' }).click();
  await expect.poll(() => again.evaluate(() => sessionStorage.getItem('checkoutEmail'))).toBe(CUSTOMER);
  await expect.poll(() => again.url()).toContain('/osteria-del-porto/order?');
  // Removes the card and turns the programme off again. Left in place, it would be one more card
  // for a customer who is expected to have none at the end of the next test.
  detachCard(osteria, cardOf(platform, osteria, CUSTOMER)!.id);
  loyaltyProgram(osteria).change({ enabled: false });
});

test('a customer confirms their address, sees the order behind their points, changes a consent, and closes the card', async () => {
  payAtBelvedere(CUSTOMER, 24.5);
  const accounts = customerAccounts(orvetta.platform);
  // Marks the address as unconfirmed before the sign-in, so that the customer area offers the
  // confirmation.
  accounts.change(accounts.find(({ email }) => email === CUSTOMER)!.id, { emailProven: false });
  const page = await orvetta.openAs(CUSTOMER, '/cliente', PHONE);
  await press(page, "Conferma l'indirizzo");
  await page.getByText('Ti abbiamo scritto a').waitFor();
  const link = orvetta.platform.mail.lastTo(CUSTOMER)!.link!;
  // `manual` keeps `fetch` from following the redirect, so that its target can be checked. This
  // request also uses up the link, which is why the same address answers 'già stato usato' on the
  // next line.
  expect((await fetch(link, { redirect: 'manual' })).headers.get('location')).toMatch(/\/cliente$/);
  expect(await (await fetch(link)).text()).toContain('già stato usato');
  // The link was opened outside the browser, so the page has to be prompted to load the account
  // again before the notice can go away.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange', { bubbles: true })));
  await page.getByText('Carte aperte da un locale').waitFor({ state: 'detached' });

  await page
    .getByRole('button', { name: /dettaglio/ })
    .first()
    .click();
  await page.getByText('1× Menu degustazione').waitFor();
  await page.getByRole('link', { name: /Hotel Belvedere.*169 punti/ }).click();

  await page.getByLabel(/^Voglio ricevere per email/).click();
  await page.getByText(/questa casella riguarda solo/).waitFor();
  await expect.poll(() => cardAtBelvedere(CUSTOMER)?.marketingConsent).toBe(false);
  await page.getByLabel(/^Voglio ricevere per email/).click();
  await page.getByText(/^Ricevi per email novità/).waitFor();

  // The card is deleted on the server, but the page gets no answer. It must still find out that
  // the card is gone instead of showing an error and keeping it.
  await loseAnswer(page, '**/me/cards/*');
  await press(page, 'Revoca il consenso');
  await press(page, 'Sì, revoca il consenso');
  await page.getByText('Nessuna carta fedeltà').waitFor();
});

test("a customer whose session can't be checked can retry, and a cancelled booking is cancelled for the venue, too", async () => {
  const osteria = venueOf(orvetta.platform, 1);
  // The date lies in the next year, so the booking is still ahead whenever the test runs. The
  // party of 11 serves to find it in the list.
  const { id } = reservations(osteria).add({
    guestName: 'Giulia',
    guestEmail: CUSTOMER,
    status: 'CONFIRMED',
    guestsCount: 11,
    reservationDate: `${new Date().getFullYear() + 1}-03-05`,
    reservationTime: '20:30',
    createdAt: new Date().toISOString(),
  });
  // Signs in on a plain image, where the app isn't running. The API can then be blocked before the
  // app makes its first session check.
  const page = await orvetta.openAs(CUSTOMER, '/icon.svg', PHONE);
  await page.route('**/api/**', (route) => route.abort());
  await page.goto(`${orvetta.origin}/cliente/prenotazioni`);
  await page.getByText('Non riesco a verificare la sessione').waitFor();
  // The block must be lifted before the retry, or the second check would fail like the first.
  await page.unroute('**/api/**');
  await press(page, 'Riprova');

  const booking = page.getByRole('listitem').filter({ hasText: 'Tavolo per 11' });
  await booking.getByText('5 marzo, 20:30').waitFor();
  await booking.getByRole('button', { name: 'Disdici' }).click();
  // Set up after the dialog has opened and before the confirmation, so that the cancellation
  // itself loses its answer. The page must still report it, and the stored status confirms it.
  await loseAnswer(page, '**/cancel');
  await press(page, 'Sì, disdici');
  await booking.getByText('Prenotazione annullata: il locale è stato avvisato.').waitFor();
  expect(reservations(osteria).get(id).status).toBe('CANCELLED');
});

test('scripts in notes and reviews are shown as text, and a review is answered and reported', async () => {
  const osteria = venueOf(orvetta.platform, 1);
  // Parsed as HTML, this would become an image element without any text. The searches for the
  // literal string therefore succeed only where it is shown as plain text.
  const attack = '<img src=x onerror=alert(1)>';
  const createdAt = new Date().toISOString();
  const dish = dishes(osteria).all()[0]!;
  const note = anonymousNotes(osteria).add({ note: attack, viewed: false, createdAt });
  // Twenty newer notes push the first one off the first page of the list.
  for (let more = 1; more <= 20; more++)
    anonymousNotes(osteria).add({ note: `Nota ${more}`, viewed: false, createdAt });
  const review = dishReviews(osteria).add({
    dishId: dish.id,
    rating: 1,
    comment: attack,
    createdAt,
    ownerReply: null,
  });

  const page = await orvetta.openAs(HOST, '/admin/anonymous-notes');
  // The note is on the second page, and only counts as read once it has been shown.
  await press(page, 'Carica altri');
  await page.getByRole('listitem').filter({ hasText: attack }).getByText('Nuova').waitFor();
  await expect.poll(() => anonymousNotes(osteria).get(note.id).viewed).toBe(true);
  // Added while the list is open, so it can't appear until the link below loads the list again.
  anonymousNotes(osteria).add({ note: 'Arrivata adesso', viewed: false, createdAt });
  await page.getByRole('link', { name: 'Note anonime' }).click();
  for (const unread of ['Arrivata adesso', 'Nota 20'])
    await page.getByRole('listitem').filter({ hasText: unread }).getByText('Nuova').waitFor();

  await page.goto(`${orvetta.origin}/#/admin/review-requests`);
  await page.getByLabel('Scegli un piatto').selectOption({ label: dish.name });
  await press(page, 'Rispondi');
  // The keys go to whichever element has the focus, so this also checks that 'Rispondi' moves it
  // to the reply field. The spaces around the text must be gone in the stored reply.
  await page.keyboard.type(' Ci dispiace. ');
  // A colleague's reply isn't overwritten without a warning.
  dishReviews(osteria).change(review.id, { ownerReply: 'Grazie!' });
  // The first press only brings up the colleague's reply. The second one, pressed with that reply
  // in view, replaces it.
  await press(page, 'Salva risposta');
  await page.getByText('la risposta è cambiata: «Grazie!»').waitFor();
  await press(page, 'Salva risposta');
  await page.getByText('La tua risposta: Ci dispiace.').waitFor();
  await press(page, 'Segnala');
  await page.getByText(`“${attack}”`).waitFor();
  expect(dishReviews(osteria).get(review.id).ownerReply).toBe('Ci dispiace.');

  // The report made at the desk must be visible on the phone, where withdrawing it empties the
  // list.
  const phone = await orvetta.openAs(HOST, '/admin/review-requests', PHONE);
  await press(phone, 'Ritira segnalazione');
  await phone.getByText('Nessuna segnalazione in attesa').waitFor();
});
