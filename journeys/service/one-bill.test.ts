/*
 * Checks that guest, waiter and cash desk see the same amount for a table, each in a browser page
 * of their own. The first test carries one table from the guest's cart through two orders, a
 * payment and further orders until the table is freed. The second builds a partly paid split bill
 * on the platform and looks at it as a waiter. Both add a table first, so that the sums contain
 * nothing but the orders made here.
 */
import { expect, test } from 'vitest';
import { payments } from '../../platform/cassa/payments';
import { settlePayment } from '../../platform/cassa/settlements';
import { openSplitSession, takeShares } from '../../platform/cassa/splitSessions';
import { orders, placeOrder } from '../../platform/service/orders';
import { addTables } from '../../platform/service/tables';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { addToCart, confirmPin, openPinDialog } from '../support/guest';
import { PHONE } from '../support/orvetta';
import { press, pressLike, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const osteria = () => venueOf(orvetta.platform, 1);

// Three pages and many steps take long, hence the limit of 120 seconds at the end.
test('a table has the same total in the cart and at the cash desk, and later orders still have to be paid', async () => {
  const { tableNumber, qrToken } = addTables(osteria(), [2])[0]!;
  const guest = await orvetta.open(`/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  await addToCart(guest, 'Insalata di mare');
  await press(guest, /Vedi il carrello/);
  await press(guest, 'Aumenta persone');
  // The dish costs 16,00 €, so 4,00 € of this are cover charges. With the second order of 16,00 €
  // the table comes to 36,00 €, the amount that the waiter and the cash desk must show.
  await see(guest, 'Totale: 20,00 €');
  await press(guest, 'Torna al menu');
  await openPinDialog(guest);
  await confirmPin(guest);
  await see(guest, 'Ordine inviato!');

  // The cover charges came with the first order, so the second one has none.
  await addToCart(guest, 'Insalata di mare');
  await press(guest, /Vedi il carrello/);
  await see(guest, 'Totale: 16,00 €');
  await press(guest, 'Torna al menu');
  await openPinDialog(guest);
  await confirmPin(guest);
  await see(guest, 'Stato delle portate (2 in corso)');
  await press(guest, /Vuoi pagare/);
  await press(guest, '🏪 Paga in cassa');
  await see(guest, '✓ Puoi recarti alla cassa quando vuoi.');

  // This waiter may not open the cash desk: they see the total, but no button that leads there.
  const waiter = await orvetta.openAs('sala@osteria.example', '/admin', PHONE);
  await press(waiter, 'Conto');
  await pressLike(waiter, `Tavolo ${tableNumber}, da accettare, 36,00 €`);
  const sheet = waiter.getByRole('dialog', { name: `Tavolo ${tableNumber}` });
  await see(sheet, 'Conto 36,00 €');
  expect(await sheet.getByRole('button', { name: 'Conto' }).count()).toBe(0);

  const desk = await orvetta.openAs('titolare@osteria.example', '/admin/cassa');
  const bill = desk.getByRole('article', { name: `Tavolo ${tableNumber}` });
  await see(bill, '36,00 €');
  await pressLike(bill, 'Segna pagato');
  const dialog = desk.getByRole('dialog');
  await dialog.getByLabel('Incassa senza emettere').check();
  await pressLike(dialog, 'Segna pagato');
  await dialog.waitFor({ state: 'detached' });
  // The lengths must match, so this is the table's only payment, and it covers both orders.
  expect(payments(osteria()).where((paid) => paid.tableNumber === tableNumber)).toMatchObject([
    { totalCents: 3600 },
  ]);

  // Ordered after the payment. The bill must now start from 1,50 €, not from 37,50 €.
  placeOrder(orvetta.platform, osteria(), {
    tableNumber,
    orderType: 'TABLE',
    items: [{ dishId: 1, dishName: 'Caffè', dishPrice: 1.5, quantity: 1 }],
  });
  await press(sheet, 'Chiudi');
  // The wording after the number changes with the state of the table, so only the beginning is
  // matched. The comma keeps table 1 from matching table 12.
  await pressLike(waiter, new RegExp(`^Tavolo ${tableNumber},`));
  await see(sheet, 'Conto 1,50 €');
  await desk.goto(`${orvetta.origin}/#/admin/orders?table=${tableNumber}`);
  await see(desk, '1,50 € non pagati qui');
  await pressLike(desk, 'Libera tavolo');
  await see(desk.getByRole('dialog'), 'Attenzione: restano da pagare 1,50 €.');

  // An order that arrives while the dialog is open must not be closed unseen.
  const { id } = placeOrder(orvetta.platform, osteria(), {
    tableNumber,
    orderType: 'TABLE',
    items: [{ dishId: 1, dishName: 'Amaro', dishPrice: 4, quantity: 1 }],
  });
  // The dialog was opened when 1,50 € were due and knows nothing of the new order, so confirming
  // it must not free the table.
  await pressLike(desk.getByRole('dialog'), 'Libera tavolo');
  await see(desk, 'Nel frattempo è arrivato un altro ordine');
  // Still PENDING, so the refused press hasn't closed the new order.
  expect(orders(osteria()).get(id).status).toBe('PENDING');
  await pressLike(desk, 'Libera tavolo');
  // The dialog has to be opened afresh, and now counts both orders: 1,50 € + 4,00 € = 5,50 €.
  await see(desk.getByRole('dialog'), 'Attenzione: restano da pagare 5,50 €.');
  await pressLike(desk.getByRole('dialog'), 'Libera tavolo');
  await see(desk, `Tavolo ${tableNumber} liberato.`);
}, 120_000);

test('a waiter sees that the total of a split bill includes the shares already paid', async () => {
  const { platform } = orvetta;
  // The split bill is switched on for this venue before a session is opened.
  restaurants(platform).change(osteria().id, { romanaBillEnabled: true });
  const { tableNumber } = addTables(osteria(), [4])[0]!;
  placeOrder(platform, osteria(), {
    tableNumber,
    orderType: 'TABLE',
    items: [{ dishId: 1, dishName: 'Cena', dishPrice: 100, quantity: 1 }],
  });
  const session = openSplitSession(platform, osteria(), tableNumber, 4);
  // Two of the four shares are taken and settled before the waiter looks, so half of the 100,00 €
  // is already paid.
  const share = takeShares(platform, osteria(), session, 2, { paymentMethod: 'STRIPE' });
  settlePayment(platform, osteria(), share.id);

  const waiter = await orvetta.openAs('sala@osteria.example', '/admin', PHONE);
  await pressLike(waiter, new RegExp(`^Tavolo ${tableNumber},`));
  const sheet = waiter.getByRole('dialog', { name: `Tavolo ${tableNumber}` });
  // The full total, not the 50,00 € that are left. The sentence checked next has to tell the
  // waiter so, or they might ask for too much.
  await see(sheet, 'Conto 100,00 €');
  expect(await sheet.innerText()).toContain('la cifra comprende le quote già pagate');
});
