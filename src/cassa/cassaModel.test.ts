import { describe, expect, it } from 'vitest';
import { EMPTY_INVOICE_REQUEST } from './fiscal/invoiceRequest';
import { caparraPreview } from './deposits/caparraPreview';
import { badgePagamentoPrenotazione, correctionProblems, correctionRequest } from './deposits/caparraVersata';
import {
  buildRequestRows,
  byDay,
  canCancelReceipt,
  canRefund,
  paymentOriginBadge,
  paymentRequestTitle,
  paymentToCorrect,
  refundNote,
  reservationSummaryLine,
  splitSessionProgress,
  waitingFirst,
  type PaymentRequest,
} from './cassaModel';
import { buildFiscalPayload, validateFiscalChoice } from './fiscal/fiscalChoice';
import { passiMancantiIncasso } from './online/incassoOnline';
import { buildPaymentComponents, validatePaymentSplit } from './desk/markPaidModel';
import { testoConfermaRimborso, testoContoDaPagare, testoDenaroRestituito } from './desk/rimborsoScontrino';

/**
 * A pending bill of 12.50 euros without a table. Note the units: `total` is in euros, while the
 * tip and the deposit are in cents.
 */
const request = (fields: Partial<PaymentRequest> = {}): PaymentRequest => ({
  id: 1,
  status: 'PENDING',
  requestedAt: '2026-03-05T20:00:00Z',
  tableNumber: null,
  orderType: 'TABLE',
  paymentMethod: 'TABLE',
  total: 12.5,
  tipAmountCents: 0,
  ...fields,
});

// The rows show which field wins. A table number beats the takeaway title, but the origin stays
// "Asporto". A `requestedTime` that is no time of day gives "prima possibile". A reservation
// decides the origin even if the bill is split, while the state still names the split.
it.each<[Partial<PaymentRequest>, string, string, string]>([
  [{ tableNumber: 4, orderType: 'TAKEAWAY' }, 'Tavolo 4', 'Asporto', 'asporto'],
  [
    { orderType: 'TAKEAWAY', requestedTime: 'domani' },
    'Asporto · ritiro prima possibile',
    'Asporto',
    'asporto',
  ],
  [{ reservationId: 2, splitSessionId: 3 }, 'Senza tavolo', 'Da prenotazione', 'alla romana'],
  [{ splitSessionId: 3, sessionMode: 'NORMAL' }, 'Senza tavolo', 'Paga online il tuo', 'paga online'],
  [{ tableNumber: 4, caparraAlreadyPaidCents: 100 }, 'Tavolo 4', 'Al tavolo', 'acconto versato'],
  [{ tableNumber: 4, paymentMethod: 'CASHIER' }, 'Tavolo 4', 'Al tavolo', 'paga in cassa'],
  [{ tableNumber: 4, paymentMethod: 'STRIPE' }, 'Tavolo 4', 'Al tavolo', 'carta: non ancora pagato'],
])('labels the request %o', (fields, title, origin, state) => {
  expect(paymentRequestTitle(request(fields))).toBe(title);
  expect(paymentOriginBadge(request(fields)).label).toBe(origin);
  expect(buildRequestRows([request(fields)])[0]).toMatchObject({
    title,
    value: '12,50\u00a0€',
    state,
    tone: 'ready',
  });
});

// Each pattern is anchored at the end, so the distinguishing part must come last in the detail.
// The third request has no notes and falls back to its card payment.
it('names the guest, the umbrella or the card payment, so that similar requests can be told apart', () => {
  const share = { tableNumber: 4, splitSessionId: 3, paymentMethod: 'STRIPE' } as const;
  const rows = buildRequestRows([{ notes: 'Ada' }, { notes: 'Ombrellone 17' }, share].map(request));
  expect(rows.map(({ detail }) => detail)).toEqual([
    expect.stringMatching(/Ada$/),
    expect.stringMatching(/Ombrellone 17$/),
    expect.stringMatching(/carta: non ancora pagato$/),
  ]);
});

