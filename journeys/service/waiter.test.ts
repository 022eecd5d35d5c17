/*
 * Takes orders at the table on a phone, and checks what the kitchen, the floor plan and the stored
 * data make of them. The waiter's way leads from the plan to a table, from there to its order, and
 * back to the table once the order is sent. The first test keeps a kitchen page open beside the
 * waiter's, so each side has to notice what the other does. The others cover the Back button,
 * freeing a table, and a table switched off while its order is being written.
 */
import { expect, test } from 'vitest';
import { dishes } from '../../platform/menu/catalogue';
import { addTables, diningTables } from '../../platform/service/tables';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { readAndPress } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test('the kitchen sees what a waiter enters at the table', async () => {
  // Opened before the waiter begins, so the ticket has to arrive on a page that is already
  // showing.
  const kitchen = await orvetta.openAs('cucina@osteria.example', '/admin/orders', PHONE);
  const waiter = await orvetta.openAs('titolare@osteria.example', '/admin/sale', PHONE);

  await waiter.getByRole('button', { name: 'Tavolo 4, libero, 4 post.' }).click();
  await waiter.getByRole('button', { name: 'Comanda' }).click();
  await waiter.getByRole('button', { name: 'Secondi' }).click();
  await waiter.getByRole('button', { name: /^Scegli le opzioni di Tagliata di manzo/ }).click();

  const sheet = waiter.getByRole('dialog', { name: 'Tagliata di manzo' });
  const add = sheet.getByRole('button', { name: /^Aggiungi alla comanda/ });
  // The dish needs a choice of how it is cooked, so it can't be added until one of the options is
  // selected.
  expect(await add.isDisabled()).toBe(true);
  await sheet.getByRole('radio', { name: 'Al sangue' }).click();
  await add.click();
  await waiter.getByRole('button', { name: 'nota: Tagliata di manzo' }).click();
  await waiter.getByLabel('Cosa deve sapere la cucina').fill('senza sale');
  await waiter.getByRole('button', { name: 'Fatto' }).click();
  // A dish runs out while the waiter takes the order. The refusal names it, and its line offers to remove it.
  await waiter.getByRole('button', { name: /^Aggiungi Parmigiana/ }).click();
  const menu = dishes(venueOf(orvetta.platform, 1));
  // The dish is already in the order at this point, so the phone learns only from the server's
  // refusal that it has run out.
  menu.change(menu.find(({ name }) => name.startsWith('Parmigiana'))!.id, { available: false });
  await waiter.getByRole('button', { name: /^Invia in cucina — 2 articoli/ }).click();
  // The first order of a table asks for the number of guests.
  const covers = waiter.getByRole('dialog', { name: 'Quante persone al tavolo?' });
  // One press means one guest, which the plan shows at the end as "1 cop.".
  await covers.getByLabel('Aggiungi 1').click();
  await covers.getByRole('button', { name: 'Invia in cucina' }).click();
  await waiter.getByText('non è più disponibile').waitFor();
  await waiter.getByRole('button', { name: /^togli: Parmigiana/ }).click();
  await waiter.getByText('non è più disponibile').waitFor({ state: 'detached' });
  // The number of guests isn't asked for again, although the first attempt was refused. If the
  // question came back, it would hold up the order and the ticket below would never appear.
  await waiter.getByRole('button', { name: /^Invia in cucina — 1 articolo/ }).click();

  const ticket = kitchen.getByRole('article').filter({ hasText: 'Tavolo 4' });
  await ticket.getByText('Tagliata di manzo').waitFor();
  // The option, the note and the state must each stand on the ticket as a text of their own, since
  // the match is exact.
  for (const text of ['Al sangue', 'senza sale', 'Ordine in preparazione'])
    await ticket.getByText(text, { exact: true }).waitFor();

  // The app returns to the table, which now shows its first course.
  const table = waiter.getByRole('dialog', { name: 'Tavolo 4' });
  await table.getByText('1ª portata').waitFor();
  await readAndPress(ticket, 'PRONTO');
  // The waiter's phone has to show this without a reload, right after the kitchen's press.
  await table.getByText('Pronto da servire').waitFor();
  // The note stays on the ticket until the plate is served.
  await ticket.getByText('senza sale').waitFor();
  // The second course starts empty, and doesn't ask for the number of guests again.
  await table.getByRole('button', { name: 'Comanda' }).click();
  await waiter.getByRole('button', { name: 'Dolci' }).click();
  // Any dessert will do, so the first one that can be added is taken.
  await waiter
    .getByRole('button', { name: /^Aggiungi / })
    .first()
    .click();
  await waiter.getByRole('button', { name: /^Invia in cucina — 1 articolo/ }).click();
  await table.getByText('2ª portata').waitFor();
  await table.getByRole('button', { name: 'Chiudi' }).click();
  // The table counts as ready although its second course has only just been sent: the first course
  // is still waiting to be served.
  await waiter.getByRole('button', { name: 'Tavolo 4, pronto, 1 cop.' }).waitFor();
});

