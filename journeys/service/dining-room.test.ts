/*
 * Follows one table through a whole visit and checks that the dining room page keeps up without
 * being reloaded. Two staff members are signed in at once: `room` only watches, while `board`
 * moves the order on. What guests do is played directly on the platform.
 */
import { expect, test } from 'vitest';
import { MINUTE } from '../../platform/kit/clock';
import { finishGuests, orders, placeOrder } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const osteria = () => venueOf(orvetta.platform, 1);

/**
 * Backdates by the real clock and sets both times, so that the order looks untouched since it was
 * sent. The quantity of 3 is what the tile shows as "3 piatti".
 */
const order = (tableNumber: number, minutesAgo = 0) => {
  const sent = new Date(Date.now() - minutesAgo * MINUTE).toISOString();
  return placeOrder(orvetta.platform, osteria(), {
    items: [{ dishId: 1, dishName: 'Tagliere', dishPrice: 12, quantity: 3 }],
    orderType: 'TABLE',
    tableNumber,
    createdAt: sent,
    updatedAt: sent,
  });
};

test('the dining room shows the status of a table from its first order until it is free again', async () => {
  // Orders that are already there would keep tables occupied, and the page would never say that
  // all are free.
  orders(osteria()).removeWhere(() => true);
  const room = await orvetta.openAs('sala@osteria.example', '/admin/sale');
  // Exact, so that "T4" doesn't also find a tile such as "T40".
  const tile = (name: string) =>
    room.getByRole('listitem').filter({ has: room.getByText(name, { exact: true }) });
  await room.getByText('Tutti i tavoli liberi').waitFor();
  await room.getByRole('button', { name: '+ Nuovo ordine manuale' }).waitFor();
  await tile('T4').getByText('Disponibile').waitFor();

  order(4);
  await room.getByText('🔔 Nuovo ordine — Tavolo 4').waitFor();
  await tile('T4').getByText('In attesa di accettazione').waitFor();
  await tile('T4').getByText('< 1 min · 3 piatti').waitFor();
  // Three minutes old, against less than one at table 4. The warning must appear on T5 alone, and
  // T4 is checked only once T5 has it.
  order(5, 3);
  await tile('T5').getByText('⚠ attesa').waitFor();
  expect(await tile('T4').getByText('⚠ attesa').count()).toBe(0);

  const board = await orvetta.openAs('titolare@osteria.example', '/admin/orders?table=4');
  // The steps must keep this order, because each button is offered only after the step before it.
  for (const [step, state] of [
    ['Accetta', 'Ordine in preparazione'],
    ['Pronto', 'Pronto da servire'],
    ['Servito', 'In corso di servizio'],
  ] as const) {
    await press(board, step);
    await tile('T4').getByText(state).waitFor();
  }
  finishGuests(orvetta.platform, osteria(), 4);
  await tile('T4').getByText('Ha finito di mangiare').waitFor();

  // The first button opens a dialog, and the one of the same name inside it confirms.
  await board.getByRole('button', { name: 'Libera tavolo' }).first().click();
  await board.getByRole('dialog').getByRole('button', { name: 'Libera tavolo' }).click();
  await tile('T4').getByText('Disponibile').waitFor();
});
