/*
 * Draws the receipt of a stay as a PDF. First the bill becomes a flat list of lines, each with a
 * text, perhaps an amount, and a style. Then the list is drawn from top to bottom, with new pages
 * as needed. Money is only calculated in the first step, so a change of the layout can't alter an
 * amount.
 */
import { formatDateIt } from '../../src/core/text/dates';
import { formatEuroCents } from '../../src/core/text/money';
import {
  billBalanceCents,
  CHARGE_TYPE_LABELS,
  sumAmountCents,
  type HotelCharge,
} from '../../src/hotel/charges/chargesModel';
import type { Restaurant } from '../../src/venue/restaurant';
import type { Stored } from '../kit/store';
import { postalAddress } from '../venue/geography';
import { confirmationNumberOf, dayOf, type Stay } from './stayRecords';

interface Line {
  text: string;
  /**
   * Without it the line has no amount at the right. Zero is an amount and is printed.
   */
  cents?: number;
  size?: number;
  bold?: boolean;
  /** True to draw a line above it, with some space. */
  opens?: boolean;
}

function receiptLines(hotel: Stored<Restaurant>, stay: Stay, charges: HotelCharge[]): Line[] {
  const totalCents = sumAmountCents(charges);
  const taxCents = sumAmountCents(charges.filter(({ chargeType }) => chargeType === 'TASSA_SOGGIORNO'));
  const balanceCents = billBalanceCents(stay, charges);
  // Guests who have left have paid: reception collects the balance before it closes the stay.
  const paidHereCents = stay.status === 'CHECKED_OUT' ? Math.max(0, balanceCents) : 0;
  // With 44,800 due at check-out, all of it counts as paid here and 0 stays open. An overpaid stay
  // has a negative balance: -500 stays -500, and is shown as 5,00 € to be refunded.
  const openCents = balanceCents - paidHereCents;
  const [from, to] = [stay.checkinAt, stay.checkoutAt].map((at) => formatDateIt(dayOf(at)));
  return [
    { text: hotel.name, size: 20, bold: true },
    {
      text: [postalAddress(hotel), hotel.vatNumber && `P.IVA ${hotel.vatNumber}`].filter(Boolean).join(' · '),
    },
    { text: `Ricevuta del soggiorno ${confirmationNumberOf(stay)}`, size: 14, bold: true, opens: true },
    { text: stay.guestName },
    { text: `Camera ${stay.roomNumber}, dal ${from} al ${to}` },
    ...charges.map(({ chargeType, description, amountCents }, index) => ({
      text: `${CHARGE_TYPE_LABELS[chargeType]}: ${description}`,
      cents: amountCents,
      opens: index === 0,
    })),
    { text: 'Soggiorno e servizi (IVA inclusa)', cents: totalCents - taxCents, opens: true },
    { text: 'Tassa di soggiorno (fuori campo IVA)', cents: taxCents },
    { text: 'Totale', cents: totalCents, bold: true },
    ...(stay.paidAmountCents > 0 ? [{ text: 'Pagato online', cents: stay.paidAmountCents }] : []),
    ...(paidHereCents > 0 ? [{ text: 'Pagato in struttura', cents: paidHereCents }] : []),
    { text: openCents < 0 ? 'Da rimborsare' : 'Saldo', cents: Math.abs(openCents), bold: true },
  ];
}

/**
 * Width and height in points. In a PDF, y grows upwards from the bottom edge, so drawing moves
 * down by subtracting.
 */
const A4: [number, number] = [595, 842];
const MARGIN = 56;
/**
 * A row takes up to 69 characters and ends before a space or at the end of the text. A single word
 * that is longer is cut after 69.
 */
const LETTERS_IN_A_ROW = new RegExp(String.raw`\S.{0,68}(?=\s|$)|\S{69}`, 'g');

export async function drawStayReceipt(hotel: Stored<Restaurant>, stay: Stay, charges: HotelCharge[]) {
  // Loaded on demand, so the PDF library costs nothing until somebody asks for a receipt.
  const [{ PDFDocument }, { receiptFont }] = await Promise.all([import('pdf-lib'), import('./receiptFont')]);
  const pdf = await PDFDocument.create();
  const [regular, heavy] = [receiptFont(pdf, 'Helvetica'), receiptFont(pdf, 'Helvetica-Bold')];
  const [right, top] = [A4[0] - MARGIN, A4[1] - MARGIN];
  let page = pdf.addPage(A4);
  let y = top;

  for (const { text, cents, size = 10.5, bold, opens } of receiptLines(hotel, stay, charges)) {
    const font = bold ? heavy : regular;
    if (opens) {
      y -= 14;
      page.drawLine({ start: { x: MARGIN, y }, end: { x: right, y }, thickness: 0.5, opacity: 0.4 });
      y -= 4;
    }
    // Line breaks become spaces first, because the dot in the pattern doesn't match them. An empty
    // text has no rows and takes no height.
    for (const row of text.replace(/\s+/g, ' ').match(LETTERS_IN_A_ROW) ?? []) {
      // Checked for each row, so a long text can continue on the next page.
      if (y < MARGIN * 1.5) [page, y] = [pdf.addPage(A4), top];
      y -= size * 1.6;
      font.write(page, row, MARGIN, y, size);
    }
    // Compares with undefined, because a balance of 0 must be printed.
    if (cents === undefined) continue;
    const amount = formatEuroCents(cents);
    // y is still that of the last row, so the amount stands beside the end of a wrapped text.
    font.write(page, amount, right - font.widthOf(amount, size), y, size);
  }
  return pdf.save();
}
