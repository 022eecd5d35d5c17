/*
 * Serves a venue's tourist tax settings and exports a month's taxed stays as CSV. Request values
 * pass through the field readers first, and a refusal there ends the request before the settings
 * change or a report is built. The report selects stays by the rate and nights recorded on the
 * stay itself, not by the current settings.
 */
import { toCsv } from '../../src/core/text/csv';
import { formatDateIt } from '../../src/core/text/dates';
import { roomPriceInput } from '../../src/hotel/roomPricing';
import { exemptCount } from '../../src/hotel/stays/staysModel';
import { primoPeriodoIncompleto } from '../../src/hotel/taxes/tassaSoggiornoPeriodi';
import { MAX_EXEMPTION_LENGTH, MAX_EXEMPTIONS, MAX_TAX_PERIODS } from '../../src/hotel/taxes/taxModel';
import { atLeast, between, flag, integer, listOf, orNull, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import { file, type Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { owner, staff } from '../venue/staff';
import { cents, nameUpTo } from './house';
import { dayOf, hotelStays, nightsOf, payingGuests, taxDueCents, touristTaxConfig } from './stayRecords';

/** The two lists keep their value if they are missing. */
function readConfig(venue: Venue, body: unknown) {
  // A row sent with an id keeps it, and a row without one gets the next id of `taxExemptions`. The
  // label is read first, so a row refused for its label uses up no id.
  const exemption = (row: unknown) => ({
    ...readAll(row, { etichetta: nameUpTo(MAX_EXEMPTION_LENGTH) }),
    id: read(row, { id: integer }).id ?? venue.store.nextId('taxExemptions'),
  });
  // `read` leaves out the key of a missing list, so the spread in the result adds nothing for it.
  // An empty list does count as sent and is passed on as the new value.
  const lists = read(body, {
    esenzioni: listOf(exemption),
    periodi: listOf((row) => readAll(row, { dal: text, al: text })),
  });
  // These defaults serve only the checks below. The result spreads `lists` instead, because a
  // default passed on from here would empty a list that wasn't sent.
  const { esenzioni = [], periodi = [] } = lists;
  if (esenzioni.length > MAX_EXEMPTIONS || periodi.length > MAX_TAX_PERIODS)
    refuse(400, 'Ci sono troppe esenzioni o troppi periodi.');
  if (primoPeriodoIncompleto(periodi)) refuse(400, 'Uno dei periodi non è valido.');
  // All three fields must be sent. For `maxNotti`, null or an empty text gives null, 0 is accepted
  // and -1 is refused.
  return { ...lists, ...readAll(body, { cents, enabled: flag, maxNotti: orNull(atLeast(0, integer)) }) };
}

/**
 * The order must match the cells of each row in `monthlyReport`, because nothing else ties a
 * heading to its value.
 */
const COLUMNS =
  'Check-in;Check-out;Ospite;Camera;Adulti;Notti;Notti tassabili;Ospiti paganti;Esenti;Importo (€)';

/** Returns the report for a month. A stay belongs to the month in which the guest left. */
function monthlyReport(venue: Venue, month: string): string {
  // A stay from 28 February to 2 March is listed under March. A rate or a number of nights of zero
  // drops the stay, but the number of paying guests isn't tested here. Rows are ordered by
  // check-in, although departure selects them.
  const rows = hotelStays(venue)
    .where(({ status }) => status === 'CHECKED_OUT')
    .filter(({ leftOn, tax }) => leftOn?.startsWith(month) && tax.rateCents * tax.nights > 0)
    .toSorted((a, b) => a.checkinAt.localeCompare(b.checkinAt))
    .map((stay) => [
      formatDateIt(dayOf(stay.checkinAt)),
      formatDateIt(dayOf(stay.checkoutAt)),
      stay.guestName,
      stay.roomNumber,
      stay.adults,
      nightsOf(stay),
      stay.tax.nights,
      payingGuests(stay),
      stay.tassaSoggiornoEsenti && exemptCount(stay.tassaSoggiornoEsenti),
      roomPriceInput(taxDueCents(stay)),
    ]);
  // A month without matching stays still gives the row of headings.
  return toCsv([COLUMNS.split(';'), ...rows]);
}

export function touristTaxRoutes(server: Server): void {
  const path = '/api/hotel/tassa-soggiorno';

  server.get(`${path}/config`, staff('HOTEL_STAYS'), ({ venue }) => touristTaxConfig(venue).get());
  server.put(`${path}/config`, owner, ({ venue, body }) =>
    touristTaxConfig(venue).change(readConfig(venue, body)),
  );

  server.get(`${path}/export`, owner, ({ venue, query }) => {
    // `Number` turns text such as "abc" into NaN, which `integer` refuses.
    const year = integer(Number(query.year), 'year');
    const month = between(1, 12, integer)(Number(query.month), 'month');
    // The zero is needed because the report compares prefixes: month 1 as "2026-1" would also
    // match October, November and December, while "2026-01" matches only January.
    const report = monthlyReport(venue, `${year}-${String(month).padStart(2, '0')}`);
    // The byte order mark tells spreadsheet programs that the file is UTF-8.
    return file(new TextEncoder().encode(`\uFEFF${report}`), 'text/csv; charset=utf-8');
  });
}
