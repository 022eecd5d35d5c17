/*
 * Tests stays against one running demo, partly through the HTTP routes as a signed-in member of
 * staff and partly on the records of the venue. All tests share that demo and its data, so the
 * stays they book lie in separate rooms or periods. Their order matters too: the test of
 * supplements changes an age band for good, which would raise the prices that the first tests
 * expect.
 */
import { extractText } from 'unpdf';
import { expect, it } from 'vitest';
import type { BillingUnit, HotelRoom, RoomType } from '../../src/hotel/hotelModel';
import type { HotelStay, HotelStaysBoard } from '../../src/hotel/stays/staysModel';
import type { TassaSoggiornoConfig } from '../../src/hotel/taxes/taxModel';
import { runningDemo } from '../testing/runningDemo';
import { guestCalls, staffToken } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';
import { channelLink } from './channelLink';
import { guestAgeBands, hotelRooms, ratePeriods, roomTypes } from './house';
import { deskPriceCents, lowestPriceCents } from './stayPrices';
import { dayAfter } from './stayRecords';

const running = await runningDemo();
const authorization = `Bearer ${staffToken(running, 'titolare@belvedere.example')}`;
const call = await guestCalls(running, authorization);

const hotel = <Answer>(method: string, path: string, body?: unknown) =>
  call<Answer>(method, `/api/hotel/${path}`, body);
/**
 * Returns the plain response, so that a test can read a text or the bytes of a PDF.
 */
const download = (path: string) =>
  fetch(`${running.origin}/api/hotel/${path}`, { headers: { authorization } });

it('a stay booked at reception costs the price of each season, and exemptions reduce its tourist tax', async () => {
  // A date in the next year is still to come on whatever day the tests run.
  const year = running.platform.clock.now().getFullYear() + 1;
  const rooms = (await hotel<HotelRoom[]>('GET', 'rooms')).data;
  const wish = {
    roomId: rooms.find(({ roomNumber }) => roomNumber === '105')?.id,
    guestName: 'Łucja Dvořák Şahin Nguyễn 李',
    billingUnit: 'NIGHTLY',
    checkinAt: `${year}-06-29T14:00`,
    checkoutAt: `${year}-07-02T11:00`,
    adults: 2,
    children: 1,
  };
  const { id, totalAmountCents } = (await hotel<HotelStay>('POST', 'stays', wish)).data;
  // The nights of 29 and 30 June cost 13,000 each, and that of 1 July falls in a dearer season.
  // The day of departure isn't charged.
  expect(totalAmountCents).toBe(13_000 + 13_000 + 18_200);
  // The same room and dates again, so the stay just made is in the way.
  expect((await hotel('POST', 'stays', wish)).status).toBe(409);

  // Comes before the exemptions, so that the tax is already on the bill and has to be corrected
  // there.
  await hotel('POST', `stays/${id}/checkin`);
  const esenzioneId = (await hotel<TassaSoggiornoConfig>('GET', 'tassa-soggiorno/config')).data.esenzioni[0]
    ?.id;
  // Three people are too many for two adults. The child doesn't raise the limit.
  expect((await hotel('PUT', `stays/${id}/esenzioni`, [{ esenzioneId, persone: 3 }])).status).toBe(400);
  // One of the two adults still pays: 200 cents for 3 nights make the 6,00 in the report.
  await hotel('PUT', `stays/${id}/esenzioni`, [{ esenzioneId, persone: 1 }]);
  // A stay is reported to the town in the month in which it ended.
  const [thisYear, month] = running.platform.clock.today().split('-').map(Number);
  const report = async () =>
    (await download(`tassa-soggiorno/export?year=${thisYear}&month=${month}`)).text();
  // The guest is still in the house, so the report must not list the stay yet.
  expect(await report()).not.toContain(';105;2;3;3;');
  await hotel('POST', `stays/${id}/checkout`);
  // The stay was booked for next year but appears in this month, because the actual day of the
  // check-out counts.
  expect(await report()).toContain(';105;2;3;3;1;1;6,00');
  const { text } = await extractText(await (await download(`receipt/${id}`)).arrayBuffer(), {
    mergePages: true,
  });
  // A character that the font can't show is replaced: ễ becomes a plain e, and the Chinese one a
  // question mark.
  expect(text).toContain('Łucja Dvořák Şahin Nguyen ?');
  // The room for 442,00 and this tax add up to the total of 448,00 below.
  expect(text).toContain('(fuori campo IVA) 6,00 €');
  // The guest has left, so nothing is due any more.
  expect(text).toMatch(/Totale 448,00 €\s+Pagato in struttura 448,00 €\s+Saldo 0,00 €/);
});

