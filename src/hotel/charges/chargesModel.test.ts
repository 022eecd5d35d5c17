/*
 * Checks the balance that `departureSums` gives for complete, partial and missing bills, for
 * overpayments and for early departures. The cases combine one stay of 200 € plus 8 € of tax, with
 * 50 € paid online, with a few reusable lines.
 */
import { expect, it } from 'vitest';
import type { HotelStay } from '../stays/staysModel';
import { departureSums } from './chargesModel';

/**
 * The cast is enough because `departureSums` reads just these three fields of a stay.
 */
const STAY = { totalAmountCents: 20_000, tassaSoggiornoCents: 800, paidAmountCents: 5000 } as HotelStay;
const room = { chargeType: 'ROOM_RATE', amountCents: 20_000 } as const;
const night = { chargeType: 'ROOM_RATE', amountCents: 5000 } as const;
const tax = { chargeType: 'TASSA_SOGGIORNO', amountCents: 800 } as const;
const minibar = { chargeType: 'MINIBAR', amountCents: 1150 } as const;

// With the room and minibar posted, 21,150 of charges plus 800 of missing tax minus 5000 paid
// gives 16,950. Posting the tax only moves the 800 into the charges. Without a known price, 1150 +
// 800 − 5000 is −3050, which is raised to 0 because a refund needs the whole room price on the
// bill.
it.each([
  ['a forgotten check-in', STAY, [], 15_800],
  ['a tourist tax that is not on the bill', STAY, [room, minibar], 16_950],
  ['a bill with all its lines', STAY, [room, tax, minibar], 16_950],
  [
    'only the first of several nights on the bill, and all paid online',
    { ...STAY, paidAmountCents: 20_800 },
    [night, tax],
    0,
  ],
  ['a late check-out on the bill, but not the room', { ...STAY, paidAmountCents: 0 }, [night], 20_800],
  ['more paid online than is due', { ...STAY, paidAmountCents: 21_200 }, [room, tax], -400],
  ['a forgotten check-in, and all paid online', { ...STAY, paidAmountCents: 20_800 }, [], 0],
  ['a room without a known price', { ...STAY, totalAmountCents: null }, [minibar], 0],
])('the balance at check-out: %s', (_, stay, charges, balance) => {
  expect(departureSums(stay, charges).balanceCents).toBe(balance);
});

it('a guest who leaves early pays the posted nights, or else the whole stay, and reception is told so', () => {
  const unpaid = { ...STAY, paidAmountCents: 0 };
  const early = (...charges: Parameters<typeof departureSums>[1]) => departureSums(unpaid, charges, true);
  // One posted night stops the other 15,000 from being added, so 5000 + 800 is due. With no night
  // posted, as in the next case, the full 20,000 is added.
  expect(early(night, tax)).toMatchObject({ balanceCents: 5800, hasNightsAhead: false });
  expect(early(tax)).toMatchObject({ balanceCents: 20_800, hasNightsAhead: true });
  expect(early(room, tax)).toMatchObject({ balanceCents: 20_800, hasNightsAhead: true });
});
