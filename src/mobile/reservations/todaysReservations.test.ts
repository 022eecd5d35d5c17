import { expect, test } from 'vitest';
import { dayOfService } from './todaysReservations';

test.each([
  ['before midnight', '2027-01-02T23:50', '2027-01-02T18:00', '2027-01-02'],
  ['the same evening, after midnight', '2027-01-03T00:20', '2027-01-02T18:00', '2027-01-02'],
  ['opened after midnight', '2027-01-03T00:20', '2027-01-03T00:10', '2027-01-03'],
  ['left open until the morning', '2027-01-03T08:00', '2027-01-02T18:00', '2027-01-03'],
])('the phone’s list is that of the evening: %s', (_, now, openedAt, day) => {
  expect(dayOfService(new Date(now), new Date(openedAt))).toBe(day);
});
