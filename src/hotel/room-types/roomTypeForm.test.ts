/*
 * Checks what `roomTypeBody` sends after a stored type has passed through the form: which values
 * are kept, replaced or left out.
 */
import { expect, it } from 'vitest';
import { tidyRoomType, type RoomType } from '../hotelModel';
import { roomTypeBody, roomTypeToForm } from './roomTypeForm';

/**
 * The units include DAILY but not HOURLY, though both have a price. On the phone this makes the
 * two differ: the daily price goes with its removed unit, while the hourly 1500 is kept.
 */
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

it('guest limits are only sent if the age bands were loaded', () => {
  expect(roomTypeBody('full', form, stored, true).guestLimits).toEqual(stored.guestLimits);
  expect(roomTypeBody('full', form, stored, false).guestLimits).toBeUndefined();
});

// "otto" can't be read as an amount, so the stored 8000 is sent instead of 0.
it('an invalid price in a unit that is no longer selected keeps the stored price', () =>
  expect(
    roomTypeBody('full', { ...form, billingUnit: 'DAILY', nightlyPrice: 'otto' }, stored).nightlyPriceCents,
  ).toBe(8000));

it('saving on the phone removes a second billing unit with its price, but keeps other prices and the old photo', () =>
  expect(roomTypeBody('phone', form, stored)).toMatchObject({
    billingUnits: ['NIGHTLY'],
    dailyPriceCents: undefined,
    hourlyPriceCents: 1500,
    photos: ['/old.webp'],
  }));
