/*
 * Registers a venue for electronic receipts and simulates the wait for the authorisation.
 * Registering saves the credentials as pending and notes when the confirmation is due. Nothing
 * happens by itself at that time: the next call of confirmMandate, for example when the status is
 * read, sets the credentials to online. The switches for receipts and invoices work on the same
 * credentials.
 */
import { MINUTE } from '../kit/clock';
import type { Restaurant } from '../../src/venue/restaurant';
import { flag, matching, read, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueRecord, type Stored, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { changeFiscalCredentials, fiscalCredentials } from './fiscal';

/** The venue's registration with the service that issues its receipts. */

const MANDATE_TAKES = 2 * MINUTE;

/**
 * Holds the time, in milliseconds, at which the confirmation is due. Null means that no
 * confirmation is awaited.
 */
const mandate = venueRecord<{ confirmedAt: number | null }>('fiscalMandate', { confirmedAt: null });

/** In place of the tax agency, the stand-in confirms every authorisation after a while. */
export function confirmMandate(platform: Platform, venue: Venue): void {
  const { confirmedAt } = mandate(venue).get();
  if (confirmedAt === null || confirmedAt > platform.clock.now().getTime()) return;
  // Clearing the time makes the confirmation happen once. Otherwise, every later call would set
  // the status to online again.
  mandate(venue).change({ confirmedAt: null });
  // Leaves out enabled, so a venue that switched receipts off during the wait keeps them off.
  changeFiscalCredentials(venue, { configured: true, pemStatus: 'online' });
}

/** Returns the data that the tax agency still needs, by the names that the client knows. */
const missingFields = (venue: Stored<Restaurant>) =>
  [
    !venue.ragioneSociale && 'ragioneSociale',
    !venue.address && 'address',
    !venue.postalCode && 'postalCode',
    !venue.geoMunicipalityId && 'geoMunicipality',
  ].filter((name) => name !== false);

/**
 * Nothing is saved until all checks have passed: the platform's permission, the venue's data, then
 * the VAT number.
 */
function register(platform: Platform, venue: Venue, body: unknown) {
  const restaurant = restaurants(platform).get(venue.id);
  if (!restaurant.platformFiscalEnabled) refuse(409, 'Lo scontrino elettronico non è ancora disponibile.');
  const missing = missingFields(restaurant);
  if (missing.length > 0)
    refuse(422, 'Completa prima i dati fiscali del locale nel Profilo.', { missingFields: missing });
  // If the request has no VAT number, use the venue's own.
  const typed = read(body, { vatNumber: text }).vatNumber ?? restaurant.vatNumber;
  // The country prefix is removed before the check, so "IT01234567897" is saved as "01234567897".
  const vatNumber = matching(/^\d{11}$/, 'La Partita IVA ha 11 cifre.')(
    typed.replace(/^IT/i, ''),
    'vatNumber',
  );
  // The venue counts as issuing receipts from now on, even while the authorisation is pending,
  // because fiscalEnabled depends only on configured and enabled.
  changeFiscalCredentials(venue, { configured: true, enabled: true, vatNumber, pemStatus: 'pending' });
  mandate(venue).change({ confirmedAt: platform.clock.now().getTime() + MANDATE_TAKES });
  return { vatNumber, pemStatus: 'pending' };
}

export function fiscalSetupRoutes(server: Server): void {
  const BASE = '/api/restaurant/fiscal';
  const maySetUp = staff('RESTAURANT_SETTINGS');
  const readSwitch = (body: unknown) => readAll(body, { enabled: flag }).enabled;

  server.get(
    `${BASE}/credentials/status`,
    staff('ORDERS_CASH', 'RESTAURANT_SETTINGS'),
    ({ platform, venue }) => {
      // Must come before the credentials are read, or a confirmation that is already due would
      // show up only at the next request.
      confirmMandate(platform, venue);
      const status = fiscalCredentials(venue).get();
      return status.configured ? status : refuse(404, 'Non trovato');
    },
  );
  server.post(`${BASE}/credentials`, maySetUp, ({ platform, venue, body }) =>
    register(platform, venue, body),
  );
  server.delete(`${BASE}/credentials`, maySetUp, ({ venue }) => {
    // Without this, a confirmation still on its way would set configured back to true after the
    // removal.
    mandate(venue).change({ confirmedAt: null });
    changeFiscalCredentials(venue, { configured: false, enabled: false, vatNumber: '', pemStatus: '' });
  });
  server.put(`${BASE}/enabled`, maySetUp, ({ venue, body }) => {
    if (!fiscalCredentials(venue).get().configured) refuse(409, 'Attiva prima lo scontrino elettronico.');
    changeFiscalCredentials(venue, { configured: true, enabled: readSwitch(body) });
  });
  server.put(`${BASE}/invoice-enabled`, maySetUp, ({ venue, body }) => {
    // Changes the credentials directly because the venue's own record has no copy of this switch.
    // It has an effect only while receipts are enabled, too.
    fiscalCredentials(venue).change({ invoiceEnabled: readSwitch(body) });
  });
}