it('a room sold by the day keeps its daily price if the season has none, and a night costs the same', async () => {
  const year = running.platform.clock.now().getFullYear() + 1;
  const type = {
    name: 'Cabina',
    capacity: 2,
    billingUnits: ['DAILY'],
    nightlyPriceCents: 0,
    dailyPriceCents: 5000,
    amenities: [],
    beds: [],
    view: '',
  };
  const { id: roomTypeId } = (await hotel<RoomType>('POST', 'room-types', type)).data;
  const season = { name: 'Estate', startDate: `${year}-06-01`, endDate: `${year}-06-30` };
  // The season has a price per night but none per day, while the room type has it the other way
  // round.
  const prices = { nightlyPriceCents: 20_000, dailyPriceCents: null, hourlyPriceCents: null };
  await hotel('POST', `room-types/${roomTypeId}/rate-periods`, { ...season, ...prices });
  const room = { roomNumber: 'C1', floor: 0, roomTypeId, notes: '' };
  const { id: roomId } = (await hotel<HotelRoom>('POST', 'rooms', room)).data;
  const priceOf = async (billingUnit: BillingUnit, from: string, to: string) => {
    const period = { checkinAt: `${year}-${from}`, checkoutAt: `${year}-${to}` };
    const stay = { roomId, guestName: 'Ida', billingUnit, ...period, adults: 1, children: 0 };
    return (await hotel<HotelStay>('POST', 'stays', stay)).data.totalAmountCents;
  };
  // Arrival and departure on the same day count as one day. The season has no daily price, so the
  // 5000 of the room type apply.
  expect(await priceOf('DAILY', '06-10T09:00', '06-10T18:00')).toBe(5000);
  // A night in the season has a price of its own, which goes before the daily one.
  expect(await priceOf('NIGHTLY', '06-11T14:00', '06-12T11:00')).toBe(20_000);
  // Outside the season the price per night is 0, so each of the 2 nights costs the daily 5000.
  expect(await priceOf('NIGHTLY', '07-10T14:00', '07-12T11:00')).toBe(10_000);
  // No hourly price exists, so three hours cost one day, not 3 × 5000.
  expect(await priceOf('HOURLY', '07-15T15:00', '07-15T18:00')).toBe(5000);
});

it('a guest can only check in once the previous one has left, and a broken room stays out of order', async () => {
  const { arrivals, departures } = (await hotel<HotelStaysBoard>('GET', 'stays/board')).data;
  // In the demo, room 204 has a guest who leaves today and another who arrives.
  const [next, last] = [arrivals, departures].map(
    (stays) => stays.find(({ roomNumber }) => roomNumber === '204')?.id,
  );
  expect((await hotel('POST', `stays/${next}/checkin`)).status).toBe(409);
  const room = hotelRooms(venueOf(running.platform, 2)).find(({ roomNumber }) => roomNumber === '204')!;
  // Set before the check-out, so that check-out, cleaning and check-in each get a chance to
  // overwrite it.
  await hotel('PATCH', `rooms/${room.id}/status`, { status: 'OUT_OF_ORDER' });
  await hotel('POST', `stays/${last}/checkout`);
  await hotel('PATCH', `housekeeping/${room.id}`, { housekeepingStatus: 'CLEAN' });
  // Check-in only asks whether somebody is still in the room, so it succeeds although the room is
  // out of order.
  expect((await hotel('POST', `stays/${next}/checkin`)).status).toBe(204);
  expect(hotelRooms(venueOf(running.platform, 2)).get(room.id).status).toBe('OUT_OF_ORDER');
});

it('the "da" price is the lowest one from today on, and ignores seasons that are over', () => {
  const venue = venueOf(running.platform, 2);
  const type = roomTypes(venue).all()[0]!;
  const today = running.platform.clock.today();
  const lowest = () => lowestPriceCents(venue, type, 'NIGHTLY', today);
  const season = { roomTypeId: type.id, name: 'Bassa', dailyPriceCents: null, hourlyPriceCents: null };
  const yesterday = dayAfter(today, -1);
  // At 1000 this would be the lowest price if past seasons counted.
  ratePeriods(venue).add({ ...season, startDate: yesterday, endDate: yesterday, nightlyPriceCents: 1000 });
  expect(lowest()).toBe(type.nightlyPriceCents);
  // A season of a single day, which shows that both its first and its last day belong to it.
  ratePeriods(venue).add({ ...season, startDate: today, endDate: today, nightlyPriceCents: 2000 });
  expect(lowest()).toBe(2000);
});

it('reception also charges the supplement for each adult', () => {
  const venue = venueOf(running.platform, 2);
  const { id } = guestAgeBands(venue).find(({ maxAge }) => maxAge === null)!;
  // Stays in force for the tests that follow.
  guestAgeBands(venue).change(id, { pricingMode: 'FIXED', priceValue: 3500 });
  const type = roomTypes(venue).all()[0]!;
  const period = { checkinAt: '2099-01-10T14:00', checkoutAt: '2099-01-12T11:00' };
  const price = deskPriceCents(venue, type, 'NIGHTLY', period, 2);
  // Two adults for two nights make four supplements, 14,000 cents in all.
  expect(price).toBe(2 * type.nightlyPriceCents + 4 * 3500);
});

it('a new booking and a cancelled one are sent to the booking channel', async () => {
  const venue = venueOf(running.platform, 2);
  const { id: roomId, roomTypeId } = hotelRooms(venue).all()[0]!;
  const mappings = [{ roomTypeId: roomTypeId ?? 0, remoteRoomId: '1', remoteRoomName: null }];
  // Links the type of the booked room to the remote room 1, which is the id expected in the queue.
  channelLink(venue).change({ keyPrint: 'key', verified: true, enabled: true, mappings });
  const period = { checkinAt: '2098-01-10T14:00', checkoutAt: '2098-01-12T11:00' };
  const wish = { ...period, roomId, guestName: 'Ida', billingUnit: 'NIGHTLY', adults: 1, children: 0 };
  const { id } = (await hotel<HotelStay>('POST', 'stays', wish)).data;
  expect(channelLink(venue).get().queue).toEqual(['1']);
  // Emptied, so that the second check can only pass if the cancellation fills the queue itself.
  channelLink(venue).change({ queue: [] });
  await hotel('DELETE', `stays/${id}`);
  expect(channelLink(venue).get().queue).toEqual(['1']);
});
