/*
 * Stores one row of tax and bank data per consultant and checks it when it is saved. A PUT reads
 * all the fields, cleans and verifies the VAT number and IBAN, then adds or changes the row.
 * Incomplete data may be saved: `missingForPayment` lists what still has to be filled in, and the
 * commission statements use the same list to decide whether they are payable. Since `missing` is
 * derived, it is never stored.
 */
import {
  FISCAL_DATA_DEFAULTS,
  type ConsultantFiscalData,
} from '../../../src/community/consultants/consultantModel';
import {
  calendarDay,
  integer,
  matching,
  oneOf,
  orNull,
  readAll,
  textUpTo,
  type Reader,
} from '../../kit/fields';
import type { Platform } from '../../kit/platform';
import { refuse } from '../../kit/refusal';
import type { Server } from '../../kit/server';
import { platformTable } from '../../kit/store';
import { consultant } from './consultants';

/** The data that the platform needs to receive a consultant's invoice and to pay it. */

type Kept = Omit<ConsultantFiscalData, 'missing'>;

const fiscalData = platformTable<Kept & { id: number; consultantId: number }>('consultantFiscalData');

/**
 * Before the first save, the defaults are returned, so callers don't have to handle a missing row.
 * The row's own ids are removed, because the result is sent to the client.
 */
export function fiscalDataOf(platform: Platform, ownerId: number): Kept {
  const found = fiscalData(platform).find(({ consultantId }) => consultantId === ownerId);
  const { missing: _, ...defaults } = FISCAL_DATA_DEFAULTS;
  if (!found) return defaults;
  const { id: _id, consultantId: _owner, ...kept } = found;
  return kept;
}

export function missingForPayment(data: Kept): string[] {
  const isOrdinary = data.taxRegime === 'ORDINARIO';
  // Each pair is a label and a value that must be truthy. A condition that doesn't apply gives
  // true and so isn't reported: the base is needed only in the ordinary regime, and the
  // declaration date only with a base of 20. Either the SDI code or the PEC is enough.
  const needs: [string, unknown][] = [
    ['partita IVA', data.vatNumber],
    ['codice fiscale', data.taxCode],
    ['indirizzo', data.address && data.postalCode && data.city],
    ['regime fiscale', data.taxRegime],
    ['base della ritenuta', !isOrdinary || data.withholdingBasePct],
    ['data della dichiarazione', data.withholdingBasePct !== 20 || data.withholdingDeclarationAt],
    ['IBAN', data.iban],
    ['intestatario del conto', data.ibanHolder],
    ['codice SDI o PEC', data.billingSdiCode || data.billingPec],
  ];
  return needs.filter(([, given]) => !given).map(([name]) => name);
}

/** Checks the last digit, which is calculated from the other ten. */
function isItalianVatNumber(number: string): boolean {
  if (!/^\d{11}$/.test(number)) return false;
  const sum = [...number].reduce((total, sign, index) => {
    // Every second digit is doubled, and 9 is taken off results above 9. For 01234567897 this adds
    // 0+2+2+6+4+1+6+5+8+9+7 = 50, a multiple of 10, so the number passes.
    const digit = Number(sign) * (index % 2 === 1 ? 2 : 1);
    return total + (digit > 9 ? digit - 9 : digit);
  }, 0);
  return sum % 10 === 0;
}

/** With its first four characters moved to the end, a valid IBAN leaves a remainder of 1 when divided by 97. */
function isIban(iban: string): boolean {
  if (!/^[A-Z]{2}\d{2}[A-Z0-9]{11,30}$/.test(iban)) return false;
  // Letters become two-digit numbers, from A = 10 to Z = 35, since the character code of A is 65.
  const digits = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, (letter) =>
    String(letter.charCodeAt(0) - 55),
  );
  // The remainder is carried from digit to digit, because the whole number would be too large for
  // exact arithmetic.
  return [...digits].reduce((rest, digit) => (rest * 10 + Number(digit)) % 97, 0) === 1;
}

/**
 * The limit of 60 applies to the text as typed, before blanks are removed. This allows an IBAN
 * written in groups of four.
 */
const withoutBlanks: Reader<string> = (value, name) =>
  textUpTo(60)(value, name).replace(/\s/g, '').toUpperCase();

const basePct: Reader<50 | 20> = (value) =>
  value === 50 || value === 20 ? value : refuse(400, 'La base della ritenuta è 50 o 20 %.');

export function fiscalDataRoutes(server: Server): void {
  const PATH = '/api/consultant/fiscal-data';
  const describe = (data: Kept): ConsultantFiscalData => ({ ...data, missing: missingForPayment(data) });

  server.get(PATH, consultant, (request) => describe(fiscalDataOf(request.platform, request.consultant.id)));

  server.put(PATH, consultant, (request) => {
    const { platform, body } = request;
    const sent = readAll(body, {
      vatNumber: withoutBlanks,
      taxCode: withoutBlanks,
      countryCode: matching(/^[A-Za-z]{2}$/, 'Il paese si scrive con due lettere, come IT.'),
      address: textUpTo(200),
      postalCode: textUpTo(12),
      city: textUpTo(80),
      province: textUpTo(40),
      taxRegime: oneOf('', 'ORDINARIO', 'FORFETTARIO'),
      withholdingBasePct: orNull(basePct),
      withholdingDeclarationAt: orNull(calendarDay),
      withholdingDeclarationYear: orNull(integer),
      iban: withoutBlanks,
      ibanHolder: textUpTo(120),
      billingSdiCode: withoutBlanks,
      billingPec: matching(/^(\S+@\S+\.\S+)?$/, 'La PEC non è un indirizzo valido.'),
    });
    const countryCode = sent.countryCode.toUpperCase();
    // Blanks and lower case are already gone, so `it 0123…` also loses its prefix. Numbers from
    // other countries keep theirs and skip the check digit test.
    const vatNumber = countryCode === 'IT' ? sent.vatNumber.replace(/^IT/, '') : sent.vatNumber;
    // An empty number passes, as does an empty IBAN below, so that the form can be saved in
    // stages.
    if (vatNumber && countryCode === 'IT' && !isItalianVatNumber(vatNumber))
      refuse(400, 'La partita IVA non è valida: controlla le cifre.');
    if (sent.iban && !isIban(sent.iban)) refuse(400, "L'IBAN non è valido: controlla le cifre.");
    // Derived from the date, replacing the year that was sent: 2025-03-10 gives 2025. Without a
    // date, `Number(undefined)` is NaN, which becomes null.
    const withholdingDeclarationYear = Number(sent.withholdingDeclarationAt?.slice(0, 4)) || null;
    const data = { ...sent, countryCode, vatNumber, withholdingDeclarationYear };

    const { id: consultantId } = request.consultant;
    // Looking for a row first keeps one per consultant. `fiscalDataOf` reads only the first match,
    // so a second row would go unnoticed.
    const known = fiscalData(platform).find((row) => row.consultantId === consultantId);
    if (known) fiscalData(platform).change(known.id, data);
    else fiscalData(platform).add({ consultantId, ...data });
    return describe(data);
  });
}
