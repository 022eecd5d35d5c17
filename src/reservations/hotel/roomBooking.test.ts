/*
 * Checks the arithmetic of a room booking without rendering anything: what is due now, how age
 * bands are cleaned and sent, and which dates a link may preset. The amounts run through one
 * table, in which each case overrides a common stay of three nights for two adults. Today's date
 * is passed in as an argument, so the results don't depend on the day of the run.
 */
import { expect, test } from 'vitest';
import { adultsFromBands, bandGuestsBody, bandGuestsParam, normalizePublicAgeBands } from './guestBands';
import { hotelBookingAmounts, type AmountInputs } from './hotelBookingAmounts';
import { hotelPresetFromQuery, type HotelPaymentOptions } from './roomBookingModel';

/**
 * Three nights cost 3 × 9000 = 27,000 cents. The tax is 2 adults × 3 nights × 200 = 1200, so
 * paying everything online comes to 28,200.
 */
const ROOM = {
  roomTypeId: 7,
  roomTypeName: 'Doppia',
  capacity: 2,
  availableRooms: 1,
  nightlyPriceCents: 9000,
};
/**
 * The common inputs have no quote, so age bands alone make the total unknown.
 */
const NO_QUOTE = { usaFasce: true };
const ONLINE_ONLY = { allowOnsitePayment: false };

// Each case holds a name, changed inputs, changed payment options and the amounts to expect.
test.each<[string, Partial<AmountInputs>, HotelPaymentOptions, object]>([
  ['the deposit does not include the tax', {}, {}, { dovutoOraSenzaMancia: 5000, tassaDovutaOra: 0 }],
  [
    'a deposit above the price is reduced to the price',
    {},
    { caparraPerRoomCents: 90_000 },
    { caparraCents: 27_000, dovutoOraSenzaMancia: 27_000 },
  ],
  [
    'a payment for the whole stay includes the tax',
    { payFull: true },
    {},
    { dovutoOraCameraCents: 27_000, dovutoOraSenzaMancia: 28_200 },
  ],
  [
    'a hotel that only takes online payments leaves no choice',
    {},
    ONLINE_ONLY,
    { pagaTutto: true, dovutoOraSenzaMancia: 28_200 },
  ],
  [
    'nothing is due if the hotel cannot take online payments',
    { payFull: true },
    { ...ONLINE_ONLY, onlinePaymentAvailable: false },
    { pagaTutto: false, dovutoOraSenzaMancia: 0, serveStepPagamento: false },
  ],
  [
    'the deposit is due even without a quote',
    { ...NO_QUOTE, payFull: true },
    {},
    { totaleNotoCents: undefined, pagaTutto: false, dovutoOraSenzaMancia: 5000 },
  ],
  [
    'if the quote for an online payment is missing, no amount is shown, but a payment is still due',
    NO_QUOTE,
    { ...ONLINE_ONLY, caparraPerRoomCents: 0 },
    { dovutoOraSenzaMancia: 0, serveStepPagamento: true, senzaPagamentoOnline: false },
  ],
])('three nights for two: %s', (_, inputs, options, amounts) => {
  // Options are merged over the defaults, so a case that changes one keeps the deposit of 5000 and
  // the tax rate unless it names them. `toMatchObject` compares just the listed amounts.
  expect(
    hotelBookingAmounts({
      selectedRoom: ROOM,
      checkin: '2025-07-01',
      checkout: '2025-07-04',
      usaFasce: false,
      quote: undefined,
      adults: 2,
      payFull: false,
      paymentOptions: { caparraPerRoomCents: 5000, touristTaxPerAdultNightCents: 200, ...options },
      ...inputs,
    }),
  ).toMatchObject(amounts);
});

// The input is in the wrong order on purpose: `displayOrder` 0 puts the children first.
test('age bands are sorted, and ignored if there is none for adults', () => {
  const children = { id: 5, label: 'Bambini', displayOrder: 0 };
  const adults = { id: 3, label: 'Adulti', displayOrder: 1, adultBand: true };
  expect(normalizePublicAgeBands([children])).toEqual([]);
  expect(normalizePublicAgeBands([adults, children])).toEqual([children, adults]);
});

test('only age bands with guests are sent, and a booking always has an adult', () => {
  const adults = { id: 3, label: 'Adulti', adultBand: true };
  const bands = [adults, { id: 5, label: 'Bambini' }];
  expect(bandGuestsParam(bandGuestsBody(bands, { 3: 2, 5: 1 }))).toBe('3:2,5:1');
  // Adults have no count here, so their band isn't sent, while `adultsFromBands` still returns 1.
  expect(bandGuestsBody(bands, { 5: 1 })).toEqual([{ bandId: 5, count: 1 }]);
  expect(adultsFromBands(bands, { 5: 1 })).toBe(1);
});

// Covers a valid stay that starts today, a stay whose dates are reversed, and one that starts
// yesterday. Bad dates are dropped together, but the room is kept.
test.each([
  ['2025-08-10', '2025-08-14', true],
  ['2025-08-14', '2025-08-10', false],
  ['2025-08-09', '2025-08-14', false],
])('on 10 August, a link for %s to %s keeps its room, and its dates: %s', (checkin, checkout, areKept) => {
  const query: Record<string, string> = { checkin, checkout, roomTypeId: '7' };
  expect(hotelPresetFromQuery((key) => query[key], '2025-08-10')).toEqual({
    roomTypeId: 7,
    dates: areKept ? { checkin, checkout } : undefined,
  });
});