// In March Rome is one hour ahead of UTC, so request 3, made at 23:10 UTC on the 5th, belongs to
// the 6th. At 02:00 in Rome, request 2 from 23:50 is still pending and counts with the current
// day, while the paid request 4 goes to last evening. By 16:00, request 2 is forgotten and request
// 4 is in no group.
it.each([
  ['in the afternoon', '2026-03-06T15:00:00Z', '3', '', '1 2'],
  ['after midnight', '2026-03-06T01:00:00Z', '2 3', '4', '1'],
])("separates today's requests from earlier ones %s", (_when, now, ofDay, lastEvening, forgotten) => {
  // Request 1 is pending since midday and is forgotten at both times. Request 5 was paid in the
  // afternoon of the 5th and appears in no group, not even after midnight.
  const requests = [
    request({ id: 1, requestedAt: '2026-03-05T12:00:00Z' }),
    request({ id: 2, requestedAt: '2026-03-05T22:50:00Z' }),
    request({ id: 3, requestedAt: '2026-03-05T23:10:00Z' }),
    request({ id: 4, requestedAt: '2026-03-05T22:40:00Z', status: 'PAID' }),
    request({ id: 5, requestedAt: '2026-03-05T14:21:00Z', status: 'PAID' }),
  ];
  const shown = byDay(requests, '2026-03-06', new Date(now));
  const ids = (list: PaymentRequest[]) => list.map(({ id }) => id).join(' ');
  expect([ids(shown.ofDay), ids(shown.lastEvening), ids(shown.forgotten)]).toEqual([
    ofDay,
    lastEvening,
    forgotten,
  ]);
});

it('lists the oldest pending request first, and keeps the order of the others', () => {
  const at = (id: number, minute: number, status: PaymentRequest['status']) =>
    request({ id, status, requestedAt: `2026-03-05T20:0${minute}:00Z` });
  // Pending requests 4 (20:01) and 2 (20:04) move to the front by age. Requests 1 and 3 stay in
  // the given order, although 3 is older.
  const listed = [at(1, 5, 'PAID'), at(2, 4, 'PENDING'), at(3, 3, 'REFUNDED'), at(4, 1, 'PENDING')];
  expect(waitingFirst(listed).map(({ id }) => id)).toEqual([4, 2, 1, 3]);
});

// While a request is pending, its own covers are added to the paid ones: 3 + 2 = 5 of 5. Once it
// is paid, they are already among the 3, so adding them again would count them twice. Without
// counts the progress is null, and a session in NORMAL mode has no progress object at all.
it.each<[Partial<PaymentRequest>, string | null | undefined, boolean | undefined]>([
  [{ coverCount: 2, splitPaidCovers: 3, splitGuestCount: 5 }, 'quota 5/5 ✓', true],
  [{ coverCount: 2, splitPaidCovers: 3, splitGuestCount: 5, status: 'PAID' }, 'quota 3/5', false],
  [{}, null, false],
  [{ sessionMode: 'NORMAL' }, undefined, undefined],
])('shows how many shares of a split bill are paid: %o', (fields, progress, done) => {
  const shown = splitSessionProgress(request({ splitSessionId: 1, sessionMode: 'ROMANA', ...fields }));
  expect([shown?.progress, shown?.done]).toEqual([progress, done]);
});

it('sums up a reservation with the details that are known', () => {
  // The date is what makes a summary possible: a reservation id alone gives null. Time and guests
  // are added if known, and the seconds are cut off.
  const booked = { reservationId: 1, reservationDate: '2026-03-05' };
  expect(reservationSummaryLine(request({ reservationId: 1 }))).toBeNull();
  expect(reservationSummaryLine(request(booked))).toBe('gio 05/03');
  expect(reservationSummaryLine(request({ ...booked, reservationTime: '20:30:00', guestsCount: 1 }))).toBe(
    'gio 05/03 · 20:30 · 1 coperto',
  );
});

// From 50 euros, a tip of 415 cents gives 54.15 back, and a deposit of 1000 cents leaves 40. A
// plain bill needs no explanation. Without a table, the notes mark the payment as a booking, whose
// deposit stays with the venue.
it.each<[Partial<PaymentRequest>, RegExp]>([
  [{}, /^$/],
  [{ tipAmountCents: 415 }, /tornano 54,15.€, mancia compresa\.$/],
  [{ caparraAlreadyPaidCents: 1000 }, /tornano 40,00.€, senza la caparra già versata\.$/],
  [{ tableNumber: null, notes: 'Singola · Ugo Riva', tipAmountCents: 300 }, /caparra .* resta al locale/],
])('explains how much is refunded for a bill of 50 euros with %o', (fields, note) => {
  expect(refundNote(request({ tableNumber: 4, total: 50, ...fields })) ?? '').toMatch(note);
});

it('a bill covered by a deposit can only be refunded if it includes a tip', () => {
  // The deposit of 1800 cents equals the total of 18 euros, so the card paid nothing that could go
  // back. A tip of 200 cents is money to return.
  const covered = request({
    status: 'PAID',
    paymentMethod: 'STRIPE',
    total: 18,
    caparraAlreadyPaidCents: 1800,
  });
  expect([covered, { ...covered, tipAmountCents: 200 }].map(canRefund)).toEqual([false, true]);
});

