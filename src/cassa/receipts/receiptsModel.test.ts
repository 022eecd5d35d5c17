/*
 * Checks two results without a server: the wording that describes how a receipt's emails went, and
 * one row of the CSV export.
 */
import { expect, it } from 'vitest';
import { receiptsCsv, statoRecapito, type FiscalReceipt } from './receiptsModel';

// The rows cover missing and negative counts, waiting emails, partial and total failure, and a
// fractional count: 2.7 recipients are read as 2.
it.each<[FiscalReceipt['delivery'], string, string]>([
  [null, 'Nessun indirizzo', 'Il cliente non ha lasciato una email.'],
  [{ destinatari: -1 }, 'Nessun indirizzo', 'Il cliente non ha lasciato una email.'],
  [
    { destinatari: 3, consegnati: 1, daInviare: 1, inAttesaDiRitentativo: 1 },
    'Nuovo tentativo',
    '1 di 3 consegnati · 2 da riprovare (automatico)',
  ],
  [
    { destinatari: 2, consegnati: 1, falliti: 1 },
    'Consegnato in parte',
    expect.stringContaining('1 non recapitati'),
  ],
  [
    { destinatari: 1, falliti: 1 },
    'Non consegnato',
    "L'unico destinatario non ha ricevuto lo scontrino. Riconsegnalo a mano.",
  ],
  [
    { destinatari: 4, falliti: 4, ultimoErrore: '  ' },
    'Non consegnato',
    'Nessuno dei 4 destinatari ha ricevuto lo scontrino. Riconsegnalo a mano.',
  ],
  [{ destinatari: 2.7, consegnati: 2, ultimoErrore: 'superato' }, 'Consegnato', '2 destinatari'],
])('describes the email delivery %o', (delivery, etichetta, dettaglio) => {
  // `errore` is null in each row: blank text is dropped, and 'superato' is ignored because no
  // email is waiting or failed.
  expect(statoRecapito(delivery)).toMatchObject({ etichetta, dettaglio, errore: null });
});

it('the CSV file has every cell in quotes, and no formulas', () => {
  const [, row] = receiptsCsv([
    {
      id: 1,
      status: 'FAILED',
      createdAt: '2026-13-45',
      splitSessionId: 2,
      paymentRequestId: 7,
      customerEmail: '=1+1@posta.example',
      errorMessage: 'Manca "aliquota"; riprova',
      paymentStatus: 'PAID',
      paymentMethod: 'STRIPE',
    },
  ]).split('\r\n');
  // The impossible month 13 is written as received, the leading = gets an apostrophe so that a
  // spreadsheet reads it as text, and inner quotes are doubled.
  expect(row).toBe(
    `"2026-13-45";"🍷 Alla romana #7";"'=1+1@posta.example";"Fallito";"";"Manca ""aliquota""; riprova";"Nessun indirizzo";"0";"0";""`,
  );
});
