import { dac7DataToSave, type Dac7Data, type Dac7GateStatus } from '../../src/venue/account/accountModel';
import { oneOf, orNull, readAll, textUpTo } from '../kit/fields';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import { venueRecord } from '../kit/store';
import { logAction } from './actionLog';
import { owner, staff, type StaffRequest } from './staff';
import { restaurants } from './venues';

/** Data for the platform's yearly tax report about hosts. Their VAT number is in the venue's record. */
export const hostTaxData = venueRecord<Omit<Dac7Data, 'vatNumber'>>('hostTaxData', {
  taxSubjectType: null,
  taxCode: null,
  businessRegistrationNumber: null,
});

/** Returns the tax data, and whether the member must complete it first. Only the owner can, so only the owner must. */
export function taxGateStatus(platform: Platform, { member, venue }: StaffRequest): Dac7GateStatus {
  // Consultants in their own area have no venue.
  const restaurant = restaurants(platform).find(({ id }) => id === venue.id);
  const hotelModuleEnabled = restaurant?.hotelModuleEnabled;
  const data = { ...hostTaxData(venue).get(), vatNumber: restaurant?.vatNumber ?? null };
  return { ...data, required: Boolean(hotelModuleEnabled) && member.owner && !dac7DataToSave(data) };
}

export function taxDataRoutes(server: Server): void {
  const PATH = '/api/hotel/dac7/gate-status';
  server.get(PATH, staff(), (request) => taxGateStatus(request.platform, request));

  server.put(PATH, owner, (request) => {
    const { platform, venue, body } = request;
    const { vatNumber, ...data } = readAll(body, {
      taxSubjectType: orNull(oneOf('IMPRESA', 'PRIVATO')),
      vatNumber: orNull(textUpTo(20)),
      taxCode: orNull(textUpTo(16)),
      businessRegistrationNumber: orNull(textUpTo(40)),
    });
    hostTaxData(venue).change(data);
    if (vatNumber) restaurants(platform).change(venue.id, { vatNumber });
    logAction(request, {
      categoria: 'FISCALE',
      azioneDescrizione: 'Dati fiscali della struttura aggiornati',
    });
    return taxGateStatus(platform, request);
  });
}
