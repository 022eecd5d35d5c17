/*
 * Fills the demo beach club with umbrellas, rentals, bookings and orders, with dates counted from
 * the platform's clock. The lists refer to umbrellas by number, and openLido looks up their ids,
 * so the umbrellas have to be created first. Orders go through placeBeachOrder like those of real
 * guests, which is why the discount and the rentals are set up before them.
 */
import type { Demo } from '../../kit/area';
import { DAY, inItaly, MINUTE } from '../../kit/clock';
import { availableDishes } from '../../menu/dishes';
import {
  beachLoyalty,
  beachOrders,
  beachReservations,
  beachRows,
  beachSectors,
  beachUmbrellas,
} from '../beach';
import { placeBeachOrder } from '../guestOrders';
import { addName } from '../layout';
import { rent } from '../rentals';
import { addBlock, umbrellaNumbered } from '../umbrellas';

const ROW_LENGTH = 8;
const ROWS = [
  ['A', 'Fronte mare', 3500],
  ['B', 'Fronte mare', 3000],
  ['C', 'Dune', 2500],
  ['D', 'Dune', 2000],
] as const;

/** Umbrella, renter, email address, first and last day relative to today. */
const RENTALS = [
  [3, 'Famiglia Sanna', '', -2, 4],
  [10, 'Paolo Deiana', '', 0, 1],
  [17, 'Giulia Ferri', 'cliente@orvetta.example', -1, 6],
] as const;

/**
 * Umbrella, guest, first and last day relative to today, status.
 */
const BOOKINGS = [
  [5, 'Marta Piras', 0, 2, 'PENDING'],
  [12, 'Luca Conti', 3, 3, 'PENDING'],
  [7, 'Anna Weber', 0, 6, 'CONFIRMED'],
  [21, 'Davide Serra', -4, -4, 'NO_SHOW'],
] as const;

/** Umbrella, dishes, minutes since it was ordered, status. */
const ORDERS = [
  [10, ['Caffè freddo', 'Macedonia'], 50, 'CONSEGNATO'],
  [3, ['Club sandwich', 'Birra ghiacciata'], 11, 'IN_PREPARAZIONE'],
  [7, ['Mojito', 'Lupini e olive'], 3, 'RICEVUTO'],
] as const;

/** Sets up Lido Smeraldo on a day in the season. */
export function openLido({ platform, lido }: Demo): void {
  const now = platform.clock.now().getTime();
  const day = (offset: number) => inItaly(new Date(now + offset * DAY)).day;
  const umbrella = (number: number) => beachUmbrellas(lido).get(umbrellaNumbered(lido, number)?.id ?? 0);

  // ROWS names each sector twice, and addName refuses a name that is already there, so the Set
  // removes the repeats.
  for (const sector of new Set(ROWS.map(([, name]) => name))) addName(beachSectors(lido), sector);
  ROWS.forEach(([rowLabel, sector, priceCents], row) => {
    addName(beachRows(lido), rowLabel);
    // Numbers continue from row to row: the third row (index 2) starts at 2 * 8 + 1 = 17 and ends
    // at 24.
    const fromNumber = row * ROW_LENGTH + 1;
    addBlock(lido, {
      fromNumber,
      toNumber: fromNumber + ROW_LENGTH - 1,
      rowLabel,
      sector,
      lettiniCount: 2,
      priceCents,
    });
    // Spreads the umbrellas evenly: posX runs from 0.15 to 0.85 along a row, and posY from 0.2 for
    // the first row to 0.8 for the fourth.
    for (let place = 0; place < ROW_LENGTH; place++)
      beachUmbrellas(lido).change(umbrella(fromNumber + place).id, {
        posX: (15 + place * 10) / 100,
        posY: (row + 1) / 5,
      });
  });
  for (const number of [1, 2]) beachUmbrellas(lido).change(umbrella(number).id, { status: 'ABBONATO' });
  beachUmbrellas(lido).change(umbrella(32).id, { active: false });
  beachLoyalty(lido).change({ enabled: true, discountPercent: 10 });

  for (const [number, renterName, renterEmail, from, to] of RENTALS) {
    const { id, priceCents } = umbrella(number);
    // Both ends count, hence the + 1: from -2 to 4 is 7 days, which at 3500 cents a day makes
    // 24500.
    const period = {
      startDate: day(from),
      endDate: day(to),
      priceCents: (priceCents ?? 0) * (to - from + 1),
    };
    rent(platform, lido, { umbrellaId: id, renterName, renterEmail, renterPhone: '', notes: '', ...period });
  }
  for (const [number, guestName, from, to, status] of BOOKINGS)
    beachReservations(lido).add({
      umbrellaId: umbrella(number).id,
      reservationDate: day(from),
      endDate: day(to),
      guestName,
      guestPhone: `340 555 01${number + 10}`,
      guestEmail: `${guestName.toLowerCase().replace(' ', '.')}@posta.example`,
      lettiniRequested: 2,
      status,
      paymentMode: 'PAY_AFTER',
      depositCents: null,
      createdAt: new Date(now).toISOString(),
    });
  for (const [number, names, minutes, status] of ORDERS) {
    const { id: umbrellaId, qrToken } = umbrella(number);
    // A name that isn't among the available dishes is left out without an error.
    const items = availableDishes(lido)
      .filter((dish) => names.some((name) => name === dish.name))
      .map(({ id }) => ({ dishId: id, quantity: 2 }));
    const { id } = placeBeachOrder(platform, lido, { umbrellaId, qrToken, guestNote: null, items });
    // A new order starts as RICEVUTO with the current time, so both are overwritten here. This
    // bypasses moveOrder: no ingredients are taken and no points are added.
    beachOrders(lido).change(id, { status, createdAt: new Date(now - minutes * MINUTE).toISOString() });
  }
}
