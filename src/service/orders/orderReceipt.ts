/*
 * Builds the printable page of one order as a single HTML string, with the styles inside it. The
 * exported function collects the header, the guest's requests, the dish rows, a possible extra
 * charge and the total. Order text is escaped at the moment it is put between tags, so the
 * finished fragments are joined as they are: escaping them again would print the tags.
 */
import { escapeHtml } from '../../core/text/escapeHtml';
import { formatDateTimeIt } from '../../core/text/dates';
import { formatEuroPoint, eurosToCents } from '../../core/text/money';
import { chargeBesideDishes, itemWishes, orderNoticeTitle, type Order, type OrderItem } from './ordersModel';
import { allergiesText, wantedText } from './orderTexts';
import { orderStatusLabel } from './orderStatus';

/** The printed ticket of an order. It has no fiscal data. */

const escaped = (text: string) => escapeHtml(text).replaceAll("'", '&#39;');

/**
 * Takes euros, whereas `formatEuroPoint` expects cents.
 */
const euros = (amount: number) => formatEuroPoint(eurosToCents(amount));

/** Contains no pictograms, because few printers can print them. */
export const receiptTitle = (order: Order) => `Ordine #${order.id} — ${orderNoticeTitle(order)}`;

/**
 * The line above the list appears only if a request comes directly before it, so an element added
 * between the two would remove it.
 */
const STYLE = `
  * { margin: 0; padding: 0; }
  body { padding: 24px 20px; font: 14px 'Courier New', monospace; color: #000; background: #fff; overflow-wrap: anywhere; }
  h1 { font-size: 17px; }
  .meta { padding: 4px 0 8px; border-bottom: 1px dashed #555; font-size: 12px; color: #555; }
  .request { padding-top: 8px; font-weight: bold; }
  .request + ul { margin-top: 8px; border-top: 1px dashed #555; }
  ul { list-style: none; }
  li, .total { display: flex; justify-content: space-between; gap: 12px; padding: 6px 0; }
  span + span { flex: none; }
  li + li { border-top: 1px dotted #999; }
  .total { border-top: 2px solid #000; font-size: 16px; font-weight: bold; }
  @media print { body { padding: 0; } }`;

function lineHtml(item: OrderItem, { ayceMode }: Order): string {
  // Without wishes the second entry is an empty text, which the filter below drops so that no dash
  // is left hanging. With them, a line reads "2x Margherita — SENZA cipolla · ben cotta".
  const what = [`${item.quantity}x ${item.dishName}`, itemWishes(item).join(' · ')];
  const price = ayceMode ? '' : `<span>${escaped(euros(item.dishPrice))}</span>`;
  return `<li><span>${escaped(what.filter(Boolean).join(' — '))}</span>${price}</li>`;
}

/**
 * Dishes worth 19 € in an order of 24 € give a "Coperto" row of 5 €. The amount is already in
 * cents, so it skips `euros`, and the label is one of two fixed words.
 */
function chargeHtml(order: Order): string {
  const charge = chargeBesideDishes(order);
  return charge ? `<li><span>${charge.label}</span><span>${formatEuroPoint(charge.cents)}</span></li>` : '';
}

/**
 * Null and empty texts leave no paragraph behind, so callers can pass optional fields unchecked.
 */
const paragraphs = (texts: readonly (string | null | undefined)[]) =>
  texts.map((text) => (text ? `<p class="request">${escaped(text)}</p>\n` : '')).join('');

export function orderReceiptHtml(order: Order): string {
  const meta = `${formatDateTimeIt(order.createdAt)} · ${orderStatusLabel(order.status)}`;
  // Cooks who work from the printed ticket have no other way to see these requests.
  const requests = paragraphs([wantedText(order), allergiesText(order), order.customerNotes]);
  return `<!doctype html>
<html lang="it">
<head><meta charset="utf-8"><title>${escaped(`Ordine #${order.id}`)}</title><style>${STYLE}</style></head>
<body>
<h1>${escaped(receiptTitle(order))}</h1>
<p class="meta">${escaped(meta)}</p>
${requests}<ul>${order.items.map((item) => lineHtml(item, order)).join('')}${chargeHtml(order)}</ul>
<p class="total"><span>Totale</span><span>${escaped(euros(order.total))}</span></p>
</body>
</html>`;
}
