import { expect, test } from 'vitest';
import { adultsFromBands, bandGuestsBody, bandGuestsParam, normalizePublicAgeBands } from './guestBands';
import { hotelBookingAmounts, type AmountInputs } from './hotelBookingAmounts';
import { hotelPresetFromQuery, type HotelPaymentOptions } from './roomBookingModel';

const ROOM = {
  roomTypeId: 7,
  roomTypeName: 'Doppia',
  capacity: 2,
  availableRooms: 1,
  nightlyPriceCents: 9000,
};
const NO_QUOTE = { usaFasce: true };
const ONLINE_ONLY = { allowOnsitePayment: false };

test.each<[string, Partial<AmountInputs>, HotelPaymentOptions, object]>([
  ['a deposit carries no tax', {}, {}, { dovutoOraSenzaMancia: 5000, tassaDovutaOra: 0 }],
  [
    'a deposit above the price is announced as what is taken',
    {},
    { caparraPerRoomCents: 90_000 },
    { caparraCents: 27_000, dovutoOraSenzaMancia: 27_000 },
  ],
  [
    'the whole stay does',
    { payFull: true },
    {},
    { dovutoOraCameraCents: 27_000, dovutoOraSenzaMancia: 28_200 },
  ],
  ['online only leaves no choice', {}, ONLINE_ONLY, { pagaTutto: true, dovutoOraSenzaMancia: 28_200 }],
  [
    'nothing is due where nothing can be collected',
    { payFull: true },
    { ...ONLINE_ONLY, onlinePaymentAvailable: false },
    { pagaTutto: false, dovutoOraSenzaMancia: 0, serveStepPagamento: false },
  ],
  [
    'without a quote the deposit is still due',
    { ...NO_QUOTE, payFull: true },
    {},
    { totaleNotoCents: undefined, pagaTutto: false, dovutoOraSenzaMancia: 5000 },
  ],
  [
    'online only without a quote names no sum, and promises no free booking',
    NO_QUOTE,
    { ...ONLINE_ONLY, caparraPerRoomCents: 0 },
    { dovutoOraSenzaMancia: 0, serveStepPagamento: true, senzaPagamentoOnline: false },
  ],
])('three nights for two: %s', (_, inputs, options, amounts) => {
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

test("a hotel whose only ages are children's is booked as one without ages", () => {
  const children = { id: 5, label: 'Bambini', displayOrder: 0 };
  const adults = { id: 3, label: 'Adulti', displayOrder: 1, adultBand: true };
  expect(normalizePublicAgeBands([children])).toEqual([]);
  expect(normalizePublicAgeBands([adults, children])).toEqual([children, adults]);
});

test('only the bands with guests are sent, and a booking always names an adult', () => {
  const adults = { id: 3, label: 'Adulti', adultBand: true };
  const bands = [adults, { id: 5, label: 'Bambini' }];
  expect(bandGuestsParam(bandGuestsBody(bands, { 3: 2, 5: 1 }))).toBe('3:2,5:1');
  expect(bandGuestsBody(bands, { 5: 1 })).toEqual([{ bandId: 5, count: 1 }]);
  expect(adultsFromBands(bands, { 5: 1 })).toBe(1);
});

test.each([
  ['2025-08-10', '2025-08-14', true],
  ['2025-08-14', '2025-08-10', false],
  ['2025-08-09', '2025-08-14', false],
])('on 10 August a link from %s to %s keeps its room; its dates: %s', (checkin, checkout, areKept) => {
  const query: Record<string, string> = { checkin, checkout, roomTypeId: '7' };
  expect(hotelPresetFromQuery((key) => query[key], '2025-08-10')).toEqual({
    roomTypeId: 7,
    dates: areKept ? { checkin, checkout } : undefined,
  });
});
