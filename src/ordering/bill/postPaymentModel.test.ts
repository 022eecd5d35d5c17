/*
 * Checks the path from a raw server answer or stored record to what the guest sees after paying.
 * Most cases pass a partial answer through `readPostPaymentStatus` first, so fields left out of a
 * row take their fallback values. Time is pinned to `NOW`, and deadlines are built relative to it,
 * so results don't depend on the day the tests run.
 */
import { expect, it } from 'vitest';
import { EMPTY_INVOICE_REQUEST } from '../../cassa/fiscal/invoiceRequest';
import {
  choiceCountdownText,
  documentProblems,
  invoiceBlockState,
  readPostPaymentStatus,
  receiptNotice,
} from './postPaymentModel';
import { readPostPaymentMarker } from './postPaymentStore';

const NOW = Date.parse('2026-03-05T21:00:00Z');
const HOUR = 3_600_000;
const INVOICE = {
  ...EMPTY_INVOICE_REQUEST,
  wantInvoice: true,
  invoiceTaxCode: 'RSSMRA80A01H501U',
  invoiceAddress: 'Via Roma 1',
  invoiceCap: '47921',
  invoiceComune: 'Rimini',
};
const inSeconds = (seconds: number) => new Date(NOW + seconds * 1000).toISOString();

it("ignores unexpected values in the server's answer", () => {
  // A string isn't null, so it gets past the `?? {}` fallback; its missing properties then read as
  // undefined.
  expect(readPostPaymentStatus('sì')).toMatchObject({ paid: false, receiptStatus: null, coverCount: 0 });
  expect(
    readPostPaymentStatus({
      paid: 'true',
      coverCount: 2.7,
      receiptStatus: 'BOH',
      receiptEmailTo: ' ',
      fiscalChoice: 'AUTO_RECEIPT',
      fiscalChoicePending: true,
    }),
  ).toMatchObject({
    paid: false,
    coverCount: 2,
    receiptStatus: null,
    receiptEmailTo: null,
    fiscalChoicePending: false,
  });
  expect(readPostPaymentStatus({ paid: true }).fiscalChoicePending).toBe(false);
});

it.each([
  [{ receiptStatus: 'ISSUED', receiptEmailTo: 'io@posta.example' }, 'in-arrivo', 'a io@posta.example'],
  [{ receiptStatus: 'ISSUED' }, 'senza-indirizzo', 'prima di uscire'],
  [{ receiptStatus: 'FAILED' }, 'emissione-fallita', 'ci pensa il locale'],
  [{ invoiceAlreadyRequested: true }, 'non-richiesto', 'Hai scelto la fattura'],
  // A receipt that was never issued must not be announced.
  [{}, 'sconosciuto', 'si occupa il locale'],
])('the receipt notice for %o is "%s"', (answer, kind, text) => {
  const notice = receiptNotice(readPostPaymentStatus(answer));
  expect(notice.kind).toBe(kind);
  expect(notice.text).toContain(text);
});

it.each([
  [75, '1:15'],
  [725, '12:05'],
  [59, 'meno di un minuto'],
  [0, null],
])('with %d seconds left, the countdown shows: %s', (seconds, text) =>
  expect(choiceCountdownText(inSeconds(seconds), NOW)).toBe(text),
);

// A deadline equal to `NOW` already counts as passed, hence 'unavailable' for 0 seconds. The last
// row has no deadline at all.
it.each([
  [{}, 'unavailable'],
  [{ invoiceEligible: true, invoiceWindowExpiresAt: inSeconds(9) }, 'open'],
  [{ invoiceEligible: true, invoiceWindowExpiresAt: inSeconds(0) }, 'unavailable'],
  [{ invoiceEligible: true, invoiceAlreadyRequested: true }, 'already'],
])('the state of the invoice request for %o is "%s"', (answer, state) =>
  expect(invoiceBlockState(readPostPaymentStatus(answer), NOW)).toBe(state),
);

it.each([
  ['remembers a recent payment', {}, { coverCount: 2, confirmed: false }],
  ['forgets a payment after six hours', { ts: NOW - 6 * HOUR - 1 }, undefined],
  ['ignores a payment without a valid ID', { paymentRequestId: '12' }, undefined],
  ['ignores a payment of an unknown kind', { mode: 'BOH' }, undefined],
])('the phone %s', (_which, fields, expected) => {
  // The default age of five hours lies within the six-hour limit; the second row exceeds it by one
  // millisecond. The count 2.7 is rounded down to 2.
  const kept = { paymentRequestId: 7, mode: 'ROMANA', coverCount: 2.7, ts: NOW - 5 * HOUR, ...fields };
  // A rejected record leaves both values undefined, which `toEqual` treats as equal to an empty
  // object.
  const { coverCount, confirmed } = readPostPaymentMarker(kept, NOW) ?? {};
  expect({ coverCount, confirmed }).toEqual({ ...expected });
});

// Only the first problem is compared. In the third row the CAP and the email are both missing, and
// the address text is expected because `documentProblems` puts the invoice fields before `email`.
it.each([
  ['Inserisci una email per ricevere la fattura.', INVOICE, ' ', null],
  [undefined, INVOICE, '', 'io@posta.example'],
  [
    'Per la fattura inserisci indirizzo, CAP e comune del destinatario.',
    { ...INVOICE, invoiceCap: ' ' },
    '',
    null,
  ],
  ['Inserisci un indirizzo email valido.', undefined, 'io@posta', null],
  [undefined, undefined, '', null],
])('the problem with a document request is: %s', (problem, invoice, email, knownEmail) =>
  expect(Object.values(documentProblems(invoice, email, knownEmail))[0]).toBe(problem),
);
