/*
 * Checks how times of day are read and shown, and how the hours, weekdays and season of one menu
 * are found in an Italian sentence. The sentences often name several menus, so most failures here
 * would mean that a menu got the hours of its neighbour.
 */
import { expect, test } from 'vitest';
import { scheduleFromText } from './menuSuggestions';
import { displayTimeOfDay, from12Hour, normalizeTimeOfDay } from './timeOfDay';

// Minutes need two digits, and 23 is the last hour. Unreadable text becomes an empty string in
// both formats, and seconds are dropped rather than rounded.
test.each([
  ['7:5', '', ''],
  [' 7:05 ', '07:05', '7:05 AM'],
  ['00:00:59', '00:00', '12:00 AM'],
  ['12:40', '12:40', '12:40 PM'],
  ['24:00', '', ''],
])('"%s" is read as "%s", and shown as "%s" in the 12-hour format', (text, normal, twelve) => {
  expect([normalizeTimeOfDay(text), displayTimeOfDay(text, '12')]).toEqual([normal, twelve]);
});

test('12 AM is midnight, and 12 PM is noon', () => {
  expect([from12Hour(12, 30, 'AM'), from12Hour(12, 30, 'PM')]).toEqual(['00:30', '12:30']);
});

// Only the listed fields are compared, so each row names those it is about. "9.30" stays whole
// because a full stop before a digit doesn't end a clause, and "alle 15" gets the minutes "00".
test.each([
  [
    'Brunch sabato e domenica dalle 10:30 alle 15',
    { daysOfWeek: '6,7', startTime: '10:30', endTime: '15:00' },
  ],
  ['Brunch 9.30-14.30', { scheduleType: 'DAILY_RECURRING', startTime: '09:30', endTime: '14:30' }],
  ["Brunch d'inverno dalle 9 alle 12", { startDate: '2026-12-01', endDate: '2027-03-31' }],
  [
    "Colazione dalle 8 alle 11, brunch dalle 12 alle 15, cena d'estate dalle 19 alle 23",
    { scheduleType: 'DAILY_RECURRING', startTime: '12:00', endTime: '15:00' },
  ],
  ['Colazione 8-11 brunch 12-15 cena 19-23', { startTime: '12:00', endTime: '15:00' }],
  ['Dalle 12 alle 15: brunch. Dalle 19 alle 23: cena.', { startTime: '12:00', endTime: '15:00' }],
  [
    'Cena 19-23, brunch solo nel weekend, dalle 10 alle 15',
    { daysOfWeek: '6,7', startTime: '10:00', endTime: '15:00' },
  ],
  ['Brunch dalle 10 alle 15, solo sabato e domenica', { daysOfWeek: '6,7', startTime: '10:00' }],
  ['Brunch dalle ore 10 alle ore 15, dal lunedì al venerdì', { daysOfWeek: '1,2,3,4,5', endTime: '15:00' }],
  ['Brunch 10:00 – 15:00, chiusi il lunedì', { scheduleType: 'DAILY_RECURRING', endTime: '15:00' }],
])('finds the hours of the brunch in "%s"', (text, schedule) => {
  // Months count from 0, so this is 1 June 2026. The date is fixed because the expected winter
  // depends on it.
  expect(scheduleFromText(text, 'Brunch', new Date(2026, 5, 1))).toMatchObject(schedule);
});

test('a winter menu that is requested in January is for the current winter', () => {
  // January is month 0, before April, so the winter begins in 2027 - 1 = 2026.
  expect(scheduleFromText('Brunch invernale 9-12', 'Brunch', new Date(2027, 0, 10))).toMatchObject({
    startDate: '2026-12-01',
    endDate: '2027-03-31',
  });
});

// "la", "menù" and "della" are skipped as common words, which leaves "cena" as the word to look
// for in each name.
test.each(['La cena', 'Menù della cena', "Cena d'autunno"])(
  'a menu called "%s" gets the hours of the dinner',
  (name) => {
    const hours = scheduleFromText('Colazione dalle 8 alle 11, cena dalle 19 alle 23', name);
    expect(hours).toMatchObject({ startTime: '19:00', endTime: '23:00' });
  },
);

test('a menu without hours does not get those of another one', () => {
  expect(scheduleFromText('Brunch, cena dalle 19 alle 23', 'Brunch')).toBeUndefined();
});
