/*
 * Plays guests and staff around the order board at /admin/orders, with one or two browser pages
 * per test. Actions go in through the pages, through the guests' public API (orderAsGuest) or
 * straight into the platform's data. Results are then read from the cards that tableOf finds and
 * from the stored orders. What happens in one place has to show up in the others without a reload,
 * so most steps wait for a text to appear before the next one starts. Table numbers are spread
 * over the tests, and each number stands for a particular situation.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { availableDishes } from '../../platform/menu/dishes';
import { DEMO_ORDER_PIN } from '../../platform/service/demo/diningRoom';
import { guestCalls } from '../../platform/testing/staffCalls';
import { moveOrder, openOrdersAt, orders } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { diningTables } from '../../platform/service/tables';
import { press, readAndPress } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const WAITER = 'sala@osteria.example';

/**
 * Looked up at each call and not once at load, so the platform is read only while a test is
 * running.
 */
const osteria = () => venueOf(orvetta.platform, 1);

/**
 * Orders two coffees the way a guest's phone does, with the table's own QR token and the PIN, and
 * returns the new order's id. A table or dish that isn't found is not reported here: its id is
 * then undefined in the request.
 */
async function orderAsGuest(tableNumber: number): Promise<number> {
  const table = diningTables(osteria()).find((one) => one.tableNumber === tableNumber);
  const dish = availableDishes(osteria()).find(({ name }) => name === 'Caffè');
  const call = await guestCalls(orvetta);
  const { data } = await call<{ id: number }>('POST', '/api/public/osteria-del-porto/orders', {
    tableId: table?.id,
    qrToken: table?.qrToken,
    pin: DEMO_ORDER_PIN,
    items: [{ dishId: dish?.id, quantity: 2 }],
    orderType: 'TABLE',
  });
  return data.id;
}

/**
 * Matches the table's name exactly: otherwise "Tavolo 1" would also find the cards of tables 10
 * and 11. The locator searches anew at each use, so it stays valid when a card is rendered again
 * or the page is reloaded.
 */
const tableOf = (page: Page, number: number) =>
  page.locator('.events-admin-details').filter({ has: page.getByText(`Tavolo ${number}`, { exact: true }) });

