/*
 * Checks how the lists of a stays board turn into columns, held rooms, card buttons, room tiles
 * and a summary of the day. The board cases pass their lists through tidyBoard, which fills in the
 * ones a case leaves out. The stays share one room and the cases one fixed date, so the outcome
 * depends only on status, list and check-out time.
 */
import { expect, test } from 'vitest';
import type { HotelRoom } from '../hotelModel';
import { buildStaysBoardTiles, staysBoardSummary } from './roomTiles';
import {
  boardColumns,
  roomsHeldTonight,
  stayOffers,
  tidyBoard,
  type HotelStay,
  type HotelStaysBoard,
} from './staysModel';

/**
 * Without an offset this is local time, like the times of the stays. 10:00 lies after the 09:00
 * check-out of `late` and before the default 11:00, which separates "partenza in ritardo" from
 * "parte oggi".
 */
const NOW = new Date('2025-03-05T10:00');
const ROOM = { id: 1, roomNumber: '12', status: 'OUT_OF_ORDER' } as HotelRoom;

const stay = (id: number, status: string, checkoutAt = '2025-03-05T11:00') =>
  ({ id, roomId: 1, guestName: 'Ada', status, checkinAt: '2025-03-04T14:00', checkoutAt }) as HotelStay;
const [awaited, inside, late] = [
  stay(1, 'RESERVED'),
  stay(2, 'CHECKED_IN'),
  stay(3, 'CHECKED_IN', '2025-03-05T09:00'),
];

test('a guest without a check-in is only listed under "In casa" if no other column shows them', () => {
  const forgotten = stay(4, 'RESERVED');
  // Stay 1 is also an arrival, so its copy in reservedInHouse is dropped by id. Stay 4 is in no
  // other list and follows the checked-in guest.
  const board = tidyBoard({ arrivals: [awaited], inHouse: [inside], reservedInHouse: [awaited, forgotten] });
  expect(boardColumns(board).inHouse).toEqual([inside, forgotten]);
});

test('a room is taken tonight if its guest is expected or has checked in', () => {
  const inRoom = (roomId: number, from: string, to: string) =>
    ({
      ...awaited,
      roomId,
      checkinAt: `2025-03-${from}T14:00`,
      checkoutAt: `2025-03-${to}T11:00`,
    }) as HotelStay;
  const board = tidyBoard({
    arrivals: [inRoom(1, '05', '06'), { ...inRoom(2, '05', '06'), status: 'CANCELLED' }],
    inHouse: [{ ...inRoom(5, '03', '05'), status: 'CHECKED_IN' }],
    departures: [inRoom(3, '04', '05')],
    pendingConfirmation: [inRoom(4, '09', '12')],
  });
  // Room 2 is cancelled, room 3 is left today and room 4 is only reached on the 9th. Room 5 counts
  // although its check-out is today, because CHECKED_IN is enough without a look at the dates.
  expect([...roomsHeldTonight(board, '2025-03-05')]).toEqual([1, 5]);
});

test.each([
  ['arrivals', awaited, ['checkIn']],
  ['arrivals', inside, []],
  ['inHouse', awaited, ['checkIn', 'checkOut', 'withoutCheckIn']],
  ['departures', awaited, ['checkOut', 'noShow']],
  ['departures', inside, ['checkOut']],
] as const)('the buttons of a card in the column %s (%#)', (column, guest, offers) => {
  // Object.entries keeps the key order of stayOffers, so the expected names must be listed in that
  // order.
  const offered = Object.entries(stayOffers(guest, column, '2025-03-05')).filter(
    ([, isOffered]) => isOffered,
  );
  expect(offered.map(([offer]) => offer)).toEqual(offers);
});

test.each<[Partial<HotelStaysBoard>, string, string]>([
  [{}, 'fuori servizio', 'Nessun movimento oggi'],
  [
    { arrivals: [awaited], inHouse: [inside], departures: [inside] },
    'arriva oggi',
    '1 arrivo · 1 partenza oggi',
  ],
  [{ arrivals: [inside], inHouse: [inside] }, 'in casa', 'Nessun movimento oggi'],
  [{ inHouse: [late], departures: [late] }, 'partenza in ritardo', '1 partenza oggi'],
  [{ reservedInHouse: [awaited], departures: [awaited] }, 'parte oggi', '1 partenza oggi'],
  [{ reservedInHouse: [awaited] }, 'in casa · senza check-in', 'Nessun movimento oggi'],
])('the tile of a room, and the summary of the day (%#)', (board, state, summary) => {
  // The room is OUT_OF_ORDER, which shows only when the board is empty: in the other cases a stay
  // decides the state.
  const tiles = buildStaysBoardTiles([ROOM], tidyBoard(board), NOW);
  expect([tiles[0]?.state, staysBoardSummary(tiles, 0)]).toEqual([state, summary]);
});

test('a late departure keeps its own tile next to an arrival in the same room', () => {
  const board = tidyBoard({ arrivals: [awaited], inHouse: [late], departures: [late] });
  expect(buildStaysBoardTiles([ROOM], board, NOW)).toMatchObject([
    { state: 'arriva oggi', stay: awaited, leaving: { state: 'partenza in ritardo', stay: late } },
  ]);
});
