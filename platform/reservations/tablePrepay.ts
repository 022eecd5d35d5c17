/*
 * Handles advance payments for table reservations, from working out the amount to confirming the
 * booking. A deposit per guest takes precedence, and the preselected dishes are charged only if
 * there is none. The amount goes to the payment code shared with other bookings, and as long as it
 * is unpaid, `prepayOf` describes it for the guest.
 */
import type { Deposit } from '../../src/reservations/booking/advancePayment';
import { isAwaited, isDayOver } from '../../src/reservations/reservationsModel';
import type { Stored, Venue } from '../kit/store';
import { dishSalesByRate } from '../service/vatRates';
import { advanceOf } from './advances';
import { advanceCheckouts, askAdvance, collectsOnline, paymentChoicesOf } from './advancePayments';
import { reservationConfig } from './reservationConfig';
import { reservations, type StoredReservation } from './reservations';

/** Advance payments for tables. */

export const tableCheckouts = advanceCheckouts('RESERVATION', {
  // A reservation that was deleted, is no longer awaited or whose day is over can't be paid for.
  isOpen({ platform, venue, id }) {
    const row = reservations(venue).find((one) => one.id === id);
    return row !== undefined && isAwaited(row) && !isDayOver(row, platform.clock.now().getTime());
  },
  onPaid: ({ venue, id }, { caparraCents }) =>
    void reservations(venue).change(id, { status: 'CONFIRMED', caparraCents }),
});

/** Requests the deposit. If the venue wants none, requests the price of the preselected dishes, with the discount. */
export function askTablePrepay(venue: Venue, row: Stored<StoredReservation>): void {
  const { prepayEnabled, prepayDepositPerGuestCents, prepayDiscountPercent } = reservationConfig(venue).get();
  if (!prepayEnabled || !collectsOnline(venue)) return;
  const caparraCents = prepayDepositPerGuestCents * row.guestsCount;
  const items = (row.selectedDishes ?? []).map(({ id, name, price, quantity }) => ({
    dishId: id,
    dishName: name,
    dishPrice: price ?? 0,
    quantity: quantity ?? 1,
  }));
  const chosen = dishSalesByRate(venue, { items });
  const menuCents = chosen.reduce((sum, { cents }) => sum + cents, 0);
  const discountCents = Math.round((menuCents * prepayDiscountPercent) / 100);
  // Four guests at 500 cents each owe 2000, whatever they chose. Without a deposit, dishes for
  // 6000 at a discount of 10 percent leave 5400.
  const dueCents = caparraCents > 0 ? caparraCents : menuCents - discountCents;
  if (dueCents === 0) return;
  // The dishes and the discount are passed on only if the dishes are what the guest pays for.
  askAdvance(
    venue,
    {
      kind: 'RESERVATION',
      bookingId: row.id,
      dueCents,
      caparraCents,
      sold: caparraCents > 0 ? undefined : chosen,
      customerEmail: row.guestEmail ?? null,
    },
    caparraCents > 0 ? 0 : discountCents,
  );
}

/** Returns the advance payment that is still due. If it is null, the link in the email is enough to confirm. */
export function prepayOf(venue: Venue, reservationId: number): Deposit | null {
  const advance = advanceOf(venue, 'RESERVATION', reservationId);
  // Nothing is due without an advance or once it has a payment, and nothing can be asked for if
  // the venue doesn't collect online.
  if (!advance || advance.paymentId !== null || !collectsOnline(venue)) return null;
  const { token, dueCents, caparraCents, discountCents } = advance;
  // Adding the discount back restores the menu price: 5400 + 600 = 6000, which gives 10 percent
  // again below. The sum isn't 0, because `askTablePrepay` requests nothing when nothing is due.
  const fullAmountCents = dueCents + discountCents;
  // For a deposit, both amounts are equal. For dishes, `caparraCents` is 0, so the kind is
  // MENU_TOTAL, and paying stays optional.
  return {
    token,
    kind: dueCents > caparraCents ? 'MENU_TOTAL' : 'DEPOSIT',
    amountDueCents: dueCents,
    fullAmountCents,
    discountPercent: Math.round((discountCents * 100) / fullAmountCents),
    caparraCents,
    mandatory: caparraCents > 0,
    canPayOnsite: caparraCents === 0 && reservationConfig(venue).get().allowOnsitePayment,
    ...paymentChoicesOf(venue),
  };
}