test('the Back button closes a table, and then leads to the previous page', async () => {
  const waiter = await orvetta.openAs('titolare@osteria.example', '/admin/orders', PHONE);
  await waiter.getByRole('link', { name: 'Sala' }).click();
  // Two tables in a row, because leftovers in the browser's history would add up. The comma in the
  // pattern ends the number, so a longer one that starts with the same digit doesn't match.
  for (const table of [5, 7]) {
    await waiter.getByRole('button', { name: new RegExp(`^Tavolo ${table},`) }).click();
    await waiter.getByRole('dialog', { name: `Tavolo ${table}` }).waitFor();
    await waiter.goBack();
    await waiter.getByRole('dialog').waitFor({ state: 'detached' });
  }
  // One step back must now leave the plan. If opening or closing a table had left an extra entry
  // behind, this would stay on the plan instead.
  await waiter.goBack();
  await expect.poll(() => waiter.url()).toContain('/admin/orders');
});

test('a table can be freed on the phone, after a warning about unpaid bills', async () => {
  const waiter = await orvetta.openAs('sala@osteria.example', '/admin/sale', PHONE);
  await waiter.getByRole('button', { name: /^Tavolo 14, / }).click();
  await waiter
    .getByRole('dialog', { name: 'Tavolo 14' })
    .getByRole('button', { name: 'Libera tavolo' })
    .click();
  const question = waiter.getByRole('dialog', { name: 'Liberare il tavolo 14?' });
  // Accepts singular and plural, "pagamento" and "pagamenti", so the test doesn't depend on how
  // many bills are unpaid.
  await question.getByText(/pagament[oi] in attesa su questo tavolo/).waitFor();
  await question.getByRole('button', { name: 'Libera tavolo' }).click();
  await waiter.getByRole('dialog').waitFor({ state: 'detached' });
  // The label is read once, without retrying, so the plan must already show the table as free when
  // the dialog has gone.
  expect(await waiter.getByRole('button', { name: /^Tavolo 14, / }).getAttribute('aria-label')).toContain(
    'libero',
  );
});

test('an order for a table that was switched off in the meantime is refused, and stays in the cart', async () => {
  // Uses a table of its own, so switching it off doesn't disturb the tables that other tests rely
  // on.
  const [table] = addTables(venueOf(orvetta.platform, 1), [2]);
  const { id, tableNumber } = table!;
  const phone = await orvetta.openAs(
    'titolare@osteria.example',
    `/admin/sale?tavolo=${tableNumber}&vista=comanda`,
    // The smallest phone with its keyboard open.
    { ...PHONE, viewport: { width: 320, height: 300 } },
  );
  await phone.getByRole('button', { name: /^Aggiungi Burrata e pomodori/ }).click();
  // Done after the dish has been added, so the page still believes that the table can be used.
  diningTables(venueOf(orvetta.platform, 1)).change(id, { active: false });
  await phone.getByRole('button', { name: /^Invia in cucina/ }).click();
  // Skips the number of guests. The request is then sent, and it is the server that refuses it.
  await phone.getByRole('button', { name: 'Invia senza coperto' }).click();
  await phone.getByRole('alert').getByText(`Il tavolo ${tableNumber} è disattivato.`).waitFor();
  expect(await phone.getByText('Burrata e pomodori').count()).toBeGreaterThan(0);
});