// The base is a card payment with an issued receipt. A refunded payment still qualifies, because
// its receipt may remain to be voided. A pending request, a payment at the till or a cancelled
// receipt rules it out.
it.each<[Partial<PaymentRequest>, boolean]>([
  [{ status: 'PAID' }, true],
  [{ status: 'REFUNDED' }, true],
  [{ status: 'PENDING' }, false],
  [{ status: 'PAID', paymentMethod: 'CASHIER' }, false],
  [{ status: 'PAID', receiptStatus: 'CANCELLED' }, false],
])('the phone can void the receipt of %o: %s', (fields, offered) => {
  const paid = request({ paymentMethod: 'STRIPE', receiptStatus: 'ISSUED', ...fields });
  expect(canCancelReceipt(paid)).toBe(offered);
});

// A mixed payment needs both parts above zero: 1 + 4999 cents is the smallest valid cash share.
// With 0 or 5000 in cash one part disappears, and 7000 is capped at the bill's 5000, so these are
// no split.
it.each([
  [0, [['ELETTRONICO', 5000]], false],
  [
    1,
    [
      ['CONTANTI', 1],
      ['ELETTRONICO', 4999],
    ],
    true,
  ],
  [5000, [['CONTANTI', 5000]], false],
  [7000, [['CONTANTI', 5000]], false],
])('splits 50 euros, of which %d cents are in cash, into %o', (cash, parts, valid) => {
  const components = buildPaymentComponents('MIXED', 5000, cash) ?? [];
  expect(components.map(({ method, amountCents }) => [method, amountCents])).toEqual(parts);
  expect(validatePaymentSplit('MIXED', 5000, cash) === null).toBe(valid);
});

describe('the fiscal document', () => {
  const invoice = { ...EMPTY_INVOICE_REQUEST, wantInvoice: true };
  const address = { invoiceAddress: 'Via Roma 1', invoiceCap: '47921', invoiceComune: 'Rimini' };

  it('has no invoice data for a receipt, and only the filled fields for an invoice', () => {
    // Spaces inside the VAT number are removed too, and a PEC made of spaces counts as empty.
    // `wantInvoice` is true here, yet the choice RECEIPT still drops all invoice data.
    const filled = { ...invoice, invoiceVat: ' 012 345 67897 ', invoicePec: '  ' };
    expect(buildFiscalPayload('RECEIPT', filled)).toEqual({ fiscalChoice: 'RECEIPT' });
    expect(buildFiscalPayload('INVOICE', filled)).toEqual({
      fiscalChoice: 'INVOICE',
      wantInvoice: true,
      invoiceVat: '01234567897',
    });
  });

  // A VAT number of spaces counts as missing, and one empty address field is enough to fail. The
  // tax code "X" passes, so this check asks for presence, not for a valid format.
  it.each([
    ['RECEIPT', {}, undefined],
    ['INVOICE', { invoiceVat: ' ' }, 'Per la fattura inserisci la Partita IVA o il Codice Fiscale.'],
    [
      'INVOICE',
      { invoiceTaxCode: 'X', ...address, invoiceCap: '' },
      'Per la fattura inserisci indirizzo, CAP e comune del destinatario.',
    ],
    ['INVOICE', { invoiceTaxCode: 'X', ...address }, undefined],
  ] as const)('%s with %o has the problem: %s', (choice, fields, problem) => {
    expect(validateFiscalChoice(choice, { ...invoice, ...fields })).toBe(problem);
  });
});

// The refund is paid amount plus tip minus deposit: 5000 + 200 - 2000 = 3200 cents. If the deposit
// exceeds the payment, nothing is returned, rather than a negative amount.
it.each([
  [{ amountPaidCents: 3000, caparraCents: 5000 }, 'Nessun importo da restituire a Ada: dei 30,00\u00a0€'],
  [
    { amountPaidCents: 5000, tipAmountCents: 200, caparraCents: 2000 },
    'Stai per restituire 32,00\u00a0€ a Ada (52,00\u00a0€ incassati meno 20,00\u00a0€ di caparra che il locale trattiene).',
  ],
  [{ amountPaidCents: 5000 }, 'Stai per restituire 50,00\u00a0€ a Ada.\n\n'],
])('asks for confirmation before refunding %o', (payment, text) => {
  expect(testoConfermaRimborso(payment, 'Ada')).toContain(text);
});

