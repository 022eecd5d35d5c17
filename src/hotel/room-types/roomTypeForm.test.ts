import { expect, it } from 'vitest';
import { tidyRoomType, type RoomType } from '../hotelModel';
import { fullBody, phoneBody, roomTypeToForm } from './roomTypeForm';

const stored = tidyRoomType({
  id: 1,
  name: 'Doppia',
  capacity: 2,
  billingUnits: ['NIGHTLY', 'DAILY'],
  nightlyPriceCents: 8000,
  dailyPriceCents: 5000,
  hourlyPriceCents: 1500,
  imageUrl: '/old.webp',
  guestLimits: [{ bandId: 3, maxCount: 0 }],
} as RoomType);
const form = roomTypeToForm(stored);

it('limits travel only with bands that were read', () => {
  expect(fullBody(form, stored, true).guestLimits).toEqual(stored.guestLimits);
  expect(fullBody(form, stored, false).guestLimits).toBeUndefined();
});

it('an unreadable price left behind in another unit never becomes 0', () =>
  expect(
    fullBody({ ...form, billingUnit: 'DAILY', nightlyPrice: 'otto' }, stored, true).nightlyPriceCents,
  ).toBe(8000));

it('the phone gives up a second unit with its price, and keeps a side price and the old photo', () =>
  expect(phoneBody(form, stored)).toMatchObject({
    billingUnits: ['NIGHTLY'],
    dailyPriceCents: undefined,
    hourlyPriceCents: 1500,
    photos: ['/old.webp'],
  }));