test("staff serve a guest's order and free the table, even if the page is reloaded in between", async () => {
  const [page, colleague] = await Promise.all([
    orvetta.openAs(OWNER, '/admin/orders'),
    orvetta.openAs(WAITER, '/admin/orders'),
  ]);
  // Both boards must have loaded before the guest orders. Otherwise table 2 could simply be part
  // of the first list, and its card would prove nothing about live updates.
  await tableOf(page, 1).waitFor();
  await tableOf(colleague, 1).waitFor();
  const open = page.locator('.table-board__about');
  // Kept for the last line of this test: once table 2 is freed, the text must be the same as
  // before its order.
  const before = await open.innerText();

  const id = await orderAsGuest(2);
  // Only the stream is this fast: the list is refreshed every 30 seconds.
  await Promise.all([page, colleague].map((one) => tableOf(one, 2).waitFor({ timeout: 10_000 })));
  await page.getByText('🔔 Nuovo ordine — Tavolo 2').waitFor();

  await tableOf(page, 2).getByRole('button', { name: 'Stampa' }).click();
  // The click puts the focus inside the receipt's frame, so the Escape that follows is typed
  // there. The dialog has to close all the same.
  await page.frameLocator('iframe.receipt').getByText('Totale').click();
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  // Each pair is the button to press and the state that must follow from it, so "Accetta" has to
  // give "Ordine in preparazione" in both windows before "Pronto" is pressed.
  for (const [step, state] of [
    ['Accetta', 'Ordine in preparazione'],
    ['Pronto', 'Pronto da servire'],
    ['Servito', 'In corso di servizio'],
  ] as const) {
    await readAndPress(tableOf(page, 2), step);
    // The colleague's window is never reloaded, so it can show the new state only if the change
    // reaches it by itself.
    await tableOf(colleague, 2).locator('.state').getByText(state).waitFor();
    // Reloads after "Pronto" and before "Servito". The state must come back from the server, and
    // the last step is pressed on a freshly loaded board.
    if (state === 'Pronto da servire') await page.reload();
    await tableOf(page, 2).locator('.state').getByText(state).waitFor();
  }

  // The card's button only opens a question, and a button of the same name in the dialog confirms
  // it. Each is looked for within its own container, as the name alone would be ambiguous.
  await tableOf(page, 2).getByRole('button', { name: 'Libera tavolo' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Libera tavolo' }).click();
  await Promise.all([page, colleague].map((one) => tableOf(one, 2).waitFor({ state: 'detached' })));
  // Polling retries until the value fits, so the test doesn't depend on whether the screen or the
  // stored order changes first.
  await expect.poll(() => orders(osteria()).get(id).status).toBe('TABLE_CLEARED');
  await expect.poll(() => open.innerText()).toBe(before);
});

test('an order taken by staff is created once, with its options, even if the answer is lost', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/orders');
  // Hands the first request on to the server, so the order is created, and then breaks the
  // connection, so the page never gets the answer. With times set to 1, the second attempt passes
  // untouched.
  await page.route(
    '**/api/orders/manual',
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await page.getByRole('button', { name: '+ Nuovo ordine manuale' }).click();
  const dialog = page.getByRole('dialog', { name: 'Nuovo ordine manuale' });
  await dialog.getByLabel('Tavolo *').selectOption({ label: 'Tavolo 4 (4 posti)' });
  await dialog.getByLabel('Persone al tavolo *').fill('2');
  await dialog.getByLabel('Cerca piatto').fill('MARGHERITA');
  await dialog.getByRole('button', { name: '+ Scegli opzioni' }).click();
  // Ticking the box gives one Burrata and the extra press a second one, which the card must later
  // show as "×2 Burrata".
  await dialog.getByLabel('Burrata').check();
  await dialog.getByRole('button', { name: 'Una Burrata in più' }).click();
  await dialog.getByRole('button', { name: /^Aggiungi al carrello/ }).click();

  await dialog.getByRole('button', { name: 'Crea ordine' }).click();
  await dialog.getByText("Non sappiamo se l'ordine è stato creato").waitFor();
  // Only table 4's order is in doubt: table 6 can be filled in, and back at table 4 it is still the same order.
  for (const [table, guests] of [
    ['Tavolo 6 (4 posti)', '3'],
    ['Tavolo 4 (4 posti)', '2'],
  ] as const) {
    // Needs the exact label: a loose match ignores case and accepts parts, so it would also find
    // "Persone al tavolo *", which is shown by now.
    await dialog.getByLabel('Tavolo *', { exact: true }).selectOption({ label: table });
    await dialog.getByLabel('Persone al tavolo *').fill(guests);
  }
  // Sends the order of table 4 a second time. The server already has it, so this must not create
  // another one.
  await dialog.getByRole('button', { name: 'Crea ordine' }).click();
  await dialog.waitFor({ state: 'detached' });

  await tableOf(page, 4).getByText('×2 Burrata').waitFor();
  // Matching against a list also compares its length, so this fails if the retry has left two
  // orders at the table.
  expect(openOrdersAt(osteria(), 4)).toMatchObject([{ guestCount: 2 }]);

  // The next order isn't taken for a retry of the first, and doesn't ask for the number of guests again.
  await page.getByRole('button', { name: '+ Nuovo ordine manuale' }).click();
  await dialog.getByLabel('Tavolo *').selectOption({ label: 'Tavolo 4 (4 posti)' });
  await dialog.getByLabel('Cerca piatto').fill('Caffè');
  await dialog
    .getByRole('button', { name: /^\+ Aggiungi/ })
    .first()
    .click();
  await dialog.getByRole('button', { name: 'Crea ordine' }).click();
  await dialog.waitFor({ state: 'detached' });
  // Two open orders with one item each. A second order mistaken for a retry would give [1], and
  // one merged into the first would give [2].
  expect(openOrdersAt(osteria(), 4).map(({ items }) => items.length)).toEqual([1, 1]);
});

test('without a network, a failed step is reported, and typed quantities are kept', async () => {
  const id = await orderAsGuest(6);
  const page = await orvetta.openAs(OWNER, '/admin/orders?view=courses');
  // The quantity field is inside the card's collapsible part, which is opened here first.
  await tableOf(page, 6).locator('summary').click();
  const brought = tableOf(page, 6).getByLabel('Caffè');
  await brought.fill('1');

  // Cuts off the whole browser context, so both the change of state and the saving of quantities
  // fail in the browser.
  await page.context().setOffline(true);
  await press(tableOf(page, 6), 'Accetta');
  await page.getByText("L'ordine è rimasto com'era: il cambio di stato non è riuscito.").waitFor();
  await tableOf(page, 6).getByRole('button', { name: 'Salva portate' }).click();
  await tableOf(page, 6).getByText('Salvataggio non riuscito.').waitFor();

  await page.context().setOffline(false);
  // The kitchen moves the order on, which renders the card again. The typed quantity must survive.
  moveOrder(orvetta.platform, osteria(), id, 'CONFIRMED');
  // Waits for the new state before the field is read. Without this, the value could be read before
  // the card is rendered again, and the check would pass without testing anything.
  await tableOf(page, 6).locator('.state').getByText('Ordine in preparazione').waitFor();
  expect(await brought.inputValue()).toBe('1');
  await tableOf(page, 6).getByRole('button', { name: 'Salva portate' }).click();
  // One of the two coffees ordered has been brought, so the stored quantity must become 1 now that
  // the connection is back.
  await expect.poll(() => orders(osteria()).get(id).items[0]?.deliveredQuantity).toBe(1);
});

// Table 3 serves as the comparison: it collapses and opens again, while table 9 gets the same
// presses and must stay open.
test('a table whose guests have finished cannot be collapsed', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/orders');
  const billWanted = tableOf(page, 9).getByText('Il cliente ha finito di mangiare');
  await billWanted.waitFor();
  await page.getByRole('button', { name: 'Comprimi tutti' }).click();
  // Once table 3 has closed, "Comprimi tutti" has taken effect, so table 9 is not merely being
  // slow.
  await tableOf(page, 3).getByText('Accetta', { exact: true }).waitFor({ state: 'hidden' });
  // A click normally lands in the middle of an element. Here it goes 80 pixels from the left and
  // 16 from the top, at the same spot as on table 3 below.
  await tableOf(page, 9)
    .locator('summary')
    .click({ position: { x: 80, y: 16 } });
  await tableOf(page, 3)
    .locator('summary')
    .click({ position: { x: 80, y: 16 } });
  // Table 3 opening shows that such a click does toggle a card. It also gives table 9 time to
  // react, as isVisible answers at once without waiting.
  await tableOf(page, 3).getByText('Accetta', { exact: true }).waitFor();
  expect(await billWanted.isVisible()).toBe(true);
});

test('the board starts high up, notices never cover its buttons, focus stays in place, and collapsed filters are named', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/orders');
  // While the card isn't rendered there is no box, so the value is undefined, the comparison fails
  // and the poll tries again.
  await expect.poll(async () => (await tableOf(page, 1).boundingBox())?.y).toBeLessThan(240);

  for (const table of [7, 10, 11]) await orderAsGuest(table);
  await page.getByText('🔔 3 nuovi ordini').waitFor();
  expect(await page.locator('.toast').count()).toBe(1);
  // Runs in the browser and returns the texts of buttons whose middle lies under a notice. A
  // button at x 100 and y 200, 40 wide and 20 high, is tested at the point (120, 210). Outside the
  // window elementFromPoint finds nothing, so buttons scrolled out of view don't count.
  const covered = () =>
    page.locator('main button').evaluateAll((buttons) =>
      buttons
        .filter((button) => {
          const { x, y, width, height } = button.getBoundingClientRect();
          return document.elementFromPoint(x + width / 2, y + height / 2)?.closest('.toaster');
        })
        .map(({ textContent }) => textContent),
    );
  await expect.poll(covered).toEqual([]);

  // The next button keeps the keyboard focus while the order moves on.
  await tableOf(page, 7).getByText('Accetta', { exact: true }).press('Enter');
  await tableOf(page, 7).getByText('Ordine in preparazione').waitFor();
  // The button must be enabled and focused at the same time. The focus has to move from "Accetta",
  // which was pressed by keyboard, to the button of the next step.
  await tableOf(page, 7).getByText('Pronto', { exact: true }).and(page.locator(':enabled:focus')).waitFor();

  // Collapsed filters still show what they filter by.
  await press(page, 'Vista e filtri');
  await page.getByLabel('Tavolo', { exact: true }).selectOption('7');
  // The number in the label counts the active filters, here the one for table 7.
  await press(page, 'Vista e filtri 1');
  await page.locator('.filters > b', { hasText: 'Tavolo 7' }).waitFor();
  await press(page, '✕ Rimuovi filtri');
  // Table 10 has an open order but doesn't fit the filter, so its card shows that the filter is
  // gone.
  await tableOf(page, 10).waitFor();
});
