/*
 * Tests the HTML of an order's printed ticket: its texts, prices and total, and that names and
 * notes can't add markup. Some tests parse the page and compare the visible text, another searches
 * the raw HTML.
 */
import { expect, test } from 'vitest';
import { orderReceiptHtml } from './orderReceipt';
import type { Order } from './ordersModel';

/**
 * The total differs from 2 × 7 = 14 on purpose of the comparison below: a ticket that added up its
 * lines would not show €12.50.
 */
const order: Order = {
  id: 12,
  tableNumber: 4,
  status: 'READY',
  createdAt: '2026-12-26T20:00:00',
  items: [
    {
      dishId: 1,
      dishName: `<img src=x onerror=alert(1)> l'olio & "sale"`,
      dishPrice: 7,
      quantity: 2,
      modifiers: [
        { action: 'REMOVE', name: 'cipolla' },
        { action: 'ADD', name: 'bufala' },
      ],
    },
  ],
  total: 12.5,
  orderType: 'TABLE',
};

/**
 * If a dish name weren't escaped, its `<img>` would become an element and appear in `images`.
 */
function read(printed: Order) {
  const page = new DOMParser().parseFromString(orderReceiptHtml(printed), 'text/html');
  const texts = (selector: string) => [...page.querySelectorAll(selector)].map((part) => part.textContent);
  return { title: texts('h1'), line: texts('li span'), total: texts('.total span'), images: texts('img') };
}

test('the ticket shows what was ordered, with any HTML as plain text', () => {
  expect(read(order)).toEqual({
    title: ['Ordine #12 — Tavolo 4'],
    line: [`2x <img src=x onerror=alert(1)> l'olio & "sale" — SENZA cipolla · ×2 bufala`, '€7.00'],
    total: ['Totale', '€12.50'],
    images: [],
  });
});

test("the ticket includes the guest's requests", () => {
  const page = orderReceiptHtml({
    ...order,
    items: [{ dishId: 1, dishName: 'Pizza', dishPrice: 7, quantity: 1, note: 'ben cotta' }],
    requestedTime: '2026-12-26T21:30:00',
    customerAllergens: ['LATTE'],
    customerNotes: 'Suonare <due> volte',
  });
  // The page isn't parsed here, so the note is expected in its escaped form.
  for (const text of ['1x Pizza — ben cotta', 'per le 21:30', 'Allergie: Latte', 'Suonare &lt;due&gt; volte'])
    expect(page).toContain(text);
});

test('an all-you-can-eat ticket has a total, but no prices', () => {
  // A normal line has two spans, the dish and its price. Here one is left.
  const { line, total } = read({ ...order, ayceMode: true });
  expect([line.length, total]).toEqual([1, ['Totale', '€12.50']]);
});