const booked = { amountPaidCents: 5000, caparraCents: 2000 };
// The reason decides whether the deposit counts. A dispute returns all 5000 cents; a cancellation
// that keeps the deposit returns 5000 - 2000 = 3000, or nothing if only the deposit was paid.
// `paymentToCorrect` adds the tip to the bill: 85 + 3 = 88 euros. If the amounts aren't known, the
// text describes the refund without figures.
it.each([
  ['', paymentToCorrect(request({ tableNumber: 4, total: 85, tipAmountCents: 300 })), /88,00.€, mancia/],
  ['CONTESTAZIONE_SERVIZIO', booked, /l'intera somma: 50,00.€\. Da qui non/],
  ['CONTESTAZIONE_SERVIZIO', {}, /l'intera somma: tutto ciò che ha pagato/],
  ['DISDETTA_CAPARRA_TRATTENUTA', booked, /riceve indietro 30,00.€: la caparra di 20,00.€ resta/],
  ['DISDETTA_CAPARRA_TRATTENUTA', { ...booked, amountPaidCents: 2000 }, /non riceve nulla/],
  ['DISDETTA_CAPARRA_TRATTENUTA', { ...booked, caparraCents: 0 }, /l'intera somma: 50,00.€/],
  [
    'DISDETTA_CAPARRA_TRATTENUTA',
    paymentToCorrect(request({ notes: 'Singola · Ugo Riva' })),
    /meno la caparra/,
  ],
])('the correction "%s" of %o says how much is refunded', (reason, payment, text) => {
  expect(testoDenaroRestituito(reason, payment)).toMatch(text);
});

it.each([
  ['CONTO_SBAGLIATO', /chiedere di nuovo dal tavolo/],
  ['OPERAZIONE_NON_CONCLUSA', /^$/],
  ['SERVIZIO_NON_EROGATO', /^$/],
])('the correction "%s" says whether the bill still has to be paid: %s', (reason, text) => {
  // Reasons that leave nothing to pay give no text. The fallback to an empty string lets the
  // pattern `^$` check for that.
  expect(testoContoDaPagare(reason, { isAtTable: true }) ?? '').toMatch(text);
});

it('a correction needs a reason, sometimes a note, and a confirmation that cash was returned', () => {
  const form = { reason: 'CONTESTAZIONE_SERVIZIO', note: '  ', cashReturned: false };
  // Returns the names of the fields that have a problem, in the order in which
  // `correctionProblems` lists them.
  const missing = (fields: Partial<typeof form>, fromTill = true) =>
    Object.entries(correctionProblems({ ...form, ...fields }, fromTill)).flatMap(([name, problem]) =>
      problem ? [name] : [],
    );
  // Without a reason, no note is demanded yet. This dispute does need one, and a note of spaces
  // doesn't count.
  expect(missing({ reason: '' })).toEqual(['reason', 'cashReturned']);
  expect(missing({})).toEqual(['note', 'cashReturned']);
  // Away from the till no cash changes hands, so its confirmation is neither required nor sent.
  expect(missing({ note: 'ok' }, false)).toEqual([]);
  expect(correctionRequest({ ...form, note: ' ok ' }, false)).toEqual({ reason: form.reason, note: 'ok' });
  expect(correctionRequest({ ...form, cashReturned: true }, true)).toMatchObject({
    note: null,
    cashRefundConfirmed: true,
  });
});

it('explains what a deposit adds up to, and how much of a booking is paid', () => {
  const rooms = { count: 3, singular: 'camera', plural: 'camere' };
  expect(caparraPreview(800, [rooms]).text).toBe('8,00\u00a0€ × 3 camere = 24,00\u00a0€');
  const paid = { paymentStatus: 'PAID', caparraCents: 2000 };
  // A payment equal to the deposit leaves the balance for the table. With 8000 paid, the deposit
  // of 2000 is named as a part of the total, not added to it.
  expect(badgePagamentoPrenotazione({ ...paid, amountPaidCents: 2000 })?.label).toBe(
    '💳 Acconto 20,00\u00a0€ · saldo al tavolo',
  );
  expect(badgePagamentoPrenotazione({ ...paid, amountPaidCents: 8000 })?.label).toBe(
    '💳 Pagata 80,00\u00a0€ · di cui acconto 20,00\u00a0€',
  );
});

// While the platform isn't open, its own step is the sole one listed. The flags must be exactly
// `true`: the text 'true' and the number 1 count as not set, and `as never` gets them past the
// type check. A venue with both flags still has one step left.
it.each([
  [undefined, true, ['piattaforma']],
  [undefined, false, ['stripe', 'scontrino']],
  [{ stripeConnectOnboarded: true, fiscalEnabled: true }, false, ['stripe-incassi']],
  [{ stripeConnectOnboarded: 'true' as never, fiscalEnabled: 1 as never }, false, ['stripe', 'scontrino']],
])('to collect online, the venue %o (coming soon: %s) still needs %o', (venue, soon, steps) => {
  expect(passiMancantiIncasso(venue, soon).map(({ key }) => key)).toEqual(steps);
});
