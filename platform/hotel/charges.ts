/*
 * Manages the extra charges on a hotel guest's bill and produces the receipt for a stay. Charges
 * and stays are separate records of the venue, joined by `stayId`. Adding or removing a charge
 * first passes through `requireOpenBill`, while reading, marking as viewed and the receipt also
 * work once the bill is closed.
 */
import {
  CHARGE_TYPES,
  isRemovableChargeType,
  MAX_CHARGE_DESCRIPTION_LENGTH,
  type HotelCharge,
} from '../../src/hotel/charges/chargesModel';
import { atLeast, integer, oneOf, readAll } from '../kit/fields';
import { pick } from '../kit/pick';
import { refuse } from '../kit/refusal';
import { file, type Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { nameUpTo } from './house';
import { drawStayReceipt } from './stayReceipt';
import { hotelCharges, hotelStays } from './stayRecords';

/**
 * Amounts are whole cents from 1 upwards, so a charge can't be zero or serve as a discount.
 */
const fields = {
  chargeType: oneOf(...CHARGE_TYPES),
  description: nameUpTo(MAX_CHARGE_DESCRIPTION_LENGTH),
  amountCents: atLeast(1, integer),
};

/**
 * Leaves out the internal fields, such as who added the charge and whether it has been viewed.
 */
const describeCharge = (charge: HotelCharge): HotelCharge =>
  pick(charge, 'id', 'chargeType', 'description', 'amountCents', 'chargedAt');

/**
 * Takes a stay instead of a bare number, so both callers look the stay up in this venue first.
 */
const chargesOf = (venue: Venue, stay: { id: number }) =>
  hotelCharges(venue)
    .where(({ stayId }) => stayId === stay.id)
    .map(describeCharge);

/**
 * Any status other than `CHECKED_IN` is refused, so nothing can be charged before arrival either.
 */
function requireOpenBill(venue: Venue, stayId: number): void {
  if (hotelStays(venue).get(stayId).status !== 'CHECKED_IN')
    refuse(409, 'Il conto di questo soggiorno è chiuso.');
}

export function chargeRoutes(server: Server): void {
  const path = '/api/hotel/charges';
  const cashier = staff('HOTEL_CHARGES');

  server.get(`${path}/:id`, cashier, ({ venue, id }) => chargesOf(venue, hotelStays(venue).get(id)));

  server.get(`${path}/:id/total`, cashier, ({ venue, id }) => ({
    caparraCents: hotelStays(venue).get(id).caparraCents,
  }));

  server.post(`${path}/:id`, cashier, ({ platform, member, venue, id, body }) => {
    requireOpenBill(venue, id);
    const chargedAt = platform.clock.now().toISOString();
    // The server sets the stay, the time and the author itself. These follow the fields from the
    // body, so they would win over values of the same name.
    return describeCharge(
      hotelCharges(venue).add({
        ...readAll(body, fields),
        stayId: id,
        chargedAt,
        automatic: false,
        viewed: false,
        addedBy: member.id,
      }),
    );
  });

  // Here, the ID is that of the charge, not of the stay.
  server.delete(`${path}/:id`, cashier, ({ venue, id }) => {
    // The charge is read first because it alone tells which stay it belongs to. On a closed bill
    // the answer is therefore 409, even for a type that can't be removed.
    const { chargeType, stayId } = hotelCharges(venue).get(id);
    requireOpenBill(venue, stayId);
    if (!isRemovableChargeType(chargeType))
      refuse(400, 'Pernottamento e tassa di soggiorno non si eliminano.');
    hotelCharges(venue).remove(id);
  });

  // Covers the charges of all stays in the venue, and changes just those not yet viewed.
  server.post(`${path}/mark-viewed-all`, cashier, ({ venue }) => {
    for (const { id } of hotelCharges(venue).where(({ viewed }) => !viewed))
      hotelCharges(venue).change(id, { viewed: true });
  });

  server.get('/api/hotel/receipt/:id', cashier, async ({ platform, venue, id }) => {
    const stay = hotelStays(venue).get(id);
    // Uses the same list as the charges route, so the receipt and the screen are based on the same
    // charges.
    const receipt = await drawStayReceipt(restaurants(platform).get(venue.id), stay, chargesOf(venue, stay));
    return file(receipt, 'application/pdf');
  });
}
