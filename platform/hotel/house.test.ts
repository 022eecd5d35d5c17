/*
 * Tests the rules for seasons, age bands and guest limits through the API of a running demo,
 * signed in as a member of the Belvedere's staff. Both tests share that demo, so what one changes
 * stays changed for the next.
 */
import { expect, it } from 'vitest';
import type { GuestAgeBand, RatePeriod, RoomType } from '../../src/hotel/hotelModel';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';

const running = await runningDemo();
const call = await staffCalls(running, 'titolare@belvedere.example');

const first = async <Row>(path: string) => (await call<[Row]>('GET', `/api/hotel/${path}`)).data[0];

it('refuses a season that starts on the last day of another one, and overlapping age bands', async () => {
  const path = `room-types/${(await first<RoomType>('room-types')).id}/rate-periods`;
  const season = await first<RatePeriod>(path);
  // Both ends of a season are included, so sharing one day is enough for a conflict.
  expect((await call('POST', `/api/hotel/${path}`, { ...season, startDate: season.endDate })).status).toBe(
    409,
  );
  // Saving a season unchanged must work, so it isn't compared with itself.
  expect((await call('PUT', `/api/hotel/${path}/${season.id}`, season)).status).toBe(204);

  // The new label avoids the refusal for duplicate names. Age 120 falls in the adults' band, which
  // has no maximum.
  const seniors = {
    ...(await first<GuestAgeBand>('guest-age-bands')),
    label: 'Nonni',
    minAge: 120,
    maxAge: 120,
  };
  expect((await call('POST', '/api/hotel/guest-age-bands', seniors)).status).toBe(409);
});

it('a room type keeps its guest limits if they are not sent, and loses them with their age band', async () => {
  const { guestLimits, ...type } = await first<RoomType>('room-types');
  const saved = await call<RoomType>('PUT', `/api/hotel/room-types/${type.id}`, type);
  expect(saved.data.guestLimits).toEqual(guestLimits);

  // The demo's room types have a limit for one band only, so none is left afterwards.
  await call('DELETE', `/api/hotel/guest-age-bands/${guestLimits[0]?.bandId}`);
  expect((await first<RoomType>('room-types')).guestLimits).toEqual([]);
});
